namespace Yearlight.Core;

/// <summary>
/// What the field holds decides no fight: names and numbers of one process, what never changes, what containers keep for later.
/// Two machines whose other fields are equal go on alike.
/// </summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class NotStateAttribute : Attribute;
