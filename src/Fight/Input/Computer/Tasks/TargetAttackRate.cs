using Yearlight.Battle;
using Yearlight.Data.Fighters;
using Yearlight.Fighters;
using Yearlight.Fighters.Bullets;
using static Yearlight.Data.Fighters.fighterAIConst;

namespace Yearlight.Input.Computer.Tasks;

/// <summary>Something threatens the fighter, and it notices: a chance for each kind of attack that would reach it.</summary>
public sealed class TargetAttackRate : BaseFighterCondition
{
    private readonly List<IGameSprite> _enemies = new(64);

    public ActionRateType rateType { get; set; }
    public RateWindow AttackRate { get; set; } = RateWindow.Whole;
    public RateWindow AttackAirRate { get; set; } = RateWindow.Whole;
    public RateWindow KJRate { get; set; } = RateWindow.Whole;
    public RateWindow ZHRate { get; set; } = RateWindow.Whole;
    public RateWindow ZHAirRate { get; set; } = RateWindow.Whole;
    public RateWindow BSRate { get; set; } = RateWindow.Whole;
    public RateWindow BSSuperRate { get; set; } = RateWindow.Whole;

    /// <summary>For each bullet and each helper of the enemy.</summary>
    public RateWindow BulletRate { get; set; } = RateWindow.Whole;

    /// <summary>Only attacks in whose reach the fighter stands.</summary>
    public bool isInTargetHitRange { get; set; } = true;

    protected override bool Check() =>
        aICtrl.getTarget() is FighterMain target && (FearsBullets(target) || FearsAttack(target));

    private bool FearsBullets(FighterMain target)
    {
        if (aICtrl.fighter.getTeam() is not { } team) return false;
        _enemies.Clear();
        GameCtrl.I.spritesCtrl.getTargets(team.id, _enemies);
        foreach (IGameSprite enemy in _enemies)
            if (enemy is BulletMain bullet && bullet.isHitAble() && Notices(target, bullet.fighterActionType)) return true;
        foreach (IGameSprite enemy in _enemies)
            if (enemy is FighterEffectMain helper && helper.assetSprite?.runHitArea?.isHitAble() == true && Notices(target, helper.fighterActionType)) return true;
        return false;
    }

    private bool Notices(FighterMain target, FighterActionType type) =>
        type is not (>= FighterActionType.Bisha and <= FighterActionType.BishaAir) && CheckRate(target, type, BulletRate);

    private bool FearsAttack(FighterMain target)
    {
        FighterActionType type = target.state.actionType;
        RateWindow? window = type switch
        {
            FighterActionType.Attack => AttackRate,
            FighterActionType.AttackAir => AttackAirRate,
            FighterActionType.Skill1 or FighterActionType.Skill2 => KJRate,
            FighterActionType.ZH_Air => ZHAirRate,
            FighterActionType.Zhao1 or FighterActionType.Zhao2 or FighterActionType.Zhao3 => ZHRate,
            FighterActionType.Bisha or FighterActionType.BishaUp or FighterActionType.BishaAir => BSRate,
            FighterActionType.BishaSuper => BSSuperRate,
            _ => null,
        };
        return window is { } rate && CheckRate(target, type, rate);
    }

    private bool CheckRate(FighterMain target, FighterActionType type, RateWindow window)
    {
        bool isOutOfReach = isInTargetHitRange && type != FighterActionType.None
            && target.assetSprite?.aiGroup?.getArea(type)?.isHitTarget(aICtrl.fighter) == false;
        return !isOutOfReach && aICtrl.Draw(rateType, window);
    }
}
