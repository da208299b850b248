using Yearlight.Engine.Settings;
using Yearlight.Player.Profile;
using Yearlight.Player.Saves;

namespace Yearlight.Spare.Player;

/// <summary>A fresh start on this machine.</summary>
public static class GameSaverExtras
{
    extension(GameSaver)
    {
        /// <summary>Writes everything as it was before the first start.</summary>
        public static void ClearAllSave()
        {
            SaveUtil.Save(SaveUtil.SaveType.ACTIVITY_SIGN_IN, new SignInVO());
            SaveUtil.Save(SaveUtil.SaveType.GAME_SETTING, new GameSettingModel());
            SaveUtil.Save(SaveUtil.SaveType.PLAYER_DATA, new PlayerSaveVO());
        }
    }
}
