using Yearlight.Battle;
using Yearlight.Core.Numerics;
using Yearlight.Data.Fighters;
using Yearlight.Engine.Run;
using Yearlight.Fighters;
using Yearlight.Input;

namespace Yearlight.Fixtures;

/// <summary>The rules of a fight without rules: both fighters stand on the stage and may do everything.</summary>
public sealed class TestMode(FighterAssetParam left, FighterAssetParam right, IReadOnlyList<IInput> inputs) : IGameModeCtrl
{
    public List<FighterMain> Fighters { get; } = [];

    /// <summary>What each logic frame is to be.</summary>
    public RenderStatus Status { get; set; } = RenderStatus.RUNNING;

    public bool PauseAble() => true;

    public void init()
    {
        GameCtrl game = GameCtrl.I;
        game.InitMap();
        Add(left, game.spritesCtrl.map!.p1Pos, inputs[0], new TeamVO(TEAMID.P1, "left"), Fix64.One);
        Add(right, game.spritesCtrl.map!.p2Pos, inputs[1], new TeamVO(TEAMID.P2, "right"), Fix64.M1);
    }

    public void start()
    {
        foreach (FighterMain fighter in Fighters) fighter.idle();
    }

    public RenderStatus render() => Status;

    public void onSwitchFighter(FighterMain oldFighter, FighterMain newFighter) => Fighters[Fighters.IndexOf(oldFighter)] = newFighter;

    public List<IGameSprite> getCameraFocousTargets() => [.. Fighters];

    public List<FighterMain> getPlayers() => Fighters;

    public List<IInput> GetInputs() => [.. inputs];

    public void update() { }

    public void RenderBeforeCollision() { }

    public void afterRender() { }

    public void destroy() { }

    private void Add(FighterAssetParam asset, Fix64Vector2 place, IInput input, TeamVO team, Fix64 facing)
    {
        FighterMain fighter = GameCtrl.I.spritesCtrl.addFighter(asset, place, input, team)!;
        fighter.SetDir(facing);
        Fighters.Add(fighter);
    }
}
