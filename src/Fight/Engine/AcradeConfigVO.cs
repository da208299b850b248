namespace Yearlight.Engine;

/// <summary>One mission of an arcade run: whom the player may meet, and where.</summary>
public sealed class AcradeConfigVO
{
    private const int MostOfATeam = 3;

    public List<string> maps { get; set; } = [];
    public List<string> fighters { get; set; } = [];
    public List<string> assisters { get; set; } = [];
    public AcradeConst.GameBGMode gameBGMode { get; set; }
    public AcradeConfigParamVO singleParam { get; set; } = new() { fighterCount = 1 };
    public AcradeConfigParamVO teamParam { get; set; } = new() { fighterCount = MostOfATeam };

    public int getTeamFighterCount() => Math.Min(Math.Min(teamParam.fighterCount, fighters.Count), MostOfATeam);
}
