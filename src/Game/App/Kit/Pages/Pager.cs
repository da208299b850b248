namespace Yearlight.App.Kit.Pages;

/// <summary>Says which page is seen, a light for each, with an arrow to either side.</summary>
public sealed class Pager : UiNode
{
    private const float Step = 20, Resting = 0.25f;

    private readonly Image btnPrev, btnNext;
    private readonly UiNode _lights;

    public Pager()
    {
        this.Filling();
        btnPrev = Add(new Image("arrow-left").At(96, 320, 58, 80).OnClick(() => onPrev?.Invoke()));
        btnNext = Add(new Image("arrow-right").At(1126, 320, 58, 80).OnClick(() => onNext?.Invoke()));
        _lights = Add(new UiNode().At(0, 650, 1280, 14));
    }

    public event Action? onPrev;

    public event Action? onNext;

    /// <param name="page">From 1 on.</param>
    public void setPage(int page, int totalPage)
    {
        (btnPrev.Alpha, btnNext.Alpha) = (page > 1 ? 1 : Resting, page < totalPage ? 1 : Resting);
        _lights.DestroyChildren();
        for (int i = 0; i < totalPage; i++) _lights.Add(new Image(i == page - 1 ? "dot-on" : "dot").At(640 + (i - totalPage / 2f) * Step, 0));
    }
}
