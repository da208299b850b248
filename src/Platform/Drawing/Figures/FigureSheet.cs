using Yearlight.Platform.Assets;
using Yearlight.Platform.Drawing.Films;

namespace Yearlight.Platform.Drawing.Figures;

/// <summary>All drawings of a fighter, the light of its weapons, and the clips that show them.</summary>
public sealed class FigureSheet
{
    /// <summary>Light is soft and stored at half the size.</summary>
    internal const float LightScale = 2;

    private readonly Picture _figures;
    private readonly Picture _lights;
    private readonly Picture _secondFigures;
    private readonly Picture _secondLights;
    private readonly Patch[][] _pictures;
    private readonly Patch[][] _lightPictures;

    private FigureSheet(FigureIndex index, Bundle bundle)
    {
        Id = index.Id;
        PixelsPerUnit = index.PixelsPerUnit;
        _figures = DrawingData.NeedPicture(bundle, "figures");
        _lights = DrawingData.NeedPicture(bundle, "lights");
        Picture? cubes = index.SecondColours ? bundle.Get<Picture>("second-colours") : null;
        _secondFigures = cubes == null ? _figures : Dyed(_figures, new PictureDye(cubes, IsLight: false));
        _secondLights = cubes == null ? _lights : Dyed(_lights, new PictureDye(cubes, IsLight: true));
        _pictures = Patch.Read(index.Pictures);
        _lightPictures = Array.ConvertAll(Patch.Read(index.Lights), OnSheetOfLight);
        Films = FilmSheet.Load(bundle);
        Clips = index.Clips.ToDictionary(clip => clip.Key, clip => new FigureClip(clip.Key, this, clip.Value));
    }

    public string Id { get; }

    public float PixelsPerUnit { get; }

    public IReadOnlyDictionary<string, FigureClip> Clips { get; }

    /// <summary>Reads the sheet out of a fighter's bundle. Every call makes a new one, so keep it.</summary>
    public static FigureSheet Load(Bundle bundle) => new(DrawingData.Need<FigureIndex>(bundle, "fighter"), bundle);

    /// <summary>What has to be on the device before the figure can be seen.</summary>
    public IEnumerable<Picture> PicturesFor(bool secondColours) =>
        [.. secondColours ? new[] { _secondFigures, _secondLights } : [_figures, _lights], .. Films.Films.Values.SelectMany(film => film.Pictures)];

    /// <summary>The films that its moves set off.</summary>
    internal FilmSheet Films { get; }

    internal Picture Figures(bool secondColours) => secondColours ? _secondFigures : _figures;

    internal Picture Lights(bool secondColours) => secondColours ? _secondLights : _lights;

    internal ReadOnlySpan<Patch> Picture(int number) => (uint)number < (uint)_pictures.Length ? _pictures[number] : default;

    internal ReadOnlySpan<Patch> Light(int number) => (uint)number < (uint)_lightPictures.Length ? _lightPictures[number] : default;

    private static Picture Dyed(Picture own, PictureDye dye) => new(own.Name + " in second colours", own.ReadBytes) { Dye = dye };

    /// <summary>The index counts in pixels of the figure.</summary>
    private static Patch[] OnSheetOfLight(Patch[] light) =>
        Array.ConvertAll(light, static patch => patch with { Left = patch.Left / LightScale, Top = patch.Top / LightScale });
}
