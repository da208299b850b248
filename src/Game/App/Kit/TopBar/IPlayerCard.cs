namespace Yearlight.App.Kit.TopBar;

/// <summary>What the screens say of the player.</summary>
public interface IPlayerCard
{
    string NickName { get; }

    int level { get; }

    /// <summary>How much of the present level is done: 0 to 1.</summary>
    float expPercent { get; }

    /// <summary>Id of the fighter that was played most.</summary>
    string getMostUseFighter();
}
