namespace Yearlight.Desktop;

/// <summary>Something that joins the game once its window and its drawing device stand: interface, devices, sound.</summary>
public interface IDesktopPart
{
    void Join(DesktopGame game);
}
