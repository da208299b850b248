using Yearlight.Engine.Utils;

namespace Yearlight.Spare.Utils;

/// <summary>More about angles and braking.</summary>
public static class MathExtras
{
    private const float DeadZone = 0.01f;

    extension(MathUtils)
    {
        /// <summary>Brings a number nearer to zero; what is left below a hundredth is nothing.</summary>
        public static float wakeNum(float n, float k) => n switch
        {
            > 0 when n - k >= DeadZone => n - k,
            < 0 when n + k <= -DeadZone => n + k,
            _ => 0,
        };

        public static float angleToRadian(float angle) => angle * 0.017453292f;
    }

    extension(FixMathUtils)
    {
        public static Fix64Vector2 WakeVector2d(Fix64Vector2 vec, Fix64Vector2 wake) =>
            new(FixMathUtils.WakeNum(vec.X, wake.X), FixMathUtils.WakeNum(vec.Y, wake.Y));
    }
}
