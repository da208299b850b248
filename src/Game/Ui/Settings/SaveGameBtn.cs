using Yearlight.App.Kit.Focus;
using Yearlight.Player;
using Yearlight.Player.Saves;

namespace Yearlight.Ui.Settings;

/// <summary>Saves the player's progress now. All such buttons rest together after each saving.</summary>
public sealed class SaveGameBtn(string value) : FocusBtnImg(Caption, value, "s")
{
    private const double SAVE_COOLDOWN = 30;
    private const string Caption = "保存进度";

    private static DateTime lastSaveTime = DateTime.MinValue;

    private string _lastCdText = "";

    public void SaveGame()
    {
        if (!Interactable) return;
        GameEvent.unListen(GameEventType.AFTER_SAVE, onAfterSave);
        GameEvent.listen(GameEventType.AFTER_SAVE, onAfterSave);
        lastSaveTime = DateTime.Now;
        GameSaver.SavePlayerData();
    }

    public override void CallSelect()
    {
        SaveGame();
        base.CallSelect();
    }

    protected override void DisplayFrame()
    {
        double remaining = SAVE_COOLDOWN - (DateTime.Now - lastSaveTime).TotalSeconds;
        if (Interactable != remaining <= 0) Interactable = remaining <= 0;
        string text = remaining > 0 ? $"{Caption} {TimeUtil.formatSec((int)remaining)}" : Caption;
        if (text != _lastCdText) Face.Label.Content = _lastCdText = text;
    }

    protected override void Destroyed()
    {
        base.Destroyed();
        GameEvent.unListen(GameEventType.AFTER_SAVE, onAfterSave);
    }

    private void onAfterSave(object? param)
    {
        lastSaveTime = DateTime.Now;
        GameEvent.unListen(GameEventType.AFTER_SAVE, onAfterSave);
    }
}
