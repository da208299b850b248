namespace Yearlight.Ui.Online;

/// <summary>A row whose value steps through a few choices.</summary>
public sealed class ChoiceRow : RowBtn
{
    private readonly string[] _choices;
    private int _index;

    public ChoiceRow(string name, float width, params string[] choices) : base(name, width)
    {
        _choices = choices;
        Value = choices[0];
    }

    public event Action? Changed;

    public int Index
    {
        get => _index;
        set
        {
            if (value == _index) return;
            _index = value;
            Value = _choices[value];
            Changed?.Invoke();
        }
    }

    public override void CallSelect()
    {
        base.CallSelect();
        Index = (Index + 1) % _choices.Length;
    }
}
