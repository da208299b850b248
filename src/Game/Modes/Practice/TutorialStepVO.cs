using Yearlight.Data.Fighters;
using Yearlight.Engine.Events;
using Yearlight.Fighters;

namespace Yearlight.Modes.Practice;

/// <summary>One step of the tutorial: the page that it shows, and the one thing that the player has to do.</summary>
public sealed class TutorialStepVO
{
    /// <param name="clips">Names of clips, separated by commas: playing any of them passes the step.</param>
    public TutorialStepVO(string animate, string clips) : this(animate) => (isCheck, checkAnim) = (true, clips.Split(','));

    public TutorialStepVO(string animate, FighterEventType happened) : this(animate) => (isCheck, checkEvent) = (true, happened);

    public TutorialStepVO(string animate, FighterActionState state) : this(animate) => (isCheck, checkState) = (true, state);

    /// <summary>A step that only shows its page.</summary>
    public TutorialStepVO(string animate) => this.animate = animate;

    /// <summary>The step's name, and that of its page.</summary>
    public string animate { get; }

    /// <summary>False: passes at once.</summary>
    public bool isCheck { get; }

    public string[] checkAnim { get; } = [];

    public FighterActionState? checkState { get; }

    public FighterEventType checkEvent { get; }

    /// <summary>Seconds for which the page is shown at least.</summary>
    public float duration { get; private set; } = 2;

    public TutorialStepVO SetDuration(float value)
    {
        duration = value;
        return this;
    }

    /// <summary>What the fighter does now passes the step. Events are told apart from this.</summary>
    public bool IsPassedBy(FighterMain player) =>
        !isCheck
        || (player.MC?.getCurrentClipName() is { } clip && checkAnim.Contains(clip))
        || player.state.actionState == checkState
        || (checkState == FighterActionState.ZEL_TOR_ING && HasNoFurtherForm(player));

    /// <summary>Who has transformed before he was asked to cannot do it again.</summary>
    private static bool HasNoFurtherForm(FighterMain player) => player.param?.zelTor == null;
}
