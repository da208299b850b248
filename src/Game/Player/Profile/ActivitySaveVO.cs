namespace Yearlight.Player.Profile;

/// <summary>When the player signed in, and which codes he has redeemed.</summary>
public sealed class ActivitySaveVO
{
    private const int Days = 7;

    public DateTime FirstSignDate { get; set; }
    public DateTime LastSignDate { get; set; }

    /// <summary>Always seven, whatever was stored.</summary>
    public bool[] singDay7 { get; set => field = [.. (value ?? []).Concat(new bool[Days]).Take(Days)]; } = new bool[Days];

    public List<string> redeemIds { get; set => field = value ?? []; } = [];

    /// <summary>The clock may have been wrong, now or when the record was saved.</summary>
    public void ForgetFuture() => (FirstSignDate, LastSignDate) = (StoredTime.Past(FirstSignDate), StoredTime.Past(LastSignDate));
}
