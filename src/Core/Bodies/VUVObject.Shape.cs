using Yearlight.Core.Numerics;

namespace Yearlight.Core.Bodies;

/// <summary>Force, place and outline of the body.</summary>
public partial class VUVObject
{
    private Fix64Vector2[] vertex = [];
    private Fix64Vector2 halfSize;
    private Fix64Rect boundRect;

    // The scaled and rotated corners are kept for as long as scale and rotation stay.
    private Fix64Vector2[] lastVertex = [];
    private Fix64Vector2 lastScale;
    private Fix64 lastRotation;

    /// <summary>Corners around the position, swept back along the force of the frame.</summary>
    public Fix64Vector2[] GetVertex() => vertex;

    /// <summary>Half the width and height that the body had when it was initialised.</summary>
    public Fix64Vector2 GetHalfSize() => halfSize;

    /// <summary>The smallest rectangle around the corners, seen from the position.</summary>
    public Fix64Rect GetBoundRect() => boundRect;

    /// <summary>The same rectangle at the place where the body is now.</summary>
    public Fix64Rect GetWorldBounds()
    {
        Fix64Vector2 pos = tr.Pos;
        return new Fix64Rect(boundRect.X + pos.X, boundRect.Y + pos.Y, boundRect.W, boundRect.H);
    }

    public Fix64Vector2 GetPos() => tr.Pos;

    /// <summary>Places the body and ends its movement. Without smoothing the drawn object jumps there at once.</summary>
    public void SetPos(Fix64Vector2 pos, bool isSmooth = false)
    {
        tr.Pos = pos;
        ClearForce();
        v?.UpdatePos(!isSmooth);
    }

    public void SetPosX(Fix64 posX, bool isSmooth = false)
    {
        tr.Pos = new Fix64Vector2(posX, tr.Pos.Y);
        ClearForceX();
        v?.UpdatePos(!isSmooth);
    }

    public void SetPosY(Fix64 posY, bool isSmooth = false)
    {
        tr.Pos = new Fix64Vector2(tr.Pos.X, posY);
        ClearForceY();
        v?.UpdatePos(!isSmooth);
    }

    /// <summary>1 faces right, -1 left.</summary>
    public Fix64 GetDir() => tr.Direct;

    public void SetDir(Fix64 v) => tr.Direct = v;

    /// <summary>Moves the body further in this logic frame.</summary>
    /// <exception cref="InvalidOperationException">The body is static.</exception>
    public void AddForce(Fix64Vector2 dir)
    {
        if (IsStatic) throw new InvalidOperationException("静态物体不可移动");
        tr.AddForce(dir);
    }

    public void ApplyForce()
    {
        tr.ApplyForce();
        UpdateWorldBounds();
    }

    public void ClearForce()
    {
        if (tr.Force == default) return;
        tr.ClearForce();
        UpdateWorldBounds();
    }

    public void ClearForceX()
    {
        if (tr.Force.X == Fix64.Zero) return;
        tr.ClearForceX();
        UpdateWorldBounds();
    }

    public void ClearForceY()
    {
        if (tr.Force.Y == Fix64.Zero) return;
        tr.ClearForceY();
        UpdateWorldBounds();
    }

    public void UpdateWorldBounds()
    {
        if (bc == null) return;
        calcVertex(bc);
        calcVertexByForce();
        CalcBoundings();
    }

    /// <summary>The corner furthest along a direction; the first one wins a tie.</summary>
    public Fix64Vector2 Support(Fix64Vector2 d)
    {
        if (vertex.Length == 0) return tr.Pos;

        Fix64Vector2 best = vertex[0];
        Fix64 furthest = Fix64Vector2.Dot(best, d);
        for (int i = 1; i < vertex.Length; i++)
        {
            Fix64 reach = Fix64Vector2.Dot(vertex[i], d);
            if (reach <= furthest) continue;
            furthest = reach;
            best = vertex[i];
        }

        return best + tr.Pos;
    }

    private void MeasureBox()
    {
        calcVertex(bc!);
        CalcBoundings();
        halfSize = new Fix64Vector2(boundRect.W / Fix64.Two, boundRect.H / Fix64.Two);
    }

    private void calcVertex(VUVBoxCollider2D collider)
    {
        Fix64Vector2 scale = tr.Scale;
        Fix64 rotation = tr.Rotation;
        if (scale == lastScale && rotation == lastRotation)
        {
            lastVertex.CopyTo(vertex, 0);
            return;
        }

        Fix64Vector2[] corners = collider.GetColliderPos();
        bool turned = rotation != lastRotation || rotation != Fix64.Zero;
        for (int i = 0; i < corners.Length; i++)
        {
            Fix64Vector2 corner = corners[i] * scale;
            vertex[i] = lastVertex[i] = turned ? Fix64Vector2.Rotate(corner, rotation) : corner;
        }

        lastScale = scale;
        lastRotation = rotation;
    }

    /// <summary>Draws the trailing side out to where the frame began, so that nothing is flown through.</summary>
    private void calcVertexByForce()
    {
        Fix64 x = tr.Force.X, y = tr.Force.Y;
        if (x != Fix64.Zero)
        {
            int first = x > Fix64.Zero ? 2 : 0;
            vertex[first].X -= x;
            vertex[first + 1].X -= x;
        }

        if (y > Fix64.Zero)
        {
            vertex[1].Y -= y;
            vertex[2].Y -= y;
        }
        else if (y < Fix64.Zero)
        {
            vertex[0].Y -= y;
            vertex[3].Y -= y;
        }
    }

    private void CalcBoundings()
    {
        Fix64Vector2 min = vertex[0], max = min;
        for (int i = 1; i < vertex.Length; i++)
        {
            Fix64Vector2 corner = vertex[i];
            min = new Fix64Vector2(Fix64.Min(min.X, corner.X), Fix64.Min(min.Y, corner.Y));
            max = new Fix64Vector2(Fix64.Max(max.X, corner.X), Fix64.Max(max.Y, corner.Y));
        }

        boundRect = new Fix64Rect(min.X, min.Y, max.X - min.X, max.Y - min.Y);
    }
}
