using Microsoft.Xna.Framework.Graphics;

namespace Yearlight.Desktop.Drawing;

/// <summary>
/// Machines without a graphics card draw with llvmpipe, whose threads work through a picture part by part. It frees the lock of a part
/// as soon as the last thread has counted itself out, before that thread has let go of the lock. On a busy machine the thread then writes
/// into memory that is somebody else's, and the game dies in some later malloc. A query that was made in a part keeps its lock alive:
/// here for two pictures, after which all threads have long been at the next one.
/// </summary>
internal sealed class PictureLocks(GraphicsDevice device)
{
    private readonly bool _areNeeded = device.Adapter.Description is { } renderer && renderer.Contains("llvmpipe", StringComparison.Ordinal);
    private readonly List<OcclusionQuery>[] _queries = [[], [], []];
    private int _picture, _used;

    /// <summary>Keeps the lock of what is being drawn; after each drawing, because any next one may begin a new part.</summary>
    public void Keep()
    {
        if (!_areNeeded) return;
        List<OcclusionQuery> queries = _queries[_picture];
        if (_used == queries.Count) queries.Add(new OcclusionQuery(device));
        OcclusionQuery query = queries[_used++];
        query.Begin();
        query.End();
    }

    /// <summary>The picture is whole, even if it is only a colour.</summary>
    public void EndPicture()
    {
        Keep();
        (_picture, _used) = ((_picture + 1) % _queries.Length, 0);
    }
}
