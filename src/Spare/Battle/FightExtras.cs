using Yearlight.Battle;
using Yearlight.Battle.Effects;
using Yearlight.Battle.Effects.Behaviours;
using Yearlight.Battle.Stage;
using Yearlight.Battle.View.Cameras;
using Yearlight.Data.Effects;
using Yearlight.Engine.Run;
using Yearlight.Fighters;

namespace Yearlight.Spare.Battle;

/// <summary>More questions to what takes part in a fight, and single targets for its camera.</summary>
public static class FightExtras
{
    extension(GameSpritesCtrl sprites)
    {
        public MapMain? GetMap() => sprites.map;

        public List<T>? getTargets<T>(TeamVO? team) where T : class => team == null ? null : sprites.getTargets<T>(team.id);

        public List<IGameSprite> getTeamSprites(TEAMID teamid) => sprites.getTeamSprites<IGameSprite>(teamid);

        /// <summary>How far it is to the nearer side wall; negative outside.</summary>
        public Fix64 GetMapBoundsDistance(IGameSprite gameSprite)
        {
            Fix64 x = gameSprite.GetPos().X;
            return Fix64.Min(x - sprites.map!.PlayerBound.Left, sprites.map.PlayerBound.Right - x);
        }

        public void removeGameSprites<T>(bool destroy) where T : class => sprites.removeGameSprites(destroy, static sprite => sprite is T);
    }

    extension(EffectMainManager effects)
    {
        /// <summary>A new list of what plays on a sprite in one role.</summary>
        public List<EffectMain> GetTargetEffects(EffectRunType type, IGameSprite target) =>
            effects.GetEffects(type)?.FindAll(effect => effect.target == target) ?? [];
    }

    extension(EffectCtrl effects)
    {
        /// <summary>Ends several definitions that a sprite wears in a role.</summary>
        public void endEffect(EffectRunType effectRunType, IGameSprite? target, IReadOnlyList<EffectParam> evs)
        {
            foreach (EffectParam ev in evs) effects.endEffect(effectRunType, target, ev);
        }
    }

    extension(EffectBehaviorManager behaviours)
    {
        public void TargetBehaviorFinish(IGameSprite target, IReadOnlyCollection<EffectParam> effectParams)
        {
            foreach (EffectParam effectParam in effectParams) behaviours.TargetBehaviorFinish(target, effectParam);
        }
    }

    extension(CameraCtrl camera)
    {
        /// <summary>From the next choice of targets on.</summary>
        public void addFocusItem(Transform item) => camera.mainCameraFocus.Add(item);

        public void removeFocusItem(Transform item) => camera.mainCameraFocus.Remove(item);
    }
}
