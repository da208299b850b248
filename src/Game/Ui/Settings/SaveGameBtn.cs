using Yearlight.Engine.Events;

namespace Yearlight.Ui.Settings;

/// <summary>Saves the player's progress now. All such buttons rest together after each saving.</summary>
public sealed class SaveGameBtn : UiNode
{
    private const double SAVE_COOLDOWN = 30;
    private const string Caption = "保存进度";

    private static DateTime lastSaveTime = DateTime.MinValue;

    private readonly Button saveBtn;
    private string _lastCdText = "";
    private bool _isOnCooldown;

    public SaveGameBtn()
    {
        Size = new(240, 40);
        saveBtn = Add(new Button(Caption, "s", align: 0.5f).Filling());
        saveBtn.Clicked += SaveGame;
    }

    private static IPlayerSaver? Saver => GameHost.I.Find<IPlayerSaver>();

    public void SaveGame()
    {
        if (_isOnCooldown || Saver is not { } saver) return;
        GameEvent.unListen(GameEventType.AFTER_SAVE, onAfterSave);
        GameEvent.listen(GameEventType.AFTER_SAVE, onAfterSave);
        lastSaveTime = DateTime.Now;
        saver.SavePlayerData();
    }

    protected override void DisplayFrame()
    {
        double remaining = SAVE_COOLDOWN - (DateTime.Now - lastSaveTime).TotalSeconds;
        bool isResting = remaining > 0;
        if (isResting != _isOnCooldown || saveBtn.Interactable == (isResting || Saver == null))
        {
            _isOnCooldown = isResting;
            saveBtn.Interactable = !isResting && Saver != null;
        }
        string text = isResting ? $"{Caption} {(int)remaining / 60:00}:{(int)remaining % 60:00}" : Caption;
        if (text != _lastCdText) saveBtn.Label.Content = _lastCdText = text;
    }

    protected override void Destroyed() => GameEvent.unListen(GameEventType.AFTER_SAVE, onAfterSave);

    private void onAfterSave(object? param)
    {
        lastSaveTime = DateTime.Now;
        GameEvent.unListen(GameEventType.AFTER_SAVE, onAfterSave);
    }
}
