namespace Yearlight.Engine.Utils;

/// <summary>Braking in fixed-point numbers.</summary>
public static class FixMathUtils
{
    /// <summary>Brings a number nearer to zero by an amount, and not beyond.</summary>
    public static Fix64 WakeNum(Fix64 n, Fix64 k)
    {
        Fix64 step = Fix64.Abs(k);
        if (step == Fix64.Zero) return n;
        if (Fix64.Abs(n) < step) return Fix64.Zero;
        return n > Fix64.Zero ? n - step : n + step;
    }
}
