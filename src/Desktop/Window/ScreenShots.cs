using System.Diagnostics;
using Microsoft.Xna.Framework.Graphics;
using Yearlight.Desktop.Drawing;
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
    private int _frames;
    private bool _isStarted;
    private double _since;

    public void Update(GraphicsDevice device, double time, bool isLoaded, TextureStore textures)
    {
        _frames++;
        if (shots.Count > 0) NoteStart();
        if (!isLoaded) (_frames, _since) = (0, time);
        if (_taken == shots.Count || time < shots[_taken].After || (!isLoaded && time < shots[_taken].After + LongestWait)) return;
        string file = shots[_taken++].File;
        Save(device, file);
        if (time > _since) Console.WriteLine($"{file}: {_frames / (time - _since):N0} frames a second, {textures.Bytes >> 20} MB of textures");
        (_frames, _since) = (0, time);
        if (_taken == shots.Count) finished();
    }

    private void NoteStart()
    {
        if (_isStarted) return;
        _isStarted = true;
        Console.WriteLine($"First picture {(DateTime.Now - Process.GetCurrentProcess().StartTime).TotalSeconds:N2} s after the start of the program");
    }

    internal static void Save(GraphicsDevice device, string file)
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
