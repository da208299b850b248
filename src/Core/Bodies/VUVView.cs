using System.Numerics;
using Yearlight.Core.Numerics;
using Yearlight.Platform;
using Yearlight.Platform.Objects;

namespace Yearlight.Core.Bodies;

/// <summary>Draws a body smoothly between its logic frames, and at once where it was placed.</summary>
public sealed class VUVView
{
    private readonly HighFrequencySync highFrequencySync = new(GameHost.I.Clock);

    private VUVObject? m_Obj;
    private Fix64 orgLocalScaleX;
    private bool _isFrameTeleport;
    private int _teleportFrames;

    public void Init(VUVObject obj)
    {
        m_Obj = obj;
        orgLocalScaleX = Fix64.Abs(new Fix64(obj.Transform.LocalScale.X));
        highFrequencySync.Initialize(obj.Transform.Position);
    }

    /// <summary>Jumps to the body's place, unless the frame before did so too.</summary>
    public void UpdatePos(bool updateNow)
    {
        if (!updateNow || m_Obj == null) return;

        if (_teleportFrames == 0)
        {
            highFrequencySync.Teleport(LogicalPosition(m_Obj));
            m_Obj.Transform.Position = highFrequencySync.CurrentPosition;
        }

        _isFrameTeleport = true;
    }

    /// <summary>Tells where the body stands after a logic frame. The frame of a jump is left out.</summary>
    public void RenderAfter()
    {
        if (m_Obj == null) return;

        if (!_isFrameTeleport)
            _teleportFrames = 0;
        else if (_teleportFrames++ <= 0)
        {
            _isFrameTeleport = false;
            return;
        }

        highFrequencySync.UpdateLogic(LogicalPosition(m_Obj));
        _isFrameTeleport = false;
    }

    public void RenderView()
    {
        if (m_Obj is not { Exists: true, IsStatic: false }) return;
        moveIt(m_Obj.Transform);
        directIt(m_Obj.Transform, m_Obj.tr.Direct);
    }

    private void moveIt(Transform drawn)
    {
        highFrequencySync.UpdateRender();
        drawn.Position = highFrequencySync.CurrentPosition;
    }

    private void directIt(Transform drawn, Fix64 direct) =>
        drawn.LocalScale = drawn.LocalScale with { X = (float)(orgLocalScaleX * direct) };

    private static Vector3 LogicalPosition(VUVObject body) => new(body.tr.Pos.ToVector2(), 0);
}
