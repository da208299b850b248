using Yearlight.App.Kit.TopBar;
using Yearlight.Player.Account;
using Yearlight.Player.Saves;
using Yearlight.Ui.Settings;

namespace Yearlight.Player.Profile;

/// <summary>The present profile, as screens and fights ask for it.</summary>
public sealed class PlayerCard : IPlayerCard, IPlayerProfile, IPlayerSaver
{
    public string NickName => OLGameService.I.GetNickName();

    public int level => Model.level;

    public float expPercent => Model.expPercent;

    public long exp => Model.exp;

    public long nextExp => Model.nextExp;

    public int ghost => Model.ghost;

    public PlayerMissionVO mission => Model.mission;

    public IPlayerStatistics Statistics => PlayerCtrl.I.statisticsCtrl;

    private static PlayerModel Model => PlayerCtrl.I.playerModel;

    public string getMostUseFighter() => Model.getMostUseFighter().fighterId;

    public bool AddExp(int v) => PlayerCtrl.I.AddExp(v);

    public void AddGhost(int v) => PlayerCtrl.I.AddGhost(v);

    public void SavePlayerData() => GameSaver.SavePlayerData();
}
