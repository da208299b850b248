using System.Text;
using Yearlight.Core.Numerics;
using Yearlight.Data.Events;
using Yearlight.Data.Fighters;
using Yearlight.Engine.Assets;
using Yearlight.Fighters.Combat;
using Yearlight.Fighters.Events.Conditions;
using Yearlight.Fixtures;
using static Yearlight.Core.CommonConst;

namespace Yearlight.Fighters.Events;

/// <summary>
/// The left fighter judges. It stands still with 1000 hit points, 50 qi and full energy and holds W and J; Skill1 cools down.
/// Its target stands 4 units to the right, looks to the left, burns, and is on guard.
/// </summary>
public sealed class ConditionTests : IDisposable
{
    private const string NoGauge = "\"hpRange\": [-1, -1], \"qiRange\": [-1, -1], \"energyRange\": [-1, -1]";

    private readonly HeadlessFight _fight = new();

    public ConditionTests()
    {
        _fight.Place(0, 4);
        _fight.Left.runData.qi = new Fix64(50);
        _fight.Left.Actions.action.setCD(FighterActionType.Skill1, 5);
        _fight.Left.customParamDict.Set("charge", "1.50", isRound: false, isInit: false);
        _fight.Right.Buffs.AddBuff(new FighterBuffVO(BuffType.FIRE, "hot", Fix64.Ten));
        _fight.Right.state.isDefensing = true;
        _fight.Hold("W J");
    }

    public void Dispose() => _fight.Dispose();

    [Theory]
    [InlineData("stateList", $$"""{ "status": [ "Jumping", "Normal" ], {{NoGauge}} }""", true)]
    [InlineData("stateList", $$"""{ "status": [ "Hurt" ], {{NoGauge}} }""", false)]
    [InlineData("stateList", $$"""{ "status": [ "Hurt" ], {{NoGauge}}, "ReverseLogic": true }""", true)]
    [InlineData("stateList", """{ "hpRange": [-1, -1], "qiRange": [50, 60], "energyRange": [-1, -1] }""", true)]
    [InlineData("stateList", $$"""{ {{NoGauge}}, "isEnergyOver": "No" }""", true)]
    [InlineData("stateList", $$"""{ {{NoGauge}}, "allowBeHitType": "ANY" }""", true)]
    [InlineData("targetList", $$"""{ {{NoGauge}}, "status": [ "Guarding" ] }""", true)]
    [InlineData("targetList", $$"""{ {{NoGauge}}, "posRangeX": [3, 5] }""", true)]
    [InlineData("targetList", $$"""{ {{NoGauge}}, "posRangeX": [3, 5], "posRangeY": [1, 2] }""", false)]
    [InlineData("targetList", $$"""{ {{NoGauge}}, "isSameDirect": "No" }""", true)]
    [InlineData("targetList", $$"""{ {{NoGauge}}, "isSameDirect": "Yes", "checkBuff": true, "checkBuffType": "FIRE" }""", false)]
    [InlineData("targetList", $$"""{ {{NoGauge}}, "checkBuff": true, "checkBuffType": "FIRE", "checkBuffParam": "hot" }""", true)]
    [InlineData("targetList", $$"""{ {{NoGauge}}, "checkBuff": true, "checkBuffType": "FIRE", "checkBuffParam": "cold" }""", false)]
    [InlineData("ownerList", """{ "status": [ "Normal" ] }""", false)]
    [InlineData("inputList", """{ "isHoldAnyKey": [ "W", "J" ], "unHoldKeys": [ "S" ] }""", true)]
    [InlineData("inputList", """{ "isHoldAnyKey": [ "W", "S" ] }""", false)]
    [InlineData("inputList", "{ }", false)]
    [InlineData("checkList", "{ }", false)]
    [InlineData("checkList", """{ "CheckCDOK": "Yes", "ActionCD": [ "Attack" ] }""", true)]
    [InlineData("checkList", """{ "CheckCDOK": "Yes", "ActionCD": [ "Attack", "Skill1" ] }""", false)]
    [InlineData("checkList", """{ "CheckCDOK": "No", "ActionCD": [ "Attack", "Skill1" ] }""", true)]
    [InlineData("checkList", """{ "HitTargetCheck": "MISS" }""", true)]
    [InlineData("checkList", """{ "HasSpState": "No" }""", true)]
    [InlineData("checkList", """{ "HasSpState": "Yes" }""", false)]
    [InlineData("propertyList", """{ "propertyConditions": [ { "property": "charge", "matchType": "Equal", "value": "1.5" } ] }""", false)]
    [InlineData("propertyList", """{ "propertyConditions": [ { "property": "charge", "matchType": "GreaterOrEqual", "value": "1.5" } ] }""", true)]
    [InlineData("propertyList", """{ "propertyConditions": [ { "paramType": "QI", "matchType": "Less", "valueType": "HP", "valueDomain": "TARGET" } ] }""", true)]
    [InlineData("propertyList", """{ "propertyConditions": [ { "paramType": "HpPercent", "propertyDomain": "OWNER", "value": "1" } ] }""", false)]
    public void A_condition_passes_when_one_of_its_tests_does(string list, string condition, bool passes) =>
        Assert.Equal(passes, Judge(ConditionLogicType.AND, $$"""{ "{{list}}": [ {{condition}} ] }"""));

    [Theory]
    [InlineData(ConditionLogicType.AND, false)]
    [InlineData(ConditionLogicType.OR, true)]
    public void Several_conditions_are_joined_as_the_group_says(ConditionLogicType logic, bool passes) =>
        Assert.Equal(passes, Judge(logic, $$"""{ "stateList": [ { "status": [ "Normal" ], {{NoGauge}} }, { "status": [ "Hurt" ], {{NoGauge}} } ] }"""));

    private bool Judge(ConditionLogicType logic, string conditions)
    {
        var list = RecordReader.Read<ConditionParamListVO>(new RecordText("conditions", Encoding.UTF8.GetBytes(conditions)), strict: true);
        return new ConditionProcessManager(_fight.Left).ProcessCondition(list.GetAllParams(onlyEnable: true), logic);
    }
}
