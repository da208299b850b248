namespace Yearlight.Platform.Drawing.Films;

/// <summary>How a film lies to the fighter who wears it.</summary>
public enum FilmPlace
{
    Front,
    Behind,

    /// <summary>Half behind, half before: drawn behind, with its light in front.</summary>
    Around,
}
