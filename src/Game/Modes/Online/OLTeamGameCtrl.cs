using Yearlight.Modes.Versus;

namespace Yearlight.Modes.Online;

/// <summary>Team fights between two machines.</summary>
public sealed class OLTeamGameCtrl : TeamGameCtrl
{
    public OLTeamGameCtrl() => Partner = new OnlinePartner(this, Clock);

    protected override TeamStartCtrl NewStartCtrl() => new OLTeamStartCtrl(this);

    protected override TeamEndCtrl NewEndCtrl() => new OLTeamEndCtrl(this);
}
