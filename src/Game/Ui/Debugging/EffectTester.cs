using Yearlight.Battle.Effects;
using Yearlight.Data.Effects;
using Yearlight.Data.Fighters;
using Yearlight.Platform.Input;

namespace Yearlight.Ui.Debugging;

/// <summary>
/// Plays the effects of hits and guards in the fight that runs, for who draws them ("--effects"):
/// A and D choose one, W and S the kind, the mouse buttons play it to the right and to the left.
/// </summary>
public sealed class EffectTester : UiNode
{
    private static readonly HitType[] HitTypes =
    [
        HitType.Slash, HitType.SlashMedium, HitType.SlashHeady, HitType.Punch, HitType.PunchMedium, HitType.PunchHeavy,
        HitType.Magic, HitType.MagicMedium, HitType.MagicHeavy, HitType.Fire, HitType.Ice, HitType.Thunder, HitType.Catch,
    ];

    private static readonly (string Name, Func<EffectDefine, HitType, EffectParam?> Find)[] EffectTypes =
        [("hit", static (define, type) => define.getHitEffect(type)), ("defense", static (define, type) => define.getDefenseEffect(type))];

    private readonly Text _curNameText;
    private int _currentIndex, _currentTypeIndex;

    public EffectTester()
    {
        this.Filling();
        _curNameText = Add(new Text("", "label", "white", 0.5f).Rimmed().At(640, 190));
        UITester keys = Add(new UITester());
        keys.onUp += () => setEffectType(_currentTypeIndex - 1);
        keys.onDown += () => setEffectType(_currentTypeIndex + 1);
        keys.onLeft += () => setCurrent(_currentIndex - 1);
        keys.onRight += () => setCurrent(_currentIndex + 1);
    }

    /// <summary>What a click plays; nothing when the fight has no effect for it.</summary>
    public EffectParam? CurrentEffect => EffectCtrl.DEFINE is { } define ? EffectTypes[_currentTypeIndex].Find(define, HitTypes[_currentIndex]) : null;

    public void setEffectType(int index) => (_currentTypeIndex, _currentIndex) = (formatIndex(index, EffectTypes.Length), 0);

    public void setCurrent(int index) => _currentIndex = formatIndex(index, HitTypes.Length);

    /// <summary>Both ends lead to the other one.</summary>
    public static int formatIndex(int index, int count)
    {
        Log.Info($"{index}/{count}");
        return index >= count ? 0 : index < 0 ? count - 1 : index;
    }

    protected override void DisplayFrame()
    {
        Pointer pointer = GameHost.I.Get<IDevices>().Pointer;
        _curNameText.Content = $"{EffectTypes[_currentTypeIndex].Name} : {HitTypes[_currentIndex]} : {CurrentEffect?.id ?? "NULL"}";
        if (pointer.Left.WentDown) Play(1);
        if (pointer.Right.WentDown) Play(-1);
    }

    private void Play(int direction)
    {
        if (CurrentEffect is { } effect) EffectCtrl.I?.doEffect(EffectRunType.NORMAL, effect, Vector3.Zero, direction, null, -1);
    }
}
