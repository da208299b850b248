using System.Diagnostics;

namespace Yearlight.App.Kit;

/// <summary>
/// Stands beside a canvas that only shows things: the pointer passes it by without a look at its nodes, and what it lays out
/// itself stays where it is. Taken away or switched off again, it leaves everything as it was.
/// </summary>
public sealed partial class StaticCanvasConfigurator : Component
{
    private readonly List<Action> _undo = [];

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

    /// <summary>A row or column that fills the whole canvas is laid out no more.</summary>
    public bool disableLayoutComponents { get; init; } = true;

    /// <summary>The pointer asks no node.</summary>
    public bool disableRaycastTarget { get; init; } = true;

    public ProcessScope processScope { get; init; } = ProcessScope.ThisAndChildren;

    /// <summary>Plain texts, pieces of the theme and plain pictures can be left as they are; what is made of them never is.</summary>
    public bool includeText { get; init; } = true;
    public bool includeImage { get; init; } = true;
    public bool includeRawImage { get; init; } = true;

    /// <summary>What the last run has changed: nodes, canvases, layouts, and all of them by their type.</summary>
    public int processedCount { get; private set; }
    public int disabledRaycasters { get; private set; }
    public int disabledLayoutComponents { get; private set; }
    public Dictionary<string, int> optimizationStats { get; } = [];

    /// <summary>Once more, when the canvas has got new nodes.</summary>
    public void ProcessCanvas()
    {
        (processedCount, disabledRaycasters, disabledLayoutComponents) = (0, 0, 0);
        optimizationStats.Clear();
        if (Owner.Get<Canvas>() is not { } own)
        {
            Log.Error("未找到Canvas组件");
            return;
        }
        long begin = Stopwatch.GetTimestamp();
        if (processScope == ProcessScope.ThisOnly) ProcessSingleCanvas(own);
        else Canvases.ForEach(ProcessSingleCanvas);
        LogResult(Stopwatch.GetElapsedTime(begin));
    }

    public void RestoreCanvas()
    {
        foreach (Action undo in _undo) undo();
        _undo.Clear();
        Log.Info(Owner.Name + ": Canvas设置已恢复为默认");
    }

    /// <summary>Gives every canvas of the scene that has none a configurator like this one.</summary>
    public void FindAndProcessAllCanvases()
    {
        List<Canvas> bare = GameHost.I.World.FindAll<Canvas>(inactiveToo: true).FindAll(static canvas => canvas.Owner.Get<StaticCanvasConfigurator>() == null);
        foreach (Canvas canvas in bare)
            canvas.Owner.Add(new StaticCanvasConfigurator
            {
                disableRaycasters = disableRaycasters, disableLayoutComponents = disableLayoutComponents, disableRaycastTarget = disableRaycastTarget,
                processScope = processScope, includeText = includeText, includeImage = includeImage, includeRawImage = includeRawImage,
            });
        Log.Info($"批量处理完成: 为 {bare.Count} 个Canvas添加了StaticCanvasConfigurator组件");
    }

    protected override void Enabled()
    {
        if (autoApplyOnEnable) ProcessCanvas();
    }

    protected override void Disabled() => RestoreCanvas();

    /// <summary>The object's own canvas and all below it.</summary>
    private List<Canvas> Canvases => Owner.GetAll<Canvas>(inactiveToo: true);

    private void ProcessSingleCanvas(Canvas canvas)
    {
        if (disableRaycasters && canvas.TakesPointer)
        {
            canvas.TakesPointer = false;
            disabledRaycasters++;
            Note(canvas, () => canvas.TakesPointer = true);
        }
        if (disableLayoutComponents && canvas.Content is Stack { IsFixed: false } layout)
        {
            layout.Refresh();
            layout.IsFixed = true;
            disabledLayoutComponents++;
            Note(layout, () => layout.IsFixed = false);
        }
        if (!disableRaycastTarget) return;
        foreach (UiNode node in NodesOf(canvas).Where(node => node.TakesPointer && IsTreated(node)))
        {
            node.TakesPointer = false;
            processedCount++;
            Note(node, () => node.TakesPointer = true);
        }
    }

    private void Note(object changed, Action undo)
    {
        string type = changed.GetType().Name;
        optimizationStats[type] = optimizationStats.GetValueOrDefault(type) + 1;
        _undo.Add(undo);
    }

    private bool IsTreated(UiNode node)
    {
        if (node.GetType() == typeof(Text)) return includeText;
        if (node.GetType() != typeof(Image)) return true;
        return node is Image { Piece: null, Picture: not null } ? includeRawImage : includeImage;
    }

    private static List<UiNode> NodesOf(Canvas canvas) => canvas.Root.FindAll<UiNode>(inactiveToo: true);
}
