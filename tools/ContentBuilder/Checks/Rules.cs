using Yearlight.ContentBuilder.Fights;

namespace Yearlight.ContentBuilder.Checks;

/// <summary>Some rules that belong together.</summary>
public abstract class Rules(FightData data)
{
    protected FightData Data => data;

    protected IEnumerable<string> Clips => data.Clips.Keys;

    public abstract IEnumerable<Problem> Problems();

    protected Problem InEvents(string place, string what, string mend) => In("events.json", place, what, mend);

    protected Problem InMoves(string clip, string what, string mend) => In("moves.txt", clip, what, mend);

    protected Problem InFigure(string place, string what, string mend) => In("figure.txt", place, what, mend);

    protected Problem InDefinition(string place, string what, string mend) => In("definition.json", place, what, mend);

    private Problem In(string file, string place, string what, string mend) => new($"fighters/{data.Id}/{file}", place, what, mend);
}
