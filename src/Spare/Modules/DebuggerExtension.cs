using System.Reflection;
using System.Runtime.CompilerServices;

namespace Yearlight.Spare.Modules;

/// <summary>Lets every object write into the log under its own name.</summary>
public static class DebuggerExtension
{
    /// <summary>The object's field LOG_TAG, or else the name of its type.</summary>
    public static string GetLogTag(this object obj)
    {
        const BindingFlags Any = BindingFlags.Public | BindingFlags.Instance | BindingFlags.Static | BindingFlags.FlattenHierarchy;
        return obj.GetType().GetField("LOG_TAG", Any)?.GetValue(obj) as string ?? obj.GetType().Name;
    }

    public static void LogWarning(this object obj, string message, [CallerMemberName] string methodName = "") =>
        Debugger.LogWarning(obj.GetLogTag(), methodName, message);

    public static void LogError(this object obj, string message, [CallerMemberName] string methodName = "") =>
        Debugger.LogError(obj.GetLogTag(), methodName, message);
}
