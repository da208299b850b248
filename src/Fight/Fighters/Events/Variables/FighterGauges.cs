using Yearlight.Data.Events;

namespace Yearlight.Fighters.Events.Variables;

/// <summary>A fighter's gauges under the names that its data uses. Everybody has hit points, the rest only player fighters.</summary>
internal static class FighterGauges
{
    public static bool TryRead(BaseFighter fighter, CustomParamType gauge, out Fix64 value)
    {
        BaseFighterRunVO run = fighter.baseRunData;
        FighterRunVO? main = run as FighterRunVO;
        Fix64? read = gauge switch
        {
            CustomParamType.HP => run.hp,
            CustomParamType.HpPercent => run.hpPercent,
            CustomParamType.QI => main?.qi,
            CustomParamType.QiPercent => main?.qiPercent,
            CustomParamType.ENERTY => main?.energy,
            CustomParamType.GHOST => main?.qiGhost,
            _ => null,
        };
        value = read ?? Fix64.Zero;
        return read != null;
    }

    /// <summary>The gauge keeps between nothing and full.</summary>
    public static void Write(BaseFighter fighter, CustomParamType gauge, Fix64 value)
    {
        BaseFighterRunVO run = fighter.baseRunData;
        if (gauge == CustomParamType.HP) run.hp = value;
        else if (gauge == CustomParamType.HpPercent) run.hpPercent = value;
        else if (run is FighterRunVO main) Write(main, gauge, value);
    }

    /// <summary>Gives and takes at once, but not from who rests. This never kills.</summary>
    public static void Add(FighterMain fighter, int hp, int qi, int energy)
    {
        FighterRunVO run = fighter.runData;
        if (run.isResting) return;
        if (hp != 0) run.addHp(new Fix64(hp), Fix64.One);
        if (qi != 0) run.qi += new Fix64(qi);
        if (energy != 0) run.energy += new Fix64(energy);
    }

    private static void Write(FighterRunVO run, CustomParamType gauge, Fix64 value)
    {
        switch (gauge)
        {
            case CustomParamType.QI: run.qi = value; break;
            case CustomParamType.QiPercent: run.qiPercent = value; break;
            case CustomParamType.ENERTY: run.energy = value; break;
            case CustomParamType.GHOST: run.qiGhost = value; break;
        }
    }
}
