using Yearlight.ContentBuilder.Figures;

namespace Yearlight.ContentBuilder;

public sealed class FigureFileTests : IDisposable
{
    private readonly string _folder = Directory.CreateTempSubdirectory("figures").FullName;

    public void Dispose() => Directory.Delete(_folder, recursive: true);

    [Theory]
    [InlineData("paint coat yellow", "'yellow' is no colour")]
    [InlineData("paint coat #2030 shade=#102030", "'#2030' is no colour")]
    [InlineData("variant p2 coat #ffffff", "no paint 'coat'; there are skin")]
    [InlineData("name 小灯", "something is missing")]
    [InlineData("spread wide", "'wide'")]
    [InlineData("use nobody/figure", "there is no nobody/figure.txt")]
    [InlineData("drop scarf", "no piece has the id 'scarf'")]
    public void A_mistake_in_a_figure_is_told_with_its_line(string line, string expected)
    {
        Write("small/figure", $"paint skin #c08060\n{line}");

        Told("small/figure.txt:2: ", expected, () => _ = new Fighter(_folder, "small"));
    }

    [Theory]
    [InlineData("move K1A", "something is missing")]
    [InlineData("move K1A 12\n  hit 4 5 blaed", "no part 'blaed'")]
    [InlineData("move K1A 12\n  0 stand", "no pose 'stand'")]
    public void A_mistake_in_a_move_is_told_with_its_line(string lines, string expected)
    {
        string file = Write("small/moves", lines);

        Told($"small/moves.txt:{lines.Split('\n').Length}: ", expected, () => new MoveSet().ReadMoves(file));
    }

    [Fact]
    public void Who_borrows_a_borrowed_figure_moves_like_the_one_named()
    {
        Write("first/figure", "paint skin #c08060");
        Write("second/figure", "use first/figure");
        Write("third/figure", "use second/figure\npaint skin #604030\npaint skn #604030");

        var third = new Fighter(_folder, "third");

        Assert.Equal("second", third.MadeFrom);
        Assert.Equal(["skn"], third.IdlePaints);
    }

    private string Write(string name, string text)
    {
        string file = Path.Combine(_folder, name + ".txt");
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        File.WriteAllText(file, text);
        return file;
    }

    private static void Told(string place, string expected, Action read)
    {
        string told = Assert.Throws<InvalidDataException>(read).Message;
        Assert.StartsWith(place, told);
        Assert.Contains(expected, told);
    }
}
