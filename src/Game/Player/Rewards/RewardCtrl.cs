using Yearlight.App.Kit.Dialogs;
using Yearlight.Data.Player;
using Yearlight.Engine.Models;
using Yearlight.Player.Saves;
using static Yearlight.Data.Fighters.FighterSelectConst;

namespace Yearlight.Player.Rewards;

/// <summary>Hands over everything that a player can win. Who owns a fighter, an assist or a stage already is paid instead.</summary>
public sealed class RewardCtrl
{
    private const string FighterTitle = "解锁人物！", MapTitle = "解锁地图！";
    private const int MapGhost = 500;

    private static readonly Dictionary<RewardType, (string Name, Action<int> Add)> Currencies = new()
    {
        [RewardType.Exp] = ("经验值", static amount => PlayerCtrl.I.AddExp(amount)),
        [RewardType.Ghost] = ("战魂", static amount => PlayerCtrl.I.AddGhost(amount)),
        [RewardType.TryTicket] = ("试玩券", static amount => PlayerCtrl.I.AddTryTicket(amount)),
        [RewardType.OlEnergy] = ("联机体力", static amount => PlayerCtrl.I.playerModel.OlEnergy += amount),
    };

    private RewardCtrl() { }

    public static RewardCtrl I => GameHost.I.Own(static () => new RewardCtrl());

    public bool GetReward(RewardVO reward, RewardOptions? options = null) => GetReward([reward], options);

    /// <summary>False, and nothing saved, when there was nothing to hand over.</summary>
    public bool GetReward(IReadOnlyList<RewardVO> rewards, RewardOptions? options = null)
    {
        options ??= new RewardOptions();
        if (!doGetReward(rewards, options)) return false;
        if (options.saveOnSucc) GameSaver.SavePlayerData();
        return true;
    }

    private static bool doGetReward(IReadOnlyList<RewardVO> rewards, RewardOptions options)
    {
        List<string> lines = [.. rewards.Select(getCommonReward).OfType<string>()];
        if (options.showCommonAlert && lines.Count > 0) DialogManager.I?.Alert("恭喜获得！", string.Concat(lines), null);
        int unlocks = rewards.Count(getBigReward);
        return lines.Count + unlocks > 0;
    }

    /// <summary>Adds an amount and answers the line that tells it; nothing for other rewards.</summary>
    private static string? getCommonReward(RewardVO reward)
    {
        if (!Currencies.TryGetValue(reward.rewardType, out (string Name, Action<int> Add) currency)) return null;
        if (!reward.TryGetAmount(out int amount))
        {
            Log.Error($"A reward of \"{reward.rewardValue}\" {reward.rewardType} is no amount: nothing was given.");
            return null;
        }
        currency.Add(amount);
        return $"{currency.Name} x{amount}\n";
    }

    /// <summary>Opens a fighter, an assist or a stage; false for other rewards and for what the game does not have.</summary>
    private static bool getBigReward(RewardVO reward)
    {
        GlobalModel data = GlobalModel.I;
        string id = reward.rewardValue ?? "";
        switch (reward.rewardType)
        {
            case RewardType.Map when data.mapModel.IsExistMap(id):
                getRewardMap(id, data.mapModel.GetMapParam(id).mapName);
                return true;
            case RewardType.Assist when data.fZModel.IsExistFighter(id):
                getRewardFighter(id, data.fZModel.GetFZParam(id)!.fighterName, FighterType.FUZHU);
                return true;
            case RewardType.Fighter when data.fighterModel.IsExistFighter(id):
                getRewardFighter(id, data.fighterModel.GetFighterParam(id).fighterName, FighterType.FIGHTER);
                return true;
            default:
                return false;
        }
    }

    private static void getRewardFighter(string id, string name, FighterType type)
    {
        if (!PlayerCtrl.I.IsFighterUnlocked(id, type))
        {
            PlayerCtrl.I.UnLockFighter(id, type);
            DialogManager.I?.Alert(FighterTitle, name, null);
            return;
        }
        (int exp, int ghost) = type == FighterType.FUZHU ? (300, 500) : (500, 1000);
        if (GlobalModel.I.lockFighterSetting.GetLockFighter(id, type) is { } price)
        {
            ghost = Math.Max(price.unLockGhost, ghost);
            exp = Math.Max(price.unLockLv * exp, exp);
        }
        PlayerCtrl.I.AddGhost(ghost);
        PlayerCtrl.I.AddExp(exp);
        GameSaver.SavePlayerData();
        DialogManager.I?.Alert(FighterTitle, $"{name}已经解锁过了！\n获得经验值x{exp}\n获得战魂x{ghost}", null);
    }

    private static void getRewardMap(string id, string name)
    {
        if (!PlayerCtrl.I.IsMapUnlocked(id))
        {
            PlayerCtrl.I.UnLockMap(id);
            DialogManager.I?.Alert(MapTitle, name, null);
            return;
        }
        int ghost = Math.Max(GlobalModel.I.lockMapSetting.GetLockMap(id)?.unLockGhost ?? 0, MapGhost);
        PlayerCtrl.I.AddGhost(ghost);
        GameSaver.SavePlayerData();
        DialogManager.I?.Alert(MapTitle, $"{name}已经解锁过了！\n获得战魂x{ghost}", null);
    }
}
