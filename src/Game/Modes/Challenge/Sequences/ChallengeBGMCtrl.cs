using Yearlight.Data.Challenge;
using Yearlight.Data.Fighters;
using Yearlight.Data.Stages;
using Yearlight.Engine.Sound;
using static Yearlight.Engine.AcradeConst;

namespace Yearlight.Modes.Challenge.Sequences;

/// <summary>The music of a run. A boss brings his own, the less likely the more the present piece belongs to the moment.</summary>
public sealed class ChallengeBGMCtrl
{
    private GameBGMType _bgmType;

    public void mapBGM(MapAssetParam? map) => Note(GlobalAudioCtrl.I?.BGM(map?.BGM), GameBGMType.MAP);

    public void waveBGM(WaveConfig wave)
    {
        if (!string.IsNullOrEmpty(wave.bgmId)) Note(GlobalAudioCtrl.I?.BGM(wave.bgmId), GameBGMType.WAVE);
    }

    public void bossBGM(FighterAssetParam? boss)
    {
        float chance = _bgmType switch { GameBGMType.WAVE => 0.2f, GameBGMType.BOSS => 0.4f, GameBGMType.MAP => 0.9f, _ => 1 };
        float drawn = ListUtils.Random.NextSingle();
        if (chance < drawn) Log.Info($"miss boss bgm{drawn} / {chance}");
        else Note(doBossBgm(boss), GameBGMType.BOSS);
    }

    public static bool doBossBgm(FighterAssetParam? fighter) => GameCommonLogic.PlayFighterMusic(fighter);

    private void Note(bool? plays, GameBGMType type)
    {
        if (plays == true) _bgmType = type;
    }
}
