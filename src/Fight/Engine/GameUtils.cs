using System.Runtime.InteropServices;
using Yearlight.Fighters;

namespace Yearlight.Engine;

/// <summary>
/// The time of a fight: how far a logic frame or a display frame moves the whole fight or a single sprite,
/// and the calls that wait for a later logic frame.
/// </summary>
public static partial class GameUtils
{
    public delegate void DelayCallHandler();

    /// <summary>Game seconds of one logic frame.</summary>
    public static readonly Fix64 fixDeltaTime = new(0.033f);

    private static readonly Dictionary<IGameSprite, Fix64> gameSpriteTimeScale = [];
    private static readonly Dictionary<IGameSprite, IGameSprite> spriteOwnerDict = [];
    private static readonly List<InsDelayCall> _delayCallList = new(32);
    private static readonly List<DelayCallHandler> _due = new(32);

    /// <summary>A constant factor of every time scale.</summary>
    public static Fix64 constTimeScale { get; set; } = Fix64.One;

    /// <summary>The speed of the whole fight; 0 while it is paused. Nobody escapes it.</summary>
    public static Fix64 fixTimeScale { get; set; } = Fix64.One;

    /// <summary>Freeze and slow motion. Sprites with a locked scale escape it.</summary>
    public static Fix64 gameTimeScale { get; set; } = Fix64.One;

    /// <summary>
    /// Game seconds of the pass that ends the logic frame. A blow in it may freeze the fight at once; this stays, so that
    /// nobody's time depends on whether his turn comes before or after the blow.
    /// </summary>
    public static Fix64 closingStep { get; private set; }

    /// <summary>A fight begins or ends: scales go back to 1, waiting calls and locks are dropped.</summary>
    public static void Reset()
    {
        fixTimeScale = gameTimeScale = Fix64.One;
        _delayCallList.Clear();
        gameSpriteTimeScale.Clear();
        spriteOwnerDict.Clear();
        _due.Clear();
    }

    public static Fix64 getFixedTimeScale() => fixTimeScale * constTimeScale;

    public static Fix64 getGameTimeScale() => gameTimeScale * getFixedTimeScale();

    /// <summary>A sprite's own scale, or that of its recorded owner; the fight's when neither is locked.</summary>
    public static Fix64 getGameSpriteTimeScale(IGameSprite sprite)
    {
        IGameSprite key = spriteOwnerDict.GetValueOrDefault(sprite, sprite);
        return gameSpriteTimeScale.GetValueOrDefault(key, gameTimeScale) * getFixedTimeScale();
    }

    /// <summary>Game seconds by which a logic frame moves the fight.</summary>
    public static Fix64 getFixedGameDeltaTime() => fixDeltaTime * getGameTimeScale();

    /// <summary>Game seconds by which a logic frame moves one sprite.</summary>
    public static Fix64 getFixedGameDeltaTime(IGameSprite sprite) => fixDeltaTime * getGameSpriteTimeScale(sprite);

    /// <summary>Game seconds by which this display frame moves what is shown.</summary>
    public static float getGameDeltaTime() =>
        GameHost.I.Clock.Delta * ((float)gameTimeScale * (float)getFixedTimeScale());

    public static float getGameDeltaTime(IGameSprite sprite) =>
        GameHost.I.Clock.Delta * (float)getGameSpriteTimeScale(sprite);

    /// <summary>The pass that ends the logic frame begins.</summary>
    public static void BeginClosing() => closingStep = getFixedGameDeltaTime();

    /// <summary>Gives a sprite a scale of its own, so that it moves on while the others stand still.</summary>
    public static void lockGameObjectTimeScale(IGameSprite sprite, Fix64 scale) => gameSpriteTimeScale[sprite] = scale;

    public static void unLockGameObjectTimeScale(IGameSprite sprite) => gameSpriteTimeScale.Remove(sprite);

    public static void unLockAllGameObjectTimeScale() => gameSpriteTimeScale.Clear();

    /// <summary>The sprite follows its owner's lock from now on, and no longer its own.</summary>
    public static void lockGameObjectByOwner(IGameSprite? sprite, IGameSprite? owner)
    {
        if (sprite != null && owner != null) spriteOwnerDict[sprite] = owner;
    }

    public static void unlockGameObjectByOwner(IGameSprite sprite) => spriteOwnerDict.Remove(sprite);

    /// <summary>Calls after some game seconds; with <paramref name="ignoreTimeScale"/> also through freeze and pause.</summary>
    public static void delayCall(DelayCallHandler handler, float time, bool ignoreTimeScale = false) =>
        _delayCallList.Add(new InsDelayCall(handler, time, ignoreTimeScale));

    /// <summary>One logic frame for the waiting calls. A call is made in the frame after the one in which its time ran out.</summary>
    public static void Render()
    {
        if (_delayCallList.Count == 0) return;
        TakeDueCalls();
        for (int i = 0; i < _due.Count; i++) Make(_due[i]);          // none are left when one of them ends the fight
        _due.Clear();
    }

    private static void TakeDueCalls()
    {
        Fix64 delta = getFixedGameDeltaTime();
        int waiting = 0;
        Span<InsDelayCall> calls = CollectionsMarshal.AsSpan(_delayCallList);
        foreach (InsDelayCall call in calls)
        {
            if (call.time > Fix64.Zero) calls[waiting++] = call with { time = call.time - (call.ignoreTimeScale ? fixDeltaTime : delta) };
            else _due.Add(call.handler);
        }
        _delayCallList.RemoveRange(waiting, _delayCallList.Count - waiting);
    }

    /// <summary>A call that fails has been taken off the queue already and does not fail again; the others still come.</summary>
    private static void Make(DelayCallHandler call)
    {
        try
        {
            call();
        }
        catch (Exception failure)
        {
            Log.Error("A delayed call failed", failure);
        }
    }

    private readonly record struct InsDelayCall(DelayCallHandler handler, Fix64 time, bool ignoreTimeScale)
    {
        public InsDelayCall(DelayCallHandler handler, float time, bool ignoreTimeScale) : this(handler, new Fix64(time), ignoreTimeScale) { }
    }
}
