using Yearlight.Data.Fighters;

namespace Yearlight.App.Kit;

/// <summary>How the screens name and colour the two peoples.</summary>
public static class PeopleWords
{
    extension(SeriesType series)
    {
        public string PeopleName => series == SeriesType.CORVAN ? "渡鸦之民" : "海潮之民";

        /// <summary>Their word in the names of pictures.</summary>
        public string PeopleSign => series == SeriesType.CORVAN ? "raven" : "tide";

        public string PeopleColour => series == SeriesType.CORVAN ? "#ff8a98" : "foam";
    }
}
