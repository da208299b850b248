using System.Numerics;
using Yearlight.ContentBuilder.Drawing;

namespace Yearlight.ContentBuilder.Figures;

/// <summary>How a fighter is photographed.</summary>
/// <param name="Height">Pixels for a common fighter of 1.78 metres.</param>
/// <param name="Samples">Samples per pixel and side.</param>
public sealed record Shot(float Height, Room Room, int Samples = 3)
{
    public const float FighterHeight = 1.78f;

    /// <summary>Where the camera stands, seen from the front.</summary>
    public static readonly Vector2 Eye = new(0, 1);

    /// <summary>The height at which ink has the width that <see cref="Lighting"/> names.</summary>
    private const float InkHeight = 220;

    public Lighting Lighting { get; init; } = Lighting.Default;

    /// <summary>The way to the sun that casts a shadow on the floor; null for none.</summary>
    public Vector3? FloorSun { get; init; }

    /// <summary>How many times smaller the light of trails and whirls is drawn than the figure.</summary>
    public int LightScale { get; init; } = 1;

    /// <summary>The same place as the light sees it: its pixels are larger, and get more samples each.</summary>
    public Shot OfLight => LightScale == 1 ? this : this with { Height = Height / LightScale, Samples = Samples + 1 };

    public float PixelsPerMetre => Height / FighterHeight;

    /// <summary>Ink grows slower than the picture.</summary>
    public Lighting ScaledLighting => Lighting.WithInk(MathF.Pow(Height / InkHeight, .6f));

    /// <summary>Keeps ink at the widths of <see cref="Lighting"/>, whatever the height.</summary>
    public Shot WithInkInPixels() => this with { Lighting = Lighting.WithInk(MathF.Pow(InkHeight / Height, .6f)) };

    public CameraView View(float lens)
    {
        int width = (int)(PixelsPerMetre * (Room.Left + Room.Right)), height = (int)(PixelsPerMetre * (Room.Below + Room.Above));
        var foot = new Vector2(Room.Left, Room.Above) * PixelsPerMetre * Samples;
        return new CameraView(width * Samples, height * Samples, PixelsPerMetre * Samples, foot, lens, Eye);
    }
}
