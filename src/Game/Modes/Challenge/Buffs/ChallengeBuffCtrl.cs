namespace Yearlight.Modes.Challenge.Buffs;

/// <summary>The buffs of the fight that runs. The player's side of the run keeps the same ones.</summary>
public sealed class ChallengeBuffCtrl
{
    private readonly ChallengeModeCtrl _parent;
    private readonly BuffList _buffs = new();
    private readonly Action<ChallengeBuff> _remove;

    public ChallengeBuffCtrl(ChallengeModeCtrl mode) => (_parent, _remove) = (mode, RemoveBuff);

    public void AddBuff(ChallengeBuff? buff)
    {
        if (buff == null) return;
        _buffs.Add(buff);
        _parent.ApplyBuff(buff);
    }

    public void RemoveBuff(ChallengeBuff? buff)
    {
        if (buff == null) return;
        _buffs.All.Remove(buff);
        _parent.RemoveBuff(buff);
    }

    /// <summary>One logic frame. A frozen fight does not hold the time of buffs up.</summary>
    public void UpdateBuffs(float seconds) => _buffs.Update(seconds, _remove);

    public List<ChallengeBuff> GetActiveBuffs() => _buffs.All;

    public void ClearAll()
    {
        foreach (ChallengeBuff buff in _buffs.All) _parent.RemoveBuff(buff);
        _buffs.All.Clear();
    }

    public void Destroy() => ClearAll();
}
