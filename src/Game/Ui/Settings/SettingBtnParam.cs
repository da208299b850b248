using Yearlight.App.Kit.Focus;
using Yearlight.Engine;
using Yearlight.Player.Saves;
using static Yearlight.Ui.Settings.SettingItemType;

namespace Yearlight.Ui.Settings;

/// <summary>All settings that a player can change, by tabs.</summary>
public static class SettingBtnParam
{
    /// <summary>New rows for a dialog, without those of other editions.</summary>
    public static List<SettingGroupVO> settingList =>
    [
        Group("对战",
            new("电脑强度", "comLevel", Buttons) { btnGroupData = Choices("1", "2", "3", "4", "5", "6") },
            new("回合时间", "roundTime", Buttons) { btnGroupData = [.. Choices("30", "60", "99"), new("无限", "0")] },
            new("生命倍率", "lifeRate", Buttons) { btnGroupData = [new("1 倍", "1"), new("2 倍", "2"), new("3 倍", "3")] },
            new("限制无限连击", "infinite", Switch)),
        Group("声音",
            new("总音量", "mainVolume", Volume), new("音乐", "bgmVolume", Volume),
            new("音效", "sfxVolume", Volume), new("语音", "voiceVolume", Volume)),
        Group("画面",
            new("特效", "effectLevel", Buttons)
            {
                btnGroupData =
                [
                    new("极低", EffectLevel.VERY_LOW), new("低", EffectLevel.LOW), new("中", EffectLevel.MEDIUM),
                    new("高", EffectLevel.HIGH), new("很高", EffectLevel.VERY_HIGH), new("最佳", EffectLevel.BEST),
                ],
            },
            new("分辨率", "resolution", Resolution) { needConfirm = true, autoRecover = true },
            new("全屏", "fullScreen", Switch),
            new("帧率", "frameRate", Buttons) { btnGroupData = [.. Choices("30", "60", "120", "144"), new("不限", "0")] },
            new("画面比例", "screenRatio", Buttons) { btnGroupData = [new("自动", "AUTO"), .. Choices("4:3", "16:9", "21:9")] },
            new("画面增强", "graphicStrengh", Switch)),
        Group("操作",
            new("键盘", "", Buttons) { btnGroupData = [new("1P 按键", "keysetP1"), new("2P 按键", "keysetP2")] },
            new("手柄", "", Buttons) { btnGroupData = [new("1P 按钮", "joysetP1"), new("2P 按钮", "joysetP2")] },
            new("触屏", "", Buttons) { btnGroupData = [new("摆放按键", "screenInput")] },
            new("手柄震动", "shake", Switch)),
    ];

    /// <summary>Whether this edition has the row.</summary>
    public static bool checkSettingPlatform(IReadOnlyList<PublishConst.TargetPlatform>? platforms) =>
        platforms is not { Count: > 0 } || platforms.Contains(PublishConst.TargetPlatform.ANDROID);

    private static SettingGroupVO Group(string name, params SettingDataVO[] rows) => new(name, [.. rows.Where(row => checkSettingPlatform(row.targetPlatforms))]);

    private static FocusBtnData[] Choices(params string[] values) => Array.ConvertAll(values, static value => new FocusBtnData(value, value));
}
