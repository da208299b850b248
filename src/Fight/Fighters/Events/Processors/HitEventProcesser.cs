using Yearlight.Data.Events;
using Yearlight.Data.Fighters;
using Yearlight.Fighters.Combat;

namespace Yearlight.Fighters.Events.Processors;

/// <summary>Arms the fighter's hit area.</summary>
public sealed class HitEventProcesser : EventProcesser<HitEventParam>
{
    [NotState] private readonly GameMap<HitTag, HitVO> _hits = new();

    protected override void Process(HitEventParam param)
    {
        HitVOFactory.CreateByEventParam(baseFighter, param, _hits);
        baseFighter.AddHitHistory(_hits.Get(HitTag.Default));
        foreach (HitTag tag in _hits.Keys) baseFighter.assetSprite?.runHitArea?.SetHitVO(tag, _hits.Get(tag));
    }
}
