namespace Yearlight.App.Kit.Overlays;

/// <summary>The bar that fills while a fight is loaded.</summary>
public sealed class GlobalLoader : UiNode
{
    private const float Width = 600, Flame = 42;

    private readonly Image _bar;
    private readonly Text _percent;

    public GlobalLoader()
    {
        this.Sized(Width, 26).Anchor = new(0.5f, 0);
        Position = new(0, 42);
        Add(new Image("progress").Filling());
        _bar = Add(new Image("progress-fill").Filling());
        _percent = Add(new Text("", "label", "lamp").At(Width + 14, 13));
        ActiveSelf = false;
    }

    public void show()
    {
        Log.Info("loader.show !");
        ActiveSelf = true;
        setProcess(0);
    }

    public void hide()
    {
        Log.Info("loader.hide !");
        ActiveSelf = false;
    }

    /// <param name="p">0 to 1.</param>
    public void setProcess(float p)
    {
        _bar.Part = p <= 0 ? 0 : MathF.Max(Flame / Width, p);       // a shorter one would burn outside its frame
        _percent.Content = $"{p * 100:0}%";
    }
}
