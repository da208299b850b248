using Yearlight.Battle;
using Yearlight.Battle.Stage;
using Yearlight.Core.Bodies;
using Yearlight.Engine;
using Yearlight.Engine.Utils;

namespace Yearlight.Fighters.Movement;

/// <summary>
/// A fighter's kinematics: what it wants to move by, what pushes it, what pulls it down, and what it stands on.
/// The sum becomes the body's force of the logic frame; the physics world moves the body by it.
/// </summary>
public sealed class FighterMoveLogic
{
    /// <summary>After a take-off the ground does not catch the fighter for so many frames.</summary>
    private const int NoLandingFrames = 6;

    private bool m_Grounded;
    private bool m_OnesideGrounded;
    private bool m_isJumpDown;
    private bool m_isJumpUp;
    private int _jumpDownFrame;
    private int _jumpUpFrame;
    private BaseFighter? _fighter;
    private MapBan? _airGroundPlatform;
    private Fix64 _gravity;
    private Fix64 _floorY;
    private Fix64 _airYMax;
    private Fix64Vector2 _moveVector;
    private Fix64Vector2 _moveDampingVec;
    private Fix64Vector2 _forceVector;
    private Fix64Vector2 _forceDampingVec;
    private Fix64Vector2 _targetVelocity;
    private bool _isApplyG;

    private bool IsStanding => m_Grounded || m_OnesideGrounded;

    /// <summary>On the stage's floor, not on a platform.</summary>
    public bool IsOnFloor => m_Grounded;

    /// <summary>The platform that carries the fighter.</summary>
    public MapBan? Platform => m_OnesideGrounded ? _airGroundPlatform : null;

    public void Init(BaseFighter fighter)
    {
        _fighter = fighter;
        _isApplyG = fighter.defaultApplyG;
        _floorY = GameCtrl.I?.spritesCtrl?.map?.mapFloorY ?? Fix64.Zero;
        m_Grounded = m_OnesideGrounded = false;
    }

    public void setFighter(BaseFighter? fighter) => _fighter = fighter;

    public void Destroy() => _fighter = null;

    public bool getApplyG() => _isApplyG;

    public void setApplyG(bool apply) => _isApplyG = apply;

    /// <summary>The velocity of the last frame, gravity included.</summary>
    public Fix64Vector2 GetCurrentVelocity() => _targetVelocity;

    public Fix64Vector2 GetForce() => _forceVector;

    /// <summary>How far the body goes in this frame, for the eye.</summary>
    public Vector2 getVelocity() => _fighter?.tr.Force.ToVector2() ?? Vector2.Zero;

    public void Move(Fix64Vector2 move, Fix64Vector2 damping)
    {
        _moveVector = move;
        _moveDampingVec = damping;
    }

    public void MoveX(Fix64 move, Fix64 damping)
    {
        _moveVector.X = move;
        _moveDampingVec.X = damping;
    }

    public void MoveY(Fix64 move, Fix64 damping)
    {
        _moveVector.Y = move;
        _moveDampingVec.Y = damping;
    }

    /// <summary>How much the movement loses in each frame, or the share of it that it loses.</summary>
    public void DampingX(Fix64 damping, bool isPercent = false) =>
        _moveDampingVec.X = isPercent ? Fix64.Abs(damping * _moveVector.X) : damping;

    public void DampingY(Fix64 damping, bool isPercent = false) =>
        _moveDampingVec.Y = isPercent ? Fix64.Abs(damping * _moveVector.Y) : damping;

    /// <summary>Slows the movement down once.</summary>
    public void MoveDissX(Fix64 damping) => _moveVector.X = FixMathUtils.WakeNum(_moveVector.X, damping);

    public void MoveDissY(Fix64 damping) => _moveVector.Y = FixMathUtils.WakeNum(_moveVector.Y, damping);

    public void Force(Fix64Vector2 force, Fix64Vector2 damping)
    {
        _forceVector = force;
        _forceDampingVec = damping;
    }

    public void ForceX(Fix64 force, Fix64 damping)
    {
        _forceVector.X = force;
        _forceDampingVec.X = damping;
    }

    public void ForceY(Fix64 force, Fix64 damping)
    {
        _forceVector.Y = force;
        _forceDampingVec.Y = damping;
    }

    public void DampingForce(Fix64Vector2 damping) => _forceDampingVec = damping;

    /// <summary>Leaves the ground upwards.</summary>
    public void jump()
    {
        _jumpUpFrame = NoLandingFrames;
        m_isJumpUp = true;
        m_Grounded = m_OnesideGrounded = false;
    }

    /// <summary>Leaves a platform downwards.</summary>
    public void jumpDown()
    {
        m_OnesideGrounded = false;
        _jumpDownFrame = NoLandingFrames;
        m_isJumpDown = true;
    }

