using Yearlight.Data.Events;
using Yearlight.Data.Fighters;
using Yearlight.Engine;
using Yearlight.Fighters.Clips;

namespace Yearlight.Fighters.Combat;

/// <summary>Makes the hits of a hit event: the usual one, and those for the first and the last strike.</summary>
public static class HitVOFactory
{
    /// <summary>Fills a map anew with a hit for each tag; of several with one tag the first one counts.</summary>
    public static void CreateByEventParam(BaseFighter owner, HitEventParam param, GameMap<HitTag, HitVO> hits)
    {
        hits.Clear();
        FighterMain? main = GameUtils.FetchGameSpriteOwner<FighterMain>(owner);
        FrameId? name = owner.Clips.GetCurrentFrameId();
        hits.Add(HitTag.Default, CreateHitVOByEventParam(owner, main, param, name));
        foreach (HitEventParamSP special in param.specialHitList)
            hits.TryAdd(special.tag, CreateHitVOByEventParam(owner, main, special, name));
    }

    public static HitVO CreateHitVOByEventParam(BaseFighter owner, FighterMain? fighterMain, HitEventBaseParam param, FrameId? hitName)
    {
        HitVO hit = HitVO.Create();
        hit.owner = owner;
        hit.Damage = new Fix64(param.power);
        hit.maxHits = param.maxHits;
        hit.HitType = param.hitType;
        hit.HurtType = param.hurtType;
        hit.HurtTime = (Fix64)param.hurtTime;
        hit.HitGap = (Fix64)param.hitGap;
        hit.HitVector = new Fix64Vector2(param.hitVector) * GameConst.BEHIT_VEC_RATE;
        ApplyOptions(hit, param);
        if (owner.state.BishaIng() && hit.IngoreSteelBody == SteelBodyType.None) hit.IngoreSteelBody = SteelBodyType.Lite;
        if (fighterMain != null)
        {
            hit.ownerFighter = fighterMain;
            hit.fighterState = fighterMain.state;
            hit.Damage = hit.Damage * fighterMain.runData.powerRate + fighterMain.runData.powerAdd;
        }
        hit.Name = hitName;
        return hit;
    }

    private static void ApplyOptions(HitVO hit, HitEventBaseParam param)
    {
        HitAdvanceOptions options = param.HitAdvanceOptions;
        bool Has(HitAdvanceOptions option) => (options & option) != 0;

        hit.CheckDirect = Has(HitAdvanceOptions.CheckDirect);
        hit.BreakDefense = Has(HitAdvanceOptions.BreakDefense);
        hit.BreakDefenseSp = Has(HitAdvanceOptions.ForceBreakDefense);
        hit.IngoreDefense = Has(HitAdvanceOptions.IgnoreDefense);
        hit.targetCrossAirFloor = Has(HitAdvanceOptions.CrossPlatforms);
        hit.CheckFaceToFace = Has(HitAdvanceOptions.FaceToFaceOnly);
        hit.IngoreHitArea = Has(HitAdvanceOptions.IgnoreHitArea);
        hit.indiscriminate = Has(HitAdvanceOptions.Indiscriminate);
        hit.IngoreSteelBody = Has(HitAdvanceOptions.IgnoreHeavySteelBody) ? SteelBodyType.Heavy
            : Has(HitAdvanceOptions.IgnoreSteelBody) ? SteelBodyType.Lite
            : SteelBodyType.None;
        if (Has(HitAdvanceOptions.CustomEffect))
            hit.hitEffect = new HitEffectVO { effectParam = param.hitEffect, slowDown = param.slowDown, focusTarget = param.focusTarget };
    }
}
