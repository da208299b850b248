namespace Yearlight.Data.Events;

/// <summary>A record that designers can switch off without deleting it.</summary>
public abstract class SwitchedParam
{
    public bool Enable { get; set; } = true;
}
