using Yearlight.Battle.View;
using Yearlight.Engine.Run;
using Yearlight.Fighters;
using Yearlight.Platform.Tweening;

namespace Yearlight.App.FightHud;

/// <summary>The display of a fight: bars, clock, chains of hits and the big words. It reads the fight and never changes it.</summary>
public sealed class FightUICtrl : BaseGameUICtrl
{
    private const float HiddenY = 200, MoveSeconds = 0.5f, PerfectSeconds = 2.3f, WinnerSeconds = 1.2f;

    private readonly UiNode _fightBarGroup = new();
    private readonly HitsUI _hitsP1 = new(-1), _hitsP2 = new(1);
    private readonly SpWordGroupUI _spWordGroupP1 = new(), _spWordGroupP2 = new();
    private Tween? _move;

    public FightUICtrl()
    {
        AddAll(Board, wordsCtrl);
        Board.AddAll(_fightBarGroup.Filling(), _hitsP1.At(44, 196), _hitsP2.At(1006, 196), _spWordGroupP1.At(40, 300), _spWordGroupP2.At(1070, 300));
        _fightBarGroup.AddAll(p1group, p2group, fightTimeUI.At(584, 8), missionFightUI.At(535, 126));
        missionFightUI.SetEnable(false);
    }

    public FightNewBarGroupUI p1group { get; } = new(isRight: false);

    public FightNewBarGroupUI p2group { get; } = new(isRight: true);

    public FightTimeUI fightTimeUI { get; } = new();

    public FightWordsCtrl wordsCtrl { get; } = new();

    public MissionFightUI missionFightUI { get; } = new();

    /// <summary>Takes the bars off the screen: upwards, or at once.</summary>
    public override void hideBar(bool animate)
    {
        if (!animate) afterHideBar();
        else if (_fightBarGroup.Position.Y != HiddenY) MoveBars(HiddenY).OnEnd(afterHideBar);
    }

    /// <summary>Without animation the bars come on where they are.</summary>
    public override void showBar(bool animate)
    {
        _move?.Kill();
        _fightBarGroup.ActiveSelf = true;
        missionFightUI.SetVisible(true);
        if (animate && _fightBarGroup.Position.Y != 0) MoveBars(0);
    }

    public override void showHits(FighterMain? fighter, int hits)
    {
        if (fighter != null) (IsP2(fighter) ? _hitsP2 : _hitsP1).toggleByHits(fighter.runData.hits);
    }

    public override void ShowSpWord(FighterMain? fighter, SpWordType type)
    {
        if (fighter != null) (IsP2(fighter) ? _spWordGroupP2 : _spWordGroupP1).Show(type);
    }

    /// <param name="player">1 or 2.</param>
    public void SetFighter(int player, FighterMain fighter, FighterGoupVO group) => Group(player)?.setFighter(fighter, group);

    public void ShowWins(int player, int wins) => Group(player)?.winIcon.setWins(wins);

    /// <summary>Answers how long the words want to be seen.</summary>
    public float ShowWinner(int team, bool isPerfect)
    {
        _hitsP1.hide();         // the winner's word takes their place
        _hitsP2.hide();
        wordsCtrl.showWinner(team, isPerfect);
        return isPerfect ? PerfectSeconds : WinnerSeconds;
    }

    private static bool IsP2(FighterMain fighter) => fighter.getTeam()?.id != TEAMID.P1;

    private FightNewBarGroupUI? Group(int player) => player switch
    {
        1 => p1group,
        2 => p2group,
        _ => null,
    };

    private Tween MoveBars(float y)
    {
        _move?.Kill();
        return _move = Tweens.Run(this, MoveSeconds, _fightBarGroup.Position.Y, y, at => _fightBarGroup.Position = new(0, at));
    }

    private void afterHideBar()
    {
        _fightBarGroup.ActiveSelf = false;
        missionFightUI.SetVisible(false);
    }
}
