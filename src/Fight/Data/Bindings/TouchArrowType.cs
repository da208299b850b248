namespace Yearlight.Data.Bindings;

/// <summary>The kind of direction control on the touch screen.</summary>
public enum TouchArrowType
{
    Arrow = 0,
    JoyStick = 1,
}
