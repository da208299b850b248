using System.Numerics;
using Yearlight.Platform.Drawing.Painting;

namespace Yearlight.Platform.Drawing.Particles;

/// <summary>Many small things that come out of the object's place and fade: sparks, dust, leaves.</summary>
public sealed class ParticleSystem(ParticleLook look) : TimedRenderer
{
    private readonly Particle[] _particles = new Particle[look.Most];
    private int _count;
    private int _born;
    private float _due;

    public ParticleLook Look { get; } = look;

    /// <summary>Multiplies the colours of particles that are born from now on.</summary>
    public Colour StartColour { get; set; } = Colour.White;

    public int Count => _count;

    public override float Duration => Look.Duration;

    public override bool IsAlive => _count > 0 || base.IsAlive;

    public override void Play()
    {
        base.Play();
        _count = 0;
        _due = Look.Burst;
    }

    public override void Advance(float seconds)
    {
        if (seconds <= 0) return;
        Age(seconds);
        if (!IsPlaying || (!Loops && Time >= Duration)) return;
        float before = Time;
        base.Advance(seconds);
        if (Loops && (int)(Time / Duration) > (int)(before / Duration)) _due += Look.Burst;
        _due += Look.Rate * seconds;
        for (; _due >= 1; _due--) Bear();
    }

    protected internal override void Created() => Play();

    protected internal override void Paint(Brush brush)
    {
        Matrix3x2 owner = brush.Place;
        for (int i = 0; i < _count; i++)
        {
            ref readonly Particle particle = ref _particles[i];
            float age = particle.Age / particle.Life, size = Look.Size * float.Lerp(1, Look.EndSize, age);
            float angle = Look.FollowsFlight ? MathF.Atan2(particle.Flight.Y, particle.Flight.X) : particle.Angle;
            brush.Place = Matrix3x2.CreateScale(size) * Matrix3x2.CreateRotation(angle) * Matrix3x2.CreateTranslation(particle.Place);
            if (!Look.InWorld) brush.Place *= owner;
            Colour colour = Colour.Lerp(Look.Colour, Look.EndColour, age) * particle.Colour;
            if (Look.Frames.Count == 0) brush.Draw(Shapes.Sheet, Shape, new Area(-1, -1, 2, 2), colour, Look.Adds);
            else PaintFrame(brush, Look.Frames[Math.Min((int)(age * Look.Frames.Count), Look.Frames.Count - 1)], colour);
        }
    }

    private Area Shape { get; } = Shapes.Named(look.Shape);

    private void PaintFrame(Brush brush, Sprite sprite, Colour colour)
    {
        float unit = 1 / sprite.PixelsPerUnit;
        brush.Draw(sprite.Picture, new Area(sprite.X, sprite.Y, sprite.Width, sprite.Height), new Area(-sprite.Pivot.X * unit,
            (sprite.Pivot.Y - sprite.Height) * unit, sprite.Width * unit, sprite.Height * unit), colour, Look.Adds);
    }

    private void Age(float seconds)
    {
        int kept = 0;
        for (int i = 0; i < _count; i++)
        {
            Particle particle = _particles[i];
            particle.Age += seconds;
            if (particle.Age >= particle.Life) continue;
            particle.Flight = (particle.Flight + Look.Pull * seconds) * MathF.Max(0, 1 - Look.Drag * seconds);
            particle.Place += particle.Flight * seconds;
            particle.Angle += Look.Turn * (MathF.PI / 180) * seconds;
            _particles[kept++] = particle;
        }
        _count = kept;
    }

    private void Bear()
    {
        if (_count == _particles.Length) return;
        int number = _born++;
        float angle = (Look.Direction + Look.Fan * (Chance.Of(number, 1) - 0.5f)) * (MathF.PI / 180);
        float speed = Look.Speed * (1 - Look.Spread * Chance.Of(number, 2));
        var place = new Vector2(Chance.Of(number, 3) * 2 - 1, Chance.Of(number, 4) * 2 - 1) * Look.Around;
        var flight = new Vector2(MathF.Cos(angle), MathF.Sin(angle)) * speed;
        if (Look.InWorld)
        {
            Matrix3x2 owner = Transform.Matrix();
            (place, flight) = (Vector2.Transform(place, owner), Vector2.TransformNormal(flight, owner));
        }
        _particles[_count++] = new Particle
        {
            Place = place,
            Flight = flight,
            Angle = Look.Turn == 0 ? 0 : Chance.Of(number, 5) * MathF.Tau,
            Life = Look.Life * (1 - Look.Spread * Chance.Of(number, 6)),
            Colour = StartColour,
        };
    }

    private struct Particle
    {
        public Vector2 Place, Flight;
        public float Angle, Age, Life;
        public Colour Colour;
    }
}
