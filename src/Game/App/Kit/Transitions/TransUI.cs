using Yearlight.Platform.Loop;

namespace Yearlight.App.Kit.Transitions;

/// <summary>
/// Covers the whole screen before a scene changes and uncovers it in the next one. One transition runs at a time;
/// a new one cuts the running one short, whose caller then hears nothing.
/// </summary>
public sealed class TransUI : UiNode, ITransUI
{
    private readonly Dictionary<TransType, BaseTransItemUI> _transItemDict = [];
    private readonly Image _black;
    private BaseTransItemUI? _currentTransItem;
    private int _requests;

    /// <param name="items">Each kind with what draws it.</param>
    public TransUI(params (TransType Type, BaseTransItemUI Item)[] items)
    {
        this.Filling();
        _black = Add(new Image(UiPainter.White, 0, 0) { Colour = Colour.Black, TakesPointer = true }.Filling());
        foreach ((TransType type, BaseTransItemUI item) in items) _transItemDict.Add(type, Add(item));
        HideAll();
    }

    /// <summary>The screen is covered, or about to be.</summary>
    public bool IsCovering => Children.Any(static cover => cover.ActiveSelf);

    public bool transFinished => _currentTransItem?.Finished() ?? true;

    public void transOut(TransType type, float duration, Action? callback = null) =>
        transOut(new TransVO { type = type, duration = duration, callback = callback });

    /// <summary>Covers the screen.</summary>
    public void transOut(TransVO vo) => Begin(vo, static (item, vo) => item.FadOut(vo));

    public void transIn(TransType type, float duration, Action? callback = null) =>
        transIn(new TransVO { type = type, duration = duration, callback = callback });

    /// <summary>Uncovers the screen.</summary>
    public void transIn(TransVO vo) => Begin(vo, static (item, vo) => item.FadIn(vo));

    /// <summary>Uncovers a screen as soon as its pictures are there: a fight leaves no room for those that it does not show.</summary>
    public void Open(UiNode screen, TransType type, float duration, Action? callback = null)
    {
        Task pictures = LoadAhead.Seen(screen);
        if (pictures.IsCompleted)
        {
            transIn(type, duration, callback);
            return;
        }
        if (!IsCovering) Cover(type);           // as it then opens: another look would flash up in between
        Wait(++_requests).Report("Waiting for the pictures of a screen");

        async Task Wait(int request)
        {
            await Task.WhenAny(pictures);       // a damaged one never comes, and must not keep the cover closed
            if (request == _requests && screen.Exists) transIn(type, duration, callback);
        }
    }

    /// <summary>Covers the screen, leaves the scene for the empty one, and calls back there.</summary>
    public void transOutAndEmptyScene(TransType type, float duration, Action? callback = null) =>
        transOut(type, duration, () => EmptyStage.Show(callback));

    public void HideAll()
    {
        foreach (BaseTransItemUI item in _transItemDict.Values) item.Hide();
        _black.ActiveSelf = false;
    }

    /// <summary>Black at once, and before it the closed halves: who waits looks at a picture.</summary>
    public void blackScreen() => Cover(TransType.V_BOX);

    private void Cover(TransType type)
    {
        _black.ActiveSelf = true;
        _transItemDict.GetValueOrDefault(type)?.Close();
    }

    private void Begin(TransVO vo, Action<BaseTransItemUI, TransVO> run)
    {
        _requests++;
        HideAll();
        if (_transItemDict.TryGetValue(vo.type, out _currentTransItem))
        {
            run(_currentTransItem, vo);
            return;
        }
        Log.Error($"There is no transition {vo.type}.");
        vo.callback?.Invoke();
    }
}
