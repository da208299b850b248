namespace Yearlight.Battle.View.Surround;

/// <summary>Lets several small effects circle its object: orbs about a fighter, blades about a hand.</summary>
public sealed class SurroundEffect : Component
{
    private readonly List<SurroundItem> _dymaticItems = [];
    private int _aliveItemCount;

    public enum RenderMode
    {
        /// <summary>The items stand in the template.</summary>
        Static = 0,

        /// <summary>They are copies of <see cref="prefab"/>, made as they are needed.</summary>
        Dymatic = 1,
    }

    public RenderMode renderMode { get; set; }

    public List<SurroundItem> items { get; set; } = [];

    public Template? prefab { get; set; }

    /// <summary>How many circle; may change at any time.</summary>
    public int aliveItemCount { get; set; } = 5;

    /// <summary>Radians between the starts of two neighbours.</summary>
    public float itemAngleGap { get; set; } = 45;

    private List<SurroundItem> Items => renderMode == RenderMode.Dymatic ? _dymaticItems : items;

    protected override void DisplayFrame()
    {
        if (renderMode == RenderMode.Static && items.Count == 0) return;       // they may still come
        if (_aliveItemCount != aliveItemCount) UpdateItemCount();
        foreach (SurroundItem item in Items) item.Render();
    }

    protected override void Disabled()
    {
        _aliveItemCount = 0;
        foreach (SurroundItem item in _dymaticItems) item.Owner.Destroy();
        _dymaticItems.Clear();
    }

    /// <summary>Those that are wanted start anew, the others end.</summary>
    private void UpdateItemCount()
    {
        _aliveItemCount = aliveItemCount;
        while (renderMode == RenderMode.Dymatic && _dymaticItems.Count < aliveItemCount && CreateItem() is { } made) _dymaticItems.Add(made);
        for (int i = 0; i < Items.Count; i++)
        {
            if (i < aliveItemCount) Items[i].startRound(itemAngleGap * i);
            else if (Items[i].IsActive) Items[i].finishRound();
        }
    }

    private SurroundItem? CreateItem()
    {
        if (prefab == null)
        {
            Log.Error("prefab is null !");
            return null;
        }

        SceneObject copy = Owner.AddChild(prefab.Build());
        if (copy.Get<SurroundItem>() is { } item) return item;
        Log.Error("prefab未包含SurroundItem组件！");
        copy.Destroy();
        return null;
    }
}
