using Yearlight.App.Kit;
using Yearlight.App.Kit.Dialogs;
using Yearlight.Data.Bindings;
using Yearlight.Data.Fighters;
using Yearlight.Engine.Models;
using Yearlight.Engine.Sound;
using Yearlight.Input.Menus;
using Yearlight.Player.Locks;
using static Yearlight.Data.Fighters.FighterSelectConst;

namespace Yearlight.App.Selection;

/// <summary>Opens over the face list when a face was picked: the player steps through the fighter's forms and confirms one.</summary>
public sealed class MoreStateUI : UiNode
{
    public static readonly Vector2 Measures = new(372, 244);

    private static readonly (MenuKey, string)[] FormKeys = [(MenuKey.LeftRight, "换形态"), (MenuKey.Confirm, "确定"), (MenuKey.Cancel, "收起")];
    private static readonly (MenuKey, string)[] PickKeys = [(MenuKey.Confirm, "确定"), (MenuKey.Cancel, "收起")];

    private readonly Text _title;
    private readonly FaceItemUI face, faceL, faceR;
    private readonly MoreStateNameBox moreStateBox;
    private readonly bool _isMirrored;
    private List<FighterStateVO> _states = [];
    private int _stateIndex;
    private MenuInput? _menuInput;
    private BaseBaseParam? _curParam;
    private FighterType _curFighterType;
    private ShowBackHandler? _onShowBack;

    /// <param name="isMirrored">Lies on a mirrored side, where the next form must still be the right one.</param>
    public MoreStateUI(bool isMirrored = false)
    {
        _isMirrored = isMirrored;
        Size = Measures;
        TakesPointer = true;
        Add(new Image("dialog").Filling());
        _title = Add(new Text("", "label", "lamp", 0.5f).At(186, 25));
        (faceL, face, faceR) = (AddFace(94, isMirrored ? nextState : prevState), AddFace(186, confrimState), AddFace(278, isMirrored ? prevState : nextState));
        moreStateBox = Add(new MoreStateNameBox(260).At(56, 127));
        moreStateBox.prevHandler = isMirrored ? nextState : prevState;
        moreStateBox.nextHandler = isMirrored ? prevState : nextState;
        ButtonFace cancel = new("返回", "s", align: 0.5f), confirm = new("确定", "s", align: 0.5f) { Look = ButtonLook.Focus };
        cancel.Scale = confirm.Scale = new(isMirrored ? -1 : 1, 1);         // the flame blows to the right on both sides
        Add(cancel.At(isMirrored ? 190 : 46, 180, 136, 40).OnClick(cancelState));
        Add(confirm.At(isMirrored ? 46 : 190, 180, 136, 40).OnClick(confrimState));
        ActiveSelf = false;
    }

    public delegate void VisibleChangeHandler(bool visible);

    /// <param name="chosen">The definition of the confirmed form.</param>
    public delegate void ShowBackHandler(BaseBaseParam chosen);

    /// <summary>Whether the chooser opens for fighters with one form, and for assists, too: each pick is confirmed then.</summary>
    public static bool ALWAYS_SHOW { get; set; } = true;

    public VisibleChangeHandler? onVisibleChange { get; set; }

    /// <summary>The side's portrait, which shows the form at hand.</summary>
    public BigManUI? bigManUI { get; init; }

    /// <summary>What its keys do: somebody with one form is only confirmed.</summary>
    public (MenuKey Key, string What)[] KeyHints => _states.Count > 1 ? FormKeys : PickKeys;

    /// <summary>Whether the side has so many stars left for its next fighter.</summary>
    public Func<int, bool> IsStarAllowed { get; set; } = static _ => true;

    /// <summary>Off: only the pointer chooses, while the other side has the keys.</summary>
    public bool TakesKeys { get; set; } = true;

    /// <param name="selectIds">Who is picked already.</param>
    /// <returns>False when there was nothing to choose and the answer has been given.</returns>
    public bool show(BaseBaseParam baseParam, InputSetParam inputSetting, int playerIndex, List<string>? selectIds, ShowBackHandler? showBackHandler)
    {
        if (!doShow(baseParam, selectIds))
        {
            showBackHandler?.Invoke(baseParam);
            return false;
        }
        (_curParam, _onShowBack) = (baseParam, showBackHandler);
        _menuInput ??= new MenuInput(inputSetting, playerIndex);
        _menuInput.setting = inputSetting;
        _menuInput.enable = true;
        onVisibleChange?.Invoke(true);
        return true;
    }

    public void hide()
    {
        ActiveSelf = false;
        (_onShowBack, _curParam) = (null, null);
        _menuInput?.enable = false;
        onVisibleChange?.Invoke(false);
    }

    public void cancelState() => hide();

    public void prevState() => Step(-1);

    public void nextState() => Step(1);

