namespace Yearlight.ContentBuilder.Figures;

/// <summary>What of a frame is to be drawn.</summary>
[Flags]
public enum Layers
{
    None = 0,
    Figure = 1,

    /// <summary>Trails and whirls, hidden where the figure stands in front.</summary>
    Light = 2,
    All = Figure | Light,
}
