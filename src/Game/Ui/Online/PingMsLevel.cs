namespace Yearlight.Ui.Online;

/// <summary>From so many ms on, a way there and back disturbs more.</summary>
public enum PingMsLevel
{
    Low = 20,
    Middle = 50,
    High = 100,
}
