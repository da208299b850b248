using Yearlight.Fighters.Combat;
using Yearlight.Fighters.Data;
using Yearlight.Fighters.Events.Model;

namespace Yearlight.Fighters.Events.Processors;

/// <summary>Arms the fighter's hit area.</summary>
public sealed class HitEventProcesser : EventProcesser<HitEventParam>
{
    protected override void Process(HitEventParam param)
    {
        GameMap<HitTag, HitVO> hits = HitVOFactory.CreateByEventParam(baseFighter, param);
        baseFighter.AddHitHistory(hits.Get(HitTag.Default));
        foreach (HitTag tag in hits.Keys) baseFighter.assetSprite?.runHitArea?.SetHitVO(tag, hits.Get(tag));
    }
}
