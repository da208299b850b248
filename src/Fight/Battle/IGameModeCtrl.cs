using Yearlight.Fighters;
using Yearlight.Input;

namespace Yearlight.Battle;

/// <summary>The rules of one kind of game, driven by the fight's loop from the start of a fight to its end.</summary>
public interface IGameModeCtrl
{
    bool PauseAble();

    /// <summary>Builds the fight.</summary>
    void init();

    /// <summary>Starts the first round.</summary>
    void start();

    /// <summary>Once in each display frame.</summary>
    void update();

    /// <summary>The first step of each logic frame.</summary>
    RenderStatus render();

    void RenderBeforeCollision();

    /// <summary>After delayed calls and time scales have moved on.</summary>
    void afterRender();

    void destroy();

    /// <summary>One fighter took another's place.</summary>
    void onSwitchFighter(FighterMain oldFighter, FighterMain newFighter);

    /// <summary>What the camera keeps in view.</summary>
    List<IGameSprite> getCameraFocousTargets();

    List<FighterMain> getPlayers();

    List<IInput> GetInputs();
}
