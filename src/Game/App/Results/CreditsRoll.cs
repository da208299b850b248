namespace Yearlight.App.Results;

/// <summary>Who and what made the game, as a column that may roll.</summary>
public sealed class CreditsRoll : UiNode
{
    private const float Width = 560, Title = 34, Line = 40, Gap = 30;

    private static readonly (string Title, string[] Names)[] Credits =
    [
        ("岁灯 YEARLIGHT", ["两族相争，只为点亮海峡一年"]),
        ("海潮之民", ["塞卢姆 · 塔沃 · 奈琳 · 博鲁姆", "索尔薇 · 奥妲"]),
        ("渡鸦之民", ["拉斯克 · 蒂卡 · 伊丝拉 · 莫尔弗", "达布 · 克蕾丝"]),
        ("字体", ["得意黑 Smiley Sans", "思源黑体 Noto Sans CJK"]),
        ("窗口与画面", ["MonoGame"]),
        ("谢谢", ["每一个打到最后的人"]),
    ];

    public CreditsRoll()
    {
        float y = 0;
        foreach ((string title, string[] names) in Credits)
        {
            Add(new Text(title, "label", "lamp", 0.5f).Rimmed().At(Width / 2, y + Title / 2));
            y += Title;
            foreach (string name in names)
            {
                Add(new Text(name, "menu", "white", 0.5f).Rimmed().At(Width / 2, y + Line / 2));
                y += Line;
            }
            y += Gap;
        }
        Size = new(Width, y);
    }
}
