namespace Yearlight.Data.Bindings;

/// <summary>What a player presses for each action. Each text is a list of control paths, joined by ";", one for each binding.</summary>
public abstract class ActionKeysVO
{
    public string attack { get; set; } = "";
    public string jump { get; set; } = "";
    public string dash { get; set; } = "";
    public string skill { get; set; } = "";
    public string bisha { get; set; } = "";
    public string special { get; set; } = "";
    public string zeltor { get; set; } = "";

    public virtual string[] getAllKeys() => [attack, jump, dash, skill, bisha, special, zeltor];

    public bool AllSetted() => !getAllKeys().Contains("");

    public bool IsKeySetted(string keyPath, string except) => keyPath != except && getAllKeys().Contains(keyPath);

    protected void SetActionsFrom(ActionKeysVO from)
    {
        (attack, jump, dash, skill) = (from.attack, from.jump, from.dash, from.skill);
        (bisha, special, zeltor) = (from.bisha, from.special, from.zeltor);
    }
}
