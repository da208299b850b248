namespace Yearlight.App.FightHud;

/// <summary>A number of drawn digits. It shows as many digits as it has, and stays at nines when that is not enough.</summary>
public sealed class NumText : UiNode
{
    private readonly ImageNum[] _imageNums;

    /// <param name="kind">The digits' pieces are called "kind-0" to "kind-9".</param>
    /// <param name="step">From one digit to the next.</param>
    public NumText(string kind, int digits, float step)
    {
        _imageNums = new ImageNum[digits];
        for (int i = 0; i < digits; i++) _imageNums[i] = Add(ImageNum.Digit(kind)).Middle((i - (digits - 1) / 2f) * step);
    }

    public int number
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            int left = Math.Clamp(value, 0, (int)Math.Pow(10, _imageNums.Length) - 1);
            for (int i = _imageNums.Length - 1; i >= 0; i--, left /= 10) _imageNums[i].number = left % 10;
        }
    }
}
