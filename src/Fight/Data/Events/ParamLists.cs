using System.Collections;

namespace Yearlight.Data.Events;

/// <summary>The records of one family, a list for each kind.</summary>
public abstract class ParamLists<TParam> where TParam : SwitchedParam
{
    public bool IsEmpty => Array.TrueForAll(InOrder, static list => list.Count == 0);

    /// <summary>All lists, in the order in which their records count.</summary>
    protected abstract IList[] InOrder { get; }

    /// <summary>Everything in that order.</summary>
    public List<TParam> GetAllParams(bool onlyEnable)
    {
        List<TParam> all = [];
        foreach (IList list in InOrder)
            foreach (TParam param in list)
                if (param.Enable || !onlyEnable) all.Add(param);
        return all;
    }

    /// <summary>The list of exactly this kind; empty for any other type.</summary>
    public List<T> GetParams<T>() where T : TParam
    {
        foreach (IList list in InOrder)
            if (list is List<T> match) return match;
        return [];
    }
}
