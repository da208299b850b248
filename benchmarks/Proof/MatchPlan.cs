using Yearlight.Engine.Models;

namespace Yearlight.Proof;

/// <summary>Who fights whom, where, and how strong a computer plays each of them.</summary>
public sealed record MatchPlan(string Left, string Right, string LeftAssist, string RightAssist, string Stage, int LeftLevel, int RightLevel)
{
    /// <summary>Any fighters, assists and stage of the game's content.</summary>
    public static MatchPlan Draw(Random random)
    {
        GlobalModel model = GlobalModel.I;
        string Any(List<string> ids) => ids[random.Next(ids.Count)];
        List<string> fighters = model.fighterModel.getSelectList().ConvertAll(fighter => fighter.id);
        List<string> assists = model.fZModel.GetSelectList().ConvertAll(assist => assist.id);
        return new MatchPlan(Any(fighters), Any(fighters), Any(assists), Any(assists),
            Any(model.mapModel.getSelectList().ConvertAll(stage => stage.id)), random.Next(1, 7), random.Next(1, 7));
    }
}
