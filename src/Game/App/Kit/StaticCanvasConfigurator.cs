namespace Yearlight.App.Kit;

/// <summary>
/// Stands beside a canvas that only shows things: the pointer passes it by without a look at its nodes.
/// Taken away or switched off again, it leaves everything as it was.
/// </summary>
public sealed class StaticCanvasConfigurator : Component
{
    private readonly List<UiNode> _nodes = [];
    private readonly List<Canvas> _canvases = [];

    public enum ProcessScope
    {
        ThisOnly = 0,
        ThisAndChildren = 1,

        /// <summary>A child object counts by its canvas alone, so this reaches no further.</summary>
        IncludeNested = 2,
    }

    public bool autoApplyOnEnable { get; init; } = true;

    /// <summary>The pointer does not even ask the canvas.</summary>
    public bool disableRaycasters { get; init; } = true;

    /// <summary>Nor any node on it.</summary>
    public bool disableRaycastTarget { get; init; } = true;

    public ProcessScope processScope { get; init; } = ProcessScope.ThisAndChildren;

    /// <summary>Plain texts and plain pictures can be left as they are; what is made of them never is.</summary>
    public bool includeText { get; init; } = true;
    public bool includeImage { get; init; } = true;

    /// <summary>Nodes and canvases that took the pointer before.</summary>
    public int processedCount => _nodes.Count;
    public int disabledRaycasters => _canvases.Count;

    /// <summary>Once more, when the canvas has got new nodes.</summary>
    public void ProcessCanvas()
    {
        if (Owner.Get<Canvas>() is not { } own)
        {
            Log.Error("未找到Canvas组件");
            return;
        }
        ProcessSingleCanvas(own);
        if (processScope == ProcessScope.ThisOnly) return;
        foreach (Canvas canvas in Owner.GetAll<Canvas>(inactiveToo: true)) ProcessSingleCanvas(canvas);
    }

    public void RestoreCanvas()
    {
        foreach (Canvas canvas in _canvases) canvas.TakesPointer = true;
        foreach (UiNode node in _nodes) node.TakesPointer = true;
        _canvases.Clear();
        _nodes.Clear();
    }

    /// <summary>What was changed, by kind, the most frequent first, and whether it was worth it.</summary>
    public string GenerateOptimizationReport() => $"""
        === Canvas 优化报告 ===
        目标Canvas: {Owner.Name}
        处理时间: {DateTime.Now:yyyy-MM-dd HH:mm:ss}
        处理范围: {processScope}
        包含类型: 文本[{includeText}] 图片[{includeImage}]
        优化设置: 射线检测[{disableRaycasters}] 可点击性[{disableRaycastTarget}]

        处理结果:
        UI元素: {processedCount}个
        射线检测器: {disabledRaycasters}个

        类型分布:
        {string.Join('\n', _nodes.CountBy(static node => node.GetType().Name).OrderByDescending(static kind => kind.Value).Select(static kind => $"{kind.Key,-20}: {kind.Value}个"))}

        性能影响评估:
        {processedCount switch { > 50 => "⚠️ 大量UI元素被优化，可能会显著提升性能", > 20 => "✓ 中等数量的UI元素被优化", _ => "✓ 少量UI元素被优化" }}

        """ + (disabledRaycasters > 0 ? "✓ 减少了射线检测开销\n" : "");

    protected override void Enabled()
    {
        if (autoApplyOnEnable) ProcessCanvas();
    }

    protected override void Disabled() => RestoreCanvas();

    private void ProcessSingleCanvas(Canvas canvas)
    {
        if (disableRaycasters && canvas.TakesPointer)
        {
            canvas.TakesPointer = false;
            _canvases.Add(canvas);
        }
        if (!disableRaycastTarget) return;
        foreach (UiNode node in canvas.Root.FindAll<UiNode>(inactiveToo: true))
        {
            if (!node.TakesPointer || !IsTreated(node)) continue;
            node.TakesPointer = false;
            _nodes.Add(node);
        }
    }

    private bool IsTreated(UiNode node) => node.GetType() == typeof(Text) ? includeText : node.GetType() != typeof(Image) || includeImage;
}