    /// <summary>Answers the form at hand. The chooser stays open until its owner has taken the answer.</summary>
    public void confrimState()
    {
        GlobalAudioCtrl.I?.SFX(UISound.CONFRIM);
        if (_onShowBack == null || _curParam == null) return;
        if (_states.Count <= 1) _onShowBack(_curParam);
        else if (face.isAllowSelect() && GetFighterState() is { } state && DefinitionOf(state.fighterId) is { } chosen) _onShowBack(chosen);
    }

    public FighterStateVO? GetFighterState() => _stateIndex < _states.Count ? _states[_stateIndex] : null;

    public void updateFighterState()
    {
        if (GetFighterState() is not { } state) return;
        bigManUI?.setCurrentFighter(state.fighterId, _curFighterType);
        moreStateBox.setName(state.name);
        updateFace();
    }

    /// <summary>Shows anew which of the three forms are locked.</summary>
    public void updateLockState()
    {
        foreach ((FaceItemUI item, FighterStateVO state) in Faces()) updateFaceLock(item, state);
    }

    protected override void DisplayFrame()
    {
        if (_menuInput == null || !TakesKeys || DialogManager.I?.IsShowingDialog() == true) return;
        if (_menuInput.Left()) prevState();
        if (_menuInput.Right()) nextState();
        if (_menuInput.Confirm()) confrimState();
        if (_menuInput.Cancel() | _menuInput.Exit()) hide();
    }

    protected override void Destroyed()
    {
        _menuInput?.Destroy();
        (_menuInput, _onShowBack, onVisibleChange) = (null, null, null);
    }

    private FaceItemUI AddFace(float middle, Action click)
    {
        FaceItemUI made = new();
        made.setScale(0.72f);
        made.onSelect += _ => click();
        return Add(made.At(middle - made.Size.X / 2, 89 - made.Size.Y / 2));
    }

    private void Step(int by)
    {
        if (_states.Count == 0) return;
        GlobalAudioCtrl.I?.SFX(UISound.SELECT);
        _stateIndex = (_stateIndex + by + _states.Count) % _states.Count;
        updateFighterState();
    }

    private bool doShow(BaseBaseParam baseParam, List<string>? selectIds)
    {
        _curFighterType = baseParam is FZBaseParam ? FighterType.FUZHU : FighterType.FIGHTER;
        bool hasForms = baseParam is FighterBaseParam { moreStates.Count: > 0 };
        if (!hasForms && !ALWAYS_SHOW) return false;
        _states = hasForms ? Forms((FighterBaseParam)baseParam, selectIds) : [new(NameOf(baseParam), baseParam.id)];
        _stateIndex = 0;
        _title.Content = hasForms ? "选择形态" : _curFighterType == FighterType.FUZHU ? "选这位辅助？" : "派 TA 出战？";
        foreach (UiNode side in (ReadOnlySpan<UiNode>)[faceL, faceR, moreStateBox.buttonPrev, moreStateBox.buttonNext]) side.ActiveSelf = hasForms;
        ActiveSelf = true;
        updateFighterState();
        return true;
    }

    private static List<FighterStateVO> Forms(FighterBaseParam fighter, List<string>? picked)
    {
        List<FighterStateVO> forms = [new("初始姿态", fighter.id), .. fighter.moreStates.Select(static state => new FighterStateVO(state.name + "姿态", state.fighterId))];
        foreach (FighterStateVO form in forms) form.selected = picked?.Contains(form.fighterId) == true;
        return forms;
    }

    private static string NameOf(BaseBaseParam param) => param is FZBaseParam assist ? assist.fighterName : ((FighterBaseParam)param).fighterName;

    private BaseBaseParam? DefinitionOf(string id) => _curFighterType == FighterType.FUZHU
        ? GlobalModel.I.fZModel.GetFZParam(id)
        : GlobalModel.I.fighterModel.GetFighterParam(id);

    private void updateFace()
    {
        foreach ((FaceItemUI item, FighterStateVO state) in Faces()) setFace(item, state);
        face.setFocus(face.isAllowSelect());
    }

    private (FaceItemUI, FighterStateVO)[] Faces()
    {
        if (_states.Count == 0) return [];
        int last = _states.Count - 1;
        FighterStateVO before = _states[_stateIndex == 0 ? last : _stateIndex - 1], after = _states[_stateIndex == last ? 0 : _stateIndex + 1];
        return [(face, _states[_stateIndex]), (faceL, _isMirrored ? after : before), (faceR, _isMirrored ? before : after)];
    }

    private void setFace(FaceItemUI item, FighterStateVO state)
    {
        item.setFighter(state.fighterId, _curFighterType);
        updateFaceLock(item, state);
        item.setSelected(state.selected);
        item.setStarDisabled(item.getFighter() is { } fighter && !IsStarAllowed(fighter.rank));
    }

    private void updateFaceLock(FaceItemUI item, FighterStateVO state) =>
        item.setLocked(IFighterLocks.Current.IsFighterLock(state.fighterId, _curFighterType, includeTemp: true));
}
