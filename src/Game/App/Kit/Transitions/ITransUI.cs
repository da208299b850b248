namespace Yearlight.App.Kit.Transitions;

/// <summary>Covers and uncovers the whole screen. A new request cuts a running one short, whose callback is then lost.</summary>
public interface ITransUI
{
    /// <summary>No cover is moving.</summary>
    bool transFinished { get; }

    /// <summary>Covers the screen.</summary>
    void transOut(TransType type, float duration, Action? callback = null);

    /// <summary>Uncovers it.</summary>
    void transIn(TransType type, float duration, Action? callback = null);

    /// <summary>Black at once.</summary>
    void blackScreen();

    void HideAll();
}
