using Yearlight.Engine.Models;
using Yearlight.Input.Bindings;
using Yearlight.Online.Protocol.Records;
using Yearlight.Player;
using Yearlight.Player.Account;
using static Yearlight.Input.Bindings.InputNSManager;

namespace Yearlight.Online;

/// <summary>Makes the card by which other players know this one.</summary>
public static class OLPlayerService
{
    private const int Computer = 2;

    public static PlayerInfo GetCurrentPlayerInfo()
    {
        var card = new PlayerInfo
        {
            name = OLGameService.I.GetNickName(),
            level = PlayerCtrl.I.playerModel.level,
            faceFighterId = PlayerCtrl.I.playerModel.getMostUseFighter().fighterId,
            gameVersion = GlobalModel.Version,
            gameVersionLabel = GlobalModel.VersionLabel,
            gameVersionOL = GlobalModel.VersionOL,
            deviceType = Computer,
            fightData = FightDataChecksum.Text,
        };
        updatePlayerInputType(card);
        return card;
    }

    /// <summary>What the player has in hand now.</summary>
    public static void updatePlayerInputType(PlayerInfo? playerInfo) => playerInfo?.inputType = InputNSManager.I?.getInputDeviceType() switch
    {
        InputDeviceType.Keyboard => 1,
        InputDeviceType.GamePad => 2,
        _ => 0,
    };
}
