using System.Reflection;
using System.Runtime.CompilerServices;

namespace Yearlight.Spare.Utils;

/// <summary>
/// Copies an object with everything in it, field by field. Fields that are marked as not serialized begin empty. Not for tables whose
/// keys are equal only to themselves: the copy would not find its own.
/// </summary>
public static class ObjectCopier
{
    private const BindingFlags Own = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;
    private static readonly MethodInfo Refile = new Action<ICollection<int>>(FileAnew).Method.GetGenericMethodDefinition();

    /// <param name="isShared">What the copy refers to as its model does.</param>
    public static T Copy<T>(T model, Predicate<object>? isShared = null) where T : class =>
        (T)Copy(model, isShared ?? (static _ => false), new(ReferenceEqualityComparer.Instance))!;

    /// <summary>What stands in the model twice stands in its copy twice.</summary>
    private static object? Copy(object? model, Predicate<object> isShared, Dictionary<object, object> copies)
    {
        if (model is null or string or Enum or Delegate or Type || model.GetType().IsPrimitive || isShared(model)) return model;
        if (copies.TryGetValue(model, out object? known)) return known;
        object copy = copies[model] = model is Array list ? list.Clone() : RuntimeHelpers.GetUninitializedObject(model.GetType());
        if (copy is Array items)
        {
            for (int i = 0; i < items.Length; i++) items.SetValue(Copy(items.GetValue(i), isShared, copies), i);
            return copy;
        }

        for (Type? type = model.GetType(); type != null; type = type.BaseType)
            foreach (FieldInfo field in type.GetFields(Own))
                if (!field.IsDefined(typeof(NonSerializedAttribute))) field.SetValue(copy, Copy(field.GetValue(model), isShared, copies));
        if (FindsByHash(copy.GetType()))
            Refile.MakeGenericMethod(copy.GetType().GetInterface(typeof(ICollection<>).Name)!.GetGenericArguments()).Invoke(null, [copy]);
        return copy;
    }

    private static bool FindsByHash(Type type) =>
        type.IsGenericType && (type.GetGenericTypeDefinition() == typeof(Dictionary<,>) || type.GetGenericTypeDefinition() == typeof(HashSet<>));

    /// <summary>A copied object has another hash than its model.</summary>
    private static void FileAnew<T>(ICollection<T> table)
    {
        T[] entries = [.. table];
        table.Clear();
        foreach (T entry in entries) table.Add(entry);
    }
}
