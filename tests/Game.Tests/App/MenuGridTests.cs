using Yearlight.App.FrontEnd;

namespace Yearlight.App;

public sealed class MenuGridTests
{
    /// <summary>Buttons at these places: A above B, then C in a column of its own, then D above E, and F close beside E.</summary>
    private readonly MenuGrid<string> _grid = new();

    public MenuGridTests()
    {
        foreach ((string name, float x, float y) in (ReadOnlySpan<(string, float, float)>)[("A", 0, 2), ("B", 50, 1), ("C", 300, 2), ("D", 500, 2), ("E", 480, 1), ("F", 570, 1)])
            _grid.Add(name, new(x, y));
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
    [InlineData("E", 1, 0, "F")]
    public void Keys_move_between_columns_and_rows(string from, int columns, int rows, string? to) =>
        Assert.Equal(to, _grid.Move(from, columns, rows));
}
