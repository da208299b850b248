namespace Yearlight.App.Kit.Transitions;

/// <summary>One way to cover the screen.</summary>
public abstract class BaseTransItemUI : UiNode
{
    protected BaseTransItemUI()
    {
        this.Filling();
        TakesPointer = true;
    }

    /// <summary>Uncovers the screen.</summary>
    public abstract void FadIn(TransVO vo);

    /// <summary>Covers the screen, which stays covered.</summary>
    public abstract void FadOut(TransVO vo);

    /// <summary>Covers the screen at once.</summary>
    public abstract void Close();

    /// <summary>Gone at once; whoever waits for the end hears nothing.</summary>
    public abstract void Hide();

    public abstract bool Finished();
}
