using System.Collections.Concurrent;
using System.Diagnostics;
using Microsoft.Xna.Framework;
using Microsoft.Xna.Framework.Graphics;
using Yearlight.Platform;
using Yearlight.Platform.Assets;
using Yearlight.Platform.Drawing;

namespace Yearlight.Desktop.Drawing;

/// <summary>
/// Brings pictures to the device. Files are read on other threads; rows travel to the device a few in each frame,
/// so that loading never makes the game stutter. What was not seen for a while makes room when memory runs short.
/// </summary>
public sealed class TextureStore(GraphicsDevice device) : IPictureStore, IDisposable
{
    /// <summary>Bytes of textures that may stay although nobody draws them.</summary>
    private const long Budget = 396L << 20;

    /// <summary>The same in a fight, where a word, an assist or a flash that has made room would be missed in its first moment.</summary>
    private const long BudgetInFight = 512L << 20;

    /// <summary>What nobody drew for so long may go.</summary>
    private const long UnseenMilliseconds = 8000;

    /// <summary>By then a new screen has drawn all that it shows, and the cover before it is gone.</summary>
    private const long ChangeMilliseconds = 1500;

    /// <summary>Digits and signs stay: without them there would hardly be more room, and a clock without its digit for a moment.</summary>
    private const long SmallBytes = 256 << 10;

    /// <summary>A fight leaves them behind at once; what is smaller may stay for its dialogs.</summary>
    private const long LargeBytes = 1 << 20;

    private const int BytesAtOnce = 256 << 10;

    /// <summary>Bytes of pictures that were read and wait for their way to the device; more would only fill the memory.</summary>
    private const long MostWaiting = 16 << 20;

    /// <summary>Milliseconds of a frame in which pictures may travel. Outside fights it is half of the frame: the slower a machine draws, the longer it would wait for them.</summary>
    private const double TimeInFight = 1.5, LeastTime = 4, MostTime = 32;

    private readonly SemaphoreSlim _readers = new(Math.Clamp(Environment.ProcessorCount - 1, 1, 4));
    private readonly ConcurrentQueue<(Picture, DevicePicture)> _urgent = new();
    private readonly ConcurrentQueue<(Picture, DevicePicture)> _later = new();
    private readonly ConcurrentQueue<Arrival> _arrivals = new();
    private readonly List<(Picture Picture, DevicePicture Copy)> _held = [];
    private readonly byte[] _rows = new byte[BytesAtOnce];
    private Arrival? _arriving;
    private long _waiting;
    private long _frame;
    private long _lastUpdate = Stopwatch.GetTimestamp();
    private long _now;
    private bool _wasIdle = true;
    private bool _isFight, _fightBegins;
    private long _screenBegan, _needlessBefore;
    private long _leavesBehindAt = long.MaxValue;
    private volatile bool _isClosed;

    /// <summary>Milliseconds.</summary>
    internal Func<long> Time { get; init; } = static () => Environment.TickCount64;

    /// <summary>Whether a loading bar is on. Then nobody plays, even if a fight is still to be seen behind it.</summary>
    internal Func<bool> IsAwaited { get; set; } = static () => false;

    /// <summary>Nothing is being read or on its way.</summary>
    public bool IsIdle => _held.TrueForAll(held => held.Copy.Done.IsCompleted);

    /// <summary>What all textures take on the device.</summary>
    public long Bytes => _held.Sum(static held => held.Copy.Bytes);

    /// <summary>The picture on the device, or nothing yet; asking for it starts its loading. A texture that its owner put there is taken as it is.</summary>
    public Texture2D? Get(Picture picture)
    {
        if (picture.DeviceCopy is Texture2D own) return own;
        DevicePicture copy = Ask(picture, isUrgent: true);
        copy.LastUse = _now;
        return copy.Texture;
    }

    public Task Load(Picture picture) => picture.DeviceCopy is Texture2D ? Task.CompletedTask : Ask(picture, isUrgent: false).Done;

    /// <summary>
    /// Another screen is on. A fight takes little time for pictures that are on their way, and leaves behind what neither it nor
    /// the screen that loaded it has asked for.
    /// </summary>
    /// <param name="menus">Pictures of menus: a fight needs only those of them that it asks for now.</param>
    public void ChangeScreen(bool isFight, IEnumerable<Picture> menus)
    {
        _now = Time();
        (_needlessBefore, _screenBegan) = (_screenBegan, _now);
        _isFight = _fightBegins = isFight;
        _leavesBehindAt = isFight ? _now + ChangeMilliseconds : long.MaxValue;
        if (!isFight) return;
        foreach (Picture picture in menus)
            if (picture.DeviceCopy is DevicePicture copy) copy.LastUse = -1;
    }

