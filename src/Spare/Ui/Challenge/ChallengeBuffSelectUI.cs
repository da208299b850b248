using Yearlight.App.Kit;
using Yearlight.App.Kit.Dialogs;
using Yearlight.App.Kit.Focus;
using Yearlight.Modes.Challenge.Buffs;

namespace Yearlight.Spare.Ui.Challenge;

/// <summary>Lets the player choose one of a few buffs, or none.</summary>
public sealed class ChallengeBuffSelectUI : DialogBase
{
    private const float Width = 860, Height = 460, OptionWidth = 250;

    private readonly Text subtitleText;
    private readonly FocusBtnScroller buffScroller;
    private readonly Button skipBtn;

    public ChallengeBuffSelectUI() : base(Width, Height)
    {
        subtitleText = Add(new Text("", "note", "bone", 0.5f)).At(Width / 2, 92);
        buffScroller = Add(new FocusBtnScroller { direction = FocusBtnScroller.Direction.Horizontal }.At(0, 116, Width, 262));
        buffScroller.onBtnSelect += data => Choose((data as BuffBtnData)?.buff);
        skipBtn = Add(new Button("放弃复活", "s", align: 0.5f).At(Width / 2 - 90, 392, 180, 40).OnClick(OnSkipClick));
    }

    /// <summary>The dialog is closed before either is raised.</summary>
    public event Action<ChallengeBuff>? OnBuffSelected;

    public event Action? OnSkipped;

    public override (MenuKey Key, string What)[] KeyHints => [(MenuKey.LeftRight, "选择"), (MenuKey.Confirm, "确定"), (MenuKey.Cancel, "放弃")];

    /// <summary>Says what is offered; showing the dialog is the manager's part.</summary>
    public void ShowBuffSelection(BuffSelectType selectType, IReadOnlyList<ChallengeBuff> options)
    {
        bool isRevive = selectType == BuffSelectType.Revive;
        Title = isRevive ? "选择复活BUFF" : "选择增益";
        subtitleText.Content = isRevive ? "复活后获得强化效果，选择一项继续战斗" : "击败宝箱怪获得随机增益，选择一项继续战斗";
        skipBtn.ActiveSelf = isRevive;
        buffScroller.Content.DestroyChildren();
        for (int i = 0; i < options.Count; i++)
            buffScroller.Content.Add(new BuffOptionUI(options[i]).Middle((i - (options.Count - 1) / 2f) * OptionWidth));
        buffScroller.buildList();
        if (options.Count > 0) buffScroller.Focus(0);
    }

    public void SelectBuff(ChallengeBuff buff)
    {
        Close();
        OnBuffSelected?.Invoke(buff);
    }

    public void Skip()
    {
        Close();
        OnSkipped?.Invoke();
    }

    public void OnBuffClick(int index) => Choose((buffScroller.GetItems().ElementAtOrDefault(index) as BuffOptionUI)?.GetBuff());

    public void OnSkipClick() => Skip();

    public override void renderInput()
    {
        bool left = menuInput.Left(), right = menuInput.Right(), confirm = menuInput.Confirm();
        if (left) buffScroller.FocusPrev();
        if (right) buffScroller.FocusNext();
        if (confirm) buffScroller.SelectFocused();
        else if (IsCancelled(menuInput)) Skip();
    }

    private void Choose(ChallengeBuff? buff)
    {
        if (buff != null) SelectBuff(buff);
    }
}
