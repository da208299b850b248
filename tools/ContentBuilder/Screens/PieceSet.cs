using SkiaSharp;
using Yearlight.ContentBuilder.Screens.Parts;

namespace Yearlight.ContentBuilder.Screens;

/// <summary>Every part of the interface that a game loads; each is drawn by a few lines of code.</summary>
public sealed class PieceSet
{
    /// <summary>Pixels per canvas unit.</summary>
    public const int Scale = 2;

    private static readonly float[] None = [0, 0, 0, 0];

    private readonly Dictionary<string, Piece> _pieces = [];

    private PieceSet()
    {
        Grounds.AddTo(this);
        Buttons.AddTo(this);
        Panels.AddTo(this);
        Faces.AddTo(this);
        Windows.AddTo(this);
        Details.AddTo(this);
        Covers.AddTo(this);
        Controls.AddTo(this);
        TouchControls.AddTo(this);
        FightDisplay.AddTo(this);
        Icons.AddTo(this);
        Words.AddTo(this);
    }

    private static readonly Lazy<PieceSet> Drawn = new(() => new PieceSet());

    public static PieceSet All => Drawn.Value;

    public IReadOnlyCollection<Piece> Pieces => _pieces.Values;

    public Piece this[string name] => _pieces[name];

    /// <summary>Draws a piece. Slices and bleeds are left, top, right, bottom.</summary>
    public void Add(string name, float width, float height, string use, Action<SKCanvas> draw, float[]? slice = null, float[]? bleed = null)
    {
        bleed ??= None;
        int across = (int)MathF.Ceiling((width + bleed[0] + bleed[2]) * Scale),
            down = (int)MathF.Ceiling((height + bleed[1] + bleed[3]) * Scale);
        using var surface = SKSurface.Create(new SKImageInfo(across, down, SKColorType.Rgba8888, SKAlphaType.Premul));
        surface.Canvas.Clear(SKColors.Transparent);
        surface.Canvas.Scale(Scale);
        surface.Canvas.Translate(bleed[0], bleed[1]);
        draw(surface.Canvas);
        _pieces[name] = new(name, width, height, slice ?? None, bleed, use, surface.Snapshot());
    }
}
