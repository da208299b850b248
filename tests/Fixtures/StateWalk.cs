using System.Collections;
using System.Reflection;
using System.Runtime.CompilerServices;
using Yearlight.Battle;
using Yearlight.Core;
using Yearlight.Core.Numerics;
using Yearlight.Data.Events;
using Yearlight.Engine;
using Yearlight.Fighters;
using Yearlight.Fighters.Clips;

namespace Yearlight.Fixtures;

/// <summary>
/// Walks through the living objects of a fight, private fields included, and adds every value that decides it to one number.
/// New fields are part of it by themselves; what only shows the fight is left out, and every field that says <see cref="NotStateAttribute"/>.
/// </summary>
public sealed class StateWalk
{
    private const ulong HashStart = 14695981039346656037, HashFactor = 1099511628211;

    private static readonly ConditionalWeakTable<Type, FieldInfo[]> FieldsOf = [];

    /// <summary>Where the simulation keeps what it knows.</summary>
    private static readonly string[] Deciding = ["Yearlight.Core", "Yearlight.Fighters", "Yearlight.Data.Fighters", "Yearlight.Battle.Clips"];

    /// <summary>What designers wrote, and what is worked out from it once.</summary>
    private static readonly string[] Written = ["Yearlight.Fighters.Events.Cache", "Yearlight.Fighters.Loading", "Yearlight.Core.Physics"];

    private readonly HashSet<object> _met = new(ReferenceEqualityComparer.Instance);
    private readonly List<IGameSprite> _sprites;
    private readonly Action<string, string>? _line;
    private readonly List<long>? _numbers;
    private ulong _hash = HashStart;

    private StateWalk(List<IGameSprite> sprites, Action<string, string>? line, List<long>? numbers) => (_sprites, _line, _numbers) = (sprites, line, numbers);

    /// <param name="line">Is told each value with the way to it, which takes its time.</param>
    /// <param name="numbers">Gets a number for each value, in the same order.</param>
    public static ulong Over(GameCtrl game, Action<string, string>? line = null, List<long>? numbers = null)
    {
        List<IGameSprite> sprites = game.spritesCtrl.GetGameSprites();
        StateWalk walk = new(sprites, line, numbers);
        walk.Add("seed", (long)Fix64Rand.RandSeed);          // the number of the frame
        foreach (FieldInfo field in FieldsIn(typeof(GameUtils), BindingFlags.Static)) walk.Visit("time", field, null);
        for (int i = 0; i < sprites.Count; i++) walk.VisitFields($"{i}:{sprites[i].GetType().Name}", sprites[i]);
        return walk._hash;
    }

    private void Visit(string path, FieldInfo field, object? owner) => Visit(_line == null ? "" : $"{path}.{NameOf(field)}", field.GetValue(owner));

    private void Visit(string path, object? value)
    {
        switch (value)
        {
            case null: Add(path, 0); break;
            case Fix64 number: Add(path, number.RawValue); break;
            case bool flag: Add(path, flag ? 1 : 0); break;
            case Enum or int or long or uint or ulong or short or ushort or byte: Add(path, Convert.ToInt64(value)); break;
            case float number: Add(path, BitConverter.SingleToInt32Bits(number)); break;
            case string text: Add(path, IsSpriteId(text) ? "" : text); break;
            case SpriteId: Add(path, ""); break;
            case FrameId frame: Visit(path, frame.ToString()); break;
            case BuffParam param: Visit(path, param.Value); break;
            case IGameSprite sprite: Add(path, 1 + _sprites.IndexOf(sprite)); break;
            case Delegate or Type: break;
            case IEnumerable items: VisitItems(path, items); break;
            default: VisitFields(path, value); break;
        }
    }

    private void VisitItems(string path, IEnumerable items)
    {
        if (!_met.Add(items)) return;
        int count = 0;
        foreach (object? item in items)
        {
            Visit(_line == null ? "" : $"{path}[{count}]", item);
            count++;
        }
        Add(_line == null ? "" : path + ".Count", count);
    }

    private void VisitFields(string path, object value)
    {
        Type type = value.GetType();
        if (!Decides(type) || (!type.IsValueType && !_met.Add(value))) return;
        foreach (FieldInfo field in FieldsOf.GetValue(type, static type => [.. Hierarchy(type).SelectMany(part => FieldsIn(part, BindingFlags.Instance))]))
            Visit(path, field, value);
    }

    private void Add(string path, long value)
    {
        _hash = (_hash ^ (ulong)value) * HashFactor;
        _hash ^= _hash >> 32;
        _numbers?.Add(value);
        _line?.Invoke(path, value.ToString(System.Globalization.CultureInfo.InvariantCulture));
    }

    private void Add(string path, string value)
    {
        ulong number = HashStart;
        foreach (char sign in value) number = (number ^ sign) * HashFactor;
        _hash = (_hash ^ number) * HashFactor;
        _numbers?.Add((long)number);
        _line?.Invoke(path, value);
    }

    private static IEnumerable<Type> Hierarchy(Type type)
    {
        for (Type? part = type; part != null && (part == type || Decides(part)); part = part.BaseType) yield return part;
    }

    private static IEnumerable<FieldInfo> FieldsIn(Type type, BindingFlags kind) =>
        type.GetFields(kind | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly).Where(field => !field.IsLiteral && !field.IsDefined(typeof(NotStateAttribute)));

    /// <summary>Sprites draw their names anew on each machine: "FM-TfUBeeDi".</summary>
    private static bool IsSpriteId(string text) => text.Length > 10 && text.IndexOf('-') is > 0 and < 8 && char.IsAsciiLetterUpper(text[0]) && char.IsAsciiLetterUpper(text[1]);

    private static string NameOf(FieldInfo field) => field.Name[0] == '<' ? field.Name[1..field.Name.IndexOf('>')] : field.Name;

    private static bool Decides(Type type)
    {
        if (type.Namespace is not { } place) return false;
        if (type.IsGenericType && type.IsValueType && place.StartsWith("System", StringComparison.Ordinal)) return true;      // pairs and tuples
        return (place == "Yearlight.Battle" && type.Name.Contains("Play", StringComparison.Ordinal)) || (Deciding.Any(start => place.StartsWith(start, StringComparison.Ordinal))
            && !Written.Any(start => place.StartsWith(start, StringComparison.Ordinal)) && !type.Name.EndsWith("Param", StringComparison.Ordinal));
    }
}
