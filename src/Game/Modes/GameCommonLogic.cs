using Yearlight.Data.Fighters;
using Yearlight.Engine.Run;
using Yearlight.Engine.Sound;
using static Yearlight.Engine.AcradeConst;

namespace Yearlight.Modes;

/// <summary>Chooses the music of a fight. Who has music of his own may bring it; else the stage's plays.</summary>
public static class GameCommonLogic
{
    private static GameBGMType _bgmType;

    /// <summary>Music is no part of the simulation, so its dice are its own.</summary>
    public static Random Dice { get; set; } = Random.Shared;

    private static FightModeData FightData => GameRunModel.I.fightModeData;

    private static FighterAssetParam? Fighter1 => FightData.playerGroup.currentFighter;

    private static FighterAssetParam? Fighter2 => FightData.enemyGroup.currentFighter;

    public static void NormalBGM()
    {
        if (!LockBgm() && !(Chance(40) && FighterMusic(Fighter1, GameBGMType.FIGHTER_P1)) && !(Chance(60) && FighterMusic(Fighter2, GameBGMType.FIGHTER_P2)))
            MapBgm();
    }

    /// <param name="chance">Of a hundred; left out, he brings his music for sure.</param>
    public static void FighterBgm(GameBGMType type, FighterAssetParam? fighter, int chance = 100)
    {
        if (!LockBgm() && !(Chance(chance) && FighterMusic(fighter, type))) MapBgm();
    }

    public static void GameFinishBGM() => MapBgm();

    public static void MapBgm()
    {
        if (!StageMusic()) GlobalAudioCtrl.I?.StopBGM();
    }

    /// <summary>The winner's music goes on.</summary>
    public static void RoundFinishBGM(TeamVO? winner)
    {
        if (winner == null || _bgmType == (winner.id == TEAMID.P1 ? GameBGMType.FIGHTER_P1 : GameBGMType.FIGHTER_P2) || StageMusic()) return;
        GlobalAudioCtrl.I?.StopBGM();
        _bgmType = GameBGMType.NONE;
    }

    /// <summary>Music of the fighter's own, else that of its people; false when there is neither.</summary>
    public static bool PlayFighterMusic(FighterAssetParam? fighter)
    {
        if (fighter == null || GlobalAudioCtrl.I is not { } audio) return false;
        return fighter.BGM.Count > 0 ? audio.BGM(fighter.BGM[Dice.Next(fighter.BGM.Count)]) : fighter.BaseData?.seriesType switch
        {
            SeriesType.SELLUM => audio.BGM("sellum"),
            SeriesType.CORVAN => audio.BGM("corvan"),
            _ => false,
        };
    }

    private static bool LockBgm() => FightData.gameBGMode switch
    {
        GameBGMode.LOCK_P1 => FighterMusic(Fighter1, GameBGMType.FIGHTER_P1),
        GameBGMode.LOCK_P2 => FighterMusic(Fighter2, GameBGMType.FIGHTER_P2),
        _ => false,
    };

    private static bool Chance(int percent) => Dice.Next(100) <= percent;

    private static bool FighterMusic(FighterAssetParam? fighter, GameBGMType type)
    {
        if (!PlayFighterMusic(fighter)) return false;
        _bgmType = type;
        return true;
    }

    private static bool StageMusic()
    {
        if (FightData.map?.BGM is not { } music || GlobalAudioCtrl.I?.BGM(music) != true) return false;
        _bgmType = GameBGMType.MAP;
        return true;
    }
}
