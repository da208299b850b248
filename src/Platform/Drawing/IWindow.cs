namespace Yearlight.Platform.Drawing;

/// <summary>The game's window and its pace.</summary>
public interface IWindow
{
    /// <summary>The player asked to close; the window closes after the current frame.</summary>
    event Action? Closing;

    event Action<bool>? FocusChanged;

    string Title { get; set; }

    /// <summary>Inner size in pixels. Setting it counts for the window, also while it fills the screen.</summary>
    (int Width, int Height) Size { get; set; }

    bool IsFullScreen { get; set; }

    /// <summary>The command line has said how large it begins: the player's settings count from his next change on.</summary>
    bool IsSizeGiven => false;

    /// <summary>Pixels of the screen on which the window stands.</summary>
    (int Width, int Height) ScreenResolution { get; }

    /// <summary>Pictures a second that the screen can show, for each way in which it can be driven.</summary>
    IEnumerable<int> RefreshRates => [];

    bool VerticalSync { get; set; }

    /// <summary>Frames a second; 0 draws as many as the machine can.</summary>
    int TargetFrameRate { get; set; }

    /// <summary>Part of the window's resolution in which the fight is drawn: 1 whole, 0.5 half.</summary>
    float RenderScale { get; set; }

    /// <summary>The machine does not darken its screen, though nobody may press anything for long.</summary>
    bool KeepsScreenOn { get; set; }

    /// <summary>Ends the program after this frame.</summary>
    void Close();
}
