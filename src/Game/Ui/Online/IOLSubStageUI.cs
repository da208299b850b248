namespace Yearlight.Ui.Online;

/// <summary>A page of the online screen.</summary>
public interface IOLSubStageUI
{
    /// <summary>The page is shown now.</summary>
    void Init();

    /// <summary>The page gives way to another one, or the screen ends.</summary>
    void UnInit();
}
