using Yearlight.Battle;
using Yearlight.Data.Fighters;
using Yearlight.Engine;
using Yearlight.Engine.Events;
using Yearlight.Engine.Models;

namespace Yearlight.Fighters;

/// <summary>What a player fighter may spend: its gauges, and how they fill in each logic frame.</summary>
public sealed class FighterRunVO(FighterMain fighter) : BaseFighterRunVO(fighter)
{
    private static readonly Fix64 FirstRecoverDelay = new(0.6f);

    private readonly FighterMain _fighterMain = fighter;
    private readonly Fix64 _energyOverLow = Fix64.Fifty;
    private Fix64 _qi;
    private Fix64 _energy = Fix64.Hundred;
    private Fix64 _energyRecoverDelay = FirstRecoverDelay;
    private bool _energyRecoverActive = true;
    private Fix64 _energyAdd, _energyAddDefense, _energyAddOver;
    private Fix64 _powerRate = Fix64.One;
    private Fix64 _qiFZ;
    private Fix64 _qiGhost = new(200);
    private long _hitsStartFrame;

    private static GameConfigModel Config => GlobalModel.I.gameConfigModel;

    /// <summary>At this share of its hit points or below, a fighter gains qi by itself.</summary>
    public Fix64 lowHpPercent { get; set; }

    public Fix64 addQiOnLowHpSec { get; set; }

    /// <summary>Qi gained or lost each second.</summary>
    public Fix64 addOrLoseQi { get; set; }

    /// <summary>The gauge of super moves.</summary>
    public Fix64 qi
    {
        get => _qi;
        set => _qi = Fix64.MinMax(value, Fix64.Zero, qiMax);
    }

    public Fix64 qiMax { get; set; } = new(300);

    public Fix64 qiPercent
    {
        get => qi / qiMax;
        set => qi = qiMax * value;
    }

    /// <summary>The gauge of guarding and dashing.</summary>
    public Fix64 energy
    {
        get => _energy;
        set => _energy = Fix64.MinMax(value, Fix64.Zero, energyMax);
    }

    public Fix64 energyMax { get; set; } = Fix64.Hundred;

    public Fix64 energyPercent => energy / energyMax;

    /// <summary>Exhausted: no dash, no ghost step, until half of the energy is back.</summary>
    public bool energyOver { get; set; }

    /// <summary>Damage added to each hit.</summary>
    public Fix64 powerAdd { get; set; }

    /// <summary>Damage factor. Reading includes <see cref="basePowerPlus"/>, writing does not.</summary>
    public Fix64 powerRate
    {
        get => _powerRate + basePowerPlus;
        set => _powerRate = value;
    }

    /// <summary>How much stronger than drawn this opponent is.</summary>
    public Fix64 basePowerPlus { get; set; }

    /// <summary>Nothing fills or drains by itself.</summary>
    public bool isResting { get; set; }

    /// <summary>Hits of the combo that this fighter is landing.</summary>
    public int hits { get; private set; }

    /// <summary>The gauge of the assist call.</summary>
    public Fix64 qiFZ
    {
        get => _qiFZ;
        set => _qiFZ = Fix64.Min(value, Fix64.Hundred);
    }

    public Fix64 qiFZPercent => qiFZ / Fix64.Hundred;

    public Fix64 qiGhost
    {
        get => _qiGhost;
        set => _qiGhost = Fix64.MinMax(value, Fix64.Zero, qiGhostMax);
    }

    public Fix64 qiGhostMax { get; set; } = new(200);

    /// <summary>Factor on how fast the ghost-step gauge fills.</summary>
    public Fix64 qiGhostPlus { get; set; } = Fix64.One;

    /// <summary>A super move in progress earns nothing.</summary>
    public void AddQi(Fix64 val)
    {
        if (!_fighter.state.BishaIng()) _qi = Fix64.Min(_qi + val, qiMax);
    }

    public void LoseQi(Fix64 val) => _qi = Fix64.Max(_qi - val, Fix64.Zero);

    public void MaxQi() => qi = qiMax;

