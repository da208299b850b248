using Yearlight.App.Kit;
using Yearlight.Data.Fighters;
using Yearlight.Engine.Assets;
using Yearlight.Platform.Tweening;

namespace Yearlight.App.Results;

/// <summary>The large pictures of one fighter, or of three: the first in front. They stand on the window's lower edge.</summary>
public sealed class ResultFigures : UiNode
{
    private static readonly Place Alone = new(320, 50, 800, 710, 1);

    /// <summary>What the first one holds melts away before the faces behind.</summary>
    private static readonly Place[] Team = [new(262, 236, 620, 180, 1), new(84, 128, 560, 500, 0.66f), new(436, 118, 560, 500, 0.66f)];

    private static readonly Colour Shade = new(0.62f, 0.6f, 0.8f, 1);

    private readonly List<Portrait> _images = [];
    private readonly bool _areBeaten;

    /// <param name="areBeaten">They hang their heads, in the shade.</param>
    public ResultFigures(IReadOnlyList<FighterBaseParam?> fighters, bool areBeaten = false)
    {
        _areBeaten = areBeaten;
        this.Sized(Canvas.Standard.X, Canvas.Standard.Y).AtEdge(0.5f, 0);
        if (fighters.Count == 1) setAvatar(Alone, fighters[0]);
        for (int i = Team.Length - 1; fighters.Count == Team.Length && i >= 0; i--) setAvatar(Team[i], fighters[i]);
        Add(new Image("fade").Across(460, 260));
    }

    /// <summary>They step in one after the other, the first one last.</summary>
    public void Enter(float time)
    {
        for (int i = 0; i < _images.Count; i++)
        {
            float come = Ease.OutCubic.Between(time, i * 0.08f, i * 0.08f + 0.35f);
            _images[i].Alpha = come;
            _images[i].Scale = new(1.08f - 0.08f * come);
        }
    }

    private void setAvatar(Place place, FighterBaseParam? param)
    {
        if (param == null) return;
        Portrait image = new(place.HeadX, place.Top, place.Height) { Reach = place.Reach, Colour = new Colour(place.Shade, place.Shade, place.Shade, 1) };
        if (_areBeaten) image.Colour *= Shade;
        _images.Add(Add(image.Of(_areBeaten ? ResourceManager.BeatenPrefix + param.id : param.avatar)));
    }

    private readonly record struct Place(float HeadX, float Top, float Height, float Reach, float Shade);
}
