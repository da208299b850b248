using Yearlight.Fighters;
using Yearlight.Platform.Tweening;

namespace Yearlight.Modes.Challenge.Hud;

/// <summary>The bars of all bosses. The one that came or was hit last stands in front, large.</summary>
public sealed class BossHpBarGroup : UiNode
{
    private const float MoveSeconds = 0.15f;

    /// <summary>From the front backwards.</summary>
    private static readonly (Vector2 Place, float Scale)[] Places = [(new(12, 50), 1), (new(12, 150), 0.68f)];

    private readonly BossHPBar[] bossHPBars = [.. Places.Select(static _ => new BossHPBar())];
    private readonly Dictionary<FighterMain, BossHPBar> _bossToBar = [];

    /// <summary>The bars in use, the front one first.</summary>
    private readonly List<BossHPBar> _activeOrder = [];

    public BossHpBarGroup()
    {
        this.Sized(Canvas.Standard.X, Canvas.Standard.Y).Middle();
        Scale = new(-1, 1);                       // laid out like the player's side, mirrored
        AddAll(bossHPBars);
    }

    /// <summary>Brings a boss's bar to the front, and gives him one if he has none.</summary>
    public void SetActiveBoss(FighterMain? boss)
    {
        if (boss == null) return;
        ForgetBeaten();
        if (_bossToBar.TryGetValue(boss, out BossHPBar? bar))
        {
            if (_activeOrder[0] == bar) return;
            _activeOrder.Remove(bar);
        }
        else
        {
            bar = FindFreeBar();
            bar.SetBoss(boss);
            _bossToBar[boss] = bar;
        }
        _activeOrder.Insert(0, bar);
        ApplyOrder();
    }

    public void SwitchBoss(FighterMain oldBoss, FighterMain newBoss)
    {
        if (!_bossToBar.Remove(oldBoss, out BossHPBar? bar)) return;
        _bossToBar[newBoss] = bar;
        bar.SwitchBoss(newBoss);
    }

    public void ClearAll()
    {
        foreach (BossHPBar bar in bossHPBars) bar.SetBoss(null);
        _bossToBar.Clear();
        _activeOrder.Clear();
    }

    private void ForgetBeaten()
    {
        foreach ((FighterMain boss, BossHPBar bar) in _bossToBar.ToArray())
        {
            if (bar.HasBoss) continue;
            _bossToBar.Remove(boss);
            _activeOrder.Remove(bar);
        }
    }

    /// <summary>With more bosses than bars, the one who was quiet for longest loses his.</summary>
    private BossHPBar FindFreeBar()
    {
        if (Array.Find(bossHPBars, bar => !_activeOrder.Contains(bar)) is { } free) return free;
        BossHPBar last = _activeOrder[^1];
        _activeOrder.Remove(last);
        _bossToBar.Remove(last.Boss!);
        return last;
    }

    private void ApplyOrder()
    {
        for (int i = _activeOrder.Count - 1; i >= 0; i--)
        {
            BossHPBar bar = _activeOrder[i];
            (Vector2 place, float scale) = Places[i];
            Vector2 from = bar.Position;
            bar.At(place.X, place.Y);
            bar.MoveFrom(from - bar.Position, MoveSeconds);
            bar.ScaleTo(scale, MoveSeconds);
            bar.MoveToFront();
        }
    }
}
