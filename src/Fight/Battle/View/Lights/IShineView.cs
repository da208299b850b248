namespace Yearlight.Battle.View.Lights;

/// <summary>What gives a flash its colour.</summary>
public interface IShineView
{
    void setColor(Colour colour, bool isDark);
}