    public void Render()
    {
        if (_fighter is not { } fighter) return;
        if (m_isJumpDown && --_jumpDownFrame < 0) m_isJumpDown = false;
        if (m_isJumpUp && --_jumpUpFrame < 0) m_isJumpUp = false;
        if (_isApplyG || IsStanding) renderGroundState(fighter);
        Fix64 y = fighter.GetPos().Y;
        if (IsStanding) Settle(fighter, y);
        else _airYMax = Fix64.Max(_airYMax, y);
        renderVec(fighter);
        renderMoveLogic(fighter);
    }

    /// <summary>The bodies that the fighter touches are others than before; of platforms the first one counts.</summary>
    public void OnVUVCollisionChanged(SlotOrderedSet<VUVObject> touching)
    {
        _airGroundPlatform = null;
        foreach (VUVObject body in touching)
        {
            if (body is not MapBan platform) continue;
            _airGroundPlatform = platform;
            return;
        }
    }

    public void ResetStatus()
    {
        m_Grounded = m_OnesideGrounded = m_isJumpDown = m_isJumpUp = _isApplyG = false;
        _jumpUpFrame = _jumpDownFrame = 0;
        _airGroundPlatform = null;
        _moveVector = _moveDampingVec = _forceVector = _forceDampingVec = _targetVelocity = default;
        _airYMax = _floorY = _gravity = Fix64.Zero;
    }

    private void Settle(BaseFighter fighter, Fix64 y)
    {
        if (_moveVector.Y < Fix64.Zero) _moveVector.Y = Fix64.Zero;
        if (_forceVector.Y < Fix64.Zero) _forceVector.Y = Fix64.Zero;
        if (fighter.tr.Force.Y < Fix64.Zero) fighter.ClearForceY();
        _airYMax = y;
    }

    private void renderGroundState(BaseFighter fighter)
    {
        if (GameUtils.gameTimeScale == Fix64.Zero) return;
        m_Grounded = m_OnesideGrounded = false;
        if (_moveVector.Y + _forceVector.Y <= Fix64.Zero && !m_isJumpDown && !m_isJumpUp
            && (StandsOnFloor(fighter) || StandsOnPlatform(fighter))) return;
        fighter.unTouchGround();
    }

    private bool StandsOnFloor(BaseFighter fighter)
    {
        if (fighter.GetPos().Y > _floorY || !fighter.touchFloor((float)_floorY)) return false;
        fighter.SetPosY(_floorY, isSmooth: true);
        return m_Grounded = true;
    }

    /// <summary>A platform carries only what came down from above it.</summary>
    private bool StandsOnPlatform(BaseFighter fighter)
    {
        if (_airGroundPlatform is not { Exists: true } platform) return false;
        Fix64 top = platform.GetWorldBounds().Y;
        if (_airYMax < top || !fighter.touchAirGround((float)top)) return false;
        fighter.SetPosY(top, isSmooth: true);
        return m_OnesideGrounded = true;
    }

    /// <summary>The frame's velocity is taken before anything slows it down.</summary>
    private void renderVec(BaseFighter fighter)
    {
        _targetVelocity = _moveVector + _forceVector;
        _targetVelocity.Y -= renderG(_targetVelocity.Y);
        Slow(ref _moveVector, ref _moveDampingVec, GameUtils.getGameSpriteTimeScale(fighter) * Fix64.Two);
        Slow(ref _forceVector, ref _forceDampingVec, GameUtils.getGameTimeScale() * Fix64.Two);
    }

    private static void Slow(ref Fix64Vector2 velocity, ref Fix64Vector2 damping, Fix64 scale)
    {
        velocity.X = FixMathUtils.WakeNum(velocity.X, damping.X * scale);
        velocity.Y = FixMathUtils.WakeNum(velocity.Y, damping.Y * scale);
        if (velocity.X == Fix64.Zero) damping.X = Fix64.Zero;
        if (velocity.Y == Fix64.Zero) damping.Y = Fix64.Zero;
    }

    /// <summary>The pull on a fighter that does not rise: it grows from frame to frame and is never stored in the velocity.</summary>
    private Fix64 renderG(Fix64 velocityY)
    {
        if (!_isApplyG || velocityY > Fix64.Zero || IsStanding) return _gravity = Fix64.Zero;
        Fix64 scale = GameUtils.getGameTimeScale();
        if (scale == Fix64.Zero) return Fix64.Zero;
        if (_gravity < GameConst.GRAVITY_MAX) _gravity += GameConst.GRAVITY * scale;
        return _gravity * scale;
    }

    private void renderMoveLogic(BaseFighter fighter)
    {
        if (IsStanding && _targetVelocity.Y < Fix64.Zero) _targetVelocity.Y = Fix64.Zero;
        fighter.AddForce(_targetVelocity * GameUtils.getFixedGameDeltaTime(fighter) * GameConst.SPEED_RATE);
    }
}
