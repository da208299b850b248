namespace Yearlight.Engine.Run;

/// <summary>The game's scenes. Who leads to one need not know who builds it.</summary>
public static class SceneNames
{
    public const string Loading = "LoadingState", Menu = "UIScene", Empty = "EmptyStage";
    public const string Selection = "SelectStage", Order = "OrderStage", Fight = "FightState", ArcadeEnd = "AllPassStage";
    public const string Challenges = "ChallengeSelect", Challenge = "ChallengeState";

    /// <summary>The online hall with its rooms.</summary>
    public const string Online = "OLScene";

    public static bool IsFight(string scene) => scene is Fight or Challenge;
}
