using Yearlight.App.Kit;
using Yearlight.Data.Bindings;
using Yearlight.Data.Fighters;
using Yearlight.Engine.Models;
using Yearlight.Player.Locks;
using static Yearlight.App.Kit.FaceItemUI;
using static Yearlight.App.Selection.FighterSelectScrollUI;
using static Yearlight.Data.Fighters.FighterSelectConst;

namespace Yearlight.App.Selection;

/// <summary>One side's picks: its fighters, each confirmed in the form chooser, then its assist.</summary>
public sealed class FighterSelectGroup : UiNode
{
    private const float SlideBy = 1.1f, SlideOut = 0.2f, SlideIn = 0.3f;

    private static readonly (MenuKey, string)[] FaceKeys = [(MenuKey.Move, "选择"), (MenuKey.Confirm, "确定"), (MenuKey.Pages, "换页"), (MenuKey.Exit, "返回")];
    private static readonly (MenuKey, string)[] AssistKeys = [(MenuKey.Move, "选择"), (MenuKey.Confirm, "确定"), (MenuKey.Exit, "返回")];

    private readonly int selectAmount;
    private FaceItemUI? _curItemUI;
    private List<FighterBaseParam> _selectedFighters = [];
    private FZBaseParam? _selectedFuzhu;
    private bool _selectFuzhuIng, _keysAllowed = true;
    private InputSetParam _inputSet = new();
    private int _playerIndex;
    private StarLimitHelper? _starHelper;

    /// <param name="selectAmount">Fighters to pick.</param>
    public FighterSelectGroup(int selectAmount)
    {
        this.selectAmount = selectAmount;
        Size = Canvas.Standard;
    }

    /// <summary>The side has made all its picks.</summary>
    public event Action? onSelectFinish;

    public required FighterSelectScrollUI selectUI { get; init; }

    public required MoreStateUI moreStateUI { get; init; }

    public required BigManUI bigManUI { get; init; }

    public required FighterSelectedUI selectedUI { get; init; }

    /// <summary>What slides away and comes back with the assists.</summary>
    public required UiNode Panel { get; init; }

    /// <summary>The team's stars; the assist takes their place, who costs none.</summary>
    public required UiNode Stars { get; init; }

    public required Text starLimitText { get; init; }

    public required BigManFZUI assistUI { get; init; }

    /// <summary>Stars that the side's fighters may have together; 0 for any number.</summary>
    public int starLimit { get; init; }

    /// <summary>Whether an assist follows the fighters.</summary>
    public bool selectFuzhu { get; init; } = true;

    /// <summary>The side chooses in its form chooser.</summary>
    public bool IsChoosingForm => moreStateUI.ActiveSelf;

    /// <summary>What the side's keys do now.</summary>
    public (MenuKey Key, string What)[] KeyHints => IsChoosingForm ? moreStateUI.KeyHints : _selectFuzhuIng ? AssistKeys : FaceKeys;

    public void Init(InputSetParam inputSet, int playerIndex)
    {
        (_inputSet, _playerIndex) = (inputSet, playerIndex);
        _selectedFighters = [];
        (int lowest, int highest) = GlobalModel.I.fighterModel.getMinAndMaxRank();
        _starHelper = new StarLimitHelper(selectAmount, starLimit, lowest, highest);
        moreStateUI.IsStarAllowed = IsStarAllowed;
        moreStateUI.onVisibleChange = visible => selectUI.setFacesVisible(!visible);
        selectUI.ActiveSelf = true;
        selectUI.build(inputSet, playerIndex);
        selectUI.onSelect += fighterSelectHandler;
        if (selectUI.getFocusedFaceItem()?.getFighter() is { } fighter)
        {
            bigManUI.setCurrentFighter(fighter);
            bigManUI.ActiveSelf = true;
        }
        refreshStarUI();
        refreshStarDisabledStates();
    }

    public InputSetParam GetInputSet() => _inputSet;

    public List<FighterBaseParam> getSelectedFighters() => _selectedFighters;

    public FZBaseParam? getSelectedFuZhu() => _selectedFuzhu;

    /// <summary>Whether the side hears its keys; the pointer always works.</summary>
    public void SetKeyCtrlEnable(bool v)
    {
        _keysAllowed = v;
        moreStateUI.TakesKeys = v;
        selectUI.Input?.enable = v;
        selectUI.ShowsFocus = v;
    }

    public void Lock() => selectUI.lockSelect(true);

    public void Unlock()
    {
        selectUI.lockSelect(false);
        SetKeyCtrlEnable(_keysAllowed);
    }

