using Yearlight.App.Kit;

namespace Yearlight.App.Selection;

/// <summary>The one or two sides that pick on the selection screen.</summary>
public abstract class SelectionSides : UiNode
{
    protected SelectionSides() => Size = Canvas.Standard;

    /// <summary>A form chooser is open.</summary>
    public abstract bool IsChoosingForm { get; }

    /// <summary>Everybody is chosen; now it is about the stage.</summary>
    public virtual bool IsChoosingStage => false;

    /// <summary>What player 1's keys do now.</summary>
    public abstract (MenuKey Key, string What)[] KeyHints { get; }

    /// <summary>What player 2's keys do now, when he picks at the same time.</summary>
    public virtual (MenuKey Key, string What)[] KeyHintsOf2 => [];

    /// <summary>The screen can be seen: the choice begins.</summary>
    public abstract void onFadInFin();
}
