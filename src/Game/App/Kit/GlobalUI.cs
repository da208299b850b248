using Yearlight.App.Kit.Dialogs;
using Yearlight.App.Kit.Overlays;
using Yearlight.App.Kit.TouchEditor;
using Yearlight.App.Kit.Transitions;
using Yearlight.Engine.Assets;
using Yearlight.Engine.Run;
using Yearlight.Input.Touch;

namespace Yearlight.App.Kit;

/// <summary>What lies above every scene and outlives them all: loading bar, dialogs, transitions, errors, on-screen controls.</summary>
public sealed class GlobalUI : OrvoSingletom<GlobalUI>
{
    private Picture[] _kept = [];

    public GlobalLoader Loader { get; private set; } = null!;

    public GlobalError Error { get; private set; } = null!;

    public TransUI transUI { get; private set; } = null!;

    /// <summary>The controls on a touch screen: player 1's first source in every fight.</summary>
    public ScreenTouchInput screenTouchInput { get; private set; } = null!;

    /// <summary>Where the player lays them out.</summary>
    public ScreenTouchInputSetter screenTouchInputSetter { get; private set; } = null!;

    public void SetTouchInputEnable(bool enable) => screenTouchInput.ActiveSelf = enable;

    public bool GetTouchInputEnable() => screenTouchInput.IsActive;

    /// <summary>Covers and dialogs come at once, also over a fight that takes all the memory: from now on their pictures stay.</summary>
    public void KeepReady() => _kept =
    [
        .. transUI.FindAll<Image>(inactiveToo: true).SelectMany(static image => image.Pictures),
        .. Theme.Current.Pieces.Where(static piece => piece.Name == "dialog" || piece.Name.StartsWith("button-", StringComparison.Ordinal)).Select(static piece => piece.Picture).OfType<Picture>(),
    ];

    /// <summary>What is asked for in each frame never makes room.</summary>
    protected override void DisplayFrame()
    {
        if (_kept.Length == 0 || GameHost.I.Find<IPictureStore>() is not { } store) return;
        foreach (Picture picture in _kept) _ = store.Load(picture);
    }

    protected override void Installed()
    {
        base.Installed();
        screenTouchInput = Lay(UiOrder.TouchControls, new ScreenTouchInput { ActiveSelf = false });
        screenTouchInputSetter = Lay(UiOrder.TouchControls + 1, new ScreenTouchInputSetter(screenTouchInput));
        Loader = Lay(UiOrder.Loader, new GlobalLoader());
        GlobalSuccTip tip = new();
        DialogManager dialogs = Lay(UiOrder.Dialogs, new DialogManager(tip));
        dialogs.Register("saveError", static () => new SaveErrDialog());
        dialogs.Register("syncSaveError", static () => new SyncSaveErrDialog());
        Lay(UiOrder.Tip, tip);
        transUI = Lay(UiOrder.Transitions, new TransUI((TransType.V_BOX, new TransTwoBox()), (TransType.DARK, new TransAlpha())));
        GameHost.I.Provide<ITransUI>(transUI);
        Error = Lay(UiOrder.Errors, new GlobalError());
        ResourceManager.onError += Error.ShowError;
        GameHost.I.Scenes.Changed += OnSceneChanged;
    }

    protected override void Removed()
    {
        GameHost.I.Scenes.Changed -= OnSceneChanged;
        ResourceManager.onError -= Error.ShowError;
    }

    private T Lay<T>(int order, T content) where T : UiNode
    {
        Owner.AddChild(new SceneObject(content.GetType().Name, new Canvas(content, order)));
        return content;
    }

    private void OnSceneChanged(string scene) => SetTouchInputEnable(SceneNames.IsFight(scene));
}
