using Yearlight.Modes.Versus;

namespace Yearlight.Modes.Online;

/// <summary>Both players see all entrances.</summary>
public sealed class OLSingleStartCtrl(OLSingleGameCtrl mode) : SingleStartCtrl(mode)
{
    protected override bool isSkipEnable() => false;
}
