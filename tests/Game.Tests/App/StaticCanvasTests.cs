using Yearlight.App.Kit;
using Yearlight.Platform;
using Yearlight.Platform.Objects;
using Yearlight.Platform.Ui;

namespace Yearlight.App;

public sealed class StaticCanvasTests : IDisposable
{
    private readonly KitFixture _kit = new();

    [Fact]
    public void A_canvas_is_free_of_the_pointer_until_it_is_restored()
    {
        Image picture = new() { TakesPointer = true };
        UiNode content = new();
        content.AddAll(picture, new Text("a"), new Button("b"));
        Canvas canvas = new(content);
        StaticCanvasConfigurator still = new();
        SceneObject owner = GameHost.I.World.Add(new SceneObject("hud", canvas, still));
        Assert.Equal((false, false, 2), (canvas.TakesPointer, picture.TakesPointer, still.processedCount));
        Assert.Contains("Button", still.GenerateOptimizationReport());

        still.RestoreCanvas();
        Assert.Equal((true, true), (canvas.TakesPointer, picture.TakesPointer));
        Assert.False(content.Find<Text>()!.TakesPointer);           // it never took it
        owner.Destroy();
    }

    public void Dispose() => _kit.Dispose();
}
