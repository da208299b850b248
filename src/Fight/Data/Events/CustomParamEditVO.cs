namespace Yearlight.Data.Events;

/// <summary>One change of a variable or a gauge.</summary>
public sealed class CustomParamEditVO
{
    public CustomParamType paramType { get; set; }
    public CustomParamDomain domain { get; set; }

    /// <summary>Name of the variable.</summary>
    public string param { get; set; } = "";
    public CustomParamEditType type { get; set; }

    /// <summary>Which part of the variables a first value goes to.</summary>
    public bool resetOnRound { get; set; }
    public CustomParamValueType valueType { get; set; }
    public CustomParamDomain valueDomain { get; set; }

    /// <summary>The text itself, or the name of a variable.</summary>
    public string value { get; set; } = "";
}
