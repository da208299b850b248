using Yearlight.App.Kit;
using Yearlight.Data.Fighters;
using Yearlight.Engine.Models;
using Yearlight.Engine.Run;
using Yearlight.Engine.Settings;

namespace Yearlight.App.Selection;

/// <summary>Both sides pick, then the stage is chosen. Two players pick at the same time; one player picks for both sides in turn.</summary>
public sealed class FighterSelectTwoStage : SelectionSides
{
    /// <summary>So that the press that ended the first side's choice does not begin the second one's.</summary>
    private const float PauseBetweenSides = 0.1f;

    private static readonly (MenuKey, string)[] StageKeys = [(MenuKey.LeftRight, "换舞台"), (MenuKey.Confirm, "开战"), (MenuKey.Exit, "返回")];

    private readonly FighterSelectStage father;
    private readonly FighterSelectGroup groupP1, groupP2;
    private readonly MapSelect mapSelect;
    private readonly DuelGround _ground;
    private readonly bool _hasTwoPlayers = GameModes.Current.Rival == Rival.Player2;
    private bool _p1Finish, _p2Finish, _mapFinish;

    /// <param name="selectAmount">Fighters to pick for each side.</param>
    public FighterSelectTwoStage(FighterSelectStage father, int selectAmount)
    {
        this.father = father;
        _ground = Add(new DuelGround());
        groupP1 = Add(SelectionLayout.OneOfTwo(selectAmount, isRight: false, "tag-1p"));
        groupP2 = Add(SelectionLayout.OneOfTwo(selectAmount, isRight: true, GameModes.Current.Rival == Rival.Computer ? "tag-cpu" : "tag-2p"));
        Add(new Image("word-vs").At(570, 232, 156, 136));
        mapSelect = Add(new MapSelect());
        groupP1.onSelectFinish += onP1Finish;
        groupP2.onSelectFinish += onP2Finish;
        mapSelect.onSelectFinish += onMapFinish;
    }

    public override bool IsChoosingForm => groupP1.IsChoosingForm || groupP2.IsChoosingForm;

    public override bool IsChoosingStage => mapSelect.ActiveSelf;

    public override (MenuKey Key, string What)[] KeyHints =>
        IsChoosingStage ? StageKeys : _p1Finish && !_hasTwoPlayers ? groupP2.KeyHints : groupP1.KeyHints;

    public override (MenuKey Key, string What)[] KeyHintsOf2 => _hasTwoPlayers && !IsChoosingStage ? groupP2.KeyHints : [];

    public override void onFadInFin()
    {
        groupP1.Unlock();
        groupP2.Unlock();
    }

    public void onP1Finish()
    {
        _p1Finish = true;
        nextStep();
    }

    public void onP2Finish()
    {
        _p2Finish = true;
        nextStep();
    }

    public void onMapFinish()
    {
        _mapFinish = true;
        nextStep();
    }

    protected override void Started()
    {
        GameSettingModel settings = GlobalModel.I.gameSettingModel;
        groupP1.Init(settings.P1Input, 1);
        if (_hasTwoPlayers) groupP2.Init(settings.P2Input, 2);
        else groupP2.Init(settings.P1Input, 1);
        groupP2.SetKeyCtrlEnable(_hasTwoPlayers);
        groupP1.Lock();
        groupP2.Lock();
        mapSelect.hide();
    }

    /// <summary>Each half has the colours of whoever is looked at, and in the end those of the first fighter.</summary>
    protected override void DisplayFrame()
    {
        SeriesType? left = _p1Finish ? groupP1.getSelectedFighters()[0].seriesType : groupP1.bigManUI.People;
        SeriesType? right = _p2Finish ? groupP2.getSelectedFighters()[0].seriesType : groupP2.bigManUI.People;
        _ground.Show(left ?? SeriesType.SELLUM, right ?? SeriesType.CORVAN);
    }

    private void nextStep()
    {
        if (!_p1Finish) return;
        if (!_p2Finish)
        {
            if (!_hasTwoPlayers) Delay(PauseBetweenSides, () => groupP2.SetKeyCtrlEnable(true));
        }
        else if (_mapFinish)
        {
            FightModeData data = GameRunModel.I.fightModeData;
            data.playerGroup.SetSelectFighters(groupP1.getSelectedFighters(), groupP1.getSelectedFuZhu());
            data.enemyGroup.SetSelectFighters(groupP2.getSelectedFighters(), groupP2.getSelectedFuZhu());
            father.SelectFinish();
        }
        else
        {
            Log.Info("map !!!");
            groupP1.SetKeyCtrlEnable(false);
            groupP2.SetKeyCtrlEnable(false);
            mapSelect.show(groupP1.getSelectedFighters(), groupP2.getSelectedFighters());
        }
    }
}
