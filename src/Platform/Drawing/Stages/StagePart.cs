using System.Numerics;
using Yearlight.Platform.Assets;
using Yearlight.Platform.Drawing.Painting;

namespace Yearlight.Platform.Drawing.Stages;

/// <summary>A small picture that moves on a layer: a flag, a lamp, a flock.</summary>
internal sealed class StagePart(StageIndex.Part data, Picture picture)
{
    /// <summary>How high people jump, compared with their size, and how often in one turn of their motion.</summary>
    private const float JumpHeight = 0.24f, Jumps = 3;

    /// <summary>What hangs swings so much wider when the stage is stirred.</summary>
    private const float Wider = 1.6f;

    private readonly float _frameWidth = picture.Width / (float)data.Frames;
    private readonly float _height = picture.Height;

    public Picture Picture => picture;

    /// <param name="stir">How much the fight stirs the stage, up to 1.</param>
    public void Paint(Brush brush, in Matrix3x2 layer, float time, float stir)
    {
        float turn = time / data.Period + data.Phase, wave = MathF.Sin(turn * MathF.Tau);
        brush.Place = Pose(turn, wave, stir) * layer;
        float strength = data.Motion == PartMotion.Flicker ? 1 - data.Amount * (0.5f + 0.5f * wave) : 1;
        brush.Draw(picture, new Area(Frame(time) * _frameWidth, 0, _frameWidth, _height),
            new Area(-data.PivotX, -data.PivotY, data.Width, data.Height), Colour.White.WithAlpha(strength), data.Adds);
    }

    private int Frame(float time) =>
        data.Frames > 1 ? (int)(time * data.Rate + (data.Phase - MathF.Floor(data.Phase)) * data.Frames) % data.Frames : 0;

    private Matrix3x2 Pose(float turn, float wave, float stir)
    {
        Matrix3x2 pose = Matrix3x2.CreateScale(data.Mirrored ? -data.Scale : data.Scale, data.Scale);
        if (data.Motion == PartMotion.Swing) pose *= Matrix3x2.CreateRotation(wave * data.Amount * (1 + Wider * stir) * (MathF.PI / 180));
        float across = data.Motion == PartMotion.Drift ? data.Amount * (turn - MathF.Floor(turn) - 0.5f) : 0;
        float up = data.Motion is PartMotion.Bob or PartMotion.Watch ? wave * data.Amount : 0;
        if (data.Motion == PartMotion.Watch) up += stir * JumpHeight * data.Scale * MathF.Abs(MathF.Sin(turn * Jumps * MathF.PI));
        return pose * Matrix3x2.CreateTranslation(data.X + across, data.Y + up);
    }
}
