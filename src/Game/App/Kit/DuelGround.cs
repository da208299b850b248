using Yearlight.Data.Fighters;
using Yearlight.Engine.Run;

namespace Yearlight.App.Kit;

/// <summary>The ground of two sides: behind each one the colours of its people.</summary>
public sealed class DuelGround : UiNode
{
    private const float ChangeTime = 0.25f;

    private readonly Dictionary<(SeriesType Left, SeriesType Right), Backdrop> _grounds = [];
    private Backdrop? _shown;

    /// <summary>Tide on the left and raven on the right, until other sides are shown.</summary>
    public DuelGround() : this(SeriesType.SELLUM, SeriesType.CORVAN) { }

    /// <summary>The sides of a fight; a team lives where its first fighter does.</summary>
    public DuelGround(FightModeData fight) : this(PeopleOf(fight.playerGroup, SeriesType.SELLUM), PeopleOf(fight.enemyGroup, SeriesType.CORVAN)) { }

    private DuelGround(SeriesType left, SeriesType right)
    {
        Size = Canvas.Standard;
        Show(left, right);
    }

    /// <param name="usual">For a side without fighters.</param>
    public static SeriesType PeopleOf(FighterGoupVO side, SeriesType usual) => side.fighterSelects is [var first, ..] ? first.seriesType : usual;

    public void Show(SeriesType left, SeriesType right)
    {
        Backdrop next = Ground(left, right);
        if (next == _shown) return;
        if (_shown is { } before)
        {
            if (!next.ActiveSelf) next.Alpha = 0;
            next.FadeTo(1, ChangeTime).OnEnd(() => before.ActiveSelf = before == _shown);
        }
        next.MoveToFront();
        next.ActiveSelf = true;
        _shown = next;
    }

    private Backdrop Ground(SeriesType left, SeriesType right)
    {
        if (!_grounds.TryGetValue((left, right), out Backdrop? ground))
            _grounds[(left, right)] = ground = Add(new Backdrop($"duel-{left.PeopleSign}-{right.PeopleSign}") { ActiveSelf = false });
        return ground;
    }
}
