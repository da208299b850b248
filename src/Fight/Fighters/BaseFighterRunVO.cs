using Yearlight.Engine;

namespace Yearlight.Fighters;

/// <summary>Hit points and rates of any fighter in the current fight.</summary>
public class BaseFighterRunVO(BaseFighter fighter)
{
    protected readonly BaseFighter _fighter = fighter;
    private Fix64 _hp = new(1000);

    public Fix64 hp
    {
        get => _hp;
        set => _hp = Fix64.MinMax(value, Fix64.Zero, hpMax);
    }

    public Fix64 hpMax { get; set; } = new(1000);

    /// <summary>Lost since the fighter last stood idle: the fading part of its bar.</summary>
    public Fix64 losingHp { get; set; }

    public Fix64 speedRate { get; set; } = Fix64.One;

    public Fix64 jumpRate { get; set; } = Fix64.One;

    public Fix64 defenseRate { get; set; } = Fix64.One;

    /// <summary>Hit points gained each second; burns and poison make it negative.</summary>
    public Fix64 addOrLoseHp { get; set; }

    /// <summary>How often the fighter came back to idle in this round.</summary>
    public int idleTimes { get; set; }

    /// <summary>0 for a fighter that was defined without hit points.</summary>
    public Fix64 hpPercent
    {
        get => hpMax == Fix64.Zero ? Fix64.Zero : hp / hpMax;
        set => hp = hpMax * value;
    }

    /// <summary>Gives or takes; between rounds nobody loses any.</summary>
    public void addHp(Fix64 val, Fix64 min)
    {
        if (val > Fix64.Zero || _fighter.allowLoseHp) _hp = Fix64.Min(Fix64.Max(_hp + val, min), hpMax);
    }

    public virtual void init() { }

    /// <summary>One logic frame. Burning to nothing does not kill: the next hit does.</summary>
    public virtual void render()
    {
        if (addOrLoseHp != Fix64.Zero && _fighter.isAlive) addHp(addOrLoseHp * GameUtils.getFixedGameDeltaTime(), Fix64.Zero);
    }

    public virtual void CopyProperty(BaseFighterRunVO other)
    {
        hpMax = other.hpMax;
        hp = other.hp;
    }

    public virtual void onResetStatus() { }

    public virtual void onIdle() => idleTimes++;

    public virtual void ResetRound()
    {
        speedRate = defenseRate = Fix64.One;
        idleTimes = 0;
        addOrLoseHp = Fix64.Zero;
    }

    public BaseFighterRunVO Clone() => (BaseFighterRunVO)MemberwiseClone();
}
