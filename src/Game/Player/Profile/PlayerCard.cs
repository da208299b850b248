using Yearlight.App.Kit.TopBar;
using Yearlight.Player.Account;

namespace Yearlight.Player.Profile;

/// <summary>The present profile, as screens ask for it.</summary>
public sealed class PlayerCard : IPlayerCard
{
    public string NickName => OLGameService.I.GetNickName();

    public int level => Model.level;

    public float expPercent => Model.expPercent;

    private static PlayerModel Model => PlayerCtrl.I.playerModel;

    public string getMostUseFighter() => Model.getMostUseFighter().fighterId;
}
