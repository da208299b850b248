using Yearlight.Data.Events;

namespace Yearlight.Spare.Fighters;

/// <summary>Names a frame; frames are usually named by <see cref="FrameDefineParam"/>.</summary>
public sealed class DefineEventParam : BaseEventParam
{
    public string frameLabel { get; set; } = "";
    public string frameRemark { get; set; } = "";
}
