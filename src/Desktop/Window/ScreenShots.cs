using Microsoft.Xna.Framework.Graphics;
using Yearlight.Platform;
using Yearlight.Platform.Drawing.Painting;

namespace Yearlight.Desktop.Window;

/// <summary>
/// Saves pictures of the window at the times that the command line names, then ends the program.
/// A picture waits until everything that is to be seen has been loaded.
/// </summary>
internal sealed class ScreenShots(IReadOnlyList<(string File, double After)> shots, Action finished)
{
    private const double LongestWait = 20;

    private int _taken;

    public void Update(GraphicsDevice device, double time, bool isLoaded)
    {
        if (_taken == shots.Count || time < shots[_taken].After || (!isLoaded && time < shots[_taken].After + LongestWait)) return;
        Save(device, shots[_taken++].File);
        if (_taken == shots.Count) finished();
    }

    private static void Save(GraphicsDevice device, string file)
    {
        (int width, int height) = (device.PresentationParameters.BackBufferWidth, device.PresentationParameters.BackBufferHeight);
        byte[] pixels = new byte[width * height * 4];
        device.GetBackBufferData(pixels);
        for (int i = 3; i < pixels.Length; i += 4) pixels[i] = 255;
        try
        {
            if (Path.GetDirectoryName(Path.GetFullPath(file)) is { } folder) Directory.CreateDirectory(folder);
            File.WriteAllBytes(file, PngWriter.Write(width, height, pixels));
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            Log.Error($"The picture {file} cannot be written", failure);
        }
    }
}
