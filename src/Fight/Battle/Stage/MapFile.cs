using Yearlight.Data.Effects;

namespace Yearlight.Battle.Stage;

/// <summary>What stands in a stage's `map.json`: everything about it that is not painted. Lengths are units, the floor is at 0.</summary>
public sealed class MapFile
{
    public float left { get; set; } = -18;
    public float right { get; set; } = 18;
    public float floor { get; set; }

    /// <summary>The lowest place that the picture shows: where the painted floor ends.</summary>
    public float bottom { get; set; } = -1.95f;

    public float top { get; set; } = 30;

    /// <summary>Where the floor ends, when it is narrower than the walls.</summary>
    public float? floorLeft { get; set; }
    public float? floorRight { get; set; }

    public Vector2 player1 { get; set; } = new(-2.5f, 0);
    public Vector2 player2 { get; set; } = new(2.5f, 0);

    /// <summary>Further starting places, for challenges and teams.</summary>
    public List<Vector2> enemies { get; set; } = [];

    /// <summary>The colour in which the fight stands; its alpha is the strength.</summary>
    public Colour light { get; set; } = Colour.White;

    public List<Platform> platforms { get; set; } = [];
    public List<Lamp> lamps { get; set; } = [];

    /// <summary>What always lies over the stage, and never over the fighters: heat, water.</summary>
    public List<Veil> volumes { get; set; } = [];

    /// <summary>The name of the stage's music.</summary>
    public string music { get; set; } = "";

    /// <summary>A line to stand on, drawn by the stage's picture.</summary>
    public sealed class Platform
    {
        public float x { get; set; }
        public float y { get; set; }
        public float width { get; set; } = 4;
    }

    public sealed class Veil
    {
        public VolumeEffectType type { get; set; }

        /// <summary>1 as in a fight's great moments.</summary>
        public float strength { get; set; } = 0.2f;
    }

    public sealed class Lamp
    {
        public float x { get; set; }
        public float y { get; set; }
        public float radius { get; set; } = 3;
        public Colour colour { get; set; } = Colour.White;
        public float intensity { get; set; } = 0.5f;
    }
}
