namespace Yearlight.Data.Events;

/// <summary>Compares a variable or a value of a fighter with another one.</summary>
public sealed class PropertyConditionVO
{
    /// <summary>Written by earlier tools; fights go by <see cref="paramType"/>.</summary>
    public PropertySetType setType { get; set; }

    public CustomParamType paramType { get; set; }
    public CustomParamDomain propertyDomain { get; set; }

    /// <summary>Name of the variable.</summary>
    public string property { get; set; } = "";
    public PropertyMatchType matchType { get; set; }
    public CustomParamValueType valueType { get; set; }
    public CustomParamDomain valueDomain { get; set; }

    /// <summary>The text itself, or the name of a variable.</summary>
    public string value { get; set; } = "";
}
