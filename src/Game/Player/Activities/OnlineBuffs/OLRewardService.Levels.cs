using Yearlight.App.Kit.Dialogs;
using Yearlight.Data.Player;
using Yearlight.Engine.Models;
using Yearlight.Player.Profile;
using Yearlight.Player.Saves;
using Kind = Yearlight.Player.Activities.OnlineBuffs.OLRewardConst.RewardType;

namespace Yearlight.Player.Activities.OnlineBuffs;

public sealed partial class OLRewardService
{
    /// <summary>How many steps of a kind the player has.</summary>
    public static int LevelOf(Kind kind) => kind switch
    {
        Kind.Fighter => Levels.tmpUnLockFighterLv,
        Kind.Fuzhu => Levels.tmpUnLockFZLv,
        Kind.Ghost => Levels.tmpGhostLv,
        Kind.Exp => Levels.tmpExpLv,
        Kind.Energy => Levels.tmpEnergyLv,
        Kind.Ticket => Levels.tmpTicketLv,
        _ => 0,
    };

    /// <summary>Raises one kind by a step, and gives at once what that brings.</summary>
    public void Raise(Kind kind)
    {
        OLDailyBuffLv levels = Levels;
        GlobalModel data = GlobalModel.I;
        switch (kind)
        {
            case Kind.Fighter:
                string fighter = dailyBuffVO.unLockFighters[levels.tmpUnLockFighterLv++];
                if (data.fighterModel.IsExistFighter(fighter)) DialogManager.I?.Alert($"获得限免人物\n{data.fighterModel.GetFighterParam(fighter).fighterName}!");
                break;
            case Kind.Fuzhu:
                string assist = dailyBuffVO.unLockFZs[levels.tmpUnLockFZLv++];
                if (data.fZModel.IsExistFighter(assist)) DialogManager.I?.Alert($"获得限免辅助\n{data.fZModel.GetFZParam(assist)!.fighterName}!");
                break;
            case Kind.Exp:
                levels.tmpExpLv++;
                DialogManager.I?.Alert("激活成功!");
                break;
            case Kind.Ghost:
                levels.tmpGhostLv++;
                DialogManager.I?.Alert("激活成功!");
                break;
            case Kind.Energy:
                int before = GetTmpEnergy();
                levels.tmpEnergyLv++;
                Give(new RewardVO(RewardType.OlEnergy, GetTmpEnergy() - before));
                break;
            case Kind.Ticket:
                Give(new RewardVO(RewardType.TryTicket, dailyBuffVO.tickets[levels.tmpTicketLv++]));
                break;
        }
        GameSaver.SavePlayerData();
    }
}
