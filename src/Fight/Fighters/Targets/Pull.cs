namespace Yearlight.Fighters.Targets;

/// <summary>Draws a fighter to a place: as strongly as it is far away, up to a limit.</summary>
internal static class Pull
{
    private static readonly Fix64 PerUnit = new(5), Braking = new(0.1f);

    /// <param name="rest">Pulls weaker than this are left out.</param>
    public static void X(BaseFighter fighter, Fix64 way, Fix64 limit, Fix64 rest = default)
    {
        if (Strength(way, limit, rest, out Fix64 force)) fighter.Movement.applyForceX(Towards(way, force), force * Braking);
    }

    public static void Y(BaseFighter fighter, Fix64 way, Fix64 limit, Fix64 rest = default)
    {
        if (Strength(way, limit, rest, out Fix64 force)) fighter.Movement.applyForceY(Towards(way, force), force * Braking);
    }

    private static bool Strength(Fix64 way, Fix64 limit, Fix64 rest, out Fix64 force)
    {
        Fix64 wanted = Fix64.Abs(way) * PerUnit;
        force = Fix64.Min(limit, wanted);
        return wanted >= rest;
    }

    private static Fix64 Towards(Fix64 way, Fix64 force) => way > Fix64.Zero ? force : -force;
}
