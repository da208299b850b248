using Yearlight.Data.Bindings;
using Yearlight.Engine.Events;
using Yearlight.Engine.Models;
using Yearlight.Engine.Settings;
using Yearlight.Input.Bindings;

namespace Yearlight.App.Kit;

/// <summary>The strip at the lower edge that names the keys, as the player has set them, or the buttons of his pad.</summary>
public sealed class KeyBar : UiNode
{
    private const float Height = 44, Right = 40, BetweenPlayers = 48;

    private readonly (MenuKey Key, string What)[] _hints;
    private bool? _showsPad;

    public KeyBar(params (MenuKey Key, string What)[] hints)
    {
        _hints = hints;
        Size = new(Canvas.Standard.X, Height);
        this.AtEdge(0.5f, 0);
    }

    /// <summary>Lies over another strip, which must not shine through.</summary>
    public bool CoversAnother { get; init; }

    /// <summary>What player 2's keys do, when two choose at the same time at one keyboard. Escape is there for both, and named once.</summary>
    public (MenuKey Key, string What)[] HintsOf2 { get; init; } = [];

    /// <summary>What the player presses to confirm, as a word in a sentence.</summary>
    public static string ConfirmKey => ShowsPads ? InputNsUtil.GetInputName(GlobalModel.I.gameSettingModel.P1Input.joySet.jump) : KeysOf(MenuKey.Confirm, GlobalModel.I.gameSettingModel.P1Input.keySet)[0];

    /// <summary>The player holds a pad: its buttons are named instead of keys.</summary>
    public static bool ShowsPads => InputNSManager.I?.getInputDeviceType() == InputNSManager.InputDeviceType.GamePad;

    protected override void Started() => UIEvent.listen(OnUIEvent);

    protected override void Destroyed() => UIEvent.unListen(OnUIEvent);

    protected override void DisplayFrame()
    {
        bool pad = ShowsPads;
        if (_showsPad == pad) return;
        _showsPad = pad;
        Rebuild(pad);
    }

    /// <summary>The keys may have changed.</summary>
    private void OnUIEvent(UIEventType type)
    {
        if (type == UIEventType.SETTING_UPDATE) _showsPad = null;
    }

    private void Rebuild(bool pad)
    {
        DestroyChildren();
        if (CoversAnother) Add(new Image(UiPainter.White, 0, 0) { Colour = Theme.Current.Colour("night/90") }.Across(0, Height));
        Add(new Image("keybar").Across(0, Height));
        GameSettingModel settings = GlobalModel.I.gameSettingModel;
        bool isForTwo = HintsOf2.Length > 0;
        float x = Size.X - Right;
        if (isForTwo) x = NamePlayer("tag-2p", Lay([.. HintsOf2.Where(static hint => hint.Key != MenuKey.Exit)], settings.P2Input, false, x)) - BetweenPlayers;
        x = Lay(_hints, settings.P1Input, pad && !isForTwo, x);
        if (isForTwo) NamePlayer("tag-1p", x);
    }

    /// <summary>From the right to the left; answers where the next thing may end.</summary>
    private float Lay((MenuKey Key, string What)[] hints, InputSetParam player, bool pad, float x)
    {
        foreach ((MenuKey key, string what) in hints.Reverse())
        {
            Text label = Add(new Text(what, "tag"));
            x -= label.TextSize.X;
            label.At(x, 22);
            x -= 8;
            foreach (string name in (pad ? ButtonsOf(key, player.joySet) : KeysOf(key, player.keySet)).Reverse())
            {
                Image cap = pad && name.StartsWith("pad-", StringComparison.Ordinal) ? Add(new Image(name)) : Add(new KeyCap(name));
                x -= cap.Size.X;
                cap.At(x, 8 + (28 - cap.Size.Y) / 2);
                x -= 4;
            }
            x -= 22;
        }
        return x;
    }

    private float NamePlayer(string tag, float x)
    {
        Image name = Add(new Image(tag));
        name.At(x -= name.Size.X, 8 + (28 - name.Size.Y) / 2);
        return x;
    }

    private static string[] KeysOf(MenuKey key, InputSetVO keys) => key switch
    {
        MenuKey.Move => [NameOf(keys.up), NameOf(keys.down), NameOf(keys.left), NameOf(keys.right)],
        MenuKey.UpDown => [NameOf(keys.up), NameOf(keys.down)],
        MenuKey.LeftRight => [NameOf(keys.left), NameOf(keys.right)],
        MenuKey.Confirm => [NameOf(keys.attack)],
        MenuKey.Cancel => [NameOf(keys.jump)],
        MenuKey.Pages => [NameOf(keys.skill), NameOf(keys.bisha)],
        MenuKey.Setting => [NameOf(keys.special)],
        MenuKey.Enter => ["Enter"],
        _ => ["Esc"],
    };

    /// <summary>All of a player's keys for something: not every keyboard has a number pad.</summary>
    private static string NameOf(string paths) => InputNsUtil.GetInputName(paths);

    private static string[] ButtonsOf(MenuKey key, JoyInputSetVO buttons) => key switch
    {
        MenuKey.Move => ["pad-cross-all"],
        MenuKey.UpDown => ["pad-cross-updown"],
        MenuKey.LeftRight => ["pad-cross-leftright"],
        MenuKey.Confirm or MenuKey.Enter => [ButtonOf(buttons.jump)],
        MenuKey.Cancel or MenuKey.Exit => [ButtonOf(buttons.dash)],
        MenuKey.Pages => [ButtonOf(buttons.skill), ButtonOf(buttons.bisha)],
        MenuKey.GiveUp => ["Menu"],
        _ => [ButtonOf(buttons.special)],
    };

    /// <summary>The picture of a button, or its name when there is none.</summary>
    private static string ButtonOf(string path) => path[(path.LastIndexOf('/') + 1)..] switch
    {
        "buttonSouth" => "pad-down",
        "buttonEast" => "pad-right",
        "buttonWest" => "pad-left",
        "buttonNorth" => "pad-up",
        "leftShoulder" => "pad-LB",
        "rightShoulder" => "pad-RB",
        "leftTrigger" => "pad-LT",
        "rightTrigger" => "pad-RT",
        _ => InputNsUtil.GetInputName(path),
    };
}
