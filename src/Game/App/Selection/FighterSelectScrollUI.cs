using Yearlight.App.Kit;
using Yearlight.App.Kit.Dialogs;
using Yearlight.Data.Bindings;
using Yearlight.Data.Fighters;
using Yearlight.Engine.Models;
using Yearlight.Input.Menus;
using Yearlight.Platform.Tweening;
using Yearlight.Player.Locks;
using static Yearlight.App.Kit.FaceItemUI;
using static Yearlight.Data.Fighters.FighterSelectConst;

namespace Yearlight.App.Selection;

/// <summary>
/// The faces from which one side picks, in rows that scroll: fighters by their people and stars, later the assists.
/// One face has the focus.
/// </summary>
public sealed partial class FighterSelectScrollUI : UiNode
{
    private const float ScrollTime = 0.2f;

    private readonly FaceListLook _look;
    private readonly ScrollView scrollRect;
    private readonly Image scrollHintTop, scrollHintBottom;
    private readonly List<FaceItemUI> _faceItems = [];
    private readonly List<UiNode> _rowContainers = [];
    private FighterCategory _curCategory;
    private FighterSortMode _curSort;
    private List<FighterBaseParam> _allFighters = [];
    private FaceItemUI? _focusedItem;
    private int _focusIndex;
    private bool _selectLocked, _isFuzhuMode, _faceVisible = true;
    private Tween? _scrollTween;

    public FighterSelectScrollUI(FaceListLook look)
    {
        _look = look;
        Size = look.View;
        scrollRect = Add(new ScrollView().Filling());
        scrollHintTop = Add(Hint(90, 1));
        scrollHintBottom = Add(Hint(-90, 0));
        scrollRect.Scrolled += refreshScrollHints;
    }

    public delegate void SelectHandler(EventType type, FaceItemUI item);

    public event SelectHandler? onSelect;

    public enum EventType
    {
        /// <summary>Another face has the focus.</summary>
        HOVER = 0,

        SELECT = 1,
    }

    /// <summary>In the order of the categories.</summary>
    public IReadOnlyList<ChoiceTab> categoryButtons
    {
        get;
        init
        {
            field = value;
            for (int i = 0; i < value.Count; i++)
            {
                var category = (FighterCategory)i;
                value[i].Clicked += () => switchCategory(category);
            }
        }
    } = [];

    /// <summary>In the order of the sort modes.</summary>
    public IReadOnlyList<ChoiceTab> sortButtons
    {
        get;
        init
        {
            field = value;
            for (int i = 0; i < value.Count; i++)
            {
                var sort = (FighterSortMode)i;
                value[i].Clicked += () => switchSort(sort);
            }
        }
    } = [];

    /// <summary>The side's keys; there once the list was built.</summary>
    public MenuInput? Input { get; private set; }

    /// <summary>Off while the side waits for the other one's picks.</summary>
    public bool ShowsFocus
    {
        get;
        set
        {
            field = value;
            _focusedItem?.setFocus(value && !_focusedItem.getSelected());
        }
    } = true;

    public FaceItemUI? getFocusedFaceItem() => _focusedItem;

    public IReadOnlyList<FaceItemUI> getAllFaceItems() => _faceItems;

    public void build(InputSetParam inputSet, int playerIndex)
    {
        Input?.Destroy();
        Input = new MenuInput(inputSet, playerIndex);
        _isFuzhuMode = false;
        FighterModel model = GlobalModel.I.fighterModel;
        _allFighters = model.getFighterByIds(GlobalModel.I.gameSelectModel.fighterSelects) ?? model.getSelectList();
        refreshList();
    }

    /// <summary>Shows the assists in place of the fighters.</summary>
    public void buildFZFighters()
    {
        _isFuzhuMode = true;
        _scrollTween?.Kill();
        FighterFZModel model = GlobalModel.I.fZModel;
        foreach (ChoiceTab button in categoryButtons.Concat(sortButtons)) button.ActiveSelf = false;
        BuildFaces(model.getFZByIds(GlobalModel.I.gameSelectModel.fzSelects) ?? model.GetSelectList(), static (face, assist) => face.setFighter(assist));
        scrollRect.VerticalPosition = 1;
    }

