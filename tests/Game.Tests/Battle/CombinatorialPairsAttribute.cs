using System.Reflection;
using Xunit.Sdk;

namespace Yearlight.Battle;

/// <summary>Every performance with every value of an enumeration.</summary>
public sealed class CombinatorialPairsAttribute(Type values) : DataAttribute
{
    public override IEnumerable<object[]> GetData(MethodInfo testMethod) =>
        from performance in (string[])["super", "transformation", "ghost"]
        from object value in Enum.GetValues(values)
        select new[] { performance, value };
}
