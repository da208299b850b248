using System.Numerics;
using Yearlight.Core.Bodies;
using Yearlight.Core.Numerics;
using Yearlight.Core.Snapshots;

namespace Yearlight.Core.Physics;

/// <summary>Twenty bodies that run, jump, turn, grow and shove each other by a fixed script.</summary>
internal sealed class ScriptedRun : IDisposable
{
    private readonly FightWorld _world = new(halfSize: 12);
    private readonly FightWorld.TestBody[] _bodies = new FightWorld.TestBody[20];

    public ScriptedRun()
    {
        for (int i = 0; i < _bodies.Length; i++)
        {
            int number = i;
            _bodies[i] = _world.Add(new Vector2(i - 10.1f, i % 4), new Vector2(1 + i % 3 * 0.3f, 2), body =>
            {
                body.IsCheckBound = true;
                body.TouchSideProvity = number * 7 % 20;
                body.IsTrigger = number % 7 == 6;
                body.Weight = new Fix64(number % 5 == 4 ? 80 : 1 + number % 3);
                body.OnRender = self => Act(self, number);
            });
        }
    }

    public ulong Frame { get; private set; }

    /// <summary>Runs one logic frame and answers the hash of every raw state after it.</summary>
    public ulong Next()
    {
        Fix64Rand.RandSeed = ++Frame;
        _world.LogicFrame();
        return Hash();
    }

    public VUVObjectFrameSyncData[] Capture() => [.. _bodies.Select(body => body.GetVUVFrameSyncData())];

    public void Restore(VUVObjectFrameSyncData[] records, ulong frame)
    {
        Frame = frame;
        for (int i = 0; i < records.Length; i++)
            _bodies[i].UpdateWithVUVSyncData(records[i]);
    }

    public void Dispose() => _world.Dispose();

    private void Act(VUVObject body, int number)
    {
        Fix64 time = new Fix64((int)Frame) * new Fix64(0.033f);
        Fix64 speed = new Fix64(0.2f) + new Fix64(0.02f) * new Fix64(number);
        Fix64 sway = Fix64.Sin(time + new Fix64(number)) * speed;
        Fix64 gravity = body.GetPos().Y > Fix64.Zero ? new Fix64(-0.15f) : Fix64Rand.Range(Fix64.Zero, Fix64.One);
        body.AddForce(new Fix64Vector2(sway, gravity));
        body.SetDir(sway < Fix64.Zero ? Fix64.M1 : Fix64.One);
        if (number % 4 == 3)
            body.tr.Rotation = Fix64Vector2.SignedAngle(new Fix64Vector2(1, 0), new Fix64Vector2(sway, time));
        if (number % 6 == 5)
            body.tr.Scale = new Fix64Vector2(Fix64.One + sway, Fix64.One + sway / new Fix64(3));
    }

    private ulong Hash()
    {
        ulong hash = 14695981039346656037;
        foreach (FightWorld.TestBody body in _bodies)
        {
            Add(body.tr.Pos);
            Add(body.tr.LastPos);
            Add(body.tr.Scale);
            Mix(body.tr.Rotation.RawValue);
            Fix64Rect bounds = body.GetBoundRect();
            Add(new Fix64Vector2(bounds.X, bounds.Y));
            Add(new Fix64Vector2(bounds.W, bounds.H));
            Mix((int)body.TouchSideTypeX * 8 + (int)body.TouchSideTypeY);
            long touched = 0;
            foreach (VUVObject other in body.CollsioningList)
                touched |= 1L << Array.IndexOf(_bodies, other);
            Mix(touched);
        }

        return hash;

        void Add(Fix64Vector2 value)
        {
            Mix(value.X.RawValue);
            Mix(value.Y.RawValue);
        }

        void Mix(long value) => hash = BitOperations.RotateLeft((hash ^ (ulong)value) * 1099511628211, 29);
    }
}
