using System.Text;
using Yearlight.Core.Numerics;
using Yearlight.Data.Events;
using Yearlight.Engine.Assets;
using Yearlight.Fighters.Events.Cache;
using Yearlight.Fixtures;
using Yearlight.Platform.Clips;

namespace Yearlight.Fighters.Events;

public class EventCacheTests
{
    private static readonly Fix64 Second = Fix64.One;

    [Fact]
    public void A_window_holds_its_start_and_holds_its_end_only_on_the_last_frame()
    {
        FighterEventSysCacher cache = Cache(Model(Group("hit")), new TestClip("K1A", 30, 1, At(0, "hit"), At(0.5f, "hit"), At(1, "hit")));

        Assert.Equal(["hit"], Events(cache, "K1A", 0, 0.5f));
        Assert.Equal(["hit"], Events(cache, "K1A", 0.5f, 1));
        Assert.Equal(["hit", "hit"], Events(cache, "K1A", 0.5f, 1, isEnd: true));
        Assert.Null(Events(cache, "K1B", 0, 1));
    }

    [Fact]
    public void Times_are_walked_in_the_order_in_which_the_clip_names_them()
    {
        FighterEventSysCacher cache = Cache(Model(Group("late"), Group("early")), new TestClip("idle", 30, 1, At(0.6f, "late"), At(0.1f, "early")));

        Assert.Equal(["late", "early"], Events(cache, "idle", 0, 1));
    }

    [Theory]
    [InlineData(0, 0, 30)]      // the marker and 29 copies, the last one before the clip's end
    [InlineData(5, 2, 3)]       // of five frames the second and the fourth
    [InlineData(100, 0, 30)]    // never beyond the clip
    [InlineData(-1, 0, 1)]
    public void A_staying_group_runs_again_on_the_frames_after_its_marker(int stayFrames, int gap, int times)
    {
        EventParamGroup group = Group("stay");
        group.advanceSet = new EventParamAdvanceSetVO { executeMode = ExecuteMode.STAY_CLIP, stayFrames = stayFrames, stayFrameGap = gap };

        FighterEventSysCacher cache = Cache(Model(group), new TestClip("walk", 30, 1, At(0, "stay")));

        Assert.Equal(times, Events(cache, "walk", 0, 1, isEnd: true)!.Count);
    }

    [Fact]
    public void Only_groups_that_can_do_something_run_and_their_events_follow_their_order()
    {
        EventParamGroup off = Group("off");
        off.paramList.moveList[0].Enable = false;
        EventParamGroup elseOnly = Group("else");
        (elseOnly.elseParamList, elseOnly.paramList) = (elseOnly.paramList, elseOnly.elseParamList);
        EventParamGroup judged = Group("judged");
        judged.conditionParamList.stateList.Add(new StateConditionParam());
        (judged.elseParamList, judged.paramList) = (judged.paramList, judged.elseParamList);
        EventParamGroup many = Group("many");
        many.paramList.seniorList.Add(new SeniorEventParam());
        many.paramList.targetList.Add(new TargetEventParam());
        many.paramList.actionList.Add(new ActionEventParam { Order = 1 });

        FighterEventSysCacher cache = Cache(Model(off, elseOnly, judged, many, Group("many")));

        Assert.Null(cache.GetEventGroup("off"));
        Assert.Null(cache.GetEventGroup("else"));
        Assert.Single(cache.GetEventGroup("judged")!.elseParams);
        Assert.Equal(
            [typeof(TargetEventParam), typeof(MoveEventParam), typeof(ActionEventParam), typeof(SeniorEventParam)],
            cache.GetEventGroup("many")!.actParams.Select(param => param.GetType()));
    }

    [Fact]
    public void Within_one_window_switching_an_area_off_comes_last()
    {
        FighterEventSysModel model = Model();
        model.frameAreas.Add(Areas("K1A", 0.1f, 0.3f));
        model.frameAreas[0].frameAreas[0].disableTimeList.Add(0.2f);
        model.frameAreas.Add(Areas("K1A", 0.9f));

        List<FrameAreaCacheVO> keys = [];
        Assert.True(Cache(model).GetAreasByTime("K1A", Fix64.Zero, Second, keys));

        Assert.Equal([true, true, false], keys.Select(key => key.enable));
        Assert.Equal(AreaType.HIT, keys[0].type);
        Assert.Equal(new Fix64Vector2(1, 1), keys[0].scale);
        Assert.Null(keys[0].position);      // zero leaves it where it is
        Assert.Null(keys[0].rotation);
    }

    [Fact]
    public void A_frame_label_belongs_to_its_clip_and_the_first_one_stays()
    {
        FighterEventSysModel model = Model();
        model.frameDefines.Add(new FrameDefineParam { id = "d", frameLabel = "recover" });
        ClipMarker Define(float time) => new("doDefine", "d", time);

        FighterEventSysCacher cache = Cache(model, new TestClip("K1A", 30, 1, Define(0.5f), Define(0.75f)), new TestClip("K1B", 30, 1));

        Assert.Equal(new Fix64(0.5f), cache.GetFrameTime("K1A", "recover"));
        Assert.Equal(Fix64.M1, cache.GetFrameTime("K1B", "recover"));
    }

    [Fact]
    public void A_preset_takes_the_place_of_the_lists_that_it_shares()
    {
        const string Json = """
            { "eventParams": [ { "id": "hit", "paramList": { "moveList": [ {} ] }, "elseParamList": { "moveList": [ {} ] },
                "presetEvent": { "syncType": "Action", "paramList": { "hitList": [ { "power": 30 } ] }, "elseParamList": { "hitList": [ {} ] } } } ] }
            """;
        FighterEventSysModel model = RecordReader.Read<FighterEventSysModel>(new RecordText("events", Encoding.UTF8.GetBytes(Json)), strict: true);
        Assert.Equal(30, Assert.Single(model.GetParams<HitEventParam>()).power);
        Assert.Single(model.GetParams<MoveEventParam>());
    }

    private static ClipMarker At(float time, string group) => new("doEvent", group, time);

    private static EventParamGroup Group(string id) => new() { id = id, paramList = { moveList = { new MoveEventParam() } } };

    private static FighterEventSysModel Model(params EventParamGroup[] groups) => new() { eventParams = [.. groups] };

    private static FrameAreaCollection Areas(string clip, params float[] times) => new()
    {
        clipName = clip,
        frameAreas = [new FrameAreaParam { areaName = "hitArea", enableList = [.. times.Select(time => new FrameAreaProp { time = time, scale = new(1, 1) })] }],
    };

    private static FighterEventSysCacher Cache(FighterEventSysModel model, params Clip[] clips)
    {
        var cache = new FighterEventSysCacher(model, clips);
        cache.CacheAll();
        return cache;
    }

    private static List<string>? Events(FighterEventSysCacher cache, string clip, float start, float end, bool isEnd = false)
    {
        List<EventGroupRunVO> groups = [];
        return cache.GetEventsByTime(clip, new Fix64(start), new Fix64(end), isEnd, groups) ? groups.ConvertAll(group => group.id) : null;
    }
}
