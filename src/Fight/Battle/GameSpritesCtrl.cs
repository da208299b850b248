using Yearlight.Battle.Stage;
using Yearlight.Data.Fighters;
using Yearlight.Data.Stages;
using Yearlight.Engine.Run;
using Yearlight.Fighters;
using Yearlight.Input;

namespace Yearlight.Battle;

/// <summary>
/// Everything that takes part in the fight, in the order in which it came: fighters, their helpers, assists and bullets.
/// It also knows the stage. Queries with a list to fill make no garbage; the others answer a new list.
/// </summary>
public sealed class GameSpritesCtrl(GameCtrl game)
{
    private readonly List<IGameSprite> _gameSprites = new(64);

    /// <summary>The stage of the fight; there once the mode has built it.</summary>
    public MapMain? map { get; private set; }

    /// <summary>Builds a stage and makes it that of the fight.</summary>
    public MapMain? drawMap(MapAssetParam? param) => map = GameFactory.createMap(param);

    /// <summary>The live list.</summary>
    public List<IGameSprite> GetGameSprites() => _gameSprites;

    /// <summary>All sprites of other teams, also those that are dead or inactive; nothing for no team.</summary>
    public List<IGameSprite>? getTargets(TeamVO? team) => team == null ? null : getTargets(team.id);

    public List<IGameSprite> getTargets(TEAMID teamid) => getTargets<IGameSprite>(teamid);

    public List<T> getTargets<T>(TEAMID teamid) where T : class
    {
        List<T> found = [];
        getTargets(teamid, found);
        return found;
    }

    public void getTargets<T>(TEAMID teamid, List<T> into) where T : class => Collect(teamid, isSame: false, into);

    public List<T> getTeamSprites<T>(TEAMID teamid) where T : class
    {
        List<T> found = [];
        getTeamSprites(teamid, found);
        return found;
    }

    public void getTeamSprites<T>(TEAMID teamid, List<T> into) where T : class => Collect(teamid, isSame: true, into);

    /// <summary>Between the side walls, which belong to it.</summary>
    public bool IsPosInMapBounds(Fix64 x) => map!.PlayerBound.Left <= x && x <= map.PlayerBound.Right;

    /// <summary>Makes a fighter and takes it into the fight; nothing when its definition is broken, which is logged.</summary>
    public FighterMain? addFighter(FighterAssetParam? av, Fix64Vector2 pos, IInput? inputer, TeamVO? team)
    {
        if (av == null) throw new ArgumentNullException(nameof(av), "FighterAssetParam is null!");
        if (GameFactory.createFighter(av, pos) is not { } fighter) return null;
        fighter.inputer = inputer;
        addGameSprite(fighter, team);
        return fighter;
    }

    /// <summary>Makes what a sprite calls up, at an offset that turns with it, and takes it into the sprite's team.</summary>
    public FighterEffectMain? addFighterEffect(FighterEffectParam av, IGameSprite owner, Fix64Vector2 offset) =>
        AddFor(owner, GameFactory.createFighterEffect(av, owner, Beside(owner, offset)));

    public FighterEffectMain? addAssister(FZAssetParam av, FighterMain owner, Fix64Vector2 offsetPosition) =>
        AddFor(owner, GameFactory.createFighterFZ(av, owner, Beside(owner, offsetPosition)));

    /// <summary>Takes a sprite into the fight, in front of all others. One that is in it already only changes its team.</summary>
    public void addGameSprite(IGameSprite gameSprite, TeamVO? team)
    {
        gameSprite.setTeam(team);
        if (!_gameSprites.Contains(gameSprite))
        {
            _gameSprites.Add(gameSprite);
            gameSprite.AfterAdd();
        }
        SortFront(gameSprite);
        gameSprite.IsActive = true;
    }

    public void SortFront(IGameSprite gameSprite) => game.View.SortFront(gameSprite);

    /// <summary>Shows one sprite before another: a hitter before the one it hits.</summary>
    public void SortFront(IGameSprite frontSprite, IGameSprite backSprite) => game.View.SortFront(frontSprite, backSprite);

    public void removeGameSprite(IGameSprite gameSprite, bool destroy)
    {
        gameSprite.IsActive = false;
        _gameSprites.Remove(gameSprite);
        if (destroy) gameSprite.destroySelf();
    }

    /// <summary>Removes all that meet a condition; it may look at the list while it decides.</summary>
    public void removeGameSprites(bool destroy, Predicate<IGameSprite> condition)
    {
        foreach (IGameSprite sprite in _gameSprites.FindAll(condition)) removeGameSprite(sprite, destroy);
    }

    /// <summary>The fight is over: every sprite goes, also when one of them fails at it.</summary>
    public void removeAllGameSprites()
    {
        foreach (IGameSprite sprite in _gameSprites.ToArray())
        {
            try
            {
                sprite.destroySelf();
            }
            catch (Exception failure)
            {
                Log.Warning(failure.ToString());
            }
        }
        _gameSprites.Clear();
    }

    public void destroy()
    {
        removeAllGameSprites();
        map = null;
    }

    private static Fix64Vector2 Beside(IGameSprite owner, Fix64Vector2 offset)
    {
        Fix64Vector2 pos = owner.GetPos();
        return new Fix64Vector2(pos.X + offset.X * owner.GetDir(), pos.Y + offset.Y);
    }

    private FighterEffectMain? AddFor(IGameSprite owner, FighterEffectMain? helper)
    {
        if (helper != null) addGameSprite(helper, owner.getTeam());
        return helper;
    }

    private void Collect<T>(TEAMID teamid, bool isSame, List<T> into) where T : class
    {
        into.Clear();
        foreach (IGameSprite sprite in _gameSprites)
            if (sprite.getTeam() is { } team && team.id == teamid == isSame && sprite is T match) into.Add(match);
    }
}
