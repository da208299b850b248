namespace Yearlight.App.Kit.Effects;

/// <summary>A movement that draws the eye until it has done its work.</summary>
public interface IUIEffect
{
    void StartEffect();

    void StopEffect();
}
