using Yearlight.Data.Fighters;

namespace Yearlight.Engine;

/// <summary>The arcade run of one people: its missions in their order.</summary>
public sealed class AcradeGameModel
{
    public SeriesType seriesType { get; set; }
    public List<AcradeConfigVO> missions { get; set; } = [];
}
