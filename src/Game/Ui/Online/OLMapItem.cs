using Yearlight.App.Kit.Effects;
using Yearlight.Data.Stages;

namespace Yearlight.Ui.Online;

/// <summary>The stage that a room has chosen.</summary>
public sealed class OLMapItem : UiNode
{
    private const float Width = 176, Height = 100, Frame = 3, Strength = 20, ShakeTime = 0.15f, Delayed = 0.05f;

    private readonly Image img;
    private readonly Text nameTxt;
    private MapBaseParam? _data;

    public OLMapItem()
    {
        Size = new(Width, Height);
        float lean = Height * Theme.Current.Lean;
        Add(new Image(UiPainter.White, Width, Height) { Lean = lean - Frame, Colour = Theme.Current.Colour("night/80") });
        Add(new Text("?", "hero", "lamp", 0.5f).Rimmed()).Middle();   // seen until a stage is chosen
        img = Add(new Image(null, Width, Height) { Lean = lean, Fit = Fit.Cover });
        Add(new Image("thumb-idle").Filling());
        nameTxt = Add(new Text("", "tag", "white", 0.5f).Rimmed().At(Width / 2, Height + 20));
    }

    public MapBaseParam? getData() => _data;

    public void setData(MapBaseParam? value)
    {
        _data = value;
        img.Picture = value?.thumb;
        nameTxt.Content = value?.mapName ?? "";
    }

    /// <param name="index">1 for the nearest, which moves first and most.</param>
    public void shake(int index)
    {
        float strength = Strength / index;
        Log.Info($"mapitem.shake {index} , {strength}");
        UIEffectUtil.Shake(this, 0, strength, new UIEffectOptions { duration = ShakeTime, delay = index * Delayed });
    }
}
