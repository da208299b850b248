using Yearlight.App.Kit;
using Yearlight.App.Kit.Dialogs;
using Yearlight.App.Kit.Effects;
using Yearlight.Data.Fighters;
using Yearlight.Data.Stages;
using Yearlight.Engine.Models;
using Yearlight.Engine.Run;
using Yearlight.Engine.Sound;
using Yearlight.Input.Menus;
using Yearlight.Platform.Loop;
using Yearlight.Platform.Tweening;

namespace Yearlight.App.Selection;

/// <summary>The stages in a ring: the chosen one large in the middle, its neighbours at its sides.</summary>
public sealed class MapSelect : UiNode
{
    private const int Neighbours = 3;
    private const float FadeIn = 0.3f, ArrowShake = 5, NamePop = -0.2f, RestBeforeFetch = 0.4f;

    private readonly Image centerImg, leftArrow, rightArrow;
    private readonly UiNode mapNameBox, _middle, _picks;
    private readonly Text mapNameTxt, _intro;
    private readonly List<MapItem> leftMapItems = [], rightMapItems = [];
    private readonly UiClips aniamtor;
    private List<MapBaseParam> _allMaps = [];
    private int _currentIndex;
    private MenuInput? _menuInput;
    private Routine? _fetching;

    public MapSelect()
    {
        Size = Canvas.Standard;
        Add(new Backdrop("ground") { TakesPointer = true });
        for (int k = Neighbours - 1; k >= 0; k--)
        {
            leftMapItems.Insert(0, AddNeighbour(-1, k));
            rightMapItems.Insert(0, AddNeighbour(1, k));
        }
        _middle = Add(new UiNode().At(266, 122, 748, 360));
        centerImg = _middle.Add(new Image(null, 748, 360) { Lean = 360 * Theme.Current.Lean, Fit = Fit.Cover });
        _middle.Add(new Image("stage-focus").Filling());
        leftArrow = Add(new Image("arrow-left").At(236, 268, 52, 72).OnClick(goPrev));
        rightArrow = Add(new Image("arrow-right").At(992, 268, 52, 72).OnClick(goNext));
        mapNameBox = Add(new UiNode().At(470, 452, 460, 64));
        mapNameBox.Add(new Image("caption").Filling());
        mapNameTxt = mapNameBox.Add(new Text("", "title", "white", 0.5f) { MaxWidth = 310 }.Rimmed().At(170, 31));
        _intro = Add(new Text("", "body", "bone", 0.5f).Rimmed().At(640, 540));
        _picks = Add(new UiNode().At(0, 0, 1280, 720));
        Add(new ButtonFace("开战", "m", align: 0.5f) { Look = ButtonLook.Focus, TakesPointer = true }.At(550, 590, 180, 52).OnClick(selectMapOK));
        aniamtor = Add(new UiClips());
        aniamtor["fadin"] = new UiClip(FadeIn, Pose);
        ActiveSelf = false;
    }

    /// <summary>A stage was confirmed.</summary>
    public event Action? onSelectFinish;

    /// <param name="left">Who fights there, shown below.</param>
    public void show(IReadOnlyList<FighterBaseParam> left, IReadOnlyList<FighterBaseParam> right)
    {
        _menuInput ??= new MenuInput(GlobalModel.I.gameSettingModel.P1Input, 1);
        _menuInput.enable = true;
        MapModel model = GlobalModel.I.mapModel;
        _allMaps = model.getMapByIds(GlobalModel.I.gameSelectModel.mapSelects) is { Count: > 0 } chosen ? chosen : [.. model.GetAllMapParams().OrderBy(map => map.sort)];
        ShowPicks(left, right);
        ActiveSelf = true;
        selectMap(0);
        aniamtor.Play("fadin");
    }

    public void hide() => ActiveSelf = false;

    public void selectMap(int index)
    {
        if (_allMaps.Count == 0) return;
        _currentIndex = index;
        MapBaseParam map = _allMaps[index];
        centerImg.Picture = map.thumb;
        mapNameTxt.Content = map.mapName;
        _intro.Content = map.intro;
        for (int k = 0; k < Neighbours; k++)
        {
            rightMapItems[k].setData(getNextData(index + k));
            leftMapItems[k].setData(getPrevData(index - k));
            rightMapItems[k].shake(k + 1);
            leftMapItems[k].shake(k + 1);
        }
        UIEffectUtil.Pop(mapNameBox, NamePop);
        _fetching?.Stop();
        _fetching = Delay(RestBeforeFetch, () => FetchAhead.Stage(map.id));
    }

    public void selectMap(MapBaseParam? map)
    {
        if (map != null && _allMaps.IndexOf(map) is >= 0 and var index) selectMap(index);
    }

    public void goPrev()
    {
        selectMap(leftMapItems[0].getData());
        GlobalAudioCtrl.I?.SFX(UISound.SELECT);
        UIEffectUtil.Shake(leftArrow, -ArrowShake, 0);
    }

    public void goNext()
    {
        selectMap(rightMapItems[0].getData());
        GlobalAudioCtrl.I?.SFX(UISound.SELECT);
        UIEffectUtil.Shake(rightArrow, ArrowShake, 0);
    }

    public void selectMapOK()
    {
        if (_allMaps.Count == 0) return;
        _menuInput?.enable = false;
        GlobalAudioCtrl.I?.SFX(UISound.CONFRIM);
        GameRunModel.I.fightModeData.mapSelect = _allMaps[_currentIndex];
        onSelectFinish?.Invoke();
    }

    public MapBaseParam getNextData(int index) => At(index + 1);

    public MapBaseParam getPrevData(int index) => At(index - 1);

    protected override void DisplayFrame()
    {
        if (_menuInput is not { enable: true } keys || DialogManager.I?.IsShowingDialog() == true) return;
        if (keys.Left()) goPrev();
        if (keys.Right()) goNext();
        if (keys.Confirm()) selectMapOK();
    }

    protected override void Destroyed()
    {
        _menuInput?.Destroy();
        (_menuInput, onSelectFinish) = (null, null);
    }

    /// <summary>The stages form a ring, however few they are.</summary>
    private MapBaseParam At(int index) => _allMaps[(index % _allMaps.Count + _allMaps.Count) % _allMaps.Count];

    private MapItem AddNeighbour(int side, int k)
    {
        const float width = 229, height = 110;
        float middle = 640 + side * (468 + k * 118);
        return Add(new MapItem(this, width, height, 0.6f - k * 0.12f).At(middle - width / 2, 292 + k * 12));
    }

    private void ShowPicks(IReadOnlyList<FighterBaseParam> left, IReadOnlyList<FighterBaseParam> right)
    {
        _picks.DestroyChildren();
        for (int i = 0; i < left.Count; i++) _picks.Add(new FaceFrame("m") { Face = left[i].face }.At(30 + i * 88, 584));
        UiNode mirrored = _picks.Add(new UiNode { Scale = new(-1, 1) }.At(0, 0, 1280, 720));
        for (int i = 0; i < right.Count; i++) mirrored.Add(new FaceFrame("m") { Face = right[i].face }.At(30 + i * 88, 584));
    }

    private void Pose(float time)
    {
        float shown = Ease.OutCubic.At(time / FadeIn);
        Alpha = shown;
        _middle.Scale = new(0.9f + 0.1f * shown);
    }
}
