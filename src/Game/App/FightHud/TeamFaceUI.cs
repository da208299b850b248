using Yearlight.App.Kit;
using Yearlight.Data.Fighters;

namespace Yearlight.App.FightHud;

/// <summary>The small face of a team member who waits or is beaten.</summary>
public sealed class TeamFaceUI : UiNode
{
    private readonly FaceFrame _face;

    /// <param name="size">As <see cref="FaceFrame"/> names it.</param>
    /// <param name="state">Of the frame.</param>
    public TeamFaceUI(string size = "s", string state = "idle")
    {
        _face = new FaceFrame(size) { State = state };
        Size = _face.Size;
        Add(_face);
        Hide();
    }

    public void SetFighter(FighterAssetParam? param, bool isLost)
    {
        if (param?.BaseData is not { } data) return;
        setFighterParam(data);
        _face.IsShaded = isLost;
    }

    public void setFighterParam(FighterBaseParam? param)
    {
        if (param == null) return;
        ActiveSelf = true;
        _face.Face = param.face;
    }

    public void Hide() => ActiveSelf = false;
}
