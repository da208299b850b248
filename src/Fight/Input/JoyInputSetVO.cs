namespace Yearlight.Input;

/// <summary>A player's pad buttons, written as in <see cref="InputSetVO"/>. The directions of a pad are fixed.</summary>
public sealed class JoyInputSetVO
{
    public string attack { get; set; } = "";
    public string jump { get; set; } = "";
    public string dash { get; set; } = "";
    public string skill { get; set; } = "";
    public string bisha { get; set; } = "";
    public string special { get; set; } = "";
    public string zeltor { get; set; } = "";

    public string[] getAllKeys() => [attack, jump, dash, skill, bisha, special, zeltor];

    public bool AllSetted() => !getAllKeys().Contains("");

    public bool IsKeySetted(string keyPath, string except) => keyPath != except && getAllKeys().Contains(keyPath);

    public void setFrom(JoyInputSetVO from)
    {
        (attack, jump, dash, skill) = (from.attack, from.jump, from.dash, from.skill);
        (bisha, special, zeltor) = (from.bisha, from.special, from.zeltor);
    }
}
