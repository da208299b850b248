namespace Yearlight.Ui.Account;

/// <summary>A value with its icon and name.</summary>
public sealed class ValueCell : UiNode
{
    private readonly Text _value;

    public ValueCell(string icon, string name)
    {
        Size = new(256, 66);
        Add(new Image("well").Filling());
        Add(new Image("icon-" + icon).At(14, 14, 38, 38));
        Add(new Text(name, "tag", "mist").At(62, 20));
        _value = Add(new Text("", "button", "white") { MaxWidth = 184 }.At(62, 44));
    }

    public string Value
    {
        set => _value.Content = value;
    }
}
