namespace Yearlight.Engine.Assets;

/// <summary>The text of a record, and the name under which error texts speak of it.</summary>
public readonly record struct RecordText(string Name, ReadOnlyMemory<byte> Json);
