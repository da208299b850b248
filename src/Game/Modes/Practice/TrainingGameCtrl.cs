using Yearlight.Battle;
using Yearlight.Data.Fighters;
using Yearlight.Engine.Run;
using Yearlight.Input;
using Yearlight.Input.Computer;

namespace Yearlight.Modes.Practice;

/// <summary>Practice without an end.</summary>
public sealed class TrainingGameCtrl : PracticeGameCtrl, IGameModeCtrl
{
    /// <summary>Idle fighters are refilled.</summary>
    public static bool AUTO_RECOVER { get; set; } = true;

    /// <summary>A computer opponent for practice; without one player 2 is a person.</summary>
    public static fighterAIConst.AILevel AILevel { get; set; }

    protected override fighterAIConst.AILevel OpponentLevel => AILevel;

    public bool PauseAble() => true;

    public void start() => Begin(transition: 0.3f);

    public void update() { }

    public RenderStatus render()
    {
        if (_player1.inputer?.pause() == true) GameCtrl.I.PauseGame();
        if (AUTO_RECOVER) renderAutoRecover();
        return RenderStatus.RUNNING;
    }

    protected override IInput? initPlayerInput(TEAMID team) =>
        team == TEAMID.P2 && AILevel != fighterAIConst.AILevel.NONE ? new AIInput() : base.initPlayerInput(team);
}
