using System.Numerics;
using Yearlight.Battle.Effects;
using Yearlight.Battle.Scenes;
using Yearlight.Battle.Stage;
using Yearlight.Battle.View.Cameras;
using Yearlight.Battle.View.Surround;
using Yearlight.Core.Numerics;
using Yearlight.Data.Effects;
using Yearlight.Data.Events;
using Yearlight.Data.Fighters;
using Yearlight.Data.Stages;
using Yearlight.Engine;
using Yearlight.Engine.Assets;
using Yearlight.Engine.Models;
using Yearlight.Engine.Run;
using Yearlight.Fighters;
using Yearlight.Fixtures;
using Yearlight.Platform.Assets;
using Yearlight.Platform.Drawing;
using Yearlight.Platform.Drawing.Particles;
using Yearlight.Platform.Drawing.Screen;
using Yearlight.Platform.Drawing.Stages;
using Yearlight.Platform.Objects;

namespace Yearlight.Battle;

public sealed class FightSceneTests : IDisposable
{
    private readonly WatchedFight _fight = new();

    private Camera Lens => _fight.World.Find<Camera>()!;

    public void Dispose() => _fight.Dispose();

    /// <summary>Nothing of a fight may stay behind: players fight all evening.</summary>
    [Fact]
    public void Ten_fights_leave_no_more_behind_than_two()
    {
        int after = 0;
        for (int fight = 1; fight <= 10; fight++)
        {
            FightWildly();
            _fight.End();
            Assert.Null(GameCtrl.I);
            Assert.Null(EffectCtrl.I);
            if (fight == 2) after = _fight.World.FindAll<Component>(inactiveToo: true).Count;
            if (fight > 2) Assert.Equal(after, _fight.World.FindAll<Component>(inactiveToo: true).Count);
            _fight.Start();
        }
    }

    [Fact]
    public void Whoever_stands_on_a_platform_stays_there_while_the_stage_is_hidden()
    {
        MapFile map = new() { platforms = { new MapFile.Platform { x = 0, y = 3, width = 6 } } };
        using WatchedFight fight = new(stage: StageTemplate.Bare("platform", map));
        FighterMain fighter = fight.Mode.Fighters[0];
        fighter.SetPos(new Fix64Vector2(0, 3.5f));
        fight.Game.RunFrames(60);
        Assert.Equal(3, (float)fighter.GetPos().Y, 0.2f);
        GameCtrl.I.View.hideMap(MapHideOption.All);
        fight.Game.RunFrames(60);
        Assert.Equal(3, (float)fighter.GetPos().Y, 0.2f);
    }

    [Fact]
    public void Snow_and_banners_stand_still_with_the_fight_and_slow_down_with_it()
    {
        GameAssets.Install();
        using WatchedFight fight = new(stage: AssetIds.Find<Template>("harps"));
        List<StageRenderer> moving = fight.World.FindAll<StageRenderer>();
        float Passed()
        {
            float before = moving[^1].Time;
            fight.Game.RunSteps(30);
            Assert.All(moving, one => Assert.Equal(moving[^1].Time, one.Time, 3));
            return moving[^1].Time - before;
        }

        EffectCtrl.I.slowDown(0, 0.5f);
        fight.Game.RunSteps(1);
        Assert.Equal(0.495f, Passed(), 3);
        GameCtrl.I.PauseGame();
        fight.Game.RunSteps(1);
        Assert.Equal(0, Passed());
    }

    [Fact]
    public void The_picture_is_14_to_20_units_wide_and_shows_both_fighters()
    {
        FighterMain left = _fight.Mode.Fighters[0], right = _fight.Mode.Fighters[1];
        foreach ((float from, float to, float up) in new[] { (-1f, 1f, 0f), (-5.5f, 5.5f, 0f), (7f, 16.8f, 0f), (-2f, 2f, 4f) })
        {
            left.SetPos(new Fix64Vector2(from, 0));
            _fight.Game.RunFrames(90);
            right.SetPos(new Fix64Vector2(to, up));
            _fight.Game.RunFrames(1);
            right.defaultApplyG = false;
            _fight.Game.RunFrames(120);
            Assert.InRange(2 * Lens.OrthographicSize * Lens.Aspect, 13.9f, 20.1f);
            foreach (FighterMain fighter in (FighterMain[])[left, right])
            {
                Vector2 seen = Lens.WorldToViewport(fighter.Transform.Position + new Vector3(0, 1, 0));
                Assert.InRange(seen.X, 0.03f, 0.97f);
                Assert.InRange(seen.Y, 0.03f, 0.97f);
            }
        }
    }

