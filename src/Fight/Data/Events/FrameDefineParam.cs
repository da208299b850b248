namespace Yearlight.Data.Events;

/// <summary>Gives a time of a clip a name, at which plays may start or end.</summary>
public sealed class FrameDefineParam
{
    /// <summary>Named by the clips' "doDefine" markers.</summary>
    public string id { get; set; } = "";

    public string frameLabel { get; set; } = "";
    public string frameRemark { get; set; } = "";

    public bool Enable => id != "";
}
