namespace Yearlight.App.Kit;

/// <summary>One of several labels of which one is on.</summary>
public sealed class ChoiceTab : UiNode
{
    private readonly Image _slab;
    private readonly string _off, _on;

    /// <param name="isTab">A tab of a panel; else a small choice.</param>
    public ChoiceTab(string label, bool isTab, string style = "label")
    {
        (_off, _on) = isTab ? ("tab-idle", "tab-on") : ("choice", "choice-on");
        _slab = Add(new Image(_off).Filling());
        Label = Add(new Text(label, style, "bone", 0.5f).Middle(0, isTab ? 2 : 0));
        TakesPointer = true;
    }

    public Text Label { get; }

    public bool IsOn
    {
        get;
        set
        {
            field = value;
            _slab.Show(value ? _on : _off);
            Label.Colour = Theme.Current.Colour(value ? "ink" : "bone");
        }
    }
}