    public void fighterSelectHandler(EventType type, FaceItemUI item)
    {
        if (type == EventType.HOVER)
        {
            if (_selectFuzhuIng) ShowAssist(item.getFZFighter());
            else bigManUI.setCurrentFighter(item.getFighter());
            return;
        }
        _curItemUI = item;
        BaseBaseParam? definition = _selectFuzhuIng ? item.getFZFighter() : item.getFighter();
        if (definition == null) return;
        List<string>? ids = _selectFuzhuIng || _selectedFighters.Count == 0 ? null : _selectedFighters.ConvertAll(static fighter => fighter.id);
        moreStateUI.show(definition, _inputSet, _playerIndex, ids, onSelectFighter);
    }

    /// <summary>A form was confirmed: it is taken when it is free, or was opened just now.</summary>
    public void onSelectFighter(BaseBaseParam fighter)
    {
        FighterType type = fighter is FZBaseParam ? FighterType.FUZHU : FighterType.FIGHTER;
        IFighterLocks.Current.TryUnlockFighter(fighter.id, type, result =>
        {
            if (result.unlock)
            {
                selectUI.updateFightersIcon();
                moreStateUI.updateLockState();
            }
            if (!result.select) return;
            moreStateUI.hide();
            if (fighter is FZBaseParam assist) selectFighterFZ(assist);
            else selectFighter((FighterBaseParam)fighter);
        });
    }

    public void selectFighter(FighterBaseParam fighter)
    {
        MarkPicked();
        if (_selectedFighters.Contains(fighter)) return;
        _selectedFighters.Add(fighter);
        FetchAhead.Fighter(fighter.id);
        if (_starHelper?.RecordSelection(fighter.rank) == false)
            Log.Warning($"[StarLimit] 选择了不合规的星级 {fighter.rank}，当前最大允许 {_starHelper.GetMaxStarForNext()}");
        Log.Info($"{_starHelper}");
        selectedUI.updateSelected(_selectedFighters);
        selectUI.updateSelection(_selectedFighters);
        refreshStarUI();
        refreshStarDisabledStates();
        if (_selectedFighters.Count >= selectAmount) selectFighterFinish();
        else if (selectUI.getNextFaceUI(_curItemUI) is { } next) selectUI.focusFaceItem(next);
        else selectUI.setFocusIndex(_curItemUI?.index ?? 0, scrollIntoView: true);
    }

    public void selectFighterFZ(FZBaseParam fzb)
    {
        MarkPicked();
        _selectedFuzhu = fzb;
        Lock();
        selectAllFinish();
    }

    public void selectFighterFinish()
    {
        Log.Info("selectFighterFinish");
        Lock();
        if (selectFuzhu) showFuzhu();
        else selectAllFinish();
    }

    public void selectAllFinish() => onSelectFinish?.Invoke();

    public void refreshStarUI() => starLimitText.Content = $"{_starHelper?.CurrentTotal} / {_starHelper?.StarLimit}";

    public void refreshStarDisabledStates()
    {
        if (_starHelper == null) return;
        foreach (FaceItemUI face in selectUI.getAllFaceItems())
            if (!face.getSelected() && face.getFighterId() != null) face.setStarDisabled(!IsStarAllowed(face.getFighterStar()));
    }

    protected override void Destroyed() => onSelectFinish = null;

    /// <summary>After another page of faces somebody too dear may have been picked. Where nobody fits any more, anybody does.</summary>
    private bool IsStarAllowed(int star) => _starHelper is { } budget
        && (budget.IsStarAllowed(star) || (!budget.IsFinished && budget.GetMaxStarForNext() < budget.GetMinStarForNext()));

    private void ShowAssist(FZBaseParam? assist)
    {
        bigManUI.setCurrentFighter(assist);
        if (assist != null) assistUI.setCurrentFZ(assist);
    }

    private void MarkPicked()
    {
        _curItemUI?.setIconVisible(FaceItemIconType.AD, false);
        _curItemUI?.setSelected(true);
    }

    /// <summary>The panel leaves upwards and comes back from below with the assists.</summary>
    private void showFuzhu()
    {
        Log.Info("showFuzhu");
        Vector2 rest = Panel.Position, away = new(0, Panel.Size.Y * SlideBy);
        Panel.MoveTo(rest + away, SlideOut).OnEnd(() =>
        {
            _selectFuzhuIng = true;
            Stars.ActiveSelf = false;
            assistUI.ActiveSelf = true;
            assistUI.setSelectedFighters([.. Enumerable.Reverse(_selectedFighters)]);        // as their faces stand
            selectUI.buildFZFighters();
            Lock();
            Panel.Position = rest - away;
            Panel.MoveTo(rest, SlideIn).OnEnd(Unlock);
        });
    }
}
