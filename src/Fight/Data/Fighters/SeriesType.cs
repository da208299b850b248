namespace Yearlight.Data.Fighters;

/// <summary>The two peoples of the strait.</summary>
public enum SeriesType
{
    SELLUM = 0,
    CORVAN = 1,
}
