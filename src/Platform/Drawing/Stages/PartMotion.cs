namespace Yearlight.Platform.Drawing.Stages;

/// <summary>How a part of a stage moves.</summary>
public enum PartMotion
{
    /// <summary>Stands still and only plays its frames.</summary>
    Strip,

    /// <summary>Turns about its pivot.</summary>
    Swing,

    /// <summary>Travels and comes in again on the other side.</summary>
    Drift,

    /// <summary>Rises and falls.</summary>
    Bob,

    /// <summary>Changes its strength.</summary>
    Flicker,

    /// <summary>Rises and falls as people do, who jump when the fight stirs them.</summary>
    Watch,
}
