namespace Yearlight.Modes.Challenge.Buffs;

/// <summary>Buffs of which each kind is there once: a second one only renews the first one's time.</summary>
public sealed class BuffList
{
    private readonly List<ChallengeBuff> _buffs = [];

    public List<ChallengeBuff> All => _buffs;

    public void Add(ChallengeBuff buff)
    {
        if (_buffs.Find(known => known.buffType == buff.buffType) is { } known) known.Refresh();
        else _buffs.Add(buff);
    }

    /// <summary>Lets time pass, and hands over each buff that has run out.</summary>
    public void Update(float seconds, Action<ChallengeBuff> expired)
    {
        for (int i = _buffs.Count - 1; i >= 0; i--)
        {
            ChallengeBuff buff = _buffs[i];
            buff.UpdateTimer(seconds);
            if (buff.IsExpired) expired(buff);
        }
    }
}
