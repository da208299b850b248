using System.Numerics;
using Yearlight.Battle.Stage;
using Yearlight.Battle.View.Volumes;
using Yearlight.Data.Effects;
using Yearlight.Platform.Drawing;
using Yearlight.Platform.Drawing.Screen;
using Yearlight.Platform.Headless;
using Yearlight.Platform.Objects;

namespace Yearlight.Spare.Battle;

public sealed class StageLookTests
{
    [Fact]
    public void A_stage_wears_the_last_look_and_gets_its_own_back()
    {
        SpriteRenderer layer = new();
        MapAssetSprite stage = new() { mapAssetPosition = new MapAssetPosition() };
        _ = new SceneObject("stage", layer, stage);
        MapMaterialRenderer looks = new();
        looks.Dark();
        looks.Init(stage, Materials.Tint(Colour.White));
        Assert.Equal("tint", layer.Material!.Shader);
        looks.Dark();
        looks.Inverse();
        Assert.Equal("inverted", layer.Material!.Shader);
        looks.DisableKeyword("Negative");
        Assert.Equal("dark", layer.Material!.Shader);
        looks.Resume();
        Assert.Equal("tint", layer.Material!.Shader);
    }

    [Fact]
    public void An_earlier_picture_effect_comes_stays_and_goes()
    {
        using HeadlessGame game = new();
        SceneObject parent = game.Host.World.Add(new SceneObject("parent"));
        VolumeEffectMainBak effect = new();
        effect.Init(new VolumeEffectDefine { type = VolumeEffectType.Blur, weight = 0.5f }, 1, parent, VolumeLayer.MAP);
        PostVolume volume = parent.Find<PostVolume>()!;
        effect.SetPos(new Vector2(0.2f, 0.3f));
        Assert.Equal((0.2f, true), (volume.Profile!.Effects[0].Centre.X, volume.OnlyStage));

        effect.StartEffect(0.4f);
        float strongest = 0;
        int frames = 0;
        for (bool isOver = false; !isOver; frames++)
        {
            game.RunFrames(1);
            isOver = effect.Render();
            strongest = MathF.Max(strongest, volume.Weight);
        }
        Assert.Equal((0.5f, 0), (strongest, volume.Weight));
        Assert.InRange(frames, 50, 60);              // 0.2 s to come, 0.4 to stay, 0.3 to go
        effect.StopEffect();
        Assert.Null(parent.Find<PostVolume>());
    }
}
