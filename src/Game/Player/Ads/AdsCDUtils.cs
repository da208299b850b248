using Yearlight.App.Kit.Dialogs;
using Yearlight.Player.Profile;
using Yearlight.Player.Saves;

namespace Yearlight.Player.Ads;

/// <summary>Rests between ads of one kind. They go on while the game is closed.</summary>
public static class AdsCDUtils
{
    private static Dictionary<AdsCDTag, long> Ends => GameHost.I.Own(Load);

    public static bool isOK(AdsCDTag type, bool isShowAlert)
    {
        if (EndOf(type) <= GameHost.I.Clock.LocalNow.Ticks) return true;
        if (isShowAlert) DialogManager.I?.Alert($"广告冷却中，请{Math.Ceiling((int)GetRemainingCDSeconds(type) / 60.0)}分钟后再试");
        return false;
    }

    public static void setCD(AdsCDTag type, float minutes)
    {
        Ends[type] = GameHost.I.Clock.LocalNow.AddMinutes(minutes).Ticks;
        SaveToLocal();
    }

    public static float GetRemainingCDSeconds(AdsCDTag type) =>
        (float)Math.Max(0, TimeSpan.FromTicks(EndOf(type) - GameHost.I.Clock.LocalNow.Ticks).TotalSeconds);

    public static void SaveToLocal() =>
        SaveUtil.Save(SaveUtil.SaveType.ADS_CACHE, new AdsCDData { cdEndTicks = Ends.ToDictionary(end => end.Key.ToString(), end => end.Value) });

    /// <summary>Reads the store again.</summary>
    public static void Forget() => GameHost.I.Provide(Load());

    /// <summary>What a clock that ran ahead has set is over.</summary>
    private static long EndOf(AdsCDTag type) => Ends.GetValueOrDefault(type) is var end && end <= StoredTime.Latest.Ticks ? end : 0;

    private static Dictionary<AdsCDTag, long> Load()
    {
        Dictionary<AdsCDTag, long> ends = [];
        foreach ((string name, long end) in SaveUtil.Load<AdsCDData>(SaveUtil.SaveType.ADS_CACHE)?.cdEndTicks ?? [])
            if (Enum.TryParse(name, out AdsCDTag tag) && Enum.IsDefined(tag)) ends[tag] = end;
        return ends;
    }
}
