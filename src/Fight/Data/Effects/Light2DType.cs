namespace Yearlight.Data.Effects;

/// <summary>How the fight is lit.</summary>
public enum Light2DType
{
    /// <summary>The renderer's own lights.</summary>
    Pipeline = 0,

    /// <summary>Lights drawn as a layer of their own.</summary>
    Layered = 1,
}
