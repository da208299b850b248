namespace Yearlight.Data.Bindings;

/// <summary>A player's keys.</summary>
public sealed class InputSetVO : ActionKeysVO
{
    public string up { get; set; } = "";
    public string down { get; set; } = "";
    public string left { get; set; } = "";
    public string right { get; set; } = "";

    public override string[] getAllKeys() => [up, down, left, right, .. base.getAllKeys()];

    public void setFrom(InputSetVO from)
    {
        (up, down, left, right) = (from.up, from.down, from.left, from.right);
        SetActionsFrom(from);
    }
}
