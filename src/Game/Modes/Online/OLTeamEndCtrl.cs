using Yearlight.Modes.Versus;

namespace Yearlight.Modes.Online;

/// <summary>Both players see all of the end.</summary>
public sealed class OLTeamEndCtrl(OLTeamGameCtrl mode) : TeamEndCtrl(mode)
{
    protected override bool isSkipEnable() => false;

    protected override void CountRound()
    {
        base.CountRound();
        OnlinePartner.CountMatch(mode.Partner.OwnSide, HasWon);
    }
}
