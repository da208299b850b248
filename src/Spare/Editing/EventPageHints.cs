using Yearlight.Data.Events;

namespace Yearlight.Spare.Editing;

/// <summary>Which parts of an event an authoring tool shows: those of the open page that what is chosen so far leaves a meaning.</summary>
public static class EventPageHints
{
    extension(EventParamAdvanceSetVO set)
    {
        public bool executeTargetVisible => set.executeTargetType == ExecuteTargetType.FIGHTER_EFFECT;
    }

    extension(BulletEventParam bullet)
    {
        public bool showBullet => !bullet.removeAllBullets && bullet.editType == BulletEventEditType.BULLET;

        public bool showHit => !bullet.removeAllBullets && bullet.editType == BulletEventEditType.HIT;

        public int bulletMoveTypeInt => (int)bullet.bulletMoveType;
    }

    extension(EffectEventParam show)
    {
        public bool showEffects => show.editType == EffectEvetEditType.Effect;

        public bool showOptions => show.editType == EffectEvetEditType.Options;

        public bool showHoldTime => show.showEffects && show.overrideHoldTime;

        public bool showVolume => show.editType == EffectEvetEditType.Picture;
    }

    extension(MoveEventParam move)
    {
        public bool showAirMove => move.allowAirMove == CustomChecker.Yes;

        public bool showAirMoveLR => move.showAirMove && move.allowAirMoveLR == CustomChecker.Yes;

        public bool showAirMoveUD => move.showAirMove && move.allowAirMoveUpDown == CustomChecker.Yes;
    }

    /// <summary>Only the first that is set acts, so each hides what comes after it.</summary>
    extension(PlayEventParam play)
    {
        public bool showStop => !play.removeSelf && !play.returnIdle;

        public bool showStopTime => play.showStop && play.stop;

        public bool showPlay => play.showStop && !play.stop;

        public bool showAction => play.showPlay && play.playFrame is "" or "0";

        public bool showHitFly => play.showAction && play.playAction is not { Enable: true };
    }

    extension(PropertyEventParam change)
    {
        public bool showProps => change.editType == PropertyEventEditType.Properties;

        public bool showBuff => change.editType == PropertyEventEditType.Buff;

        public bool showSpecialState => change.editType == PropertyEventEditType.SpecialState;

        public bool propVisible => change.propSet == PropertyEventParam.PropSet.Gauges;

        public bool customVisible => change.propSet == PropertyEventParam.PropSet.Custom;
    }

    extension(FighterEffectEventParam call)
    {
        public bool showEffects => call.editType == FighterEffectEditType.Effect;

        public bool showOptions => call.editType == FighterEffectEditType.Options;

        public bool showCreateConfigs => call.Does(FighterEffectEventParam.DoEffectType.Create);

        public bool showCtrlConfigs => call.Does(FighterEffectEventParam.DoEffectType.Control);

        public bool showRemoveConfigs => call.Does(FighterEffectEventParam.DoEffectType.Remove);

        private bool Does(FighterEffectEventParam.DoEffectType type) => call.fighterEffectParam != null && call.doEffectType == type;
    }
}
