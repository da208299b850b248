using Yearlight.Battle;
using Yearlight.Battle.Scenes;
using Yearlight.Battle.Stage;
using Yearlight.Data.Challenge;
using Yearlight.Data.Fighters;
using Yearlight.Data.Stages;
using Yearlight.Engine.Assets;
using Yearlight.Engine.Models;
using Yearlight.Engine.Run;
using Yearlight.Fighters;
using Yearlight.Fixtures;
using Yearlight.Modes.Challenge.Waves;
using Yearlight.Platform.Headless;
using Yearlight.Platform.Objects;

namespace Yearlight.Modes.Challenge;

/// <summary>A challenge that nobody watches. Enemies stand still and are beaten by hand.</summary>
internal sealed class ChallengeFixture : IDisposable
{
    private static readonly string[] Fighters = ["hero", "wolf", "bear", "giant"];

    private readonly HeadlessGame _game = new();

    public ChallengeFixture(ChallengeStageConfig stage)
    {
        EnemyFactory.ENEMY_AI_ENABLE = false;
        GlobalModel.I.fighterModel = new FighterModel { _fighterParams = [.. Fighters.Select(static id => new FighterBaseParam { id = id })] };
        AssetIds.Clear();
        AssetIds.Provide(static id => Fighters.Contains(id) ? TestFighter.Make(id) : null);
        AssetIds.Provide(static id => id == "field" ? new MapAssetParam { prefab = StageTemplate.Bare("field", new MapFile()) } : null);
        GameRunModel.I.init();
        ChallengeService.I.Begin(stage, AssetIds.Find<FighterAssetParam>("hero")!, new MapBaseParam { id = "field" });
        FightLayers.Name(_game.Host.World.Layers);
        _game.Host.World.Add(new SceneObject("managers", new GlobalCtrl()));
        _game.Host.World.Add(new SceneObject("fight", new GameCtrl(host: new TestFightHost(Mode))));
        _game.Host.Loop.Turn(0);
    }

    public ChallengeModeCtrl Mode { get; } = new();

    public ChallengeStageData Stage => Mode.RunData!.stageData;

    public FighterMain Player => Mode.Player!;

    /// <summary>In the order in which they came.</summary>
    public List<FighterMain> Enemies =>
        [.. GameCtrl.I.spritesCtrl.getTeamSprites<FighterMain>(TEAMID.P2).Where(static enemy => enemy.isAlive)];

    /// <summary>A stage of these waves, each with its length in seconds.</summary>
    public static ChallengeStageConfig MakeStage(ChallengeStageType type, params (float Seconds, EnemySpawnConfig[] Enemies)[] waves) => new()
    {
        stageId = "test",
        stageType = type,
        waves = [.. waves.Select(static wave => new WaveConfig { spawnDelay = wave.Seconds, enemies = [.. wave.Enemies] })],
    };

    public static EnemySpawnConfig Some(string fighter, int amount = 1, EnemyType type = EnemyType.Soldier) =>
        new() { fighterId = fighter, spawnAmount = amount, enemyType = type };

    /// <summary>Runs logic frames until the mode answers so, and says how many it took.</summary>
    public int RunTo(RenderStatus status, int atMost = 1200)
    {
        for (int frame = 1; frame <= atMost; frame++)
            if (GameCtrl.I.renderGame() == status) return frame;
        throw new TimeoutException($"{status} did not come in {atMost} frames.");
    }

    public ChallengeFixture Run(int frames)
    {
        for (int i = 0; i < frames; i++) GameCtrl.I.renderGame();
        return this;
    }

    public ChallengeFixture RunSeconds(float seconds) => Run((int)(seconds / 0.033f));

    /// <summary>Knocks a fighter out; on request it has fallen at once.</summary>
    public void Beat(FighterMain fighter, bool falls = true)
    {
        fighter.runData.hp = default;
        fighter.isAlive = false;
        fighter.onDie();
        if (falls) fighter.onDead();
    }

    public void BeatAll() => Enemies.ForEach(enemy => Beat(enemy));

    public void Dispose()
    {
        _game.Host.World.Clear();
        _game.Dispose();
        AssetIds.Clear();
        EnemyFactory.ENEMY_AI_ENABLE = true;
    }
}
