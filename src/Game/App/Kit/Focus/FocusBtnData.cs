namespace Yearlight.App.Kit.Focus;

/// <summary>What a button of a list shows, and the value by which its screen knows it. A label "ICON:name" shows an icon.</summary>
public class FocusBtnData
{
    public FocusBtnData() { }

    public FocusBtnData(string label, string value) => (this.label, this.value) = (label, value);

    public string label { get; set; } = "";

    public string value { get; set; } = "";
}
