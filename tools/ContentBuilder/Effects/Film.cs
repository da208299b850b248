namespace Yearlight.ContentBuilder.Effects;

/// <summary>An effect as a short film at 30 pictures a second. It looks to the right; its anchor is at 0, 0.</summary>
/// <param name="Left">The picture's borders in game units.</param>
/// <param name="Paint">Builds a frame from the time (0 to 1) and its number.</param>
/// <param name="Glow">Strength of the light it gives off.</param>
/// <param name="Place">"front", "behind" or "around" the fighter.</param>
/// <param name="Lift">How high above its anchor it is shown: to a fighter's chest, when it is played at his feet.</param>
public sealed record Film(
    string Name, int Frames, float Left, float Bottom, float Right, float Top, Action<FilmFrame, float, int> Paint,
    bool Loops = false, float Glow = .8f, float PixelsPerUnit = 137, string Place = "front", float Lift = 0);
