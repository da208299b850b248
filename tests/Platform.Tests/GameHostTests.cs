namespace Yearlight.Platform;

public sealed class GameHostTests
{
    /// <summary>What still runs after the end, as a save on its way, must not begin with a new player.</summary>
    [Fact]
    public void What_a_game_owns_is_there_until_the_next_game_begins()
    {
        GameHost game = new();
        Notes notes = Own();
        game.Dispose();
        Assert.Same(notes, Own());

        using GameHost next = new();
        Assert.NotSame(notes, Own());
        next.Provide(notes);
        Assert.Same(notes, Own());

        static Notes Own() => GameHost.I.Own(static () => new Notes());
    }

    private sealed class Notes;
}