    /// <summary>Takes energy and makes the fighter wait for its next idle, and a moment more, before it recovers.</summary>
    public void loseEnergy(Fix64 val)
    {
        _energyRecoverDelay = (Fix64)Config.energyRecoverDelay;
        _energyRecoverActive = false;
        _energy -= val;
        if (_energy >= Fix64.Zero) return;      // exactly empty is not exhausted
        energyOver = true;
        _energy = Fix64.Zero;
    }

    public void addHits()
    {
        if (hits == 0) _hitsStartFrame = RoundFrame;
        hits++;
        FighterEvent.dispatch(FighterEventType.UPDATE_HITS, _fighterMain);
    }

    public void clearHits()
    {
        hits = 0;
        _hitsStartFrame = 0;
        FighterEvent.dispatch(FighterEventType.UPDATE_HITS, _fighterMain);
    }

    /// <summary>Whether the running combo began less than so many frames ago; true without a combo.</summary>
    public bool isHitsInFrame(int limitFrame) => _hitsStartFrame == 0 || RoundFrame - _hitsStartFrame < limitFrame;

    public override void init()
    {
        GameConfigModel config = Config;
        lowHpPercent = (Fix64)config.lowHpPercent;
        addQiOnLowHpSec = new Fix64(config.addQiOnLowHpSec);
        _energyAdd = (Fix64)config.energyAdd;
        _energyAddDefense = (Fix64)config.energyAddDefense;
        _energyAddOver = (Fix64)config.energyAddOver;
        _hitsStartFrame = 0;
    }

    /// <summary>One logic frame: gauges rest while the fight is frozen, because its time step is zero.</summary>
    public override void render()
    {
        if (isResting) return;
        Fix64 step = GameUtils.getFixedGameDeltaTime();
        base.render();
        RecoverEnergy(step);
        if (_qiFZ < Fix64.Hundred) _qiFZ += (Fix64)Config.FZQiAdd * step;
        if (qiGhost < qiGhostMax) qiGhost += (Fix64)Config.ghostStepAddPerSec * step * qiGhostPlus;
        if (_fighter.isAlive) FillQi(step);
    }

    /// <summary>Takes over the gauges of the fighter whose place this one takes.</summary>
    public void CopyProperty(FighterRunVO other)
    {
        base.CopyProperty(other);
        qiMax = other.qiMax;
        energyMax = other.energyMax;
        qi = other.qi;
        energy = other.energy;
        qiFZ = other.qiFZ;
        hits = other.hits;
        _hitsStartFrame = other._hitsStartFrame;
    }

    public override void onIdle()
    {
        _energyRecoverActive = true;
        base.onIdle();
    }

    /// <summary>Hit points and qi go on into the next round; the modes set the former.</summary>
    public override void ResetRound()
    {
        base.ResetRound();
        energy = energyMax;
        energyOver = false;
        qiFZ = addOrLoseQi = powerAdd = basePowerPlus = Fix64.Zero;
        _powerRate = qiGhostPlus = Fix64.One;
        qiGhost = qiGhostMax;
        hits = 0;
        _hitsStartFrame = 0;
        _energyRecoverActive = true;
        _energyRecoverDelay = FirstRecoverDelay;
    }

    private static long RoundFrame => GameCtrl.I?.GameRoundFrame ?? 0;

    private void RecoverEnergy(Fix64 step)
    {
        if (energyOver && energy >= _energyOverLow)      // also when something else filled the gauge
        {
            energyOver = false;
            return;
        }
        if (energy >= energyMax || !_energyRecoverActive || _fighter.state.isDefenseHiting) return;
        if (_energyRecoverDelay > Fix64.Zero)
        {
            _energyRecoverDelay -= step;
            return;
        }
        Fix64 rate = energyOver ? _energyAddOver
            : _fighter.state.actionState == FighterActionState.DEFENCE_ING ? _energyAddDefense
            : _energyAdd;
        _energy += rate * step;
    }

    private void FillQi(Fix64 step)
    {
        if (hpPercent <= lowHpPercent) qi += addQiOnLowHpSec * step;
        if (addOrLoseQi != Fix64.Zero) qi += addOrLoseQi * step;
    }
}
