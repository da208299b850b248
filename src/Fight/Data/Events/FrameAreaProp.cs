namespace Yearlight.Data.Events;

/// <summary>Switches an area on at a time of the clip. A value of zero leaves that side of the area as it is.</summary>
public sealed class FrameAreaProp
{
    public float time { get; set; } = -1;
    public Vector2 pos { get; set; }
    public Vector2 scale { get; set; }
    public float rotation { get; set; }
}
