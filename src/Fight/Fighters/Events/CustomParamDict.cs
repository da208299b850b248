namespace Yearlight.Fighters.Events;

/// <summary>
/// Named texts that a fighter's data sets and tests; numbers are kept in the text form of <see cref="Fix64"/>.
/// Values of the round win over lasting ones.
/// </summary>
public sealed class CustomParamDict
{
    private readonly Dictionary<string, string> roundParamDict = [];
    private readonly Dictionary<string, string> paramDict = [];

    public bool Contains(string key, bool isRound) => Part(isRound).ContainsKey(key);

    public string? Get(string key) => Get(key, isRound: true);

    /// <summary>Without <paramref name="isRound"/> only the lasting value counts.</summary>
    public string? Get(string key, bool isRound) =>
        isRound && roundParamDict.TryGetValue(key, out string? value) ? value : paramDict.GetValueOrDefault(key);

    /// <summary>0 when there is none, or when it is no number.</summary>
    public Fix64 GetNum(string key) => Number(Get(key));

    public Fix64 GetNum(string key, bool isRound) => Number(Get(key, isRound));

    public bool TryGet(string key, out string? text, out Fix64 number)
    {
        text = Get(key);
        number = Number(text);
        if (text == null) Log.Warning("CustomParamDict: key not found: " + key);
        return text != null;
    }

    /// <summary>Stores a text; with <paramref name="isInit"/> only where that part has none yet.</summary>
    public void Set(string? key, string? text, bool isRound, bool isInit)
    {
        if (key == null || text == null || (isInit && Contains(key, isRound))) return;
        Part(isRound)[key] = text;
    }

    public void Set(string? key, Fix64 number, bool isRound, bool isInit) => Set(key, number.ToString(), isRound, isInit);

    public void ClearRound() => roundParamDict.Clear();

    /// <summary>Empties the lasting part only.</summary>
    public void Clear() => paramDict.Clear();

    public void ClearAll()
    {
        ClearRound();
        Clear();
    }

    public CustomParamDict Clone()
    {
        var clone = new CustomParamDict();
        foreach ((string key, string text) in roundParamDict) clone.roundParamDict[key] = text;
        foreach ((string key, string text) in paramDict) clone.paramDict[key] = text;
        return clone;
    }

    private static Fix64 Number(string? text) => Fix64.TryParse(text, out Fix64 number) ? number : Fix64.Zero;

    private Dictionary<string, string> Part(bool isRound) => isRound ? roundParamDict : paramDict;
}
