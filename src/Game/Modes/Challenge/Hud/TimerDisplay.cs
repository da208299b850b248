namespace Yearlight.Modes.Challenge.Hud;

/// <summary>The time that is left. It warns, then it blinks.</summary>
public sealed class TimerDisplay : UiNode
{
    private const float warningThreshold = 30, criticalThreshold = 10, blinkSpeed = 0.5f;

    private static readonly Colour normalColor = Colour.White, warningColor = new(1, 0.92156863f, 0.015686275f), criticalColor = new(1, 0, 0);

    private readonly Text timerText;
    private int _currentTime;

    public TimerDisplay()
    {
        Size = new(140, 40);
        Add(new Image("icon-clock").At(0, 2, 36, 36));
        timerText = Add(new Text("00:00", "heading", "white").Rimmed().At(44, 21));
    }

    public bool enableBlink { get; set; } = true;

    /// <summary>Text and colour change with the whole second.</summary>
    public void UpdateTime(float remainingTime)
    {
        int seconds = (int)remainingTime;
        if (seconds == _currentTime) return;
        _currentTime = seconds;
        timerText.Content = TimeUtil.formatSec(seconds);
        if (remainingTime > criticalThreshold) timerText.Colour = remainingTime <= warningThreshold ? warningColor : normalColor;
        else if (enableBlink) timerText.Colour = Colour.Lerp(criticalColor, Colour.White, Blink());
    }

    private static float Blink() =>
        Math.Clamp(MathF.Sin((float)GameHost.I.Clock.Time * blinkSpeed * MathF.PI) * 0.5f + 0.5f, 0, 1);
}
