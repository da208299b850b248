using System.Numerics;
using Yearlight.Battle.Stage;
using Yearlight.Core.Numerics;
using Yearlight.Core.Physics;
using Yearlight.Engine;
using Yearlight.Engine.Run;
using Yearlight.Fighters;
using Yearlight.Fixtures;
using Yearlight.Platform.Objects;

namespace Yearlight.Battle;

public sealed class FightLoopTests : IDisposable
{
    private static readonly Template Thing = new("thing", static () => new SceneObject("thing"));

    private readonly WatchedFight _fight = new();

    private static GameCtrl Game => GameCtrl.I;

    public void Dispose() => _fight.Dispose();

    /// <summary>A fight that lags behind the network catches up, but never so much that the picture stops.</summary>
    [Theory]
    [InlineData(RenderStatus.RUNNING, 1)]
    [InlineData(RenderStatus.RUNNING_IMMEDIATE, 10)]
    [InlineData(RenderStatus.NO_RUNNING, 1)]
    public void A_fixed_step_runs_one_logic_frame_or_catches_up_with_ten(RenderStatus status, int frames)
    {
        _fight.Mode.Status = status;
        long before = Game.GameRoundFrame;
        _fight.Game.RunSteps(1);
        Assert.Equal(before + frames, Game.GameRoundFrame);
        Assert.Equal((ulong)Game.GameRoundFrame, Fix64Rand.RandSeed);
    }

    [Theory]
    [InlineData(RenderStatus.START_ING, false, true)]
    [InlineData(RenderStatus.RUNNING, true, true)]
    [InlineData(RenderStatus.END_ING, false, true)]
    [InlineData(RenderStatus.FOCUS_ING, false, true)]
    [InlineData(RenderStatus.NO_RUNNING, true, false)]
    public void The_mode_says_whether_players_may_steer_and_whether_time_passes(RenderStatus status, bool steers, bool passes)
    {
        GameCtrl.GLOBAL_CONTROL_ABLE = true;
        int calls = 0;
        _fight.Mode.Status = status;
        GameUtils.delayCall(() => calls++, 0);
        _fight.Game.RunSteps(3);
        Assert.Equal((steers, passes ? 1 : 0), (GameCtrl.GLOBAL_CONTROL_ABLE, calls));
    }

    [Fact]
    public void A_pause_stops_the_fight_until_it_is_resumed()
    {
        Assert.True(Game.PauseGame());
        long frame = Game.GameRoundFrame;
        _fight.Game.RunSteps(5);
        Assert.Equal((frame, Fix64.Zero), (Game.GameRoundFrame, GameUtils.getGameSpriteTimeScale(_fight.Mode.Fighters[0])));
        Game.ResumeGame();
        _fight.Game.RunSteps(5);
        Assert.Equal((frame + 5, Fix64.One), (Game.GameRoundFrame, GameUtils.getFixedTimeScale()));
    }

    /// <summary>Its set-up fails for want of rules.</summary>
    [Fact]
    public void A_fight_that_cannot_be_built_leads_the_player_out()
    {
        _fight.End();
        TestFightHost host = new(mode: null!);
        _fight.World.Add(new SceneObject("fight", new GameCtrl(view: null, host)));
        _fight.Game.RunSteps(3);
        Assert.True(host.HasFailed);
    }

    [Fact]
    public void An_object_that_was_to_go_later_stays_when_it_is_in_use_again()
    {
        SceneObject first = Game.CreateGameObjectFromPrefab("X", Thing, Vector3.Zero, usePool: true)!;
        Game.DestroyGameObject(first, 0.1f);
        Game.DestroyGameObject(first);
        Game.DestroyGameObject(first);
        SceneObject second = Game.CreateGameObjectFromPrefab("X", Thing, Vector3.Zero, usePool: true)!, third = Game.CreateGameObjectFromPrefab("X", Thing, Vector3.Zero, usePool: true)!;
        Assert.Same(first, second);
        Assert.NotSame(second, third);
        _fight.Game.RunSteps(10);
        Assert.True(second.IsActive);
        Game.DestroyGameObject(second, 0.1f);
        _fight.Game.RunSteps(3);
        Assert.True(second.IsActive);
        _fight.Game.RunSteps(1);
        Assert.False(second.IsActive);
    }

    [Fact]
    public void Sprites_are_found_by_side_and_leave_the_fight_at_once()
    {
        FighterMain left = _fight.Mode.Fighters[0], right = _fight.Mode.Fighters[1];
        GameSpritesCtrl sprites = Game.spritesCtrl;
        Assert.Equal([right], sprites.getTargets(left.getTeam()));
        Assert.Equal([left], sprites.getTeamSprites<FighterMain>(TEAMID.P1));
        Assert.Null(sprites.getTargets((TeamVO?)null));
        sprites.addGameSprite(right, left.getTeam());
        Assert.Empty(sprites.getTargets(TEAMID.P1));
        Assert.Equal(2, sprites.GetGameSprites().Count);

        right.RemoveSelf();
        Assert.False(right.IsActive);
        Assert.Equal([left], sprites.GetGameSprites());
        _fight.Game.RunSteps(1);
        foreach (var body in PhysicsManager.Instance.GetModel()!.GetAllAliveObjects()) Assert.NotSame(right, body);
    }

    /// <summary>Fighters stop a little before the walls, and where the floor ends if that is earlier.</summary>
    [Theory]
    [InlineData(null, null, -9.9f, 11.9f)]
    [InlineData(-5f, 6f, -4.9f, 5.9f)]
    [InlineData(0f, 6f, -9.9f, 5.9f)]
    [InlineData(-5f, null, -9.9f, 11.9f)]
    public void Walls_and_floor_ends_hold_the_fighters(float? floorLeft, float? floorRight, float left, float right)
    {
        _fight.Stage.prefab = StageTemplate.Bare("narrow", new MapFile
        {
            left = -10, right = 12, floorLeft = floorLeft, floorRight = floorRight, platforms = [new MapFile.Platform { x = 1, y = 2, width = 3 }],
        });
        _fight.Start();
        MapMain map = Game.spritesCtrl.map!;
        Assert.Equal((left, right), (MathF.Round((float)map.PlayerBound.Left, 3), MathF.Round((float)map.PlayerBound.Right, 3)));
        Assert.True(Game.spritesCtrl.IsPosInMapBounds(map.PlayerBound.Left));
        Assert.False(Game.spritesCtrl.IsPosInMapBounds(map.PlayerBound.Right + Fix64.FromRaw(1)));
        Assert.Equal(map.PlayerBound.Left, PhysicsManager.Instance.GetModel()!.GetWorldRect().Left);
        Assert.Equal(new Fix64Vector2(1, 2), Assert.Single(_fight.World.FindAll<MapBan>()).GetPos());
    }

    [Fact]
    public void A_stage_without_a_starting_place_names_what_it_lacks()
    {
        MapAssetPosition places = new() { P1Pos = new SceneObject("place").Transform };
        _ = new SceneObject("places", places);
        Assert.Contains("P2Pos", Assert.Throws<InvalidDataException>(places.getPositions).Message);
    }
}
