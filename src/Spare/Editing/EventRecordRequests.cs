using Yearlight.Battle.Effects;
using Yearlight.Data.Effects;
using Yearlight.Data.Events;
using Yearlight.Data.Fighters;
using Yearlight.Engine.Sound;
using Yearlight.Spare.Fighters;

namespace Yearlight.Spare.Editing;

/// <summary>What a person can ask of the records of event data while he writes them: to pick a clip, a shot, an effect … for them.</summary>
public static class EventRecordRequests
{
    extension(DoActionVO action)
    {
        public void select() => EventParamEditEvent.SelectAction.Send(clip => action.action = clip.Name);

        public void moreSettings() => EventParamEditEvent.DoActionVoSetting.Send((action, edited =>
            (action.action, action.frame, action.custom) = (edited.action, edited.frame, edited.custom)));

        public void clearAction() => action.action = "";
    }

    extension(ActionEventParam param)
    {
        /// <summary>A new entry, which gets its clip and kind when they are picked; so do the two below.</summary>
        public ContActionParamVO onAddContActions() => PickAction();

        public ContActionParamVO onAddDefaultActions() => PickAction();

        public ActionCDParamVO onAddCDActions()
        {
            ActionCDParamVO entry = new();
            EventParamEditEvent.SelectAction.Send(clip => entry.type = FighterDefineUtil.getFighterActionType(clip));
            return entry;
        }
    }

    extension(HitEventParam hit)
    {
        /// <summary>The first one is for the first strike, every later one for the last.</summary>
        public HitEventParamSP onAddSpecialHitList() => new() { tag = hit.specialHitList.Count == 0 ? HitTag.First : HitTag.Last };
    }

    extension(BulletEventParam bullet)
    {
        public void selectPrefab() => EventParamEditEvent.SelectPrefab.Send(picked => bullet.prefab = picked);

        public void selectPrefabFlip() => EventParamEditEvent.SelectPrefab.Send(picked => bullet.prefabFlip = picked);

        public void selectFireEffect() => EventParamEditEvent.SelectEffect.Send(picked => bullet.fireEffect = picked);

        public void selectHitEffect() => EventParamEditEvent.SelectEffect.Send(picked => bullet.hitEffect = picked);

        public void selectLastHitEffect() => EventParamEditEvent.SelectEffect.Send(picked => bullet.lastHitEffect = picked);
    }

    extension(EffectEventParam show)
    {
        public void selectEffectParam() => EventParamEditEvent.SelectEffect.Send(picked => show.effect = picked);

        public void clear() => show.effect = null;
    }

    extension(AudioParamVO sound)
    {
        public void select() => EventParamEditEvent.SelectAudio.Send(picked => sound.audio = picked);

        public void clear() => sound.audio = null;

        public void preview()
        {
            if (GlobalAudioCtrl.I is { } player) player.SFX(sound.audio, sound.volume);
            else Log.Error("需要在运行模式中才预览声音");
        }
    }

    extension(VolumeEffectSetVO look)
    {
        public void preview()
        {
            if (EffectCtrl.I is { } director) director.View.volumeEffect(look.Request(default, priority: 2));
            else Log.Error("需要在运行模式中预览");
        }
    }

    extension(MoveEventParam move)
    {
        public void selectFighterEffectParam() => EventParamEditEvent.SelectFighterEffect.Send(picked =>
        {
            if (!move.moveToFighterEffectTargets.Contains(picked)) move.moveToFighterEffectTargets.Add(picked);
        });
    }

    extension(FighterSpStateParamVO state)
    {
        public ContActionParamVO onAddActions() => PickAction();

        public void selectFinishFighterEffect() => EventParamEditEvent.SelectFighterEffect.Send(picked => state.finishFighterEffectParam = picked);

        public void clearFinishFighterEffect() => state.finishFighterEffectParam = null;
    }

    extension(FighterEffectEventParam call)
    {
        public void selectEffectParam() => EventParamEditEvent.SelectFighterEffect.Send(picked => call.fighterEffectParam = picked);

        public void clear() => call.fighterEffectParam = null;
    }

    extension(SeniorEventParam others)
    {
        public void onAddEventParamGroup() => EventParamEditEvent.CreateEventGroup.Send(id => others.eventParamGroups.Add(new EventParamGroupRef { id = id }));
    }

    extension(EventParamGroupRef group)
    {
        public void Edit() => EventParamEditEvent.EditEventGroup.Send(group.id);
    }

    extension(CheckConditionParam check)
    {
        public void addFighterEffect() => EventParamEditEvent.SelectFighterEffect.Send(check.HasFighterEffect.Add);
    }

    extension(FighterEffectConditionParam check)
    {
        public void addFighterEffect() => EventParamEditEvent.SelectFighterEffect.Send(picked =>
            check.CheckFighterEffects.Add(new FighterEffectCondConfVO { fighterEffectParam = picked }));
    }

    private static ContActionParamVO PickAction()
    {
        ContActionParamVO entry = new();
        EventParamEditEvent.SelectAction.Send(clip =>
        {
            entry.actionParam = new DoActionVO { action = clip.Name };
            entry.type = FighterDefineUtil.getFighterActionType(clip);
        });
        return entry;
    }
}