    /// <summary>The highest jump of the game, in its own time. Whoever is followed alone still sees who waits on the floor.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_high_jump_loses_neither_the_one_who_jumps_nor_the_one_below(bool isFollowedAlone)
    {
        GameAssets.Install();
        _fight.Camera.applyConfig(Bundles.Find("gamedata")!.Get<CameraConfig>("CameraConfig")!.GetConfig(CameraConfType.Fight)!);
        FighterMain jumper = _fight.Mode.Fighters[0], other = _fight.Mode.Fighters[1];
        if (isFollowedAlone) _fight.Camera.setFocusItems([jumper.Transform], update: true);
        _fight.Game.RunFrames(60);
        int lost = 0;
        for (int frame = 0; frame <= 72; frame++)
        {
            jumper.SetPos(new Fix64Vector2(-2.5f, 7.5f * MathF.Sin(frame / 72f * MathF.PI)));
            _fight.Game.RunFrames(1);
            float head = Lens.WorldToViewport(jumper.Transform.Position + new Vector3(0, 2, 0)).Y, feet = Lens.WorldToViewport(other.Transform.Position).Y;
            if (head > 0.86f || feet < 0) lost++;
        }
        Assert.InRange(lost, 0, 6);
    }

    [Fact]
    public void A_focus_comes_closer_and_lets_go_again()
    {
        _fight.Game.RunFrames(60);
        float wide = Lens.OrthographicSize;
        _fight.Camera.applyConfig(new CameraConfParamVO { zoomIn = 1.2f, zoomOut = 1.18f, focusParam = new CameraFocusParamVO { zoomIn = 6.8f } });
        _fight.Camera.focusOne(_fight.Mode.Fighters[0].Transform, new CameraFocusOneConfig { focusSmooth = CameraFocusSmooth.FAST });
        _fight.Game.RunFrames(60);
        Assert.Equal(3.2f, Lens.OrthographicSize, 3);
        Assert.Equal(_fight.Mode.Fighters[0].Transform.Position.X, Lens.Transform.Position.X, 1);

        _fight.Camera.lockFocus = true;
        _fight.Camera.resumeFocus();
        _fight.Game.RunFrames(60);
        Assert.Equal(3.2f, Lens.OrthographicSize, 3);
        _fight.Camera.lockFocus = false;
        _fight.Camera.resumeFocus();
        _fight.Game.RunFrames(120);
        Assert.Equal(wide, Lens.OrthographicSize, 1);
    }

    [Fact]
    public void The_second_of_two_equal_fighters_keeps_its_colours_in_another_form()
    {
        FighterMain second = _fight.Mode.Fighters[1];
        GameFactory.updateFighterMaterial(second, is2P: true);
        Assert.True(GameFactory.Wears2P(GameCtrl.I.switchFighter(second, TestFighter.Make("form"), isCopyProperty: true)!));
        Assert.False(GameFactory.Wears2P(GameCtrl.I.switchFighter(_fight.Mode.Fighters[0], TestFighter.Make("form"), isCopyProperty: true)!));
    }

    [Fact]
    public void An_assist_is_drawn_from_its_first_call_on()
    {
        PictureStore store = new();
        _fight.Game.Host.Provide<IPictureStore>(store);
        GameCacheUtil.CacheFighterFZ(new FZAssetParam { id = "friend", prefab = TestFighter.Make("friend").prefab });
        Assert.Contains("friend", store.Loaded);
    }

    /// <summary>Six fighters may not find room beside each other: on a slow machine the last ones push out what came first.</summary>
    [Fact]
    public async Task Loading_a_fight_ends_with_what_is_seen_first()
    {
        PictureStore store = new();
        _fight.Game.Host.Provide<IPictureStore>(store);
        FightModeData fight = new() { map = new MapAssetParam { prefab = StageTemplate.Bare("place", new MapFile()) } };
        fight.playerGroup.InitFighters([TestFighter.Make("one"), TestFighter.Make("two")], null);
        fight.enemyGroup.InitFighters([TestFighter.Make("other"), TestFighter.Make("two")], null);
        await FightPictures.Load(fight);
        Assert.Equal(["one", "other", "place"], store.Loaded[^3..]);
    }

