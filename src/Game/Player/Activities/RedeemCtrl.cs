using Yearlight.App.Kit.Dialogs;
using Yearlight.Data.Player;
using Yearlight.Player.Account.Requests;
using Yearlight.Player.Rewards;
using Yearlight.Player.Saves;

namespace Yearlight.Player.Activities;

/// <summary>Exchanges codes for rewards, each once.</summary>
public sealed class RedeemCtrl
{
    /// <summary>The service counts the rewards in its own way.</summary>
    private static readonly Dictionary<string, RewardType> Types = new()
    {
        ["1"] = RewardType.Fighter,
        ["2"] = RewardType.Assist,
        ["3"] = RewardType.Map,
        ["4"] = RewardType.Ghost,
        ["5"] = RewardType.Exp,
    };

    private static List<string> Redeemed => PlayerCtrl.I.playerModel.activitySaveVO.redeemIds;

    /// <param name="channel">How this copy of the game reached the player.</param>
    public async Task getRedeem(string code, string channel)
    {
        if (code.Length == 0) return;
        if (!OLRequest.I.requestUtil.HasAddress)
        {
            DialogManager.I?.Alert("没有设置游戏服务器，无法兑换");
            return;
        }
        RequestAnswer<RedeemDto> answer = await OLRequest.I.getRedeem(code, channel);
        if (answer is { success: true, result: { } redeem }) Grant(redeem);
        else if (answer.success) DialogManager.I?.Alert("兑换异常，请稍候重试");
        else if (answer.message != null) DialogManager.I?.Alert(answer.message);
    }

    /// <summary>A code stays good until its reward was really given. Whatever saves the reward, saves with it that the code is used.</summary>
    private static void Grant(RedeemDto redeem)
    {
        Log.Info("getRedeem:" + redeem.id);
        if (Redeemed.Contains(redeem.id ?? ""))
        {
            DialogManager.I?.Alert("已经兑换过了，不能再次兑换");
            return;
        }
        if (!Types.TryGetValue(redeem.rewardType ?? "", out RewardType type)) return;
        Redeemed.Add(redeem.id ?? "");
        if (!RewardCtrl.I.GetReward(new RewardVO(type, redeem.rewardValue ?? ""), new RewardOptions { saveOnSucc = false }))
        {
            Redeemed.Remove(redeem.id ?? "");
            DialogManager.I?.Alert("兑换失败");
            return;
        }
        GameSaver.SavePlayerData();
    }
}
