using Yearlight.App.FrontEnd;

namespace Yearlight.App;

public sealed class MenuGridTests
{
    /// <summary>Buttons at these places: A above B, then C in a column of its own, then D above E.</summary>
    private readonly MenuGrid<string> _grid = new();

    public MenuGridTests()
    {
        foreach ((string name, float x) in (ReadOnlySpan<(string, float)>)[("A", 0), ("B", 50), ("C", 300), ("D", 500), ("E", 480)]) _grid.Add(name, x);
    }

    [Theory]
    [InlineData("A", 1, 0, "C")]
    [InlineData("B", 1, 0, "C")]        // the next column has no second row: its first one
    [InlineData("A", -1, 0, null)]
    [InlineData("B", -1, 0, null)]
    [InlineData("A", 0, 1, "B")]
    [InlineData("B", 0, 1, "A")]        // below the last row the column begins again
    [InlineData("A", 0, -1, null)]
    [InlineData("E", -1, 0, "C")]
    public void Keys_move_between_columns_and_rows(string from, int columns, int rows, string? to) =>
        Assert.Equal(to, _grid.Move(from, columns, rows));
}
