using Yearlight.Data.Effects;
using Yearlight.Data.Events;

namespace Yearlight.Input;

/// <summary>
/// Where a fighter's orders come from: keys, a pad, a touch screen, the network or the computer.
/// Nothing is queued: each answer tells what is held at this moment. <see cref="InputQuestions"/> gives every question its name.
/// </summary>
public interface IInput
{
    /// <summary>The source's own switch and the fight's; setting it sets the source's own.</summary>
    bool InputEnabled { get; set; }

    InputKeyState getCurrentKeyState();

    void Destroy();

    void render();

    bool Asks(InputQuery query);

    /// <summary>Rumbles, where there is something that can.</summary>
    void Shake(ShakeStrengh strengh);

    /// <summary>The player wants to skip a start or end sequence.</summary>
    bool Skip();

    /// <summary>Every key of the mask is held.</summary>
    bool IsHold(FighterHoldInputType type);
}
