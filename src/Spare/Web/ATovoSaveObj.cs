using Yearlight.Engine.Settings;
using Yearlight.Player.Profile;

namespace Yearlight.Spare.Web;

/// <summary>All that a web page keeps for the game.</summary>
public sealed class ATovoSaveObj
{
    public PlayerSaveVO? player { get; set; }
    public GameSettingModel? setting { get; set; }
}
