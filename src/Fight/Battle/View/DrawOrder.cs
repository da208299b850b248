using Yearlight.Fighters;

namespace Yearlight.Battle.View;

/// <summary>
/// Who is drawn before whom. Whoever comes later is in front, and a hitter is in front of the one it hits.
/// A sprite's place counts from the order in which it was made, so that one from the pool does not climb with each use.
/// </summary>
internal sealed class DrawOrder
{
    private readonly Dictionary<SceneObject, (SceneRenderer Renderer, int OwnOrder)[]> _renderers = [];
    private readonly Dictionary<int, int> _next = [];

    public void SortFront(IGameSprite sprite)
    {
        foreach ((SceneRenderer renderer, int ownOrder) in RenderersOf(sprite))
        {
            int offset = _next.GetValueOrDefault(renderer.SortingLayer);
            renderer.SortingOrder = ownOrder + offset;
            _next[renderer.SortingLayer] = offset + 1;
        }
    }

    /// <summary>The two exchange their places; each keeps the spacing of its own parts.</summary>
    public void SortFront(IGameSprite front, IGameSprite back)
    {
        (SceneRenderer, int)[] ours = RenderersOf(front), theirs = RenderersOf(back);
        if (ours.Length == 0 || theirs.Length == 0) return;
        int distance = Lowest(theirs) - Lowest(ours);
        if (distance <= 0) return;
        foreach ((SceneRenderer renderer, _) in ours) renderer.SortingOrder += distance;
        foreach ((SceneRenderer renderer, _) in theirs) renderer.SortingOrder -= distance;
    }

    public void Clear()
    {
        _renderers.Clear();
        _next.Clear();
    }

    private static int Lowest((SceneRenderer Renderer, int)[] renderers)
    {
        int lowest = int.MaxValue;
        foreach ((SceneRenderer renderer, _) in renderers) lowest = Math.Min(lowest, renderer.SortingOrder);
        return lowest;
    }

    private (SceneRenderer Renderer, int OwnOrder)[] RenderersOf(IGameSprite sprite)
    {
        if (sprite.DisplaySprite is not { Exists: true } display) return [];
        if (!_renderers.TryGetValue(display, out (SceneRenderer, int)[]? known))
            _renderers[display] = known = [.. display.GetAll<SceneRenderer>().Select(renderer => (renderer, renderer.SortingOrder))];
        return known;
    }
}
