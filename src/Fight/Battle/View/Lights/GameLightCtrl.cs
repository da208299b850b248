using Yearlight.Engine.Models;

namespace Yearlight.Battle.View.Lights;

/// <summary>The base colour in which the whole fight stands. The player may have switched it off.</summary>
public sealed class GameLightCtrl(BaseLight light) : Component
{
    public void Init() => light.IsEnabled = GlobalModel.I.gameSettingModel.baseLight;

    /// <summary>The colour's alpha is its strength.</summary>
    public void SetMainLightColor(Colour colour)
    {
        light.Colour = colour.WithAlpha(1);
        light.Intensity = colour.A;
    }
}
