using Yearlight.Data.Fighters;
using Yearlight.Engine.Assets;

namespace Yearlight.Engine.Run;

/// <summary>One side's choices and how far it got.</summary>
public sealed class FighterGoupVO
{
    private readonly List<FighterAssetParam> _lostFighters = [];
    private List<FighterBaseParam>? _fighterSelectsOrdered;
    private List<FighterAssetParam?>? _fighters;
    private int _currentFighterIndex;

    /// <summary>The chosen fighters as they were picked.</summary>
    public List<FighterBaseParam>? fighterSelects { get; private set; }

    public FZBaseParam? assisterSelect { get; private set; }

    public FZAssetParam? assister { get; set; }

    /// <summary>The one on the stage.</summary>
    public FighterAssetParam? currentFighter { get; set; }

    /// <summary>Highest combo of the game and of the round.</summary>
    public int maxHits { get; set; }
    public int roundMaxHits { get; set; }

    public int winCount { get; set; }

    /// <summary>Rounds won with full hit points.</summary>
    public int perfectCount { get; set; }

    public List<string> GetFighterSelectIds() => fighterSelects?.ConvertAll(fighter => fighter.id) ?? [];

    public void RemoveFighterSelectId(string id) => fighterSelects?.RemoveAll(fighter => fighter.id == id);

    /// <summary>A new choice; an order picked for an earlier one is dropped.</summary>
    public void SetSelectFighters(List<FighterBaseParam>? fighterSelects, FZBaseParam? assisterSelect)
    {
        this.fighterSelects = fighterSelects;
        this.assisterSelect = assisterSelect;
        _fighterSelectsOrdered = null;
    }

    public void ClearSelects() => SetSelectFighters(null, null);

    /// <summary>The order in which the chosen ones fight; empty until one is set.</summary>
    public List<FighterBaseParam> FighterOrder => _fighterSelectsOrdered ?? [];

    public void SetFighterOrder(List<FighterBaseParam>? fighterSelectsOrdered) => _fighterSelectsOrdered = fighterSelectsOrdered;

    public FighterAssetParam? GetFighter(int index) =>
        _fighters != null && index >= 0 && index < _fighters.Count ? _fighters[index] : null;

    /// <summary>In fight order; an entry without data is null.</summary>
    public List<FighterAssetParam?>? GetAllFighters() => _fighters;

    public void InitFighters(List<FighterAssetParam?>? fighters, FZAssetParam? assister)
    {
        _fighters = fighters;
        this.assister = assister;
    }

    public void InitAssetsBySelects()
    {
        if (_fighterSelectsOrdered is not { Count: > 0 }) Log.Warning("fighterSelectsOrdered is not set !!");
        List<FighterBaseParam> selects = _fighterSelectsOrdered is { Count: > 0 } ordered ? ordered : fighterSelects ?? [];
        List<FighterAssetParam?> fighters = selects.ConvertAll(ResUtils.GetFighterAsset);
        InitFighters(fighters, assisterSelect == null ? null : ResUtils.GetFZAsset(assisterSelect));
    }

    public void ResetGame()
    {
        _currentFighterIndex = 0;
        currentFighter = null;
        maxHits = roundMaxHits = winCount = perfectCount = 0;
        _lostFighters.Clear();
    }

    public void ResetRound() => roundMaxHits = 0;

    public void OnGameDestroy()
    {
        currentFighter = null;
        foreach (FighterAssetParam? fighter in _fighters ?? [])
            if (fighter != null) fighter.BaseData = null;
        if (assister != null) assister.BaseData = null;
        InitFighters(null, null);
        _lostFighters.Clear();
    }

    /// <summary>The next fighter to send in, or nobody.</summary>
    public FighterAssetParam? GetNextFighter() => GetFighter(_currentFighterIndex);

    public void lostCurrentFighter()
    {
        if (currentFighter != null) _lostFighters.Add(currentFighter);
        currentFighter = null;
        _currentFighterIndex++;
    }

    public void lostAllFighters() => _currentFighterIndex = _fighters?.Count ?? 0;

    public bool FighterIsLost(FighterAssetParam fighter) => _lostFighters.Contains(fighter);

    /// <summary>Everybody but the one on the stage.</summary>
    public List<FighterAssetParam?> GetOtherFighters() => _fighters?.FindAll(fighter => fighter != currentFighter) ?? [];
}
