using System.Numerics;
using static System.MathF;

namespace Yearlight.ContentBuilder.Stages;

/// <summary>Cloth that hangs from a bar and sways.</summary>
public sealed class Banner(string light, string dark, string trim, float width, float height) : WindCloth(light, dark, trim, width, height)
{
    protected override Vector4 Box => new(-Width / 2 - .5f, -Height - .2f, Width / 2 + .5f, .1f);

    protected override (Vector2 At, float Size) Sign => (new(.5f, .42f), Width * .30f);

    protected override Vector2 Place(Vector2 cloth, float time)
    {
        float v = cloth.Y;
        return new((cloth.X - .5f) * Width * (1 - .10f * v) + .14f * v * Sin(v * 4 - time),
            -v * Height - .05f * Sin(cloth.X * 5 + v * 3 - time) * v);
    }

    protected override Vector2 Trace(float x, float y, Vector2 guess, float time)
    {
        float v = (-y - .05f * Sin(guess.X * 5 + guess.Y * 3 - time) * guess.Y) / Height;
        return new(.5f + (x - .14f * v * Sin(v * 4 - time)) / (Width * (1 - .10f * v)), v);
    }

    protected override float Fold(Vector2 cloth, float time) => Cos(cloth.X * 8 + cloth.Y * 2.5f - time);

    protected override bool IsNotch(Vector2 cloth) => cloth.Y > .84f && Abs(cloth.X - .5f) < (cloth.Y - .84f) * 2.6f;

    protected override bool IsHem(Vector2 cloth) => cloth.Y is < .08f or > .92f || cloth.X is < .08f or > .92f;
}
