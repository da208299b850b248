namespace Yearlight.Platform.Input;

/// <summary>Names a control as "&lt;Device&gt;/control"; letter case does not matter.</summary>
public static class ControlPath
{
    public static bool TryRead(string path, out string deviceKind, out string control)
    {
        int end = path.IndexOf(">/", StringComparison.Ordinal);
        bool isPath = path.StartsWith('<') && end > 1 && end + 2 < path.Length;
        deviceKind = isPath ? path[1..end] : "";
        control = isPath ? path[(end + 2)..] : "";
        return isPath;
    }

    /// <summary>True when the prefix names the control itself, a part of the device it belongs to, or the whole device.</summary>
    public static bool IsBelow(string path, string prefix) =>
        path.StartsWith(prefix, StringComparison.OrdinalIgnoreCase) && (path.Length == prefix.Length || path[prefix.Length] == '/');

    internal static bool IsSame(string one, string other) => one.Equals(other, StringComparison.OrdinalIgnoreCase);
}
