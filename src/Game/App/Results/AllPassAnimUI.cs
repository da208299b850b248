using Yearlight.App.Kit;
using Yearlight.App.Kit.Transitions;
using Yearlight.Engine.Run;
using Yearlight.Engine.Sound;
using Yearlight.Input.Menus;
using Yearlight.Platform.Loop;
using Yearlight.Platform.Tweening;

namespace Yearlight.App.Results;

/// <summary>The end of an arcade run: the view climbs the tower, the winners light its lamp, the makers are named.</summary>
public sealed class AllPassAnimUI : MenuScreen
{
    private const float Length = 26, Climb = 9, CreditsFrom = 11, Cover = 5, QuickCover = 3;

    private static readonly (float From, float To, string Line)[] Story =
    [
        (1.5f, 4.5f, "鼓声停了，潮水也停了。"),
        (5, 8, "两岸的人都抬起头，看那盏烧了一年、就要熄的灯。"),
        (8.5f, 11.5f, "今年，由你来点亮它。"),
    ];

    private readonly Transform _eye;
    private readonly Action _end;
    private readonly Task _scenery;
    private readonly UiClips _clips;
    private readonly Image _light;
    private readonly Shade _glow, _dusk, _night;
    private readonly ResultFigures _figures;
    private readonly Text _line;
    private readonly CreditsRoll _credits;
    private bool _hasEnded;

    /// <param name="eye">The camera that looks at the tower.</param>
    /// <param name="scenery">Completes when the tower can be drawn.</param>
    public AllPassAnimUI(Transform eye, Action end, Task? scenery = null)
    {
        (_eye, _end, _scenery) = (eye, end, scenery ?? Task.CompletedTask);
        Size = Canvas.Standard;
        _light = Add(new Image("ring").Middle(-390, 20).Sized(520, 520));
        _glow = Add(new Shade(new Colour(1, 0.78f, 0.36f, 1)));
        _dusk = Add(new Shade(new Colour(0.03f, 0.03f, 0.1f, 1)));
        _figures = Add(new ResultFigures(GameRunModel.I.fightModeData.playerGroup.fighterSelects ?? []));
        _credits = Add(new CreditsRoll());
        _line = Add(new Text("", "heading", "white", 0.5f).Rimmed().Middle(0, -250));
        _night = Add(new Shade(Colour.Black));
        Add(new KeyBar((MenuKey.Confirm, "跳过")));
        _clips = Add(new UiClips());
        _clips["ending"] = new UiClip(Length, Pose).At(0.5f, StartBGM).AtEnd(onAnimateFinish);
        TakesPointer = true;
    }

    public bool isSkiped { get; private set; }

    public void Skip()
    {
        if (isSkiped) return;
        isSkiped = true;
        Finish(QuickCover);
    }

    protected override void Started()
    {
        LoadAhead.AllOf(_figures);
        GlobalAudioCtrl.I?.Voice("congratulations");
        Pose(0);
        Begin().Report("Waiting for the pictures of the ending");
        AtEnd(() =>
        {
            if (!_hasEnded) AllPassEndUI.PayUnseen();
        });
    }

    protected override void ReadKeys(MenuInput keys)
    {
        if (keys.Confirm() | keys.Exit()) Skip();
    }

    protected override void OnClicked() => Skip();

    /// <summary>The night lifts when there is something to see.</summary>
    private async Task Begin()
    {
        await Task.WhenAny(_scenery);       // a damaged picture never comes
        if (Exists && !IsLeaving) _clips.Play("ending");
    }

    private static void StartBGM() => GlobalAudioCtrl.I?.BGM("GAMEND");

    private void onAnimateFinish()
    {
        if (!isSkiped) Finish(Cover);
    }

    private void Finish(float seconds)
    {
        Leave();
        GlobalUI.I!.transUI.transOut(TransType.DARK, seconds, () =>
        {
            _hasEnded = true;
            _end();
        });
    }

    private void Pose(float time)
    {
        float climbed = Ease.InOutQuad.Between(time, 0, Climb), lit = Ease.OutCubic.Between(time, Climb - 0.3f, Climb + 1.2f);
        _eye.LocalPosition = _eye.LocalPosition with { Y = 3.2f + 4.5f * climbed };
        _night.Alpha = 1 - Ease.OutCubic.Between(time, 0, 2);
        _light.Alpha = lit;
        _light.Scale = new(0.6f + 0.4f * lit);
        _glow.Alpha = 0.75f * (lit - Ease.OutCubic.Between(time, Climb + 0.2f, Climb + 2.5f));
        _dusk.Alpha = 0.5f * Ease.InOutQuad.Between(time, CreditsFrom, CreditsFrom + 2);       // the names stay readable before the sunset
        _figures.Enter(time - Climb);
        RollCredits(Math.Clamp((time - CreditsFrom) / (Length - CreditsFrom), 0, 1));
        ShowLine(time);
    }

    /// <summary>From below the window to above it, however high it is.</summary>
    private void RollCredits(float share)
    {
        float more = (UiHost.I.CanvasSize.Y - Size.Y) / 2;
        _credits.At(660, float.Lerp(Size.Y + more, -_credits.Size.Y - more, share));
    }

    private void ShowLine(float time)
    {
        foreach ((float from, float to, string line) in Story)
        {
            if (time < from || time > to) continue;
            _line.Content = line;
            _line.Alpha = MathF.Min(1, MathF.Min(time - from, to - time) * 2);
            return;
        }
        _line.Alpha = 0;
    }
}