    /// <summary>Takes rows to the device for a few milliseconds.</summary>
    public void Update()
    {
        _frame++;
        _now = Time();
        if (_fightBegins) ReturnMemory();
        long start = Stopwatch.GetTimestamp();
        double time = _isFight && !IsAwaited() ? TimeInFight : Math.Clamp(Stopwatch.GetElapsedTime(_lastUpdate, start).TotalMilliseconds / 2, LeastTime, MostTime);
        _lastUpdate = start;
        while (Stopwatch.GetElapsedTime(start).TotalMilliseconds < time && Next() is { } arrival)
        {
            long bytes = arrival.Bytes;
            if (!arrival.MoveOn(device, _rows)) continue;
            Interlocked.Add(ref _waiting, -bytes);
            _arriving = null;
        }
        if (_frame % 60 != 0) return;
        if (_now > _leavesBehindAt) LeaveBehind();
        MakeRoom(0);
        // Reading pictures leaves large arrays behind; they go once the last one has arrived.
        bool isIdle = IsIdle;
        if (isIdle && !_wasIdle) GC.Collect(2, GCCollectionMode.Forced, blocking: false);
        _wasIdle = isIdle;
    }

    /// <summary>
    /// Reading the pictures of a fight has left large arrays behind. Nothing else would give their memory back to the system while it
    /// goes on, and its first frame is a long one anyway.
    /// </summary>
    private void ReturnMemory()
    {
        _fightBegins = false;
        GC.Collect(2, GCCollectionMode.Aggressive, blocking: true, compacting: true);
    }

    private void LeaveBehind()
    {
        _leavesBehindAt = long.MaxValue;
        foreach ((Picture picture, DevicePicture copy) in _held)
            if (copy.LastUse < _needlessBefore && copy.Bytes > LargeBytes) picture.Release();
    }

    public void Dispose()
    {
        _isClosed = true;
        foreach ((_, DevicePicture copy) in _held) copy.Dispose();
        _held.Clear();
    }

    private DevicePicture Ask(Picture picture, bool isUrgent)
    {
        if (picture.DeviceCopy is not DevicePicture { IsDisposed: false } copy)
        {
            picture.DeviceCopy = copy = new DevicePicture { LastUse = _now };
            _held.Add((picture, copy));
        }
        else if (copy.IsUrgent || !isUrgent || copy.Done.IsCompleted)
        {
            copy.LastUse = _now;
            return copy;
        }
        copy.IsUrgent = isUrgent;
        (isUrgent ? _urgent : _later).Enqueue((picture, copy));
        _ = Task.Run(ReadNext);
        return copy;
    }

    /// <summary>Runs once for each request; one that was made twice is read by the first.</summary>
    private async Task ReadNext()
    {
        await _readers.WaitAsync();
        try
        {
            while (Interlocked.Read(ref _waiting) > MostWaiting && !_isClosed) await Task.Delay(5);
            if ((_urgent.TryDequeue(out (Picture, DevicePicture) next) || _later.TryDequeue(out next)) && next.Item2.TryTake())
                Read(next.Item1, next.Item2);
        }
        finally
        {
            _readers.Release();
        }
    }

    private void Read(Picture picture, DevicePicture copy)
    {
        if (_isClosed || copy.IsDisposed) return;
        try
        {
            Pixels pixels = PictureReader.Read(picture);
            if (picture.IsFlat) pixels.Halve();
            Interlocked.Add(ref _waiting, pixels.Data.Length);
            _arrivals.Enqueue(new Arrival(copy, pixels));
        }
        catch (Exception failure)
        {
            Log.Error($"The picture \"{picture.Name}\" cannot be shown ({failure.Message}). Build the content again.");
            if (failure is BrokenBundleException) copy.Fail(failure);
            else copy.Finish(null);
        }
    }

    private Arrival? Next()
    {
        if (_arriving == null && _arrivals.TryDequeue(out _arriving)) MakeRoom(_arriving.Bytes);
        return _arriving;
    }

    /// <param name="coming">Bytes of a picture that is about to travel.</param>
    private void MakeRoom(long coming)
    {
        _held.RemoveAll(held => held.Copy.IsDisposed);
        long bytes = Bytes + coming, budget = _isFight ? BudgetInFight : Budget;
        if (bytes <= budget) return;
        foreach ((Picture picture, DevicePicture copy) in _held.Where(held => MayGo(held.Copy)).OrderBy(held => held.Copy.LastUse).ToArray())
        {
            if (bytes <= budget) return;
            bytes -= copy.Bytes;
            picture.Release();
        }
    }

    private bool MayGo(DevicePicture copy) => copy.Texture != null && copy.Bytes > SmallBytes && _now - copy.LastUse > UnseenMilliseconds;

    /// <summary>A picture that was read and travels to the device.</summary>
    private sealed class Arrival(DevicePicture copy, Pixels image)
    {
        private Texture2D? _texture;
        private int _row;

        public long Bytes => image.Data.Length;

        /// <summary>Sends some rows; true when it is over.</summary>
        /// <param name="sent">Takes them on the way.</param>
        public bool MoveOn(GraphicsDevice device, byte[] sent)
        {
            if (copy.IsDisposed)
            {
                _texture?.Dispose();
                image.Dispose();
                return true;
            }
            _texture ??= new Texture2D(device, image.Width, image.Height, false, image.IsHalved ? SurfaceFormat.Bgra4444 : SurfaceFormat.Color);
            int rows = Math.Min(sent.Length / image.Row, image.Height - _row), bytes = rows * image.Row;
            image.Data.Slice(_row * image.Row, bytes).CopyTo(sent);
            _texture.SetData(0, new Rectangle(0, _row, image.Width, rows), sent, 0, bytes);
            _row += rows;
            if (_row < image.Height) return false;
            image.Dispose();
            copy.Finish(_texture);
            return true;
        }
    }
}
