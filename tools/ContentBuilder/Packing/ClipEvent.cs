namespace Yearlight.ContentBuilder.Packing;

/// <summary>A film that a clip sets off.</summary>
/// <param name="At">Where, from the pivot.</param>
/// <param name="Size">How large, compared with the film.</param>
/// <param name="Life">How many frames it takes, however many the film has.</param>
/// <param name="Aim">Turned by this angle, in radians.</param>
public sealed record ClipEvent(float Frame, string Effect, float[] At, float Size, float Life, float Aim);