    /// <summary>Two who meet alone are portraits there: nobody waits for their figures.</summary>
    [Theory]
    [InlineData(new[] { "one", "two" }, new[] { "one", "two", "other" })]
    [InlineData(new[] { "one" }, new string[0])]
    public async Task Teams_are_loaded_before_the_screen_that_orders_them(string[] own, string[] loaded)
    {
        PictureStore store = new();
        _fight.Game.Host.Provide<IPictureStore>(store);
        FightModeData fight = new();
        fight.playerGroup.InitFighters([.. own.Select(static id => TestFighter.Make(id))], null);
        fight.enemyGroup.InitFighters([TestFighter.Make("other")], null);
        await FightPictures.LoadTeams(fight);
        Assert.Equal(loaded, store.Loaded);
    }

    [Theory]
    [InlineData("one", true)]
    [InlineData("place", true)]
    [InlineData("spark", false)]
    public async Task A_fight_in_which_somebody_or_the_stage_would_not_be_seen_does_not_begin(string damaged, bool isTold)
    {
        _fight.Game.Host.Provide<IPictureStore>(new PictureStore { Damaged = damaged });
        EffectDefine? usual = EffectCtrl.DEFINE;
        EffectCtrl.DEFINE = new EffectDefine { energyExplode = new FighterEffectParam { prefab = new Template("spark", static () => new SceneObject("spark")) } };
        FightModeData fight = new() { map = new MapAssetParam { prefab = StageTemplate.Bare("place", new MapFile()) } };
        fight.playerGroup.InitFighters([TestFighter.Make("one")], null);
        Exception? failure = await Record.ExceptionAsync(() => FightPictures.Load(fight));
        EffectCtrl.DEFINE = usual;
        Assert.Equal(isTold ? damaged : null, (failure as BrokenBundleException)?.Bundle);
    }

    [Theory]
    [InlineData("16:9", 2000, 1000, 0.0556f, 0, 0.8889f, 1)]
    [InlineData("16:9", 1000, 1000, 0, 0.2188f, 1, 0.5625f)]
    [InlineData("AUTO", 1000, 1000, 0, 0, 1, 1)]
    [InlineData("16:0", 1000, 1000, 0, 0, 1, 1)]
    [InlineData("wide", 1000, 1000, 0, 0, 1, 1)]
    public void The_chosen_ratio_leaves_black_bars(string ratio, float width, float height, float x, float y, float across, float up)
    {
        Area part = ScreenRatio.Viewport(ratio, new Vector2(width, height));
        Assert.Equal([x, y, across, up], [part.X, part.Y, part.Width, part.Height], (one, other) => MathF.Abs(one - other) < 0.0001f);
    }

    [Fact]
    public void The_chosen_ratio_follows_the_window()
    {
        GlobalModel.I.gameSettingModel.screenRatio = "16:9";
        try
        {
            foreach ((float height, float part) in new[] { (1080f, 1f), (1920f, 0.5625f) })
            {
                Lens.ScreenSize = new Vector2(1920, height);
                _fight.Game.RunFrames(1);
                Assert.Equal(part, Lens.Viewport.Height, 4);
            }
        }
        finally
        {
            GlobalModel.I.gameSettingModel.screenRatio = "AUTO";
        }
    }

    [Fact]
    public void At_most_two_effects_lie_over_the_picture_and_all_on_one_layer()
    {
        VolumeEffectVO Ask(VolumeEffectType type, VolumeLayer layer, int priority) => new(type, VolumeEffectStrengh.DEFAULT, layer) { priority = priority };
        string Shown() => string.Join(" ", _fight.World.FindAll<PostVolume>().Where(volume => volume is { IsEnabled: true, Profile: not null })
            .Select(volume => volume.Profile!.Effects[0].Name).Order());

        GameCtrl.I.View.volumeEffect(Ask(VolumeEffectType.Fire, VolumeLayer.DEFAULT, 1));
        GameCtrl.I.View.volumeEffect(Ask(VolumeEffectType.Ice, VolumeLayer.DEFAULT, 1));
        GameCtrl.I.View.volumeEffect(Ask(VolumeEffectType.Glare, VolumeLayer.DEFAULT, 2));
        _fight.Game.RunSteps(2);
        Assert.Equal("glare ice", Shown());

        GameCtrl.I.View.volumeEffect(Ask(VolumeEffectType.Blur, VolumeLayer.MAP, 3));
        _fight.Game.RunSteps(2);
        Assert.Equal("blur", Shown());
        _fight.Game.RunFrames(120);
        Assert.Equal("", Shown());

        for (int i = 0; i < 20; i++) GameCtrl.I.View.volumeEffect(Ask(VolumeEffectType.Fire, VolumeLayer.DEFAULT, 1));
        GameCtrl.I.View.volumeEffect(Ask(VolumeEffectType.Glare, VolumeLayer.MAP, 5));
        _fight.Game.RunSteps(2);
        Assert.Equal("glare", Shown());
    }

