using System.Diagnostics;
using Yearlight.App.Kit.Focus;
using Yearlight.Player;
using Yearlight.Player.Saves;

namespace Yearlight.Ui.Settings;

/// <summary>Saves the player's progress now. All such buttons rest together after each saving.</summary>
public sealed class SaveGameBtn(string value) : FocusBtnImg(Caption, value, "s")
{
    private const double SAVE_COOLDOWN = 30;
    private const string Caption = "保存进度";

    /// <summary>By a clock that nobody sets; nothing before the first time.</summary>
    private static long? lastSaveTime;

    private string _lastCdText = "";

    public void SaveGame()
    {
        if (!Interactable) return;
        GameEvent.unListen(GameEventType.AFTER_SAVE, onAfterSave);
        GameEvent.listen(GameEventType.AFTER_SAVE, onAfterSave);
        lastSaveTime = Stopwatch.GetTimestamp();
        GameSaver.SavePlayerData();
    }

    public override void CallSelect()
    {
        SaveGame();
        base.CallSelect();
    }

    protected override void DisplayFrame()
    {
        double remaining = lastSaveTime is { } saved ? SAVE_COOLDOWN - Stopwatch.GetElapsedTime(saved).TotalSeconds : 0;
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
        lastSaveTime = Stopwatch.GetTimestamp();
        GameEvent.unListen(GameEventType.AFTER_SAVE, onAfterSave);
    }
}
