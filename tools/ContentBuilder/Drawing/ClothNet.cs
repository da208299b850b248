using System.Numerics;

namespace Yearlight.ContentBuilder.Drawing;

/// <summary>A hanging thing (coat tail, sash, long hair) as a small net of points that lags behind the body.</summary>
public sealed class ClothNet
{
    private const float Step = 1 / 60f;
    private const float Gravity = 15;
    private const float Fastest = 7;

    /// <summary>The part of the body's own travel that carries the cloth along, so that it lags but does not fly off.</summary>
    private const float Carry = .6f;

    private readonly Vector3[,] _points;
    private readonly Vector3[,] _before;
    private readonly float[] _lengths;      // between two rows, by column
    private readonly float[] _widths;       // between two columns, by row
    private readonly ClothCut _cut;
    private int _time;

    /// <summary>Hangs the cloth from the points of its seam and lets it settle.</summary>
    public ClothNet(ClothCut cut, ReadOnlySpan<Vector3> seam, Vector3 outward, Vector3 wind, ReadOnlySpan<Capsule> body)
    {
        int columns = seam.Length;
        _cut = cut;
        (_points, _before) = (new Vector3[cut.Rows, columns], new Vector3[cut.Rows, columns]);
        (_lengths, _widths) = (new float[columns], new float[cut.Rows]);
        Vector3 middle = default;
        foreach (var point in seam) middle += point / columns;
        for (int c = 0; c < columns; c++)
            _lengths[c] = cut.Length / (cut.Rows - 1) * (cut.Hem.Length > 0 ? Curves.Ramp(cut.Hem, columns > 1 ? c / (columns - 1f) : 0)
                : 1);
        for (int r = 0; r < cut.Rows; r++)
        {
            float flare = 1 + (cut.Flare - 1) * r / (cut.Rows - 1f);
            _widths[r] = columns > 1 ? Vector3.Distance(seam[0], seam[^1]) / (columns - 1) * flare : 0;
            for (int c = 0; c < columns; c++)
                _points[r, c] = _before[r, c] = middle + (seam[c] - middle) * flare
                    + (outward * .35f - Vector3.UnitY) * (r * _lengths[c] * .93f);
        }
        Follow(seam, outward, wind, body, 120);
    }

    public Vector3[,] Points => (Vector3[,])_points.Clone();

    /// <summary>Advances by `steps` sixtieths of a second while the seam moves to its new place.</summary>
    public void Follow(ReadOnlySpan<Vector3> seam, Vector3 outward, Vector3 wind, ReadOnlySpan<Capsule> body, int steps)
    {
        int columns = seam.Length;
        var from = new Vector3[columns];
        Vector3 carry = default;
        float top = float.MinValue;
        for (int c = 0; c < columns; c++)
        {
            from[c] = _points[0, c];
            carry += (seam[c] - from[c]) * (Carry / columns);
            top = MathF.Max(top, seam[c].Y);
        }
        if (carry.Y < 0) carry.Y *= 1.5f;       // a quick drop takes the cloth with it instead of folding it up
        if (carry.LengthSquared() > .01f) steps += 3;
        for (int r = 1; r < _cut.Rows; r++)
            for (int c = 0; c < columns; c++)
            {
                _points[r, c] += carry;
                _before[r, c] += carry;
            }
        float highest = columns == 1 ? 9 : top + .04f;      // panels never flip up over their seam; hair may
        for (int s = 1; s <= steps; s++)
        {
            for (int c = 0; c < columns; c++) _points[0, c] = Vector3.Lerp(from[c], seam[c], s / (float)steps);
            Drift(wind);
            for (int round = 0; round < 10; round++)
            {
                Tighten();
                LeaveBody(outward);
                StayOutside(body, highest);
            }
        }
    }

