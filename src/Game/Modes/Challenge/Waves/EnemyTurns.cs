using Yearlight.Battle;
using Yearlight.Data.Fighters;
using Yearlight.Engine.Run;
using Yearlight.Fighters;
using Yearlight.Input.Computer;

namespace Yearlight.Modes.Challenge.Waves;

/// <summary>
/// Many against one strike in turns: the two who are nearest to the player fight, the others wait close by.
/// Who is struck down gives his turn away. Bosses take no turns.
/// </summary>
public sealed class EnemyTurns
{
    private const int Fighting = 2;
    private const float Seconds = 0.5f;

    /// <summary>So much nearer must another one be to take a turn away.</summary>
    private static readonly Fix64 Head = new(1.5f);

    private readonly List<FighterMain> _enemies = [];
    private readonly List<(Fix64 Distance, FighterAICtrl Enemy)> _row = [];
    private float _left;

    /// <summary>One logic frame in which the fight runs.</summary>
    public void Update(float seconds, FighterMain player, ChallengeStageData stage)
    {
        if ((_left -= seconds) > 0) return;
        _left = Seconds;
        _enemies.Clear();
        _row.Clear();
        GameCtrl.I.spritesCtrl.getTeamSprites(TEAMID.P2, _enemies);
        foreach (FighterMain enemy in _enemies)
            if (enemy.isAlive && !stage.IsBossEnemy(enemy.getUUID()) && enemy.Owner.Get<FighterAICtrl>() is { } driver)
                _row.Add((Rank(enemy, driver, player), driver));
        _row.Sort(static (one, other) => one.Distance.CompareTo(other.Distance));
        for (int i = 0; i < _row.Count; i++) _row[i].Enemy.WaitingPlace = Math.Max(0, i - Fighting + 1);
    }

    private static Fix64 Rank(FighterMain enemy, FighterAICtrl driver, FighterMain player)
    {
        Fix64 distance = Fix64.Abs(enemy.GetPos().X - player.GetPos().X);
        if (enemy.state.actionState is >= FighterActionState.HURT_FLYING and <= FighterActionState.HURT_DOWN) return distance + Fix64.Hundred;
        return driver.WaitingPlace == 0 ? distance - Head : distance;
    }
}
