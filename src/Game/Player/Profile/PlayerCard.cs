using Yearlight.App.Kit.TopBar;
using Yearlight.Player.Account;
using Yearlight.Player.Saves;
using Yearlight.Ui.Settings;

namespace Yearlight.Player.Profile;

/// <summary>The present profile, as screens ask for it.</summary>
public sealed class PlayerCard : IPlayerCard, IPlayerSaver
{
    public string NickName => OLGameService.I.GetNickName();

    public int level => Model.level;

    public float expPercent => Model.expPercent;

    private static PlayerModel Model => PlayerCtrl.I.playerModel;

    public string getMostUseFighter() => Model.getMostUseFighter().fighterId;

    public void SavePlayerData() => GameSaver.SavePlayerData();
}
