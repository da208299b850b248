using Yearlight.Platform.Drawing.Figures;
using Yearlight.Platform.Drawing.Films;

namespace Yearlight.Battle.View;

/// <summary>What a fight raises from the floor has the floor's colour: snow, salt, wet stone.</summary>
public sealed class FloorDust : Component
{
    /// <summary>The films that show it.</summary>
    public static readonly IReadOnlySet<string> Films = new HashSet<string> { "floor-hit", "floor-hit-heavy", "hit-stone", "landing", "dash-start", "dash-stop", "walk-dust" };

    protected override void Enabled()
    {
        if (GameCtrl.I?.spritesCtrl?.map?.mapSprite?.Light.Dust is not { } dust) return;
        if (Owner.Get<FilmRenderer>() is { } film) film.Colour = dust;
        if (Owner.Get<FigureRenderer>() is { } figure) figure.Dust = dust;
    }
}
