using Yearlight.Engine.Models;

namespace Yearlight.App.Kit;

/// <summary>Fighters, assists and stages whose files are missing or damaged: the game names them once and goes on without them.</summary>
public static class MissingContent
{
    /// <summary>Takes them out of everything that can be chosen or met.</summary>
    /// <param name="isBroken">Asked for the bundle of each.</param>
    /// <returns>What the player reads; nothing when all are there.</returns>
    public static string? LeaveOut(Predicate<string> isBroken)
    {
        GlobalModel game = GlobalModel.I;
        string[] names =
        [
            .. game.fighterModel.LeaveOut(isBroken).Select(static fighter => fighter.fighterName),
            .. game.fZModel.LeaveOut(isBroken).Select(static assist => assist.fighterName),
            .. game.mapModel.LeaveOut(isBroken).Select(static map => map.mapName),
        ];
        if (names.Length == 0) return null;
        foreach (var fighter in game.fighterModel._fighterParams) fighter?.moreStates.RemoveAll(form => !game.fighterModel.IsExistFighter(form.fighterId));
        return GameFault.Without(names);
    }
}
