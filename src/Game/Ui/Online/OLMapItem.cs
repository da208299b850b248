using Yearlight.Data.Stages;

namespace Yearlight.Ui.Online;

/// <summary>The stage that a room has chosen.</summary>
public sealed class OLMapItem : UiNode
{
    private const float Width = 176, Height = 100, Frame = 3;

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
}
