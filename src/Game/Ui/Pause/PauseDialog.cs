using Yearlight.App.Kit;
using Yearlight.App.Kit.Dialogs;
using Yearlight.App.Kit.Focus;
using Yearlight.Battle;
using Yearlight.Battle.Scenes;
using Yearlight.Engine.Models;
using Yearlight.Engine.Run;
using Yearlight.Engine.Sound;
using Yearlight.Player.Saves;

namespace Yearlight.Ui.Pause;

/// <summary>The menu of a paused fight. Only going on closes it.</summary>
public sealed class PauseDialog : DialogBase
{
    private const float Width = 440, Height = 530, Line = 78, Lean = 4;

    private static readonly FocusBtnData[] Buttons =
        [new("继续战斗", "Continue"), new("出招表", "MoveList"), new("设置", "Setting"), new("返回选人", "BackSelect"), new("返回主菜单", "MainMenu")];

    private readonly FocusBtnScroller focusBtnScroller;

    public PauseDialog() : base(Width, Height, "暂停")
    {
        focusBtnScroller = Add(new FocusBtnScroller { direction = FocusBtnScroller.Direction.Vertical }.At(72, 96, 296, Line * Buttons.Length));
        for (int i = 0; i < Buttons.Length; i++)
            focusBtnScroller.Content.Add(new FocusBtnImg(Buttons[i].label, Buttons[i].value, "l", align: 0).At(16 - i * Lean, i * Line, 262, 64));
        focusBtnScroller.onBtnSelect += onBtnSelect;
    }

    public override (MenuKey Key, string What)[] KeyHints => [(MenuKey.UpDown, "选择"), (MenuKey.Confirm, "确定")];

    public override void BeforeShow()
    {
        base.BeforeShow();
        focusBtnScroller.Focus("Continue");
    }

    protected override bool IsForBoth => true;

    public override void renderInput()
    {
        bool up = menuInput.Up(), down = menuInput.Down(), confirm = menuInput.Confirm();
        if (up || down) GlobalAudioCtrl.I?.SFX(UISound.SELECT);
        if (up) focusBtnScroller.FocusPrev();
        if (down) focusBtnScroller.FocusNext();
        if (!confirm) return;
        GlobalAudioCtrl.I?.SFX(UISound.CONFRIM);
        focusBtnScroller.SelectFocused();
    }

    public void onBtnSelect(FocusBtnData? data)
    {
        if (!isActive || data == null) return;
        Log.Info($"{data.label} / {data.value}");
        switch (data.value)
        {
            case "Continue":
                Close();
                GameCtrl.I?.ResumeGame();
                break;
            case "MainMenu":
                Ask("确定返回主菜单？", MainMenu.Return);
                break;
            case "BackSelect":
                doBackSelect();
                break;
            case "Setting":
                DialogManager.I?.ShowDialog("setting");
                break;
            case "MoveList":
                DialogManager.I?.ShowDialog("movelist");
                break;
        }
    }

    private void doBackSelect()
    {
        if (GameModes.Current.Selection is { } scene)
            Ask(scene == SceneNames.Challenges ? "确定返回挑战列表？" : "确定返回选人界面？", () => GlobalCtrl.I.LoadScene(scene));
        else
            Log.Info("当前模式不允许返回选人界面 " + GameRunModel.I.gameMode);
    }

    /// <summary>Leaving ends the fight, so it stays paused; what was played of it counts.</summary>
    private void Ask(string question, Action leave) => DialogManager.I?.Confirm(question, () =>
    {
        Close();
        GameSaver.SavePlayerData();
        leave();
    }, defaultSelectYes: false);
}
