/*
 * Describes one match, drawn wholly from the caller's random numbers. ProofGame draws a plan
 * before each match, after loading the content that fills the lists here.
 */
using Yearlight.Engine;
using Yearlight.Engine.Models;

namespace Yearlight.Benchmarks.Proof;

/// <summary>Who fights whom, where, and how strong a computer plays each side.</summary>
public sealed record MatchPlan(string[] Left, string[] Right, string LeftAssist, string RightAssist, string Stage, int LeftLevel, int RightLevel)
{
    private const int TeamSize = 3;

    /// <summary>
    /// Left alone decides, because Draw gives both sides the same size.
    /// </summary>
    public GameConst.GameMode Mode => Left.Length > 1 ? GameConst.GameMode.TEAM_VS_2P : GameConst.GameMode.SINGLE_VS_2P;

    /// <summary>Any fighters, assists and stage of the game's content; every third match is one of teams.</summary>
    public static MatchPlan Draw(Random random)
    {
        GlobalModel model = GlobalModel.I;
        string Any(List<string> ids) => ids[random.Next(ids.Count)];
        List<string> fighters = model.fighterModel.getSelectList().ConvertAll(fighter => fighter.id);
        List<string> assists = model.fZModel.GetSelectList().ConvertAll(assist => assist.id);
        // A chance of one in three for each match, not a fixed turn.
        int size = random.Next(3) == 0 ? TeamSize : 1;
        // Shuffles a copy, so nobody stands twice in one team, though both sides may share a
        // fighter.
        string[] Team()
        {
            string[] all = [.. fighters];
            random.Shuffle(all);
            return all[..size];
        }
        // The order of the draws belongs to the seed: swapping two changes the matches it gives.
        // Levels run from 1 to 6, as the upper bound is excluded.
        return new MatchPlan(Team(), Team(), Any(assists), Any(assists),
            Any(model.mapModel.getSelectList().ConvertAll(stage => stage.id)), random.Next(1, 7), random.Next(1, 7));
    }

    public override string ToString() =>
        $"{string.Join('+', Left)} ({LeftAssist}, level {LeftLevel}) against {string.Join('+', Right)} ({RightAssist}, level {RightLevel}) on {Stage}";
}
