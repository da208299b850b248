using Yearlight.Modes.Versus;

namespace Yearlight.Modes.Online;

/// <summary>Duels between two machines.</summary>
public sealed class OLSingleGameCtrl : SingleGameCtrl
{
    public OLSingleGameCtrl() => Partner = new OnlinePartner(this, Clock);

    protected override SingleStartCtrl NewStartCtrl() => new OLSingleStartCtrl(this);

    protected override SingleEndCtrl NewEndCtrl() => new OLSingleEndCtrl(this);
}
