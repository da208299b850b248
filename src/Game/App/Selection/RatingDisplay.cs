namespace Yearlight.App.Selection;

/// <summary>A row of stars for a fighter's rank. Behind it lie the unlit stars of the usual ranks.</summary>
/// <param name="step">From one star to the next.</param>
public sealed class RatingDisplay(float step) : UiNode
{
    private readonly List<Image> _stars = [], _unlit = [];
    private int _currentRank;

    /// <summary>Ranks above it have a colour of their own; 0 never.</summary>
    public int overflowThreshold { get; init; } = 5;

    public Colour activeColor { get; init; } = Colour.White;
    public Colour overflowColor { get; init; } = new(1, 0.4f, 0.1f);
    public Colour emptyColor { get; init; } = new(0.3f, 0.3f, 0.3f, 0.5f);

    /// <summary>Whether a fighter without rank shows grey stars, and how many.</summary>
    public bool showWhenZero { get; init; }
    public int zeroPlaceholderCount { get; init; } = 5;

    public void setRating(int rank)
    {
        _currentRank = Math.Max(rank, 0);
        int count = getDisplayCount();
        Show(_unlit, _currentRank > 0 ? overflowThreshold : 0, "star-off", Colour.White);
        Show(_stars, count, "star", getStarColor());
    }

    public int getRank() => _currentRank;

    public int getDisplayCount() => _currentRank > 0 ? _currentRank : showWhenZero ? zeroPlaceholderCount : 0;

    public Colour getStarColor() =>
        _currentRank == 0 ? emptyColor : overflowThreshold > 0 && _currentRank > overflowThreshold ? overflowColor : activeColor;

    /// <summary>Stars are made when they are first needed and kept.</summary>
    private void Show(List<Image> stars, int count, string piece, Colour colour)
    {
        while (stars.Count < count) stars.Add(Add(new Image(piece).At(stars.Count * step, 0, step * 0.93f, step * 0.93f)));
        for (int i = 0; i < stars.Count; i++)
        {
            stars[i].ActiveSelf = i < count;
            stars[i].Colour = colour;
        }
    }
}