    public void refreshList()
    {
        BuildFaces(Sort(_allFighters.Where(IsInCategory)), static (face, fighter) => face.setFighter(fighter));
        for (int i = 0; i < categoryButtons.Count; i++) categoryButtons[i].IsOn = i == (int)_curCategory;
        for (int i = 0; i < sortButtons.Count; i++) sortButtons[i].IsOn = i == (int)_curSort;
    }

    public void switchCategory(FighterCategory cat)
    {
        if (_selectLocked || _isFuzhuMode || cat == _curCategory) return;
        _curCategory = cat;
        refreshList();
    }

    public void switchSort(FighterSortMode sort)
    {
        if (sort == _curSort) return;
        _curSort = sort;
        refreshList();
    }

    public void cycleCategoryNext() => switchCategory((FighterCategory)(((int)_curCategory + 1) % 3));

    public void cycleCategoryPrev() => switchCategory((FighterCategory)(((int)_curCategory + 2) % 3));

    /// <summary>Locked: neither keys nor pointer pick anybody.</summary>
    public void lockSelect(bool v)
    {
        _selectLocked = v;
        Input?.enable = !v;
    }

    public void setFacesVisible(bool v)
    {
        _faceVisible = v;
        ActiveSelf = v;
        foreach (ChoiceTab button in categoryButtons.Concat(sortButtons)) button.ActiveSelf = v && !_isFuzhuMode;
    }

    /// <summary>Marks the faces of these fighters as picked.</summary>
    public void updateSelection(IReadOnlyList<FighterBaseParam>? selected)
    {
        HashSet<string> ids = [.. (selected ?? []).Select(static fighter => fighter.id)];
        foreach (FaceItemUI face in _faceItems)
            if (face.getFighterId() is { } id && ids.Contains(id)) face.setSelected(true);
    }

    public void updateFightersIcon() => _faceItems.ForEach(updateItemIcon);

    public void updateItemIcon(FaceItemUI item)
    {
        if (item.getFighterId() is not { } id) return;
        item.setLocked(IFighterLocks.Current.IsFighterLock(id, item.getFighter() != null ? FighterType.FIGHTER : FighterType.FUZHU, includeTemp: true));
        if (item.getFighter() is not { } fighter) return;
        item.setIconVisible(FaceItemIconType.MORE_SELECTS, fighter.moreStates.Count > 0, (icon, visible) =>
        {
            if (visible && icon is Text text) text.Content = $"+{fighter.moreStates.Count}";
        });
    }

    protected override void DisplayFrame()
    {
        if (_faceVisible && !_selectLocked && Input is { enable: true } && DialogManager.I?.IsShowingDialog() != true) handleKeyInput(Input);
    }

    protected override void Destroyed()
    {
        _scrollTween?.Kill();
        Input?.Destroy();
        (Input, onSelect) = (null, null);
    }

    /// <summary>All questions are asked in each frame, so that no press waits for a later one.</summary>
    private void handleKeyInput(MenuInput keys)
    {
        bool up = keys.Up(), down = keys.Down(), left = keys.Left(), right = keys.Right(), confirm = keys.Confirm();
        bool next = keys.NextPage(), previous = keys.PrevPage();
        if (up) moveFocus(0, -1);
        else if (down) moveFocus(0, 1);
        else if (left) moveFocus(-1, 0);
        else if (right) moveFocus(1, 0);
        if (confirm) _focusedItem?.callClick();
        if (next) cycleCategoryNext();
        if (previous) cycleCategoryPrev();
    }

    private bool IsInCategory(FighterBaseParam fighter) => _curCategory switch
    {
        FighterCategory.Corvan => fighter.seriesType == SeriesType.CORVAN,
        FighterCategory.Sellum => fighter.seriesType == SeriesType.SELLUM,
        _ => true,
    };

    /// <summary>Fighters of equal rank keep their order.</summary>
    private List<FighterBaseParam> Sort(IEnumerable<FighterBaseParam> fighters) => _curSort switch
    {
        FighterSortMode.StarDesc => [.. fighters.OrderByDescending(static fighter => fighter.rank)],
        FighterSortMode.StarAsc => [.. fighters.OrderBy(static fighter => fighter.rank)],
        _ => [.. fighters],
    };

    private static Image Hint(float rotation, float up)
    {
        Image hint = new("arrow-left") { Rotation = -rotation, Anchor = new(0.5f, up), Size = new(16, 24) };
        return hint.Hidden();
    }
}
