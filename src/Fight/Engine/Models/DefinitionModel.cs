using Yearlight.Data.Fighters;

namespace Yearlight.Engine.Models;

/// <summary>A list of definitions and the ways to look them up by id.</summary>
public abstract class DefinitionModel<T> where T : BaseBaseParam
{
    /// <summary>The list as stored; it may have gaps, which no lookup answers.</summary>
    protected abstract List<T?> Definitions { get; }

    protected IEnumerable<T> Live => Definitions.OfType<T>();

    /// <summary>Those of the ids, in their order and as often. Where the game has none of them, all that can be chosen.</summary>
    public List<T> Among(List<string> ids)
    {
        List<T> found = [.. ids.Select(Find).OfType<T>()];
        return found.Count == 0 && ids.Count > 0 ? [.. Selectable] : found;
    }

    /// <summary>Takes out all of whom this holds, and answers who they were.</summary>
    /// <param name="isGone">Asked with the id of each.</param>
    public List<T> LeaveOut(Predicate<string> isGone)
    {
        List<T> gone = [.. Live.Where(definition => isGone(definition.id))];
        Definitions.RemoveAll(definition => definition != null && gone.Contains(definition));
        return gone;
    }

    protected T? Find(string? id) => Live.FirstOrDefault(definition => definition.id == id);

    /// <summary>In the order of the ids, without those that nobody has; nothing for an empty list, so that callers fall back.</summary>
    protected List<T>? ByIds(List<string>? ids)
    {
        if (ids is not { Count: > 0 }) return null;
        Dictionary<string, T> byId = Live.ToDictionary(definition => definition.id);
        return [.. ids.Where(byId.ContainsKey).Select(id => byId[id])];
    }

    protected IEnumerable<T> Selectable => Live.Where(definition => definition.isInSelectList);

    protected T? Random() => ListUtils.GetRandomInList(Definitions);
}
