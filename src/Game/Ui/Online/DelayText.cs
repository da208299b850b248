namespace Yearlight.Ui.Online;

/// <summary>How long the way to another player and back takes, coloured by how much it disturbs.</summary>
public sealed class DelayText(string style = "label", float align = 0) : Text("", style, "white", align)
{
    private static readonly (int Below, Colour Colour)[] Steps =
    [
        ((int)PingMsLevel.Low, new(0, 0, 1, 1)),
        ((int)PingMsLevel.Middle, new(0, 1, 0, 1)),
        ((int)PingMsLevel.High, new(1, 0.92156863f, 0.015686275f, 1)),
        (int.MaxValue, new(1, 0, 0, 1)),
    ];

    /// <summary>Milliseconds; negative when nobody knows.</summary>
    public int delay { get; set; } = -1;

    /// <param name="customText">Shown in place of the time, in its colour.</param>
    public void setDelay(int val, string? customText = null)
    {
        delay = val;
        updateText(customText);
    }

    public void updateText(string? customText)
    {
        Content = delay < 0 ? "" : customText ?? delay + "ms";
        if (delay < 0) return;
        Colour = Array.Find(Steps, step => delay < step.Below).Colour;
        Rimmed(delay < (int)PingMsLevel.Low || delay >= (int)PingMsLevel.High ? "bone" : "night");          // blue and red are hard to read on a dark ground
    }
}
