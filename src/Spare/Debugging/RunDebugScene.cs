using Yearlight.Battle.Effects;
using Yearlight.Data.Effects;
using Yearlight.Data.Fighters;
using Yearlight.Data.Stages;
using Yearlight.Engine;
using Yearlight.Engine.Run;

namespace Yearlight.Spare.Debugging;

/// <summary>A fight between fighters on a stage that a tool hands in, packed in no bundle.</summary>
public sealed class RunDebugScene
{
    public FighterAssetParam? P1FighterAsset { get; init; }
    public FighterAssetParam? P2FighterAsset { get; init; }
    public FZAssetParam? P1FZAsset { get; init; }
    public FZAssetParam? P2FZAsset { get; init; }
    public MapAssetParam? MapAsset { get; init; }
    public EffectDefine? effectDefine { get; init; }
    public GameConst.GameMode gameMode { get; init; } = GameConst.GameMode.TRAINING;

    public void Start()
    {
        EffectCtrl.DEFINE = effectDefine ?? throw new InvalidOperationException("effectDefine is null !");
        GameRunModel run = GameRunModel.I;
        run.init();
        run.gameMode = gameMode;
        run.fightModeData.playerGroup.InitFighters([P1FighterAsset], P1FZAsset);
        run.fightModeData.enemyGroup.InitFighters([P2FighterAsset], P2FZAsset);
        run.fightModeData.map = MapAsset;
        GameHost.I.Scenes.Load(SceneNames.Fight);
    }
}
