using Yearlight.App.Kit;
using Yearlight.App.Kit.Dialogs;
using Yearlight.Data.Fighters;
using Yearlight.Engine.Models;
using Yearlight.Platform.Tweening;
using Yearlight.Player.Ads.Adapters;
using Yearlight.Ui.Account;

namespace Yearlight.Ui.Activities.Ads;

/// <summary>A fighter in the lantern's light and a few words of his: some seconds long, then it goes by itself and pays.</summary>
public sealed class LanternDialog : DialogBase
{
    private const float Seconds = 4, BarLength = 820;

    private readonly PortraitSlab _figure;
    private readonly Text _name, _intro, _words;
    private readonly Image _bar;
    private IRewardedAdListener? _listener;
    private FighterBaseParam? _shown;
    private float _time;
    private bool _hasPaid;

    public LanternDialog() : base(920, 520)
    {
        _figure = Add(new PortraitSlab(430, 330).At(34, 62));
        _name = Add(new Text("", "title", "flame").Rimmed().At(470, 110));
        _intro = Add(new Text("", "body", "bone") { UpAlign = 1 }.At(470, 150, 400, 0));
        _words = Add(new Text("", "heading", "lamp") { MaxWidth = 400 }.At(446, 350));
        Add(new Text("本机版没有广告，只有这盏灯影，看完就好。", "note", "mist", 0.5f).At(460, 424));
        Add(new Button("不看了", "s", align: 0.5f).At(770, 22, 116, 36).OnClick(Close));
        Add(new Image("progress").At(50, 450, BarLength, 22));
        _bar = Add(new Image("progress-fill").At(50, 450, BarLength, 22));
    }

    public override (MenuKey Key, string What)[] KeyHints => [(MenuKey.Cancel, "不看了")];

    /// <summary>Begins a picture; one that runs goes on, for whoever waits now.</summary>
    public void Play(IRewardedAdListener listener)
    {
        _listener = listener;
        DialogManager.I?.ShowDialog(this);
    }

    public override void BeforeShow()
    {
        (_time, _hasPaid) = (0, false);
        _bar.Part = _words.Alpha = 0;
        _shown = ListUtils.GetRandomInList(GlobalModel.I.fighterModel.getSelectList(), _shown == null ? [] : [_shown]);
        _figure.Show(_shown?.avatar);
        _name.Content = _shown?.fighterName ?? "";
        _intro.Content = _shown?.intro ?? "";
        _words.Content = ListUtils.GetRandomInList(_shown?.winWords) is { } said ? $"“{said}”" : "";
    }

    public override void render()
    {
        _time += GameHost.I.Clock.DisplayDelta;
        _bar.Part = Math.Min(1, _time / Seconds);
        _words.Alpha = Ease.OutCubic.Between(_time, 1.2f, 1.8f);
        if (_time < Seconds) return;
        _hasPaid = true;
        _listener?.OnVideoEnd("");
        _listener?.OnReward("", 1);
        Close();
    }

    public override void renderInput()
    {
        if (IsCancelled(menuInput)) Close();
    }

    public override void BeforeClose()
    {
        base.BeforeClose();
        if (!_hasPaid) _listener?.OnError("closed", "灯影没有看完");
        _listener?.OnClose("");
    }

    public override void AfterClose() => _figure.Show(null);
}
