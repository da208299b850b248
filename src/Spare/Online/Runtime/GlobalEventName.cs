namespace Yearlight.Spare.Online.Runtime;

/// <summary>What happens to a fight whose players are far apart.</summary>
public enum GlobalEventName
{
    INPUT_WAITING = 0,
    INPUT_RESUME = 1,
}
