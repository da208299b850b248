using System.Diagnostics;
using System.Reflection;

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

    /// <summary>The nearest method outside this library that has led here.</summary>
    public static string GetLogCallerMethod() => Array.Find(new StackTrace().GetFrames(), static frame =>
        frame.GetMethod()?.DeclaringType is { } type && type.Assembly != typeof(Debugger).Assembly)?.GetMethod()?.Name ?? "";

    /// <summary>Says nothing: an object speaks up when something is wrong.</summary>
    public static void Log(this object obj, string message, params object?[] args) { }

    /// <param name="args">For the places "{0}", "{1}" … of the text.</param>
    public static void LogWarning(this object obj, string message, params object?[] args) =>
        Debugger.LogWarning(obj.GetLogTag(), GetLogCallerMethod(), message, args);

    /// <inheritdoc cref="LogWarning"/>
    public static void LogError(this object obj, string message, params object?[] args) =>
        Debugger.LogError(obj.GetLogTag(), GetLogCallerMethod(), message, args);
}