    [Fact]
    public void Lights_circle_a_strengthened_fighter_and_stand_still_with_the_fight()
    {
        GameAssets.Install();
        EffectCtrl.I.doEffectBuff(AssetIds.Find<EffectParam>("power-up"), _fight.Mode.Fighters[0], 1);
        _fight.Game.RunFrames(10);
        List<SurroundItem> orbs = _fight.World.FindAll<SurroundItem>();
        Assert.Equal(3, orbs.Count(orb => orb.IsActive));
        float at = orbs[0].currentAngle;
        _fight.Game.RunFrames(10);
        Assert.NotEqual(at, orbs[0].currentAngle);

        GameCtrl.I.PauseGame();
        at = orbs[0].currentAngle;
        _fight.Game.RunFrames(10);
        Assert.Equal(at, orbs[0].currentAngle);
        GameCtrl.I.ResumeGame();
        EffectCtrl.I.endEffect(EffectRunType.BUFF, _fight.Mode.Fighters[0]);
        _fight.Game.RunFrames(180);
        Assert.Empty(_fight.World.FindAll<SurroundItem>());
    }

    /// <summary>A spark that ignores a freeze does not ignore the pause; an aura that ends in a freeze fades after it.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Effects_stand_still_in_a_pause_and_run_out_after_a_freeze(bool ignoreTimeScale)
    {
        EffectParam aura = new() { ignoreTimeScale = ignoreTimeScale, prefab = new Template("aura", static () => new SceneObject("aura", new ParticleSystem(new ParticleLook { Duration = 1 }) { Loops = true })) };
        FighterMain bearer = _fight.Mode.Fighters[0];
        EffectCtrl.I.doEffectBuff(aura, bearer, 1);
        _fight.Game.RunSteps(2);
        ParticleSystem shown = Assert.Single(_fight.World.FindAll<ParticleSystem>());
        GameCtrl.I.PauseGame();
        _fight.Game.RunSteps(1);
        float at = shown.Time;
        _fight.Game.RunSteps(5);
        Assert.Equal(at, shown.Time);
        GameCtrl.I.ResumeGame();

        EffectCtrl.I.freeze(0.1f);
        _fight.Game.RunSteps(2);
        EffectCtrl.I.endEffect(EffectRunType.BUFF, bearer);
        at = shown.Time;
        _fight.Game.RunSteps(10);
        Assert.True(shown.Time > at);
    }

    [Fact]
    public void A_flash_shines_each_time_it_is_used()
    {
        Template flash = new("flash", static () => new SceneObject("flash", new View.Lights.ShineLight { holdTime = 0.4f }, new Light { Intensity = 0.5f }));
        EffectCtrl.DEFINE = new EffectDefine { shineLite = flash };
        for (int use = 0; use < 3; use++)
        {
            GameCtrl.I.View.doShine(ShineStrengh.LITE, default, Colour.White, false);
            _fight.Game.RunFrames(12);
            Assert.Equal(0.5f, Assert.Single(_fight.World.FindAll<Light>()).Intensity, 3);
            _fight.Game.RunFrames(40);
            Assert.Empty(_fight.World.FindAll<Light>());
        }
        Assert.Single(_fight.World.FindAll<View.Lights.ShineLight>(inactiveToo: true));      // the same one each time
    }

    private void FightWildly()
    {
        EffectParam spark = new() { prefab = new Template("spark", static () => new SceneObject("spark")), holdTime = 0.3f, freeze = 0.05f, shake = ShakeStrengh.HEAVY };
        for (int i = 0; i < 12; i++)
        {
            FighterMain fighter = _fight.Mode.Fighters[i % 2];
            EffectCtrl.I.doEffect(EffectRunType.HIT, spark, new Vector3(i, 0, 0), 1, fighter, -1);
            if (i == 5) EffectCtrl.I.bisha(fighter, true);
            _fight.Game.RunFrames(5);
        }
        Assert.Equal(Fix64.Zero, GameUtils.gameTimeScale);           // it ends in the middle of a super move
    }

    private sealed class PictureStore : IPictureStore
    {
        public List<string> Loaded { get; } = [];

        public string? Damaged { get; init; }

        public Task Load(Picture picture) => Task.CompletedTask;

        public Task Load(SceneObject root)
        {
            Loaded.Add(root.Name);
            return root.Name == Damaged ? Task.FromException(new BrokenBundleException(Damaged, "")) : Task.CompletedTask;
        }
    }
}
