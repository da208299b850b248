/*
 * Maps short names to the methods that draw mock screens and runs those a caller asks for. Draw
 * first sets the folder shared through Mock, then filters the table and passes the matches to
 * Cores.ForEach. A new screen is reached from here once it has an entry in the table.
 */
using Yearlight.ContentBuilder.Drawing;
using Yearlight.ContentBuilder.Judging.Mocks;

namespace Yearlight.ContentBuilder.Judging;

/// <summary>Pictures of every screen, put together from the pieces that a game loads.</summary>
public static class MockScreens
{
    /// <summary>
    /// Words are matched against these names, not against the numbered ones that the screens give
    /// their Mock. "word" thus selects words, word-fight and word-ko.
    /// </summary>
    private static readonly (string Name, Action Draw)[] All =
    [
        ("logo", TitleScreens.Logo), ("title", TitleScreens.Title), ("menu", TitleScreens.MainMenu),
        ("submenu", TitleScreens.Submenu), ("select-one", SelectionScreens.OnePlayer), ("select-two", SelectionScreens.TwoPlayers),
        ("stage", SelectionScreens.Stage), ("order", SelectionScreens.Order), ("loading", SelectionScreens.Loading),
        ("fight-single", FightScreens.Single), ("fight-team", FightScreens.Team), ("words", FightScreens.Words),
        ("word-fight", FightScreens.Fight), ("word-ko", FightScreens.KnockOut), ("arcade-result", ResultScreens.Result),
        ("pause", DialogScreens.Pause), ("settings", DialogScreens.Sound), ("keys", DialogScreens.Keys),
        ("alert", DialogScreens.Alert), ("confirm", DialogScreens.Confirm), ("prompt", DialogScreens.Prompt),
        ("player", PlayerScreens.Player), ("daily", PlayerScreens.DailyLamps), ("missions", PlayerScreens.Missions),
        ("hall", OnlineScreens.Hall), ("room", OnlineScreens.Room), ("challenge-fight", FightScreens.Challenge),
        ("challenge-list", OnlineScreens.Challenge), ("controls", ControlScreens.States),
        ("transition", ControlScreens.Transition),
    ];

    /// <param name="words">Parts of names; none for all.</param>
    public static void Draw(string folder, IReadOnlyList<string> words)
    {
        // Must come before the first screen is drawn. The folder is static, so calls with
        // different folders must not overlap.
        Mock.Folder = folder;
        // A screen is drawn once even if several words match it; matching respects case.
        Cores.ForEach(All.Where(s => words.Count == 0 || words.Any(s.Name.Contains)), screen => screen.Draw());
    }
}
