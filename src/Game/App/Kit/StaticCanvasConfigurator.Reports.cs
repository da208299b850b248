using System.Text;

namespace Yearlight.App.Kit;

/// <content>What it has done, and what there would be to do, for who works on the game.</content>
public sealed partial class StaticCanvasConfigurator
{
    private const int PathsShown = 5;

    /// <summary>All nodes of the object's canvases.</summary>
    public int MaxElements => Nodes.Count;

    private List<UiNode> Nodes => [.. Canvases.SelectMany(NodesOf)];

    private IEnumerable<KeyValuePair<string, int>> StatsByCount => optimizationStats.OrderByDescending(static type => type.Value);

    /// <summary>What was changed, by type, the most frequent first, and whether it was worth it.</summary>
    public string GenerateOptimizationReport()
    {
        StringBuilder report = new($"""
            === Canvas 优化报告 ===
            目标Canvas: {Owner.Name}
            处理时间: {DateTime.Now:yyyy-MM-dd HH:mm:ss}
            处理范围: {processScope}
            包含类型: 文本[{includeText}] 图片[{includeImage}] 原始图片[{includeRawImage}]
            优化设置: 射线检测[{disableRaycasters}] 布局组件[{disableLayoutComponents}] 可点击性[{disableRaycastTarget}]

            处理结果:
            UI元素: {processedCount}个
            射线检测器: {disabledRaycasters}个
            布局组件: {disabledLayoutComponents}个

            """);
        if (optimizationStats.Count > 0) report.Append("\n类型分布:\n");
        foreach ((string type, int count) in StatsByCount) report.Append($"{type,-20}: {count}个\n");
        report.Append("\n性能影响评估:\n").Append(processedCount switch
        {
            > 50 => "⚠️ 大量UI元素被优化，可能会显著提升性能\n",
            > 20 => "✓ 中等数量的UI元素被优化\n",
            _ => "✓ 少量UI元素被优化\n",
        });
        if (disabledRaycasters > 0) report.Append("✓ 减少了射线检测开销\n");
        if (disabledLayoutComponents > 0) report.Append("✓ 减少了布局计算开销\n");
        return report.ToString();
    }

    public void ExportReport() => Log.Info(GenerateOptimizationReport());

    /// <summary>How many nodes still take the pointer.</summary>
    public void ShowCurrentStatus()
    {
        List<UiNode> nodes = Nodes;
        int open = nodes.Count(static node => node.TakesPointer);
        Log.Info($"<b>当前Canvas状态报告</b>\n总Graphic组件: {nodes.Count}\n启用了Raycast Target: {open}\n禁用了Raycast Target: {nodes.Count - open}\nCanvas数量: {Canvases.Count}");
    }

    /// <summary>What a run would change, by type, with the first few of each.</summary>
    public void FindOptimizableElements()
    {
        List<UiNode> open = Nodes.FindAll(node => node.TakesPointer && IsTreated(node));
        if (open.Count == 0)
        {
            Log.Info("未找到可优化的UI元素");
            return;
        }
        StringBuilder list = new($"<b>可优化的UI元素 ({open.Count}个)</b>\n");
        foreach (IGrouping<string, UiNode> type in open.GroupBy(static node => node.GetType().Name).OrderByDescending(static type => type.Count()))
        {
            list.Append($"\n<color=yellow>{type.Key}: {type.Count()}个</color>\n");
            foreach (UiNode node in type.Take(PathsShown)) list.Append($"  - {PathOf(node)}\n");
            if (type.Count() > PathsShown) list.Append($"  ... 还有{type.Count() - PathsShown}个\n");
        }
        Log.Info(list.ToString());
    }

    private void LogResult(TimeSpan time)
    {
        StringBuilder result = new($"<b>{Owner.Name} 优化完成</b>\n用时: {time.TotalMilliseconds:0}ms\n");
        result.Append($"处理的UI元素: {processedCount}个\n禁用的射线检测器: {disabledRaycasters}个\n禁用的布局组件: {disabledLayoutComponents}个\n");
        if (optimizationStats.Count > 0) result.Append("\n<color=orange>详细统计:</color>\n");
        foreach ((string type, int count) in StatsByCount) result.Append($"{type}: {count}个\n");
        Log.Info(result.ToString());
    }

    private static string PathOf(UiNode node) => node.Parent is { Parent: not null } parent ? $"{PathOf(parent)}/{NameOf(node)}" : NameOf(node);

    private static string NameOf(UiNode node) => node.Name.Length > 0 ? node.Name : node.GetType().Name;
}
