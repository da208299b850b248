using System.Numerics;
using Yearlight.ContentBuilder.Drawing;
using static System.MathF;

namespace Yearlight.ContentBuilder.Stages;

/// <summary>Heaped clouds with flat tones: bright rims towards the sun, dark hearts, a base that melts away.</summary>
public static class Clouds
{
    /// <param name="faint">Below 1, the air shines through.</param>
    public static void Cloud(this UnitCanvas sky, float x, float y, float width, float height, int seed, Vector2 sun, CloudTones tones,
        float faint = 1)
    {
        var toSun = Vector2.Normalize(new Vector2(sun.X - x, (sun.Y - y) * .35f + 1.3f));
        float rim = height * .045f + .012f;
        for (int layer = 0; layer < 3; layer++)
        {
            var heap = new Heap(x, y, width, height, seed + layer * 7, layer / 2f);
            sky.Pixels(x - width * 1.35f, y, x + width * 1.35f, y + height * 1.5f, (px, py) =>
            {
                if (!heap.Holds(px, py)) return default;
                var tone = !heap.Holds(px + toSun.X * rim, py + toSun.Y * rim) ? tones.Lit
                    : !heap.Holds(px + toSun.X * rim * 3.6f, py + toSun.Y * rim * 3.6f) ? tones.Middle : tones.Dark;
                return new(tone, Math.Clamp((py - y) / (height * .42f), 0, 1) * faint);
            });
        }
    }

    /// <summary>One layer of a cloud: balls side by side, high in the middle.</summary>
    private sealed class Heap
    {
        private readonly Vector3[] _balls = new Vector3[15];
        private readonly float _base;
        private readonly float _ragged;
        private readonly int _seed;

        public Heap(float x, float y, float width, float height, int seed, float low)
        {
            (_base, _ragged, _seed) = (y, height * .13f, seed);
            for (int i = 0; i < _balls.Length; i++)
            {
                float across = (i + Noise.Hash(i, seed)) / _balls.Length * 2 - 1,
                    hump = (1 - across * across) * (.45f + .55f * Noise.Hash(i, seed + 1));
                _balls[i] = new(x + across * width * (.72f + .28f * low), y + hump * height * (.95f - .62f * low),
                    height * (.13f + .24f * hump) * (1 - .2f * low));
            }
        }

        public bool Holds(float x, float y)
        {
            if (y < _base) return false;
            float shift = (Noise.Layered(x * 5.2f + _seed, y * 5.2f, 3) - .5f) * _ragged;
            foreach (var ball in _balls)
            {
                float dx = (x + shift - ball.X) * .8f, dy = y + shift - ball.Y;
                if (dx * dx + dy * dy < ball.Z * ball.Z || Abs(x - ball.X) < ball.Z * .9f && y < ball.Y) return true;
            }
            return false;
        }
    }
}
