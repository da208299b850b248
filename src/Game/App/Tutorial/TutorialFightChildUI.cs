using Yearlight.App.Kit;

namespace Yearlight.App.Tutorial;

/// <summary>The slab below the clock that holds the pages, and one light for each of them. The floor stays free for whoever is thrown on it.</summary>
public sealed class TutorialFightChildUI : UiNode
{
    private const float Width = 880, Height = 84, FromEdge = 122, LightStep = 17;

    private readonly List<Image> _lights = [];
    private bool _showsPad;

    public TutorialFightChildUI()
    {
        this.Sized(Width, Height).Around(0.5f, 1).Anchor = new(0.5f, 1);
        Position = new(0, -FromEdge);
        Add(new Image("panel").Filling());
        Add(STEPS.Filling());
        STEPS.AddAll(
            new TutorialPage("move", "移动", "A / D", "灯在前方。先走几步，熟悉脚下的路。"),
            new TutorialPage("jump", "跳跃", "K", "轻轻一按就能跃起，空中还能再跳一次。"),
            new TutorialPage("dash", "迅踏", "L", "一瞬间冲出数步，追击、脱身都靠它。被打飞时，落地一刻按下即可翻身。"),
            new TutorialPage("attack", "普通攻击", "J J J J J", "走近对手，松开方向键，连按或按住，五击一气呵成。"),
            new TutorialPage("defense", "防御", "S", "按住不放，挡下来自前方的攻击。"),
            new TutorialPage("zhao", "技能", "U", "不耗气。打中之后，还能接上大招。"),
            new TutorialPage("bisha", "大招", "I", "每次用去一格气。打中、挨打都会攒气；练习时，站定片刻就会回满。"),
            new TutorialPage("moreSkills", "更多招式", "W / S + J / U / I", "按住上或下再出手，招式各不相同。任选一招试试。"),
            new TutorialPage("throw", "投技", "A / D + J", "贴近对手，朝着他按住方向出手。防御挡不住投技。"),
            new TutorialPage("fuzhu", "召唤辅助", "O", "小圆盘亮起时，伙伴替你出手。挨打时按下，还能挣脱连击。"),
            new TutorialPage("ghostStep", "移形术", "W / S + L", "万物静止的一刻，只有你能移动，谁也碰不到你。"),
            new TutorialPage("zeltor", "变身", "P", "三格气全满时按下，让风暴借用你的名字。"),
            new TutorialPage("passed", "点亮你的第一盏灯", "", "该学的你都会了。放手去打，击倒对手！"));
        int deeds = STEPS.Children.Count - 1;             // the last page only sends the player into the fight
        for (int i = 0; i < deeds; i++) _lights.Add(Add(new Image("dot")).At(Width - 40 - (deeds - i) * LightStep, 16));
        SkipButton = Add(new Stack { Gap = 8, FitsChildren = true });
        NameSkipKey();
    }

    /// <summary>The pages, named as the steps.</summary>
    public UiNode STEPS { get; } = new();

    public Stack SkipButton { get; }

    /// <summary>Lights one lamp more.</summary>
    public void LightNext()
    {
        if (_lights.Find(static light => light.Name == "") is not { } next) return;
        next.Named("lit").Show("dot-on").Scale = new(2.2f);
        next.ScaleTo(1, 0.35f);
    }

    protected override void DisplayFrame()
    {
        if (_showsPad != KeyBar.ShowsPads) NameSkipKey();
    }

    private void NameSkipKey()
    {
        _showsPad = KeyBar.ShowsPads;
        SkipButton.DestroyChildren();
        SkipButton.Add(new KeyCap(_showsPad ? "Menu" : "Esc"));
        SkipButton.Add(new Text("跳过教程", "tag", "mist").Sized(70, 28));
        SkipButton.Refresh();
        SkipButton.At(Width - 40 - SkipButton.Size.X, 47);
    }
}
