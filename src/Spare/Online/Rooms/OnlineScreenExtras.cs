using Yearlight.App.Kit.Effects;
using Yearlight.Online.Discovery;
using Yearlight.Online.Protocol.Records;
using Yearlight.Ui.Online;

namespace Yearlight.Spare.Online.Rooms;

/// <summary>More that the pieces of the online screens can do.</summary>
public static class OnlineScreenExtras
{
    private const float Strength = 20, ShakeTime = 0.15f, Delayed = 0.05f;

    extension(OLHallStageUI hall)
    {
        /// <summary>Fills the list with made-up hosts, to look at it.</summary>
        public void testList()
        {
            for (int id = 0; id < 50; id++) hall.testAddOne(id);
        }

        public void testAddOne(int id) => hall.Find<OLHallHostList>()?.putItem(new DiscoveryResponse
        {
            playerInfo = new PlayerInfo { name = $"test{id}", level = id, faceFighterId = "raskel" },
            roomInfo = new RoomInfo { playerNum = 1, maxPlayerNum = 2 },
        });
    }

    extension(OLHallHostItem host)
    {
        public string GetRoomName() => host.wanData?.roomName ?? host.data?.roomInfo?.roomName ?? "";

        public StatusGameMode GetGameMode() => host.wanData?.gameMode ?? host.data?.roomInfo?.gameMode ?? StatusGameMode.TEAM;
    }

    extension(OLMapItem stage)
    {
        /// <param name="index">1 for the nearest, which moves first and most.</param>
        public void shake(int index)
        {
            float strength = Strength / index;
            Log.Info($"mapitem.shake {index} , {strength}");
            UIEffectUtil.Shake(stage, 0, strength, new UIEffectOptions { duration = ShakeTime, delay = index * Delayed });
        }
    }
}
