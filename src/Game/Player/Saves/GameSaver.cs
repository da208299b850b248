using System.Text.Json;
using Yearlight.Engine.Models;
using Yearlight.Engine.Settings;

namespace Yearlight.Player.Saves;

/// <summary>What the rest of the game saves and loads through.</summary>
public static partial class GameSaver
{
    public delegate void LoadSaveBack(bool succ);

    /// <summary>Takes the saved settings, if there are any.</summary>
    public static void LoadSetting()
    {
        if (SaveUtil.Load<GameSettingModel>(SaveUtil.SaveType.GAME_SETTING) is { } saved) GlobalModel.I.gameSettingModel.LoadSave(saved);
    }

    public static void SaveSetting()
    {
        GameSettingModel settings = GlobalModel.I.gameSettingModel.GetSave();
        Log.Info("SaveSetting : " + JsonSerializer.Serialize(settings, SaveCodec.Format));
        if (SaveUtil.Save(SaveUtil.SaveType.GAME_SETTING, settings)) Log.Info("Save Setting Success !");
        else SaveTrouble.Tell();
    }
}
