namespace Yearlight.Battle.Templates;

/// <summary>Something round that spreads and fades.</summary>
internal sealed class WaveClip(ComposedEffect.Spread wave) : Clip("wave", 30, wave.Seconds)
{
    public override void Sample(SceneObject target, float time)
    {
        float part = Math.Clamp(time / wave.Seconds, 0, 1);
        target.Transform.LocalScale = new Vector3(wave.Radius * float.Lerp(0.1f, 1, MathF.Sqrt(part)));
        target.Get<SceneRenderer>()!.Colour = wave.Colour.WithAlpha(wave.Colour.A * (1 - part));
    }
}
