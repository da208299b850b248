namespace Yearlight.Desktop;

public class LaunchOptionsTests
{
    [Fact]
    public void Shots_are_taken_in_the_order_of_their_times_and_foreign_words_are_kept()
    {
        LaunchOptions options = LaunchOptions.Parse(["--shot", "b.png", "--after", "2.5", "--touch", "--shot", "a.png", "--window", "800x600"]);
        Assert.Equal([("a.png", 1), ("b.png", 2.5)], options.Shots);
        Assert.Equal((800, 600), options.Size);
        Assert.Equal(["--touch"], options.Others);
    }

    /// <summary>Its player has no past: saved over the real one, he would take everything from him.</summary>
    [Theory]
    [InlineData(true, "--watch", "--fight", "raskel,sellum")]
    [InlineData(true, "--debug", "fight.json")]
    [InlineData(false, "--watch", "--no-update")]
    public void Only_a_fight_from_the_command_line_leaves_the_saves_alone(bool isTrial, params string[] arguments) =>
        Assert.Equal(isTrial, LaunchOptions.Parse(arguments).IsTrial);

    [Theory]
    [InlineData("--figth", "raskel")]
    [InlineData("--window", "800")]
    [InlineData("--window", "0x600")]
    [InlineData("--shot")]
    [InlineData("--after", "2", "--shot", "a.png")]
    [InlineData("--shot", "a.png", "--after", "soon")]
    [InlineData("--film", "folder", "QQ 1-2", "3")]
    [InlineData("--film", "folder", "J", "3")]
    [InlineData("--film", "folder", "J 1", "3")]
    [InlineData("--film", "folder", "J 1-x", "3")]
    public void Unknown_switches_and_broken_values_are_refused(params string[] arguments) =>
        Assert.Throws<FormatException>(() => LaunchOptions.Parse(arguments));
}
