namespace Yearlight.Core.Files;

/// <summary>Takes paths and addresses apart. Both slashes part folders, on every system.</summary>
public static class PathUtils
{
    private static readonly string[] PathHeadDefine = ["jar://", "jar:file:///", "file:///", "http://", "https://"];

    /// <summary>How an address begins, or nothing.</summary>
    public static string GetPathHead(string path) => Array.Find(PathHeadDefine, head => path.StartsWith(head, StringComparison.Ordinal)) ?? "";

    /// <summary>Answers the head; a file's ending comes without its point, and stays with the name on request.</summary>
    public static string SplitPath(string path, out string parent, out string child, out string ext, bool bSplitExt = true)
    {
        string head = GetPathHead(path);
        int slash = path.AsSpan().LastIndexOfAny('/', '\\');
        (parent, child, ext) = slash == head.Length - 1 ? ("", path, "") : (path[..slash], path[(slash + 1)..], "");
        if (bSplitExt && child.LastIndexOf('.') is >= 0 and var point) (child, ext) = (child[..point], child[(point + 1)..]);
        return head;
    }

    public static string GetParentDir(string path)
    {
        SplitPath(path, out string parent, out _, out _);
        return parent;
    }
}
