namespace Yearlight.App.Selection;

/// <summary>The arcade run, which decides whom the chosen side meets, and where.</summary>
public interface IArcadeRun
{
    /// <summary>Sets the other side, the stage and the music of the mission that comes next.</summary>
    void InitMissionSelects();
}
