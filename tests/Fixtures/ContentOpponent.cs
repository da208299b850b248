using Yearlight.Data.Fighters;
using Yearlight.Engine.Assets;
using Yearlight.Engine.Models;
using Yearlight.Fighters;
using Yearlight.Input.Computer;
using Yearlight.Platform.Assets;

namespace Yearlight.Fixtures;

/// <summary>The computer opponent, with what it knows out of the built content.</summary>
public static class ContentOpponent
{
    /// <summary>From now on the computer drives the fighter.</summary>
    public static void Lead(FighterMain fighter, fighterAIConst.AILevel level)
    {
        Bundle data = Bundles.Find("gamedata")!;
        GlobalModel.I.fighterAI = data.Get<TextAsset>("fighterAI")!;
        GlobalModel.I.fighterAILevelConfigModel = data.Get<FighterAILevelConfigModel>("aiLevels")!;
        fighter.inputer = new AIInput();
        FighterAICtrl ai = fighter.Owner.GetOrAdd<FighterAICtrl>();
        ai.level = level;
        ai.enableAI();
    }
}
