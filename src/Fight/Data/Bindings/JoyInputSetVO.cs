namespace Yearlight.Data.Bindings;

/// <summary>A player's pad buttons. The directions of a pad are fixed.</summary>
public sealed class JoyInputSetVO : ActionKeysVO
{
    public void setFrom(JoyInputSetVO from) => SetActionsFrom(from);
}
