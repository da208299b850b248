using Yearlight.Modes.Versus;

namespace Yearlight.Modes.Online;

/// <summary>Both players see all of the end.</summary>
public sealed class OLSingleEndCtrl(OLSingleGameCtrl mode) : SingleEndCtrl(mode)
{
    protected override bool isSkipEnable() => false;
}
