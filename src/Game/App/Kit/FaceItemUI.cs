using Yearlight.Data.Fighters;
using Yearlight.Engine.Models;
using Yearlight.Engine.Sound;
using Yearlight.Platform.Tweening;
using static Yearlight.Data.Fighters.FighterSelectConst;

namespace Yearlight.App.Kit;

/// <summary>A face that can have the focus and be picked: a fighter's or an assist's.</summary>
public class FaceItemUI : UiNode
{
    private readonly FaceFrame? _frame;
    private readonly List<FaceIconSetVO> iconSets = [];
    private BaseBaseParam? _fighter;
    private bool _isFocused, _starDisabled, _selected, _locked, _enable = true;
    private Tween? _tweener;
    private float _scale = 1;

    public FaceItemUI() : this(new FaceFrame("l").Size)
    {
        _frame = Add(new FaceFrame("l").Filling());
        Image lockIcon = Add(new Image("icon-lock").Sized(38, 38).Middle());
        Text more = Add(new Text("", "heading", "lamp", 1).Rimmed().Middle(Size.X / 2 - 26, -Size.Y / 2 + 18));
        iconSets.AddRange([new(FaceItemIconType.AD, lockIcon), new(FaceItemIconType.MORE_SELECTS, more)]);
        foreach (FaceIconSetVO set in iconSets) set.icon.ActiveSelf = false;
    }

    /// <summary>For one that draws itself.</summary>
    protected FaceItemUI(Vector2 size)
    {
        Size = size;
        TakesPointer = true;
    }

    public delegate void FaceUIHandler(FaceItemUI face);

    public delegate void ISetIconVisibleMoreAction(UiNode icon, bool visible);

    public event FaceUIHandler? onHover;

    public event FaceUIHandler? onSelect;

    public enum FaceItemIconType
    {
        /// <summary>Locked; can be tried with a ticket or a video.</summary>
        AD = 0,

        /// <summary>Has further forms.</summary>
        MORE_SELECTS = 1,
    }

    /// <summary>The frame of a focused face: "focus", or "focus2" for player 2.</summary>
    public string FocusFrame { get; set; } = "focus";

    /// <summary>How much larger it is with the focus.</summary>
    protected virtual float FocusGrowth => 1.2f;

    public bool mouseEnabled { get; set; } = true;

    /// <summary>The place in its list.</summary>
    public int index { get; set; }

    public string fighterName { get; private set; } = "";

    /// <summary>Can take the focus and be picked.</summary>
    public bool isAllowSelect() => _enable && !_starDisabled && !_selected;

    public bool getEnabled() => _enable;

    public void setEnabled(bool v) => _enable = v;

    public bool getSelected() => _selected;

    public bool getStarDisabled() => _starDisabled;

    public bool getLocked() => _locked;

    public float getScale() => _scale;

    public void setScale(float v)
    {
        _scale = v;
        Scale = new(v);
    }

    public void setFocus(bool v)
    {
        if (v == _isFocused) return;
        _isFocused = v;
        _tweener?.Kill();
        ShowFrame();
        _tweener = v
            ? this.ScaleTo(_scale * FocusGrowth, 0.3f).With(Ease.OutElastic)
            : this.ScaleTo(_scale, 0.1f).With(Ease.Linear);
    }

    public void setSelected(bool v)
    {
        _selected = v;
        if (v) setFocus(false);
        ShowFrame();
        _enable = !v;
    }

    /// <summary>Too dear for what is left of the team's stars.</summary>
    public void setStarDisabled(bool v)
    {
        if (_selected) return;
        _starDisabled = v;
        ShowShade();
        _enable = !v;
    }

    public void setLocked(bool v)
    {
        _locked = v;
        setIconVisible(FaceItemIconType.AD, v);
        ShowShade();
    }

    /// <summary>The pointer or a key has come to the face.</summary>
    public void callHover()
    {
        if (!_enable || !mouseEnabled) return;
        GlobalAudioCtrl.I?.SFX(UISound.SELECT);
        onHover?.Invoke(this);
    }

    public void callClick()
    {
        if (!_enable || !mouseEnabled) return;
        GlobalAudioCtrl.I?.SFX(UISound.CONFRIM);
        onSelect?.Invoke(this);
    }

    public string? getFighterId() => _fighter?.id;

    public FighterBaseParam? getFighter() => _fighter as FighterBaseParam;

    public FZBaseParam? getFZFighter() => _fighter as FZBaseParam;

    /// <summary>Assists cost no stars.</summary>
    public int getFighterStar() => getFighter()?.rank ?? 0;

    public void setFighter(FighterBaseParam? fighter) => Show(fighter, fighter?.fighterName, fighter?.face);

    public void setFighter(FZBaseParam? fighter) => Show(fighter, fighter?.fighterName, fighter?.face);

    public void setFighter(string fighterId, FighterType type)
    {
        if (type == FighterType.FUZHU)
        {
            if (GlobalModel.I.fZModel.GetFZParam(fighterId) is { } assist) setFighter(assist);
        }
        else if (GlobalModel.I.fighterModel.IsExistFighter(fighterId))
        {
            setFighter(GlobalModel.I.fighterModel.GetFighterParam(fighterId));
        }
    }

    /// <summary>Shows nobody.</summary>
    public void clear()
    {
        _fighter = null;
        fighterName = "";
        ShowFace(null);
    }

    public void setIconVisible(FaceItemIconType type, bool visible, ISetIconVisibleMoreAction? moreAction = null)
    {
        if (iconSets.Find(set => set.type == type) is not { } found) return;
        found.icon.ActiveSelf = visible;
        moreAction?.Invoke(found.icon, visible);
    }

    protected override void OnEntered()
    {
        base.OnEntered();
        if (!_isFocused) callHover();
    }

    protected override void OnClicked()
    {
        base.OnClicked();
        callClick();
    }

    protected override void Destroyed() => (onHover, onSelect, _fighter) = (null, null, null);

    /// <param name="state">"idle", "focus", "focus2" or "picked".</param>
    protected virtual void ShowFrame(string state) => _frame?.State = state;

    protected virtual void ShowFace(Picture? face) => _frame?.Face = face;

    private void Show(BaseBaseParam? definition, string? name, Picture? face)
    {
        _fighter = definition;
        if (definition == null)
        {
            Log.Error("FaceItemUI.setFighter :: fighterParam is null");
            return;
        }
        fighterName = name ?? "";
        ShowFace(face);
    }

    private void ShowFrame() => ShowFrame(_selected ? "picked" : _isFocused ? FocusFrame : "idle");

    private void ShowShade() => _frame?.IsShaded = _starDisabled || _locked;
}
