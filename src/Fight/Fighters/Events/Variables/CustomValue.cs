namespace Yearlight.Fighters.Events.Variables;

/// <summary>What an operand says: a text as written, or a number that becomes a text only when somebody asks for it.</summary>
public readonly record struct CustomValue(Fix64 Number, string? Written = null)
{
    public string Text => Written ?? Number.ToString();
}
