using Yearlight.Modes.Versus;

namespace Yearlight.Modes.Online;

/// <summary>Both players see all entrances.</summary>
public sealed class OLTeamStartCtrl(OLTeamGameCtrl mode) : TeamStartCtrl(mode)
{
    protected override bool isSkipEnable() => false;
}
