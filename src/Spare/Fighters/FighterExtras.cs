using System.Diagnostics.CodeAnalysis;
using Yearlight.Battle.Effects;
using Yearlight.Data.Effects;
using Yearlight.Data.Fighters;
using Yearlight.Fighters;
using Yearlight.Fighters.Areas;
using Yearlight.Fighters.Clips;
using Yearlight.Fighters.Combat;
using Yearlight.Fighters.Movement;

namespace Yearlight.Spare.Fighters;

/// <summary>Short questions and orders to fighters that no fight has.</summary>
public static class FighterExtras
{
    extension(BaseFighter fighter)
    {
        /// <summary>The last one up the line of owners; none when the fighter is its own.</summary>
        public IGameSprite? getTopOwner()
        {
            IGameSprite? top = fighter.getOwner();
            while (top?.getOwner() is { } next) top = next;
            return top;
        }

        public BaseFighter? getTopOwnerFighter() => fighter.getTopOwner() as BaseFighter;

        public void setIsAlived(bool alive) => fighter.isAlive = alive;

        public bool tryGetCtrl<T>([NotNullWhen(true)] out T? ctrl) where T : class, IFighterCtrl => (ctrl = fighter.getCtrl<T>()) != null;
    }

    extension(FighterEffectMain helper)
    {
        /// <summary>The player fighter at the end of the line of owners.</summary>
        public FighterMain? getFighterMainOwner()
        {
            BaseFighter? up = helper.getOwnerFighter();
            while (up is not null and not FighterMain) up = up.getOwnerFighter();
            return up as FighterMain;
        }
    }

    extension(FighterRunVO run)
    {
        public Fix64 qiGhostPercent => run.qiGhost / run.qiGhostMax;

        public bool TryLoseQi(Fix64 val)
        {
            if (run.qi < val) return false;
            run.LoseQi(val);
            return true;
        }
    }

    extension(FighterMoveCtrl movement)
    {
        public FighterMoveLogic GetMoveLogic() => movement.moveLogic;
    }

    extension(FighterAssetSprite sprite)
    {
        public Transform? GetBodyTransform() => sprite.bodyArea?.Transform;
    }

    extension(BaseHitLogicArea area)
    {
        public HitVO? GetDefaultHitVO() => area.HitVO;

        public void init(IGameSprite sprite, HitVO hitVO)
        {
            area.init(sprite);
            area.SetHitVO(HitTag.Default, hitVO);
        }
    }

    extension(FighterBuffCtrl buffs)
    {
        /// <summary>False for the look of a steel body while a buff holds one.</summary>
        public bool AllowRemoveBuffEffect(EffectParam effect) =>
            EffectCtrl.DEFINE is not { } effects || (effect != effects.steelBody && effect != effects.steelBodyHeavy) || !buffs.hasBuff(BuffType.STEEL_BODY);
    }
}