    /// <summary>Lets every point go on as it was moving, pulled by the air and its weight.</summary>
    private void Drift(Vector3 wind)
    {
        // Gusts run down the cloth. They repeat every 160 steps = 40 frames, in a storm every 20, so that loops close.
        float air = new Vector2(wind.X, wind.Z).Length();
        float gust = air * .7f;
        float beat = ++_time * MathF.Tau / (air > 4.2f ? 80 : 160);
        for (int r = 1; r < _cut.Rows; r++)
            for (int c = 0; c < _lengths.Length; c++)
            {
                var point = _points[r, c];
                var speed = (point - _before[r, c]) / Step;
                float wave = MathF.Sin(beat - r * .62f + c * .35f + _cut.Drag);
                var blow = wind + new Vector3(0, gust * wave, gust * .5f * MathF.Cos(beat - r * .5f));
                speed += (blow - speed) * MathF.Min(1, _cut.Drag * Step) + new Vector3(0, -Gravity, 0) * Step;
                float length = speed.Length();
                if (length > Fastest) speed *= Fastest / length;
                _before[r, c] = point;
                _points[r, c] = point + speed * Step;
            }
    }

    /// <summary>Brings neighbours back to their distance and unfolds sharp bends.</summary>
    private void Tighten()
    {
        for (int r = 1; r < _cut.Rows; r++)
            for (int c = 0; c < _lengths.Length; c++)
            {
                ref var point = ref _points[r, c];
                Pull(ref _points[r - 1, c], ref point, r == 1, _lengths[c]);
                if (r > 1) Pull(ref _points[r - 2, c], ref point, r == 2, _lengths[c] * 2, _cut.Stiffness);
                if (c > 0) Pull(ref _points[r, c - 1], ref point, false, _widths[r]);
                if (c > 1) Pull(ref _points[r, c - 2], ref point, false, _widths[r] * 2, .5f);
            }
    }

    /// <summary>The first row below the seam leaves the body outwards.</summary>
    private void LeaveBody(Vector3 outward)
    {
        if (_cut.Stiffness <= 0) return;
        var way = Vector3.Normalize(outward - Vector3.UnitY);
        for (int c = 0; c < _lengths.Length; c++)
            _points[1, c] = Vector3.Lerp(_points[1, c], _points[0, c] + way * _lengths[c], _cut.Stiffness * .35f);
    }

    private void StayOutside(ReadOnlySpan<Capsule> body, float highest)
    {
        for (int r = 1; r < _cut.Rows; r++)
        {
            float flutter = Flutter(r);
            for (int c = 0; c < _lengths.Length; c++)
            {
                var point = _points[r, c];
                foreach (ref readonly var part in body)
                {
                    var off = part.From(point);
                    float distance = off.Length();
                    if (distance < part.Radius && distance > 1e-5f) point += off * ((part.Radius - distance) / distance);
                }
                point.Y = Math.Clamp(point.Y, .015f, MathF.Max(.02f, highest - (Tilt(r, c) + flutter)));
                _points[r, c] = point;
            }
        }
    }

    /// <summary>How far a lifted panel stays below its seam: it lies aslant and flutters, for a level one would be seen as a stick.</summary>
    private float Tilt(int row, int column) => .75f * _widths[row] * column * MathF.Min(1, row / (_cut.Rows - 1f) * 3);

    private float Flutter(int row) => .05f * (1 + MathF.Sin(_time * MathF.Tau / 160 - row * .75f + _cut.Drag)) * (row / (_cut.Rows - 1f));

    /// <summary>Brings two points to their distance. With `unfold` it only pushes them apart, softly.</summary>
    /// <param name="sewn">Whether the first one belongs to the seam, which stays where it is.</param>
    private static void Pull(ref Vector3 first, ref Vector3 second, bool sewn, float distance, float unfold = -1)
    {
        var way = second - first;
        float length = way.Length();
        if (length < 1e-6f || unfold >= 0 && length > distance) return;
        var mend = way * ((length - distance) / length * (unfold < 0 ? 1 : unfold));
        if (!sewn)
        {
            first += mend * .5f;
            mend *= .5f;
        }
        second -= mend;
    }
}
