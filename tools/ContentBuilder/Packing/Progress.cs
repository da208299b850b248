namespace Yearlight.ContentBuilder.Packing;

/// <summary>One line that tells how far the work is; without a terminal, one line for each finished piece of work.</summary>
public sealed class Progress(int total)
{
    private readonly List<string> _working = [];
    private int _done;

    public void Begin(string name)
    {
        lock (_working) _working.Add(name);
        Show(name, finished: false);
    }

    public void End(string name)
    {
        lock (_working) _working.Remove(name);
        _done++;
        Show(name, finished: true);
    }

    public void Close(string summary) => Console.WriteLine((Console.IsOutputRedirected ? "" : "\r\e[K") + summary);

    private void Show(string name, bool finished)
    {
        if (Console.IsOutputRedirected)
        {
            if (finished) Console.WriteLine($"{_done}/{total} {name}");
            return;
        }
        string working;
        lock (_working) working = string.Join(" ", _working);
        string line = $"{_done}/{total} {working}";
        Console.Write("\r\e[K" + line[..Math.Min(line.Length, Math.Max(20, Console.WindowWidth - 1))]);
    }
}
