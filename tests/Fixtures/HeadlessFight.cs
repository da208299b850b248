using Yearlight.Battle;
using Yearlight.Battle.Effects;
using Yearlight.Battle.Stage;
using Yearlight.Battle.View;
using Yearlight.Core.Numerics;
using Yearlight.Data.Fighters;
using Yearlight.Data.Stages;
using Yearlight.Engine.Models;
using Yearlight.Engine.Run;
using Yearlight.Fighters;
using Yearlight.Input;
using Yearlight.Input.Sources;
using Yearlight.Platform;
using Yearlight.Platform.Loop;
using Yearlight.Platform.Objects;

namespace Yearlight.Fixtures;

/// <summary>
/// Two fighters on a bare stage, without picture, sound or mode: keys are held by hand and logic frames run one by one.
/// The left one looks right, the right one left, five units apart unless placed elsewhere.
/// </summary>
public sealed class HeadlessFight : IDisposable
{
    private readonly GameHost _host = new();
    private readonly OLInput[] _inputs = [new(), new()];

    public HeadlessFight(FighterAssetParam? left = null, FighterAssetParam? right = null, GameConfigModel? config = null, MapFile? stage = null, IFightView? view = null)
    {
        if (config != null) GlobalModel.I.gameConfigModel = config;
        GameRunModel.I.init();
        GameRunModel.I.fightModeData.map = new MapAssetParam { prefab = StageTemplate.Bare("test", stage ?? new MapFile()) };
        FightLayers.Name(_host.World.Layers);
        left ??= TestFighter.Make("left");
        right ??= TestFighter.Make("right");
        Mode = new TestMode(left, right, _inputs);
        _host.World.Add(new SceneObject("fight", new GameCtrl(view, new TestFightHost(Mode))));
        _host.Loop.Turn(0);      // sets the fight up
        Run(2);
    }

    public TestMode Mode { get; }

    public FighterMain Left => Mode.Fighters[0];

    public FighterMain Right => Mode.Fighters[1];

    /// <summary>The left fighter holds these keys from now on, such as "S J"; "" lets go.</summary>
    public HeadlessFight Hold(string keys) => Hold(0, keys);

    public HeadlessFight HoldRight(string keys) => Hold(1, keys);

    /// <summary>Runs logic frames.</summary>
    public HeadlessFight Run(int frames = 1)
    {
        for (int i = 0; i < frames; i++) GameCtrl.I.renderGame();
        return this;
    }

    /// <summary>Runs fixed steps with all that belongs to them, such as the time for which ended effects run out.</summary>
    public HeadlessFight RunSteps(int steps)
    {
        Clock clock = _host.Clock;
        for (int i = 0; i < steps; i++) _host.Loop.Turn(clock.FixedTime + Clock.FixedDelta - clock.Time + 1e-9);
        return this;
    }

    /// <summary>Runs until the condition holds and answers after how many frames; fails when it never does.</summary>
    public int RunUntil(Func<bool> condition, int atMost = 600)
    {
        for (int frame = 1; frame <= atMost; frame++)
        {
            Run();
            if (condition()) return frame;
        }
        throw new TimeoutException($"Not after {atMost} frames: {Describe(Left)}; {Describe(Right)}");
    }

    /// <summary>Puts both fighters on the floor, facing each other.</summary>
    public HeadlessFight Place(float left, float right)
    {
        Left.SetPos(new Fix64Vector2(left, 0));
        Right.SetPos(new Fix64Vector2(right, 0));
        return Run();
    }

    public void Dispose()
    {
        _host.World.Clear();
        _host.Dispose();
        EffectCtrl.DEFINE = null;
    }

    private HeadlessFight Hold(int player, string keys)
    {
        short mask = 0;
        foreach (string key in keys.Split(' ', StringSplitOptions.RemoveEmptyEntries)) mask |= (short)(1 << (int)Enum.Parse<FighterKey>(key));
        _inputs[player].setInputData(mask);
        return this;
    }

    private static string Describe(FighterMain fighter) =>
        $"{fighter.assetSprite?.Owner.Name} {fighter.state.actionState} \"{fighter.MC?.getCurrentStateName()}\" at {fighter.GetPos().ToVector2()}";
}
