namespace Yearlight.App.Selection;

/// <summary>The stars that a team may spend on its fighters. Each pick leaves enough for the cheapest fighter in every slot after it.</summary>
public sealed class StarLimitHelper(int selectAmount, int starLimit, int minStar, int maxStar)
{
    private const int NoLimit = 99;

    private bool _enable = starLimit > 0 && selectAmount > 1 && maxStar > 0 && maxStar >= minStar;
    private int _usedStar, _selectedCount;

    public int SelectAmount => selectAmount;

    public int StarLimit => starLimit;

    public int CurrentTotal => _usedStar;

    public int Remaining => selectAmount - _selectedCount;

    public bool IsFinished => _selectedCount >= selectAmount;

    public int GetMaxStarForNext() =>
        !_enable ? NoLimit : Remaining <= 0 ? 0 : Math.Min(maxStar, starLimit - _usedStar - (Remaining - 1) * minStar);

    public int GetMinStarForNext() => _enable ? minStar : 0;

    public bool IsStarAllowed(int star) => !_enable || (Remaining > 0 && star >= minStar && star <= GetMaxStarForNext());

    /// <summary>Counts a pick, and tells whether it was within the budget.</summary>
    public bool RecordSelection(int star)
    {
        if (!_enable) return true;
        bool allowed = IsStarAllowed(star);
        _usedStar += star;
        _selectedCount++;
        return allowed;
    }

    /// <summary>Forgets all picks, and with them the budget.</summary>
    public void Reset() => (_usedStar, _selectedCount, _enable) = (0, 0, false);

    public override string ToString() =>
        $"[StarLimitHelper] selected={_selectedCount}/{selectAmount} usedStar={_usedStar}/{starLimit} remaining={Remaining} nextMax={GetMaxStarForNext()}";
}
