using Yearlight.Data.Fighters;
using Yearlight.Engine;

namespace Yearlight.App.Startup;

/// <summary>A fight to be started at once, as a file describes it. What the file leaves out is the usual.</summary>
public sealed class DebugSettingVO
{
    public GameConst.GameMode gameMode { get; set; } = GameConst.GameMode.TRAINING;

    /// <summary>The opponent of a training.</summary>
    public fighterAIConst.AILevel AILevel { get; set; }

    /// <summary>Whoever stands still in a training has everything again.</summary>
    public bool autoRecover { get; set; } = true;

    public string P1Fighter { get; set; } = "raskel";
    public string P2Fighter { get; set; } = "sellum";
    public string P1Assister { get; set; } = "dub";
    public string P2Assister { get; set; } = "solvei";
    public string Map { get; set; } = "desert";

    /// <summary>How the fight is drawn; the player's own setting when left out.</summary>
    public PlatformType? platformType { get; set; }

    public enum PlatformType
    {
        WINDOWS = 0,
        ANDROID = 1,
        WEBGL = 2,
    }
}
