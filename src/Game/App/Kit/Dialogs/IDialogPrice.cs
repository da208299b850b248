namespace Yearlight.App.Kit.Dialogs;

/// <summary>What a dialog's yes may cost: a ticket, or a video for who has none.</summary>
public interface IDialogPrice
{
    /// <summary>Those that the player has.</summary>
    int Tickets { get; }

    /// <summary>Takes it, and says whether the player has paid.</summary>
    /// <param name="eventId">What a watched video is counted as.</param>
    void Take(string? eventId, Action<bool> callback);
}
