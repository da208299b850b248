using Yearlight.App.FightHud;
using Yearlight.Battle;
using Yearlight.Battle.View;
using Yearlight.Engine.Run;
using Yearlight.Fighters;
using Yearlight.Platform.Tweening;

namespace Yearlight.Modes.Challenge.Hud;

/// <summary>The display of a challenge. It reads the fight and never changes it.</summary>
public sealed class ChallengeUICtrl : BaseGameUICtrl
{
    private const float p1GroupOutOffsetY = 200, OutSeconds = 0.2f, InSeconds = 0.3f;

    private readonly UiNode _enemyBars = new();
    private readonly HitsUI hitsP1 = new(-1);
    private Tween? _tween;

    public ChallengeUICtrl()
    {
        AddAll(_enemyBars.Filling(), Board, wordsCtrl);
        p1group.winIcon.Hidden();                  // there are no rounds
        Board.AddAll(bossHpBarGroup, p1group, challengeHUD.At(616, 10), hitsP1.At(44, 196));
    }

    public FightNewBarGroupUI p1group { get; } = new(isRight: false);

    public BossHpBarGroup bossHpBarGroup { get; } = new();

    public ChallengeHUD challengeHUD { get; } = new();

    public ChallengeWordsCtrl wordsCtrl { get; } = new();

    public void Init(ChallengeStageCtrl stageCtrl, FighterMain player)
    {
        p1group.setFighter(player);
        challengeHUD.Init(stageCtrl);
    }

    public void BindEnemyHpBar(FighterMain enemy, bool isElite)
    {
        if (GameCtrl.I.cameraCtrl is { } camera) _enemyBars.Add(new EnemyHPBar(enemy, camera, isElite));
    }

    /// <summary>An enemy goes on in another form.</summary>
    public void SwitchEnemy(FighterMain oldEnemy, FighterMain newEnemy)
    {
        foreach (UiNode bar in _enemyBars.Children)
            if (bar is EnemyHPBar common && common.Enemy == oldEnemy) common.Enemy = newEnemy;
        bossHpBarGroup.SwitchBoss(oldEnemy, newEnemy);
    }

    public override void hideBar(bool animate)
    {
        MoveBars(p1GroupOutOffsetY, OutSeconds).OnEnd(() => p1group.ActiveSelf = false);
        SetStageShown(false);
    }

    public override void showBar(bool animate)
    {
        p1group.ActiveSelf = true;
        MoveBars(0, InSeconds);
        SetStageShown(true);
    }

    public override void showHits(FighterMain? fighter, int hits)
    {
        if (fighter?.getTeam()?.id == TEAMID.P1) hitsP1.toggleByHits(fighter.runData.hits);
    }

    public override void ShowSpWord(FighterMain? fighter, SpWordType type) { }

    protected override void Arrange()
    {
        base.Arrange();
        challengeHUD.UpdateHUD();
    }

    private void SetStageShown(bool shown) => bossHpBarGroup.ActiveSelf = challengeHUD.ActiveSelf = _enemyBars.ActiveSelf = shown;

    private Tween MoveBars(float y, float seconds)
    {
        _tween?.Kill();
        return _tween = p1group.MoveYTo(y, seconds);
    }
}
