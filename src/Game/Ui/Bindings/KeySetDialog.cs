using Yearlight.Data.Bindings;
using Yearlight.Engine.Models;
using Yearlight.Input.Bindings;
using Yearlight.Platform.Input;

namespace Yearlight.Ui.Bindings;

/// <summary>Changes a player's keys.</summary>
public sealed class KeySetDialog() : BindingDialog<InputSetVO>("键盘设置", KeySetItemType.KEY)
{
    protected override IReadOnlyList<BindingField<InputSetVO>> Fields { get; } =
    [
        new("W", "上", static set => set.up, static (set, path) => set.up = path),
        new("S", "下", static set => set.down, static (set, path) => set.down = path),
        new("A", "左", static set => set.left, static (set, path) => set.left = path),
        new("D", "右", static set => set.right, static (set, path) => set.right = path),
        new("J", "确定/攻击", static set => set.attack, static (set, path) => set.attack = path),
        new("K", "取消/跳", static set => set.jump, static (set, path) => set.jump = path),
        new("L", "迅踏", static set => set.dash, static (set, path) => set.dash = path),
        new("U", "前一页/技能", static set => set.skill, static (set, path) => set.skill = path),
        new("I", "后一页/大招", static set => set.bisha, static (set, path) => set.bisha = path),
        new("O", "招唤/焰魄爆发/移形术", static set => set.special, static (set, path) => set.special = path),
        new("P", "岳启/变身", static set => set.zeltor, static (set, path) => set.zeltor = path),
    ];

    protected override InputSetVO RecordOf(InputSetParam player) => player.keySet;

    protected override InputActionMap? MapOf(int player) => InputNSManager.I?.getKeyInputActionMapByPlayer(player);

    protected override void Override(InputActionMap? map, InputSetVO record) => InputNSManager.I?.OverrideByKeySetting(map, record);

    protected override void SetDefault(InputSetVO record, int player)
    {
        DefaultConfigModel usual = GlobalModel.I.defaultConfigModel;
        record.setFrom(player == 1 ? usual.P1InputKeySet : usual.P2InputKeySet);
    }
}
