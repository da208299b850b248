using Yearlight.App.Kit;
using Yearlight.Engine.Models;
using Yearlight.Engine.Run;
using Yearlight.Modes.Arcade;

namespace Yearlight.App.Selection;

/// <summary>One side picks; whom it meets, and where, comes from the arcade run or from a room on the network.</summary>
public sealed class FighterSelectOneStage : SelectionSides
{
    private readonly FighterSelectStage father;
    private readonly FighterSelectGroup selectGroup;

    /// <param name="selectAmount">Fighters to pick.</param>
    public FighterSelectOneStage(FighterSelectStage father, int selectAmount)
    {
        this.father = father;
        Add(new Backdrop("ground"));
        selectGroup = Add(SelectionLayout.OnePlayer(selectAmount));
        selectGroup.onSelectFinish += onSelectFinish;
    }

    public override bool IsChoosingForm => selectGroup.IsChoosingForm;

    public override (MenuKey Key, string What)[] KeyHints => selectGroup.KeyHints;

    public override void onFadInFin() => selectGroup.Unlock();

    public void onSelectFinish()
    {
        GameRunModel.I.fightModeData.playerGroup.SetSelectFighters(selectGroup.getSelectedFighters(), selectGroup.getSelectedFuZhu());
        AcradeGameCtrl.I.InitMissionSelects();
        father.SelectFinish();
    }

    protected override void Started()
    {
        selectGroup.Init(GlobalModel.I.gameSettingModel.P1Input, 1);
        selectGroup.Lock();
    }
}
