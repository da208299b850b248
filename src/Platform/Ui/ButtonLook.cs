namespace Yearlight.Platform.Ui;

/// <summary>The states of a button, as the theme draws them.</summary>
public enum ButtonLook
{
    Idle,

    /// <summary>Burns: the focus of player 1, and of any single player.</summary>
    Focus,

    /// <summary>Lightning: the focus of player 2.</summary>
    Focus2,

    Press,

    /// <summary>Chosen, while the focus is elsewhere.</summary>
    Held,

    Off,
}
