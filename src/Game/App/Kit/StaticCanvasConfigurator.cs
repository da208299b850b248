namespace Yearlight.App.Kit;

/// <summary>
/// Stands beside a canvas that only shows things: the pointer passes it by without a look at its nodes.
/// Taken away or switched off again, it leaves everything as it was.
/// </summary>
public sealed class StaticCanvasConfigurator : Component
{
    private readonly List<UiNode> _changed = [];
    private bool _tookPointer;

    /// <summary>Nodes that took the pointer before.</summary>
    public int processedCount => _changed.Count;

    /// <summary>Once more, when the canvas has got new nodes.</summary>
    public void ProcessCanvas()
    {
        if (Owner.Get<Canvas>() is not { } canvas)
        {
            Log.Error("未找到Canvas组件");
            return;
        }
        _tookPointer |= canvas.TakesPointer;
        canvas.TakesPointer = false;
        foreach (UiNode node in canvas.Root.FindAll<UiNode>(inactiveToo: true))
        {
            if (!node.TakesPointer) continue;
            node.TakesPointer = false;
            _changed.Add(node);
        }
    }

    public void RestoreCanvas()
    {
        if (_tookPointer) Owner.Get<Canvas>()?.TakesPointer = true;
        foreach (UiNode node in _changed) node.TakesPointer = true;
        _changed.Clear();
        _tookPointer = false;
    }

    /// <summary>What was changed, by kind, the most frequent first.</summary>
    public string GenerateOptimizationReport() => $"=== Canvas 优化报告 ===\n目标Canvas: {Owner.Name}\nUI元素: {processedCount}个\n"
        + string.Concat(_changed.CountBy(static node => node.GetType().Name).OrderByDescending(static kind => kind.Value).Select(static kind => $"{kind.Key,-20}: {kind.Value}个\n"));

    protected override void Enabled() => ProcessCanvas();

    protected override void Disabled() => RestoreCanvas();
}
