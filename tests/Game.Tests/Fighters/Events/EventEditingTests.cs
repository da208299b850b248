using Yearlight.Battle.Effects.Data;
using Yearlight.Fighters.Events.Editing;
using Yearlight.Fighters.Events.Model;

namespace Yearlight.Fighters.Events;

public class EventEditingTests
{
    [Fact]
    public void A_copied_group_changes_without_its_source_and_shares_its_assets()
    {
        var model = new FighterEventSysModel();
        EventParamGroup group = model.AddParamGroup()!;
        var effect = new EffectParam();
        group.paramList.effectList.Add(new EffectEventParam { effect = effect, endEffects = [EffectRunType.BUFF] });

        EventParamGroup copy = group.Clone();
        copy.paramList.effectList[0].volumeEffect.holdTime = 9;
        copy.paramList.effectList[0].endEffects.Clear();

        Assert.Same(effect, copy.paramList.effectList[0].effect);
        Assert.Equal(0, group.paramList.effectList[0].volumeEffect.holdTime);
        Assert.Single(group.paramList.effectList[0].endEffects);
        Assert.Same(copy, model.AddParamGroup(copy));
        Assert.Same(group, model.AddParamGroup(new EventParamGroup { id = group.id }));
        Assert.Null(model.AddParamGroup(new EventParamGroup()));
        Assert.Equal(2, model.eventParams.Count);
    }
}
