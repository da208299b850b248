namespace Yearlight.Spare.Input;

/// <summary>Numbers for the triggers of the players' pads, beside those of keys.</summary>
public static class KeyCodeCustom
{
    public const int P1_LT = 1001;
    public const int P1_RT = 1002;
    public const int P2_LT = 1003;
    public const int P2_RT = 1004;
}
