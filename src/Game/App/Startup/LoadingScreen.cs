namespace Yearlight.App.Startup;

/// <summary>The bar that fills while the game starts, and what went wrong on the way.</summary>
internal sealed class LoadingScreen : UiNode
{
    private readonly Image _loadBar;
    private readonly Text _errTxt;

    public LoadingScreen()
    {
        Size = Canvas.Standard;
        Add(new Backdrop("ground") { Alpha = 0.55f });
        Add(new Text("正在点灯…", "label", "lamp", 0.5f).Rimmed().At(640, 616));
        Add(new Image("progress").At(390, 640, 500, 26));
        _loadBar = Add(new Image("progress-fill").At(390, 640, 500, 26));
        _errTxt = Add(new Text("", "note", "ember") { UpAlign = 1 }.At(40, 40, 1200, 400));
        Progress = 0;
    }

    /// <summary>0 to 1.</summary>
    public float Progress
    {
        set => _loadBar.Part = value;
    }

    public void showError(string message) => _errTxt.Content += message + "\n";
}
