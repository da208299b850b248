namespace Yearlight.App.Kit.TopBar;

/// <summary>Somebody who has not played yet.</summary>
internal sealed class NewPlayer : IPlayerCard
{
    public string NickName => "渡客";

    public int level => 1;

    public float expPercent => 0;

    public string getMostUseFighter() => "raskel";
}
