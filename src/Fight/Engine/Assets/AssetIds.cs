namespace Yearlight.Engine.Assets;

/// <summary>
/// Finds what data files name by an id. Whoever owns a kind of asset says here how to find it;
/// each id then gives one shared instance, so that definitions can be compared by identity.
/// </summary>
public static class AssetIds
{
    private static readonly Lock Gate = new();
    private static readonly Dictionary<Type, List<Func<string, object?>>> Finders = [];
    private static readonly Dictionary<(Type, string), object?> Known = [];

    /// <summary>Adds a way to find assets of a type; the first way that answers counts.</summary>
    public static void Provide<T>(Func<string, T?> find) where T : class
    {
        lock (Gate) WaysTo(typeof(T)).Add(find);
    }

    /// <summary>
    /// Adds a way to read records of a type. The shared instance exists before it is filled,
    /// so records may name each other in a circle.
    /// </summary>
    public static void ProvideRecords<T>(Func<string, RecordText?> open) where T : class, new() =>
        Provide<T>(id =>
        {
            if (open(id) is not { } text) return null;
            var record = new T();
            Known[(typeof(T), id)] = record;
            RecordReader.Fill(record, text);
            return record;
        });

    /// <summary>The asset of this id; nothing, with one line in the log, when there is none or its file is broken.</summary>
    public static T? Find<T>(string id) where T : class => (T?)Find(typeof(T), id);

    public static object? Find(Type type, string id)
    {
        lock (Gate)
        {
            if (Known.TryGetValue((type, id), out object? known)) return known;
            return Known[(type, id)] = Seek(type, id);
        }
    }

    /// <summary>Forgets everything, the ways to find assets included.</summary>
    public static void Clear()
    {
        lock (Gate)
        {
            Known.Clear();
            Finders.Clear();
        }
    }

    private static object? Seek(Type type, string id)
    {
        try
        {
            foreach (Func<string, object?> find in WaysTo(type))
                if (find(id) is { } found) return found;
            Log.Error($"There is no {type.Name} \"{id}\"{RecordReader.Reading}; the game goes on without it.");
        }
        catch (InvalidDataException broken)
        {
            Log.Error(broken.Message);
        }
        catch
        {
            Known.Remove((type, id));       // half a record is no answer to the next question
            throw;
        }
        return null;
    }

    private static List<Func<string, object?>> WaysTo(Type type)
    {
        if (!Finders.TryGetValue(type, out List<Func<string, object?>>? ways)) Finders[type] = ways = [];
        return ways;
    }
}
