using Microsoft.Xna.Framework.Graphics;

namespace Yearlight.Desktop.Drawing;

/// <summary>A picture on its way to the device, or there.</summary>
internal sealed class DevicePicture : IDisposable
{
    private int _isTaken;

    private readonly TaskCompletionSource _done = new(TaskCreationOptions.RunContinuationsAsynchronously);

    /// <summary>Nothing until the last row has arrived, or when the picture cannot be read.</summary>
    public Texture2D? Texture { get; private set; }

    public long LastUse { get; set; }

    public bool IsDisposed { get; private set; }

    public Task Done => _done.Task;

    public long Bytes => Texture == null ? 0 : Texture.Width * Texture.Height * (Texture.Format == SurfaceFormat.Color ? 4L : 2L);

    /// <summary>Somebody waits to see it; it is read before those that are only asked for in advance.</summary>
    public bool IsUrgent { get; set; }

    /// <summary>True for the first reader only.</summary>
    public bool TryTake() => Interlocked.Exchange(ref _isTaken, 1) == 0;

    public void Finish(Texture2D? texture)
    {
        Texture = texture;
        _done.TrySetResult();
    }

    public void Fail(Exception damage) => _done.TrySetException(damage);

    public void Dispose()
    {
        IsDisposed = true;
        Texture?.Dispose();
        Texture = null;
        _done.TrySetResult();
    }
}
