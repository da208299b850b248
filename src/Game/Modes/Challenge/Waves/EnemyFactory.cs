using Yearlight.Battle;
using Yearlight.Battle.Stage;
using Yearlight.Data.Challenge;
using Yearlight.Data.Fighters;
using Yearlight.Engine.Assets;
using Yearlight.Engine.Models;
using Yearlight.Engine.Run;
using Yearlight.Fighters;
using Yearlight.Input;
using Yearlight.Input.Computer;

namespace Yearlight.Modes.Challenge.Waves;

/// <summary>Makes the enemies of a run: who they are, where they appear, and how strong the stage wants them.</summary>
public sealed class EnemyFactory
{
    private const double EliteHp = 1.3;
    private const float ElitePower = 1.2f;

    /// <summary>How far the player's place moves the middle of those who appear, and the unit of their distance.</summary>
    private static readonly Fix64 Near = new(3), Neighbour = new(0.5f);

    private readonly Dictionary<string, FighterAssetParam> enemyCacheDict = [];
    private ChallengeModeCtrl? challengeModeCtrl;
    private ChallengeStageConfig stageConfig = new();

    private EnemyFactory() { }

    public static EnemyFactory I => GameHost.I.Own(static () => new EnemyFactory());

    /// <summary>Off: enemies stand still.</summary>
    public static bool ENEMY_AI_ENABLE { get; set; } = true;

    public void Init(ChallengeModeCtrl mode, ChallengeStageConfig stage) => (challengeModeCtrl, stageConfig) = (mode, stage);

    public void cacheEnemies(IEnumerable<string> fighterIds)
    {
        enemyCacheDict.Clear();
        foreach (string id in fighterIds)
            if (getEnemyAsset(id) is { } asset) enemyCacheDict[id] = asset;
    }

    public static FighterAssetParam? getEnemyAsset(string? fighterId)
    {
        if (fighterId == null || !GlobalModel.I.fighterModel.IsExistFighter(fighterId))
        {
            Log.Error("WaveSpawnCtrl: Fighter not found: " + fighterId);
            return null;
        }
        FighterAssetParam? asset = ResUtils.GetFighterAsset(GlobalModel.I.fighterModel.GetFighterParam(fighterId));
        if (asset == null) Log.Error("WaveSpawnCtrl: FighterAssetParam not found: " + fighterId);
        return asset;
    }

    /// <param name="index">Its number among those of the same entry.</param>
    public FighterMain? CreateEnemy(EnemySpawnConfig entry, TeamVO team, int index)
    {
        if (FindAsset(entry.fighterId) is not { } asset) return null;
        if (GameCtrl.I.spritesCtrl.addFighter(asset, CalculateSpawnPos(entry, index), CreateAIInput(), team) is not { } enemy) return null;
        ApplyEnemyScaling(enemy, entry);
        ApplyEliteBonus(enemy, entry);
        if (challengeModeCtrl?.getP1()?.param == asset) GameFactory.updateFighterMaterial(enemy, is2P: true);
        enemy.SetDir(-Fix64.One);
        enemy.idle();
        BaseGameCtrl.StartAI(enemy, entry.aiLevel);
        enemy.controlAble = ENEMY_AI_ENABLE;
        return enemy;
    }

    public static IInput CreateAIInput() => new AIInput();

    public void ApplyEnemyScaling(FighterMain enemy, EnemySpawnConfig entry)
    {
        FighterRunVO run = enemy.runData;
        float hp = entry.hp > 0 ? entry.hp : entry.hpMultiplier * (float)run.hpMax;
        SetLife(run, stageConfig.enemyHpRate * hp);
        if (entry.qi > 0) run.qiMax = new Fix64(entry.qi);
        run.powerAdd = new Fix64(stageConfig.enemyAtkRate * entry.atkMultiplier);
    }

    public static void ApplyEliteBonus(FighterMain enemy, EnemySpawnConfig entry)
    {
        if (entry.enemyType != EnemyType.Elite) return;
        FighterRunVO run = enemy.runData;
        SetLife(run, (float)((double)(float)run.hpMax * EliteHp));
        run.powerAdd = new Fix64(ElitePower);
    }

    public Fix64Vector2 CalculateSpawnPos(EnemySpawnConfig entry, int index)
    {
        List<Fix64Vector2> marks = challengeModeCtrl?.getMap()?.GetAllFighterPoses() ?? [];
        return entry.spawnPosType switch
        {
            SpawnPosType.Random => CalculateRandSpawnPos(index),
            SpawnPosType.MapPos_Fix when entry.spawnMapPosId >= 0 && entry.spawnMapPosId < marks.Count => marks[entry.spawnMapPosId],
            SpawnPosType.MapPos_Fix or SpawnPosType.MapPos_Rand => ListUtils.GetRandomInList(marks),
            _ => default,
        };
    }

    /// <summary>
    /// A few steps beside the player, on the side with more room, each further one half a step on;
    /// never below a player who stands near the floor.
    /// </summary>
    public Fix64Vector2 CalculateRandSpawnPos(int index)
    {
        if (challengeModeCtrl is not { } mode || mode.getMap() is not { } map || mode.getP1() is not { } player) return default;
        Fix64Vector2 at = player.GetPos();
        Fix64 away = -PlaceAcross(map, at.X) * Near, distance = Draw(0.5f, 2) * Near;
        away += away >= Fix64.Zero ? distance : -distance;
        away += new Fix64(index) * Neighbour;
        Fix64 up = Draw(at.Y - map.mapFloorY <= Near ? 0 : -1, 1) * Near;
        return new Fix64Vector2(at.X + away, at.Y + up);
    }

    /// <summary>The run is over.</summary>
    public void Destroy()
    {
        enemyCacheDict.Clear();
        challengeModeCtrl = null;
    }

    private static void SetLife(FighterRunVO run, float hp)
    {
        run.hpMax = new Fix64(hp);
        run.hp = run.hpMax;
    }

    private FighterAssetParam? FindAsset(string? fighterId)
    {
        if (fighterId != null && enemyCacheDict.TryGetValue(fighterId, out FighterAssetParam? known)) return known;
        Log.Warning("WaveSpawnCtrl: FighterAssetParam not found in cache: " + fighterId);
        return getEnemyAsset(fighterId);
    }

    /// <summary>-1 at the left wall, 1 at the right one.</summary>
    private static Fix64 PlaceAcross(MapMain map, Fix64 x)
    {
        Fix64 half = (map.right - map.left) / Fix64.Two;
        return half > Fix64.Zero ? (x - (map.left + map.right) / Fix64.Two) / half : Fix64.Zero;
    }

    /// <summary>Challenges are played on one machine, so this need not be the fight's own generator.</summary>
    private static Fix64 Draw(float from, float to) => new(from + (to - from) * ListUtils.Random.NextSingle());
}
