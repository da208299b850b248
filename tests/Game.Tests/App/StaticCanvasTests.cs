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
        Assert.Contains("✓ 少量UI元素被优化\n✓ 减少了射线检测开销", still.GenerateOptimizationReport());

        still.RestoreCanvas();
        Assert.Equal((true, true), (canvas.TakesPointer, picture.TakesPointer));
        Assert.False(content.Find<Text>()!.TakesPointer);           // it never took it
        owner.Destroy();
    }

    [Fact]
    public void A_whole_scene_is_treated_like_one_canvas_and_the_report_names_what_each_run_has_changed()
    {
        Stack row = new();
        for (int i = 0; i < 21; i++) row.Add(new Image { TakesPointer = true });
        SceneObject hud = GameHost.I.World.Add(new SceneObject("hud", new Canvas(new UiNode()), new StaticCanvasConfigurator()));
        SceneObject other = GameHost.I.World.Add(new SceneObject("other", new Canvas(row)));

        hud.Get<StaticCanvasConfigurator>()!.FindAndProcessAllCanvases();
        StaticCanvasConfigurator still = other.Get<StaticCanvasConfigurator>()!;
        Assert.Equal((21, 1, 1), (still.processedCount, still.disabledRaycasters, still.disabledLayoutComponents));
        Assert.Contains("Image               : 21个\n", still.GenerateOptimizationReport());
        Assert.Contains("✓ 中等数量的UI元素被优化\n✓ 减少了射线检测开销\n✓ 减少了布局计算开销", still.GenerateOptimizationReport());
        still.ProcessCanvas();
        Assert.Equal((0, 0), (still.processedCount, still.optimizationStats.Count));
        still.RestoreCanvas();
        Assert.Equal((true, false), (row.Children[0].TakesPointer, row.IsFixed));
        hud.Destroy();
        other.Destroy();
    }

    [Theory]
    [InlineData(StaticCanvasConfigurator.ProcessScope.ThisOnly, true)]
    [InlineData(StaticCanvasConfigurator.ProcessScope.ThisAndChildren, false)]
    public void Canvases_below_are_treated_as_the_scope_says_and_plain_pictures_only_when_wanted(StaticCanvasConfigurator.ProcessScope scope, bool takesPointer)
    {
        Image picture = new() { TakesPointer = true };
        Canvas below = new(picture);
        SceneObject owner = new("hud", new Canvas(new UiNode()), new StaticCanvasConfigurator { processScope = scope, includeImage = false });
        owner.AddChild(new SceneObject("below", below));
        GameHost.I.World.Add(owner);
        Assert.Equal((takesPointer, true), (below.TakesPointer, picture.TakesPointer));
        owner.Destroy();
    }

    public void Dispose() => _kit.Dispose();
}
