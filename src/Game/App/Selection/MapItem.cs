using Yearlight.App.Kit.Effects;
using Yearlight.Data.Stages;

namespace Yearlight.App.Selection;

/// <summary>A stage beside the chosen one.</summary>
public sealed class MapItem : UiNode
{
    private const float Strength = 20, ShakeTime = 0.15f, Delayed = 0.05f;

    private readonly MapSelect _father;
    private readonly Image img;
    private MapBaseParam? _data;

    public MapItem(MapSelect father, float width, float height, float cover)
    {
        _father = father;
        Size = new(width, height);
        img = Add(new Image(null, width, height) { Lean = height * Theme.Current.Lean, Fit = Fit.Cover });
        img.Colour = new(cover, cover, cover * 1.1f);
        Add(new Image("thumb-idle").Filling());
        Clicked += onBtnClick;
    }

    public MapBaseParam? getData() => _data;

    public void setData(MapBaseParam? value)
    {
        _data = value;
        img.Picture = value?.thumb;
    }

    /// <param name="index">1 for the nearest, which moves first and most.</param>
    public void shake(int index)
    {
        float strength = Strength / index;
        Log.Info($"mapitem.shake {index} , {strength}");
        UIEffectUtil.Shake(this, 0, strength, new UIEffectOptions { duration = ShakeTime, delay = index * Delayed });
    }

    public void onBtnClick()
    {
        if (_data != null) _father.selectMap(_data);
    }
}
