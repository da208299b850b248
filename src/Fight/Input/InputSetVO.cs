namespace Yearlight.Input;

/// <summary>A player's keys. Each text is a list of control paths, joined by ";", one for each binding of the action.</summary>
public sealed class InputSetVO
{
    public string up { get; set; } = "";
    public string down { get; set; } = "";
    public string left { get; set; } = "";
    public string right { get; set; } = "";
    public string attack { get; set; } = "";
    public string jump { get; set; } = "";
    public string dash { get; set; } = "";
    public string skill { get; set; } = "";
    public string bisha { get; set; } = "";
    public string special { get; set; } = "";
    public string zeltor { get; set; } = "";

    public string[] getAllKeys() => [up, down, left, right, attack, jump, dash, skill, bisha, special, zeltor];

    public bool AllSetted() => !getAllKeys().Contains("");

    public bool IsKeySetted(string keyPath, string except) => keyPath != except && getAllKeys().Contains(keyPath);

    public void setFrom(InputSetVO from)
    {
        (up, down, left, right) = (from.up, from.down, from.left, from.right);
        (attack, jump, dash, skill) = (from.attack, from.jump, from.dash, from.skill);
        (bisha, special, zeltor) = (from.bisha, from.special, from.zeltor);
    }
}
