/*
 * Get looks a name up in a shared cache and draws the picture on a miss. Names without a dash go
 * to Scene, the others are split into a kind and a fighter's id. The images stay in the cache, so
 * callers must not dispose them.
 */
using System.Collections.Concurrent;
using SkiaSharp;
using Yearlight.ContentBuilder.Drawing;
using Yearlight.ContentBuilder.Figures;
using Yearlight.ContentBuilder.Stages;

namespace Yearlight.ContentBuilder.Judging.Mocks;

/// <summary>
/// Pictures of fighters and stages for mock screens, drawn when they are first asked for: `face-`, `body-` and `small-` with a
/// fighter's id, `stage`, and the moments `fight`, `stand`, `down` and `challenge`.
/// </summary>
public static class MockArt
{
    private static readonly FighterLibrary Fighters = new(ContentFolder.Fighters);
    /// <summary>
    /// GetOrAdd may build several values for one name when threads race, but only the stored Lazy
    /// is asked, so each picture is drawn once. A failed drawing is remembered too and throws
    /// again.
    /// </summary>
    private static readonly ConcurrentDictionary<string, Lazy<SKImage>> Drawn = [];

    public static SKImage Get(string name) => Drawn.GetOrAdd(name, _ => new(() => SKImage.FromBitmap(Draw(name)))).Value;

    private static SKBitmap Draw(string name)
    {
        int dash = name.IndexOf('-');
        if (dash < 0) return Scene(name);
        // Cut at the first dash only: "face-raskel-storm" gives the id "raskel-storm".
        string id = name[(dash + 1)..];
        var (fighter, moves) = (Fighters.Fighter(id), Fighters.Moves(id));
        // Any prefix other than face and body gets the small idle picture.
        return Pictures.From(name[..dash] switch
        {
            "face" => Photographer.Portrait(fighter, moves.Pose("portrait"), 620, .42f * fighter.Build.Head, 2.2f),
            "body" => Photographer.Still(fighter, moves.Pose("win"), new Shot(860, new(1.15f, 1.15f, .12f, 2.35f))),
            _ => Photographer.Still(fighter, moves.Pose("idle"), new Shot(270, new(1.35f, 1.35f, .12f, 2.55f), 4)),
        });
    }

    private static SKBitmap Scene(string name) => name switch
    {
        "stage" => new StageView(StageLibrary.Paint("bells")).Draw(),
        "fight" => MockFight("sellum", "K2A", 5, "raskel", "hurt", 20, 1.9f),
        "stand" => MockFight("sellum", "idle", 4, "raskel", "idle", 8, 2.6f),
        "down" => MockFight("sellum", "win", 30, "raskel", "fall_down", 7, 2.3f),
        "challenge" => MockFight("raskel", "K1A", 4, "borum", "idle", 8, 1.9f),
        _ => throw new ArgumentException($"no picture '{name}'"),
    };

    private static SKBitmap MockFight(string left, string leftMove, int leftFrame, string right, string rightMove, int rightFrame,
        float apart)
    {
        var scene = new FightScene(Fighters, StageLibrary.Paint("bells"));
        // The fighters stand at -apart and +apart, so 1.9 puts 3.8 between them.
        scene.Add(left, leftMove, leftFrame, -apart);
        scene.Add(right, rightMove, rightFrame, apart, mirrored: true);
        return scene.Draw();
    }
}
