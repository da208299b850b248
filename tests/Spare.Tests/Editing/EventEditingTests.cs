using System.Text;
using Yearlight.Data.Effects;
using Yearlight.Data.Events;
using Yearlight.Data.Fighters;
using Yearlight.Engine.Assets;
using Yearlight.Fixtures;
using Yearlight.Platform.Drawing;

namespace Yearlight.Spare.Editing;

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

    [Fact]
    public void An_edited_group_leaves_its_preset_and_the_other_groups_alone()
    {
        PresetEventParam preset = new() { id = "spark", syncType = PresetEventSyncType.Action, paramList = new EventParamListVO() };
        preset.paramList.AddParam(new HitEventParam { power = 30 });
        EventParamGroup one = new() { id = "one", presetEvent = preset }, other = new() { id = "other", presetEvent = preset };
        one.SetFromPresetEvent();
        other.SetFromPresetEvent();
        one.BeginEditing().paramList.GetParams<HitEventParam>()[0].power = 90;
        Assert.Equal(30, other.paramList.GetParams<HitEventParam>()[0].power);
    }

    [Fact]
    public void What_is_saved_is_read_again_and_holds_no_empty_lists()
    {
        FighterEventSysModel model = new();
        EventParamGroup group = model.AddParamGroup(new EventParamGroup { id = "hit" })!;
        group.paramList.AddParam(new HitEventParam { power = 30 });
        group.conditionParamList.AddParam(new StateConditionParam());
        string text = model.Save();
        Assert.DoesNotContain("[]", text);
        Assert.DoesNotContain("elseParamList", text);
        FighterEventSysModel read = RecordReader.Read<FighterEventSysModel>(new RecordText("events", Encoding.UTF8.GetBytes(text)), strict: true);
        Assert.Equal(30, Assert.Single(read.GetParams<HitEventParam>()).power);
        Assert.True(read.GetParamGroup("hit")!.conditionParamList.ContainsParam<StateConditionParam>());
    }

    [Fact]
    public void Whoever_listens_last_picks_for_the_records()
    {
        ActionEventParam param = new();
        Assert.Null(param.onAddContActions().actionParam);              // nobody there
        EventParamEditEvent.SelectAction.Listen(static answer => answer(new TestClip("K1A", 30, 1)));
        EventParamEditEvent.SelectAction.Listen(static answer => answer(new TestClip("BS_UP", 30, 1)));
        ContActionParamVO entry = param.onAddContActions();
        EventParamEditEvent.SelectAction.Listen(null);
        Assert.Equal(("BS_UP", FighterActionType.BishaUp), (entry.actionParam!.action, entry.type));
    }

    [Fact]
    public void Asking_for_the_gauge_of_a_whole_side_is_marked()
    {
        PropertyConditionVO condition = new() { paramType = CustomParamType.HP, propertyDomain = CustomParamDomain.SELF_TEAM, valueDomain = CustomParamDomain.GLOBAL };
        Assert.Equal((new Colour(2, 1, 1), Colour.White), (condition.domainColor, condition.valueDomainColor));
        condition.paramType = CustomParamType.Variable;
        Assert.Equal(Colour.White, condition.domainColor);
    }

    [Fact]
    public void A_first_value_for_a_gauge_is_marked()
    {
        CustomParamEditVO edit = new() { type = CustomParamEditType.AssignIfAbsent };
        Assert.Equal(Colour.White, edit.typeColor);
        edit.paramType = CustomParamType.QI;
        Assert.Equal((new Colour(2, 1, 1), Colour.White), (edit.typeColor, edit.domainColor));
    }

    [Fact]
    public void Only_what_can_still_act_is_shown()
    {
        PlayEventParam play = new() { playFrame = "0" };
        Assert.True(play.showPlay && play.showAction && play.showHitFly);
        play.playAction = new DoActionVO { action = "K1A" };
        Assert.True(play.showAction && !play.showHitFly);
        play.playFrame = "12";
        Assert.True(play.showPlay && !play.showAction);
        play.stop = true;
        Assert.True(play.showStopTime && !play.showPlay);
        play.returnIdle = true;
        Assert.False(play.showStop || play.showStopTime || play.showPlay);

        BulletEventParam bullet = new() { editType = BulletEventEditType.HIT };
        Assert.Equal((false, true), (bullet.showBullet, bullet.showHit));
        bullet.removeAllBullets = true;
        Assert.False(bullet.showHit);
    }
}
