using Yearlight.Engine.Settings;

namespace Yearlight.Engine.Run;

/// <summary>The settings of the rounds to come.</summary>
public sealed class GameRunSetting
{
    /// <summary>Seconds.</summary>
    public int roundTime { get; set; } = 60;

    /// <summary>Multiplies everybody's hit points.</summary>
    public float lifeRate { get; set; } = 1;

    /// <summary>Endless combos are cut short.</summary>
    public bool infinite { get; set; } = true;

    /// <summary>Level of the computer's fighters, 1 to 6.</summary>
    public int comLevel { get; set; } = 3;

    /// <summary>As the player has set them now.</summary>
    public void TakeFrom(GameSettingModel setting) =>
        (comLevel, roundTime, lifeRate, infinite) = (setting.comLevel, setting.roundTime, setting.lifeRate, setting.infinite);
}
