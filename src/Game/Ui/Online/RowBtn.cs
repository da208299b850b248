using Yearlight.App.Kit.Focus;

namespace Yearlight.Ui.Online;

/// <summary>A row with a name and a value, which a press changes.</summary>
public class RowBtn : PointedBtn
{
    private const float Border = 24;

    private readonly Image _ground;
    private readonly Text _name, _value;

    public RowBtn(string name, float width)
    {
        Size = new(width, 48);
        _ground = Add(new Image("row-idle").Filling());
        _name = Add(new Text(name, "tag", "mist").At(Border, 24));
        _value = Add(new Text("", "label", "white", 1) { MaxWidth = width * 0.6f }.At(width - Border, 24));
    }

    protected string Value
    {
        set => _value.Content = value;
    }

    /// <summary>Greyed: a press does nothing.</summary>
    protected bool IsGreyed
    {
        set => _value.Colour = Theme.Current.Colour(value ? "steel" : "white");
    }

    protected override void UpdateByFocus(bool v)
    {
        _ground.Show(v ? "row-focus" : "row-idle");
        _name.Colour = Theme.Current.Colour(v ? "flame" : "mist");
    }
}
