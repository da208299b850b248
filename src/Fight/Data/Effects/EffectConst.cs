namespace Yearlight.Data.Effects;

/// <summary>Names of the groups in which copies of effect objects are kept.</summary>
public static class EffectConst
{
    public const string PREFIX_SHINE = "SH";
    public const string PREFIX_FIGHTER_EFFECT = "FE";
    public const string PREFIX_FUZHU_EFFECT = "FZ";
    public const string PREFIX_FIGHTER = "";
    public const string PREFIX_MAP = "";
    public const string PREFIX_BULLET = "";

    public static string GetPrefixByEffectRunType(EffectRunType effectRunType) => effectRunType switch
    {
        EffectRunType.HIT => "HIT",
        EffectRunType.DEFENSE => "DEF",
        EffectRunType.VOLUME => "VOL",
        _ => "",
    };
}
