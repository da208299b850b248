using Yearlight.Data.Bindings;
using Yearlight.Engine.Models;
using Yearlight.Input.Bindings;
using Yearlight.Platform.Input;

namespace Yearlight.Ui.Bindings;

/// <summary>Changes the buttons of a player's pad; its directions are fixed.</summary>
public sealed class JoySetDialog() : BindingDialog<JoyInputSetVO>("手柄设置", KeySetItemType.GAME_PAD)
{
    protected override IReadOnlyList<BindingField<JoyInputSetVO>> Fields { get; } =
    [
        new("J", "取消/攻击", static set => set.attack, static (set, path) => set.attack = path),
        new("K", "确定/跳", static set => set.jump, static (set, path) => set.jump = path),
        new("L", "取消/迅踏", static set => set.dash, static (set, path) => set.dash = path),
        new("U", "前一页/技能", static set => set.skill, static (set, path) => set.skill = path),
        new("I", "后一页/大招", static set => set.bisha, static (set, path) => set.bisha = path),
        new("O", "招唤/焰魄爆发/移形术", static set => set.special, static (set, path) => set.special = path),
        new("P", "岳启/变身", static set => set.zeltor, static (set, path) => set.zeltor = path),
    ];

    protected override JoyInputSetVO RecordOf(InputSetParam player) => player.joySet;

    protected override InputActionMap? MapOf(int player) => InputNSManager.I?.getPadInputActionMapByPlayer(player);

    protected override void Override(InputActionMap? map, JoyInputSetVO record) => InputNSManager.I?.OverrideByJoySetting(map, record);

    protected override void SetDefault(JoyInputSetVO record, int player) => record.setFrom(GlobalModel.I.defaultConfigModel.GamePadSet);
}
