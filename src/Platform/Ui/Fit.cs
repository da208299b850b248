namespace Yearlight.Platform.Ui;

/// <summary>How a picture lies in a rectangle of other proportions.</summary>
public enum Fit
{
    Stretch,

    /// <summary>Whole, with room left at two sides.</summary>
    Inside,

    /// <summary>Over all of it, cut at two sides.</summary>
    Cover,
}
