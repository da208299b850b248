using Yearlight.Battle;
using Yearlight.Data.Bindings;
using Yearlight.Data.Effects;
using Yearlight.Data.Events;
using Yearlight.Engine.Models;
using Yearlight.Input.Sources;
using Yearlight.Platform.Input;

namespace Yearlight.Input.Touch;

/// <summary>
/// The controls on a touch screen: player 1's first source in every fight. They show once a finger has touched the window,
/// or when the machine has a touch screen; without them the source answers "no".
/// </summary>
public sealed class ScreenTouchInput : UiNode, IInput, IKeys
{
    private static readonly Vector2 LowerLeft = new(0, 0), LowerRight = new(1, 0), Top = new(0.5f, 1);

    private readonly Fingers _fingers = new();
    private readonly IDevices _devices = GameHost.I.Get<IDevices>();
    private readonly UiNode _panel;
    private readonly UiNode _shade;
    private readonly TouchControl[] _controls;
    private bool _inputEnabled = true;

    public ScreenTouchInput()
    {
        Fills = true;
        _shade = Add(new Image(UiPainter.White, 0, 0) { TakesPointer = true, Colour = Theme.Current.Colour("night"), Alpha = 0.85f, ActiveSelf = false }.Filling());
        _panel = Add(new UiNode { Fills = true, ActiveSelf = false });
        Arrow = new TouchArrow(new TouchDPad(LowerLeft) { HasFourAxes = true }, new TouchJoystick(LowerLeft));
        BtnAttack = new TouchButton(LowerRight, "攻击");
        BtnJump = new TouchButton(LowerRight, "跳");
        BtnDash = new TouchButton(LowerRight, "迅踏");
        BtnSkill = new TouchButton(LowerRight, "技能");
        BtnBisha = new TouchButton(LowerRight, "大招");
        BtnSpecial = new TouchButton(LowerRight, "召唤");
        BtnZeltor = new TouchButton(LowerRight, "变身");
        BtnPause = new TouchButton(Top, "暂停");
        _controls = [Arrow.pad, Arrow.joyPad, BtnAttack, BtnJump, BtnDash, BtnSkill, BtnBisha, BtnSpecial, BtnZeltor, BtnPause];
        _panel.AddAll(_controls);
        _devices.WereRead += ReadFingers;
    }

    public TouchArrow Arrow { get; }
    public TouchButton BtnAttack { get; }
    public TouchButton BtnJump { get; }
    public TouchButton BtnDash { get; }
    public TouchButton BtnSkill { get; }
    public TouchButton BtnBisha { get; }
    public TouchButton BtnSpecial { get; }
    public TouchButton BtnZeltor { get; }
    public TouchButton BtnPause { get; }

    /// <summary>The layout editor shows the controls on every machine.</summary>
    public bool IsEdited { get; set; }

    bool IInput.InputEnabled
    {
        get => IsSteering;
        set => _inputEnabled = value;
    }

    private bool IsSteering => _inputEnabled && GameCtrl.GLOBAL_CONTROL_ABLE;

    /// <summary>What is touched, whether or not the player may steer. Transforming travels as attack and jump.</summary>
    public InputKeyState getCurrentKeyState()
    {
        bool zeltor = BtnZeltor.isOnTouch;
        return new InputKeyState
        {
            W = Arrow.Up, S = Arrow.Down, A = Arrow.Left, D = Arrow.Right,
            J = BtnAttack.isOnTouch || zeltor, K = BtnJump.isOnTouch || zeltor, L = BtnDash.isOnTouch,
            U = BtnSkill.isOnTouch, I = BtnBisha.isOnTouch, O = BtnSpecial.isOnTouch,
        };
    }

    public bool Asks(InputQuery query) => query == InputQuery.pause ? BtnPause.isOnTouch : IsSteering && KeyRules.Touch.Fits(query, this);

    public bool IsHold(FighterHoldInputType type) => IsSteering && KeyRules.IsHold(type, this);

    public bool Skip() => BtnAttack.isOnTouch || BtnPause.isOnTouch;

    public bool IsHeld(FighterKey key) => key switch
    {
        FighterKey.W => Arrow.Up,
        FighterKey.S => Arrow.Down,
        FighterKey.A => Arrow.Left,
        FighterKey.D => Arrow.Right,
        FighterKey.J => BtnAttack.isOnTouch,
        FighterKey.K => BtnJump.isOnTouch,
        FighterKey.L => BtnDash.isOnTouch,
        FighterKey.U => BtnSkill.isOnTouch,
        FighterKey.I => BtnBisha.isOnTouch,
        FighterKey.O => BtnSpecial.isOnTouch,
        _ => BtnZeltor.isOnTouch,
    };

    /// <summary>Both direction controls, then the buttons.</summary>
    public IReadOnlyList<TouchControl> GetAllInputs() => _controls;

    /// <summary>Lays the controls out as the player saved it, or as the game has it.</summary>
    public void ReloadSet()
    {
        ScreenInputSetParam own = GlobalModel.I.gameSettingModel.screenInput;
        UpdateBySet(own is { Enable: true } ? own : GlobalModel.I.screenInputSetModel.defaultInputSet);
    }

    public void UpdateBySet(ScreenInputSetParam set)
    {
        Arrow.ArrowType = set.arrowType;
        foreach ((TouchControl control, ScreenInputSetVO? place) in PlacesOf(set)) setPosAndSize(control, place);
    }

    /// <summary>Writes the controls' places into a layout.</summary>
    public void SaveTo(ScreenInputSetParam set)
    {
        set.arrowType = Arrow.ArrowType;
        foreach ((TouchControl control, ScreenInputSetVO place) in PlacesOf(set))
            (place.size, place.offset, place.alpha) = (control.CustomSize, control.anchorOffet, control.CustomAlpha);
    }

    void IInput.Shake(ShakeStrengh strengh) { }

    void IInput.render() { }

    /// <summary>The controls serve the next fight too.</summary>
    void IInput.Destroy() { }

    /// <summary>By now the game's data and the player's settings are there.</summary>
    protected override void Started() => ReloadSet();

    protected override void DisplayFrame()
    {
        _shade.ActiveSelf = IsEdited;
        _panel.ActiveSelf = IsEdited || _devices.Touch.IsPresent;
    }

    protected override void Destroyed() => _devices.WereRead -= ReadFingers;

    private static void setPosAndSize(TouchControl control, ScreenInputSetVO? place)
    {
        if (place == null)
        {
            Log.Warning("setPosAndSize fail :: null");
            return;
        }
        (control.CustomSize, control.anchorOffet, control.CustomAlpha) = (place.size, place.offset, place.alpha);
    }

    private (TouchControl Control, ScreenInputSetVO Place)[] PlacesOf(ScreenInputSetParam set) =>
    [
        (Arrow.pad, set.arrowSet), (Arrow.joyPad, set.joystickSet), (BtnAttack, set.attckSet), (BtnJump, set.jumpSet), (BtnDash, set.dashSet),
        (BtnSkill, set.skillSet), (BtnBisha, set.bishaSet), (BtnSpecial, set.specialSet), (BtnZeltor, set.zeltorSet), (BtnPause, set.paueSet),
    ];

    /// <summary>Before the fixed steps of the frame: a touch reaches the next logic frame.</summary>
    private void ReadFingers()
    {
        _fingers.Read(_devices.Touch);
        foreach (TouchControl control in _controls)
        {
            if (control.IsActive && !IsEdited) control.Update(_fingers);
            else control.Release();
        }
    }
}
