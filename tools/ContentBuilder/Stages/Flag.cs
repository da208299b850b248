using System.Numerics;
using static System.MathF;

namespace Yearlight.ContentBuilder.Stages;

/// <summary>Cloth that streams sideways from a pole.</summary>
public sealed class Flag(string light, string dark, string trim, float width, float height) : WindCloth(light, dark, trim, width, height)
{
    protected override Vector4 Box => new(-.1f, -Height - .5f, Width + .3f, .5f);

    protected override (Vector2 At, float Size) Sign => (new(.36f, .42f), Height * .30f);

    protected override Vector2 Place(Vector2 cloth, float time)
    {
        float u = cloth.X;
        return new(u * Width * (1 - .03f * Cos(u * 7 - time)), -cloth.Y * Height * (1 - .42f * u) + .16f * u * Sin(u * 6.4f - time)
            - .20f * u * u);
    }

    protected override Vector2 Trace(float x, float y, Vector2 guess, float time)
    {
        float u = x / (Width * (1 - .03f * Cos(guess.X * 7 - time)));
        return new(u, (-y + .16f * u * Sin(u * 6.4f - time) - .20f * u * u) / (Height * (1 - .42f * u)));
    }

    protected override float Fold(Vector2 cloth, float time) => Cos(cloth.X * 6.4f - time + cloth.Y * .9f);

    protected override bool IsNotch(Vector2 cloth) => cloth.X > .78f && Abs(cloth.Y - .5f) < (cloth.X - .78f) * 1.6f;

    protected override bool IsHem(Vector2 cloth) => cloth.Y is < .08f or > .92f;
}
