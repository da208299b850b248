namespace Yearlight.App.FightHud;

/// <summary>A lamp for each round won.</summary>
public sealed class WinIconUI : UiNode
{
    private readonly Image[] _lit = new Image[2];

    public WinIconUI()
    {
        for (int i = 0; i < _lit.Length; i++)
        {
            Add(new Image("win")).At(-i * 34, 0);
            _lit[i] = Add(new Image("win-on")).At(-i * 34, 0).Hidden();
        }
    }

    /// <summary>Nothing goes out again: a number below 1 changes nothing.</summary>
    public void setWins(int wins)
    {
        if (wins <= 0) return;
        for (int i = 0; i < _lit.Length; i++) _lit[i].ActiveSelf = i < wins;
    }
}
