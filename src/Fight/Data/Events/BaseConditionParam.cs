namespace Yearlight.Data.Events;

/// <summary>One condition of an event group: any of its tests that is set and passes is enough.</summary>
public abstract class BaseConditionParam : SwitchedParam
{
    public bool ReverseLogic { get; set; }
}
