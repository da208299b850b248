using Yearlight.App.FightHud;
using Yearlight.App.Kit;
using Yearlight.Data.Fighters;

namespace Yearlight.App.Selection;

/// <summary>The strip of the faces that a side has picked, the last pick first.</summary>
public sealed class FighterSelectedUI : UiNode
{
    private readonly List<TeamFaceUI> faceItems = [];

    /// <param name="size">Of the faces, as <see cref="FaceFrame"/> names them.</param>
    /// <param name="step">From one face to the next.</param>
    public FighterSelectedUI(int slots, string size, float step)
    {
        for (int i = 0; i < slots; i++)
        {
            Add(new FaceFrame(size) { Alpha = 0.7f }.At(i * step, 0));
            faceItems.Add(Add(new TeamFaceUI(size, "picked").At(i * step, 0)));
        }
    }

    public void updateSelected(IReadOnlyList<FighterBaseParam>? selected)
    {
        if (selected == null) return;
        clear();
        for (int i = 0; i < Math.Min(faceItems.Count, selected.Count); i++) faceItems[i].setFighterParam(selected[^(i + 1)]);
    }

    public void clear() => faceItems.ForEach(static face => face.Hide());
}
