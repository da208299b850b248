using System.Text;
using Yearlight.Core.Numerics;
using Yearlight.Data.Events;
using Yearlight.Engine.Assets;
using Yearlight.Engine.Run;
using Yearlight.Fighters.Events.Processors;
using Yearlight.Fixtures;

namespace Yearlight.Fighters.Events;

/// <summary>Single events on a fighter that stands at (0, 0) and looks to the right; its target stands 4 units ahead.</summary>
public sealed class PropertyEventTests : IDisposable
{
    private readonly HeadlessFight _fight = new();

    public PropertyEventTests()
    {
        GameRunModel.I.fightModeData.ResetGame();
        _fight.Place(0, 4);
    }

    public void Dispose() => _fight.Dispose();

    [Theory]
    [InlineData("""{ "param": "n", "type": "Add", "value": "1" }""", "1")]
    [InlineData("""{ "param": "n", "value": "1" }, { "param": "n", "type": "Divide", "value": "2" }""", "0.5")]
    [InlineData("""{ "param": "n", "value": "3" }, { "param": "n", "type": "Divide", "value": "0" }""", "3")]
    [InlineData("""{ "param": "n", "value": "3" }, { "param": "n", "type": "AssignIfAbsent", "value": "9", "resetOnRound": true }""", "3")]
    [InlineData("""{ "param": "n", "valueType": "HP", "valueDomain": "TARGET" }, { "param": "n", "type": "Subtract", "value": "0.25" }""", "999.75")]
    [InlineData("""{ "param": "n", "valueType": "Variable", "value": "nobody" }""", null)]
    [InlineData("""{ "param": "n", "domain": "GLOBAL", "value": "7" }, { "param": "n", "valueType": "Variable", "valueDomain": "GLOBAL", "value": "n" }""", "7")]
    [InlineData("""{ "param": "n", "domain": "TARGET_TEAM", "value": "7" }, { "param": "n", "valueType": "Variable", "valueDomain": "SELF_TEAM", "value": "n" }""", null)]
    [InlineData("""{ "param": "n", "domain": "OWNER", "value": "7" }""", null)]
    public void Variables_follow_their_edits(string edits, string? value)
    {
        Process<PropertyEventParam>(new PropertyEventProcesser(), $$"""{ "customParam": [ {{edits}} ] }""");
        Assert.Equal(value, _fight.Left.customParamDict.Get("n"));
    }

    [Fact]
    public void Gauges_keep_within_their_bounds_and_an_event_never_kills()
    {
        FighterRunVO run = _fight.Left.runData;
        Process<PropertyEventParam>(new PropertyEventProcesser(), """{ "hp": -5000, "qi": 9000, "energy": -101, "qiGhost": -50 }""");
        Assert.Equal((Fix64.One, run.qiMax, Fix64.Zero, true), (run.hp, run.qi, run.energy, run.energyOver));

        Process<TargetEventParam>(new TargetEventProcesser(), """{ "hp": -2000, "energy": -101 }""");
        Assert.Equal((Fix64.One, Fix64.Zero, false), (_fight.Right.runData.hp, _fight.Right.runData.energy, _fight.Right.runData.energyOver));

        Process<PropertyEventParam>(new PropertyEventProcesser(), """{ "customParam": [ { "paramType": "HpPercent", "value": "0.5" } ] }""");
        Assert.Equal(new Fix64(500), run.hp);
    }

    /// <summary>An assist may still give something when a round is over, at another moment on each of two machines.</summary>
    [Fact]
    public void Who_rests_between_two_rounds_gets_nothing()
    {
        _fight.Right.runData.isResting = true;
        Process<TargetEventParam>(new TargetEventProcesser(), """{ "hp": -20, "qi": 20 }""");
        Assert.Equal((_fight.Right.runData.hpMax, Fix64.Zero), (_fight.Right.runData.hp, _fight.Right.runData.qi));
    }

    [Theory]
    [InlineData("2", 2)]
    [InlineData("0.5", 0.5f)]
    [InlineData("", 1.2f)]
    public void A_buff_takes_whole_and_broken_factors(string factor, float power)
    {
        Process<PropertyEventParam>(new PropertyEventProcesser(), $$"""{ "buff": { "action": "Add", "type": "POWER", "param": "{{factor}}" } }""");
        Assert.Equal(power, (float)_fight.Left.runData.powerRate, 3);
        _fight.Run(32);      // without a time it lasts a second
        Assert.Equal(Fix64.One, _fight.Left.runData.powerRate);
    }

    [Fact]
    public void Moves_count_in_the_fighters_facing()
    {
        _fight.Left.setDirect(-1);
        Process<MoveEventParam>(new MoveEventProcesser(), """{ "once": true, "move": [10, 5] }""");
        Assert.Equal(-0.8f, (float)_fight.Left.GetPos().X, 3);
        Assert.Equal(0.4f, (float)_fight.Left.GetPos().Y, 3);

        Process<MoveEventParam>(new MoveEventProcesser(), """{ "flipDirect": true }""");
        Assert.Equal(1, _fight.Left.getDirect());
    }

    [Fact]
    public void Of_a_play_event_only_the_first_thing_is_done()
    {
        Process<PlayEventParam>(new PlayEventProcesser(), """{ "playFrame": "0", "playAction": { "action": "K2A" }, "stopGameTime": "Yes" }""");
        Assert.Equal("K2A", _fight.Left.MC!.getCurrentStateName());
        Assert.True(GameRunModel.I.fightModeData.renderTime);

        Process<PlayEventParam>(new PlayEventProcesser(), """{ "stopGameTime": "Yes" }""");
        Assert.False(GameRunModel.I.fightModeData.renderTime);
    }

    private void Process<T>(IEventProcesser processer, string json) where T : BaseEventParam, new()
    {
        processer.Init(_fight.Left);
        processer.Process(RecordReader.Read<T>(new RecordText("event", Encoding.UTF8.GetBytes(json)), strict: true));
    }
}
