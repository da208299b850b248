namespace Yearlight.Platform.Loop;

/// <summary>For work that nobody waits for.</summary>
public static class TaskReports
{
    /// <summary>Says in the log when the work fails.</summary>
    public static async void Report(this Task work, string doing)
    {
        try
        {
            await work;
        }
        catch (Exception failure)
        {
            Log.Error($"{doing}: {failure}");
        }
    }
}
