using System.Reflection;
using Xunit.Sdk;
using Xunit.v3;

namespace Yearlight.Battle;

/// <summary>Every performance with every value of an enumeration.</summary>
public sealed class CombinatorialPairsAttribute(Type values) : DataAttribute
{
    public override bool SupportsDiscoveryEnumeration() => true;

    public override ValueTask<IReadOnlyCollection<ITheoryDataRow>> GetData(MethodInfo testMethod, DisposalTracker disposalTracker) => new(
    [
        .. from performance in (string[])["super", "transformation", "ghost"]
           from object value in Enum.GetValues(values)
           select new TheoryDataRow(performance, value)
    ]);
}
