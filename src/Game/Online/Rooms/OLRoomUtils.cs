using Yearlight.Data.Fighters;
using Yearlight.Engine;
using Yearlight.Engine.Models;
using Yearlight.Engine.Run;
using Yearlight.Online.Protocol.Records;
using Yearlight.Player.Locks;

namespace Yearlight.Online.Rooms;

/// <summary>From what a room has agreed on to the fight.</summary>
public static class OLRoomUtils
{
    private const int Team = 3;

    public static int FighterCount(StatusGameMode gameMode) => gameMode == StatusGameMode.TEAM ? Team : 1;

    /// <summary>Hands the room's settings and picks to the fight to come. Every machine does it alike.</summary>
    public static void applyRoomStatus()
    {
        OLRoomDto room = OLRoomModel.I.roomStatus;
        GameRunModel run = GameRunModel.I;
        run.gameMode = room.gameMode == StatusGameMode.SINGLE ? GameConst.GameMode.SINGLE_VS_OL : GameConst.GameMode.TEAM_VS_OL;
        run.currentSetting.roundTime = room.timeMode == StatusTimeMode.S99 ? 99 : 60;
        run.currentSetting.lifeRate = (int)room.hpMode;
        run.currentSetting.infinite = true;
        int count = FighterCount(room.gameMode);
        Apply(room.p1Select, run.fightModeData.playerGroup, count);
        Apply(room.p2Select, run.fightModeData.enemyGroup, count);
        if (room.mapSelect != "") run.fightModeData.mapSelect = GlobalModel.I.mapModel.GetMapParam(room.mapSelect);
    }

    /// <summary>Whoever has not picked, or somebody whom this game doesn't know, gets somebody at random.</summary>
    public static void fillRoomStatus(OLRoomDto roomState)
    {
        int count = FighterCount(roomState.gameMode);
        roomState.p1Select = fillSelect(roomState.p1Select, count);
        roomState.p2Select = fillSelect(roomState.p2Select, count);
        if (!GlobalModel.I.mapModel.IsExistMap(roomState.mapSelect)) roomState.mapSelect = GlobalModel.I.mapModel.GetRandomMapId() ?? "";
    }

    public static RoomSelectDto fillSelect(RoomSelectDto? selectDto, int fighterCount)
    {
        selectDto ??= new RoomSelectDto();
        selectDto.fighterSelect.RemoveAll(static id => id != "" && !GlobalModel.I.fighterModel.IsExistFighter(id));
        if (!GlobalModel.I.fZModel.IsExistFighter(selectDto.fzSelect)) selectDto.fzSelect = "";
        if (selectDto.isSelected(fighterCount)) return selectDto;
        List<string> fighters = selectDto.fighterSelect;
        for (int i = 0; i < fighterCount; i++)
        {
            if (i == fighters.Count) fighters.Add("");
            if (fighters[i] == "") fighters[i] = GetRandomFighterId(FighterSelectConst.FighterType.FIGHTER, fighters);
        }
        if (selectDto.fzSelect == "") selectDto.fzSelect = GetRandomFighterId(FighterSelectConst.FighterType.FUZHU, []);
        return selectDto;
    }

    /// <summary>Somebody whom this machine's player may use; empty when nobody is left.</summary>
    public static string GetRandomFighterId(FighterSelectConst.FighterType fighterType, List<string> excepts) =>
        ListUtils.GetRandomInList(LockFighterService.I.getAllNoLockFighters(fighterType), excepts) ?? "";

    private static void Apply(RoomSelectDto? picks, FighterGoupVO group, int count)
    {
        if (picks?.isSelected(count) != true) return;
        group.SetSelectFighters(GlobalModel.I.fighterModel.GetFighterParamList(picks.fighterSelect[..count]), GlobalModel.I.fZModel.GetFZParam(picks.fzSelect));
    }
}
