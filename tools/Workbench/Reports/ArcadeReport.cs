using Yearlight.Core.Numerics;
using Yearlight.Engine;
using Yearlight.Engine.Assets;
using Yearlight.Fighters;
using Yearlight.Workbench.People;
using Yearlight.Workbench.Trials;

namespace Yearlight.Workbench.Reports;

/// <summary>Which share a player wins in each mission of an arcade run, level by level of the computer: a slope, not a wall.</summary>
internal static class ArcadeReport
{
    public static void Write(Request request)
    {
        GameAssets.Install();
        int fights = request.Fights(24);
        string player = request.Player(Players.Good);
        List<AcradeConfigVO> missions = Bundles.Find("gamedata")!.Get<AcradeGameModel>("arcade-sellum")!.missions;
        Console.WriteLine($"Share won by {player} in each mission, {fights} fights");
        Console.WriteLine($"{"",10}" + string.Concat(Enumerable.Range(1, missions.Count).Select(static number => $"{number,6}")));
        foreach (string level in request.Named.Count > 1 ? request.Named.Skip(1) : Players.Levels)
            Console.WriteLine($"{level,10}" + string.Concat(missions.Select(mission => $"{Share(mission, level),6:0}")));

        double Share(AcradeConfigVO mission, string level) => 100.0 * Enumerable.Range(0, fights).Count(i =>
        {
            Corner own = new(player, request.Fighters[i % request.Fighters.Count]), enemy = new(level, mission.fighters[i / request.Fighters.Count % mission.fighters.Count]);
            return Duel.Play(own, enemy, i, prepare: fight => Strengthen(fight.Right.runData, mission.singleParam)).RightLife <= 0;
        }) / fights;
    }

    private static void Strengthen(FighterRunVO enemy, AcradeConfigParamVO strength)
    {
        enemy.hp = enemy.hpMax *= (Fix64)strength.hpPercent;
        enemy.basePowerPlus = (Fix64)(strength.atkPercent - 1);
    }
}
