namespace Yearlight.App.Kit.Focus;

/// <summary>Room before the first and after the last button of a list.</summary>
public readonly record struct PaddingDto(float topOrLeft, float bottomOrRight);
