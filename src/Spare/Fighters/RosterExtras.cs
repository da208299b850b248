using Yearlight.Battle.Scenes;
using Yearlight.Data.Fighters;
using Yearlight.Data.Stages;
using Yearlight.Engine.Models;

namespace Yearlight.Spare.Fighters;

/// <summary>More ways to ask for fighters, assists and stages, and to change who there is.</summary>
public static class RosterExtras
{
    extension(FighterModel fighters)
    {
        public List<FighterBaseParam> getAllFighterParams() => [.. fighters._fighterParams.OfType<FighterBaseParam>()];

        /// <summary>Several different fighters, hidden ones included.</summary>
        public List<FighterBaseParam?> GetRandomFighterParams(int count, bool withLock = false) => ListUtils.GetRandomInListBatch(fighters._fighterParams, count);

        public List<string> GetRandomFighterIds(int count, bool withLock = false) =>
            [.. fighters.GetRandomFighterParams(count).OfType<FighterBaseParam>().Select(static fighter => fighter.id)];

        public FighterBaseParam? GetRandomFighterParam(bool withLock = false) => ListUtils.GetRandomInList(fighters._fighterParams);

        public void UpdateFighters(List<FighterBaseParam?> list) => fighters._fighterParams = list;
    }

    extension(FighterFZModel assists)
    {
        public List<FZBaseParam> GetAllFZParams() => [.. assists._fighters.OfType<FZBaseParam>()];

        public FZBaseParam? GetRandomFZParam(bool withLock = false) => ListUtils.GetRandomInList(assists._fighters);

        public string? GetRandomFZId(bool withLock = false) => assists.GetRandomFZParam()?.id;

        public void UpdateFighters(List<FZBaseParam?> list) => assists._fighters = list;
    }

    extension(MapModel stages)
    {
        public MapBaseParam? GetRandomMapParam() => ListUtils.GetRandomInList(stages._maps);

        public void UpdateMaps(List<MapBaseParam?> list) => stages._maps = list;
    }

    extension(GlobalCtrl scenes)
    {
        public string[] getFighterIds(List<FighterBaseParam> fighters) => [.. fighters.Select(static fighter => fighter.id)];
    }
}
