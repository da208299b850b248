using Yearlight.Data.Fighters;

namespace Yearlight.App.Selection;

/// <summary>Names the assist at hand, and the fighters for whom he is chosen.</summary>
public sealed class BigManFZUI : UiNode
{
    private readonly Text textName;
    private readonly Text[] selectedNames;

    /// <param name="slots">Fighters of the side.</param>
    /// <param name="step">From one of their names to the next.</param>
    public BigManFZUI(int slots, float step)
    {
        Add(new Text("辅助", "label", "lamp").At(0, 0));
        textName = Add(new Text("", "menu", "white") { MaxWidth = 165 }.At(48, 0));
        selectedNames = [.. Enumerable.Range(0, slots).Select(i => Add(new Text("", "tag", "mist") { MaxWidth = step - 8 }.At(i * step, 28)))];
        ActiveSelf = false;
    }

    public void setCurrentFZ(FZBaseParam fighter) => textName.Content = fighter.fighterName;

    public void setSelectedFighters(IReadOnlyList<FighterBaseParam> fighters)
    {
        for (int i = 0; i < selectedNames.Length; i++)
        {
            selectedNames[i].ActiveSelf = i < fighters.Count;
            if (i < fighters.Count) selectedNames[i].Content = fighters[i].fighterName;
        }
    }
}
