using System.Numerics;
using Yearlight.Platform.Drawing.Painting;

namespace Yearlight.Platform.Drawing.Figures;

/// <summary>Afterimages of a figure in motion, each in one colour that fades.</summary>
public sealed class SpriteTrail : SceneRenderer
{
    private const int Most = 8;

    private readonly Ghost[] _ghosts = new Ghost[Most];
    private Material? _ownMaterial;
    private float _untilNext;
    private int _next;

    public SpriteTrail()
    {
        SortingLayer = SortingLayers.EffectBack;
        IsLit = false;
    }

    /// <summary>Who leaves the trail; without one, the object's own figure or its parent's.</summary>
    public FigureRenderer? Figure { get; set; }

    /// <summary>Whether new afterimages come.</summary>
    public bool IsOn { get; set; }

    /// <summary>How an afterimage begins; it fades from there.</summary>
    public Colour LifeColour { get; set; } = new(1, 1, 1, 0.4f);

    /// <summary>Seconds that an afterimage lives.</summary>
    public float Life { get; set; } = 0.35f;

    /// <summary>Seconds between two afterimages.</summary>
    public float Gap { get; set; } = 0.05f;

    /// <summary>Shows another material until <see cref="RestoreMaterial"/>.</summary>
    public void ReplaceMaterial(Material? material)
    {
        _ownMaterial ??= Material;
        Material = material;
    }

    public void RestoreMaterial()
    {
        Material = _ownMaterial ?? Material;
        _ownMaterial = null;
    }

    public void Clear() => Array.Clear(_ghosts);

    protected internal override void Created() => Figure ??= Owner.Get<FigureRenderer>() ?? Owner.Parent?.Get<FigureRenderer>();

    protected internal override void LateFrame()
    {
        float seconds = GameHost.I.Clock.DisplayDelta;
        for (int i = 0; i < Most; i++) _ghosts[i].Left -= seconds;
        _untilNext -= seconds;
        if (!IsOn || _untilNext > 0 || Figure is not { Sheet: { } sheet } figure) return;
        _untilNext = Gap;
        _ghosts[_next] = new Ghost(sheet, figure.Picture, figure.UsesSecondColours, figure.Transform.Matrix()) { Left = Life };
        _next = (_next + 1) % Most;
    }

    protected internal override void ReturnedToPool()
    {
        IsOn = false;
        Clear();
        RestoreMaterial();
    }

    protected internal override void Paint(Brush brush)
    {
        Colour colour = brush.Colour * LifeColour;
        for (int i = 0; i < Most; i++)
        {
            ref Ghost ghost = ref _ghosts[(_next + i) % Most];      // the oldest first
            if (ghost.Left <= 0 || ghost.Sheet == null) continue;
            brush.Place = ghost.Place;
            brush.Colour = colour.WithAlpha(colour.A * ghost.Left / Life);
            FigureRenderer.Paint(brush, ghost.Sheet, ghost.Picture, ghost.SecondColours);
        }
    }

    private record struct Ghost(FigureSheet? Sheet, int Picture, bool SecondColours, Matrix3x2 Place)
    {
        public float Left { get; set; }
    }
}
