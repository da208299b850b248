using Microsoft.Xna.Framework.Graphics;
using Yearlight.Platform.Input;
using Yearlight.Platform.Loop;

namespace Yearlight.Desktop.Window;

/// <summary>Plays the game in place of a person, picture by picture, however long the machine takes for each.</summary>
public interface IFilm
{
    /// <summary>What the film presses instead of a person.</summary>
    IDevices Devices(Clock clock);

    /// <summary>A picture that nobody will see need not be drawn.</summary>
    bool Skips { get; }

    /// <summary>Asked before each frame: how many seconds the game goes on.</summary>
    /// <param name="real">Seconds that have really passed.</param>
    /// <param name="isLoaded">A scene is there with all pictures that it has asked for.</param>
    double Advance(double real, bool hasScene, bool isLoaded);

    /// <summary>Looks at the frame that has been drawn. True ends the program.</summary>
    bool Take(GraphicsDevice device);
}
