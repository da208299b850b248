using Yearlight.Fighters.Data;

namespace Yearlight.App.Selection;

/// <summary>How the screens name and colour the two peoples.</summary>
public static class PeopleWords
{
    extension(SeriesType series)
    {
        public string PeopleName => series == SeriesType.CORVAN ? "渡鸦之民" : "海潮之民";

        public string PeopleColour => series == SeriesType.CORVAN ? "#ff8a98" : "foam";
    }
}
