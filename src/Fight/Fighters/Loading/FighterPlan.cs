using Yearlight.Battle.Clips;
using Yearlight.Battle.Templates;
using Yearlight.Battle.View;
using Yearlight.Battle.View.Particles;
using Yearlight.Data.Events;
using Yearlight.Data.Fighters;
using Yearlight.Engine.Models;
using Yearlight.Fighters.Areas;
using Yearlight.Fighters.Clips;
using Yearlight.Fighters.Events;
using Yearlight.Platform.Drawing.Figures;
using Yearlight.Platform.Drawing.Particles;

namespace Yearlight.Fighters.Loading;

/// <summary>Everything that the object of a fighter is built from.</summary>
public sealed class FighterPlan
{
    public required string Name { get; init; }

    public required IReadOnlyList<Clip> Clips { get; init; }

    public FighterEventSysModel Events { get; init; } = new();

    /// <summary>The record that describes the fighter; asked for with each copy.</summary>
    public Func<BaseFighterAssetParam?> Definition { get; init; } = static () => null;

    public Box? BodyArea { get; init; } = new(new(0, 0.95f), new(0.6f, 1.9f));
    public Box? HitArea { get; init; } = new(new(0.9f, 1), new(1, 0.6f));
    public Box? CheckArea { get; init; } = new(new(0.8f, 1), new(1.4f, 1.7f));
    public Box? AimArea { get; init; } = new(new(0.8f, 1), new(0.1f, 0.1f));

    /// <summary>How close others come before they are pushed away; 0 follows from the body.</summary>
    public float PushWidth { get; init; }

    /// <summary>The boxes through which the computer sees.</summary>
    public IReadOnlyList<(FighterActionType Type, Box Box)> Sensing { get; init; } = [];

    /// <summary>What drifts about the fighter for the whole fight, and the middle of where it is born.</summary>
    public IReadOnlyList<(Vector2 Middle, ParticleLook Look)> Drifts { get; init; } = [];

    /// <summary>Its drawings; none for a fight that nobody watches.</summary>
    public FigureSheet? Sheet { get; init; }

    /// <summary>The object as a template: each copy is built anew.</summary>
    public Template ToTemplate() => new(Name, Build);

    private SceneObject Build()
    {
        var figure = new FigureRenderer { Sheet = Sheet };
        var sprite = new FighterAssetSprite { param = Definition(), spriteRenderer = figure };
        var body = new SceneObject(Name, figure, new Animator(Clips), sprite, new FighterEventSysManager { model = Events }, new FloorDust());
        if (PushWidth > 0) body.Add(new BoxCollider2D { Size = new Vector2(PushWidth, 0.2f), Offset = new Vector2(0, 0.1f) });
        sprite.bodyArea = Add<FighterBodyArea>(body, "bodyArea", BodyArea);
        sprite.hitArea = Add<FighterHitArea>(body, "hitArea", HitArea);
        sprite.checkArea = Add<FighterCheckArea>(body, "checkArea", CheckArea);
        sprite.aimArea = Add<FighterAimArea>(body, "aimArea", AimArea);
        sprite.aiGroup = AddSensing(body);
        sprite.spriteTrial = body.AddChild(new SceneObject("trail", GlobalModel.I.fighterTrailPreset.ApplyTo(new SpriteTrail { Figure = figure }))).Transform;
        body.AddChild(new SceneObject("shadow", new FigureShadow { Figure = figure }, new ShadowObject()));
        foreach ((Vector2 middle, ParticleLook look) in Drifts) body.AddChild(Drift(look)).Transform.LocalPosition = new Vector3(middle, 0);
        return body;
    }

    private static SceneObject Drift(ParticleLook look)
    {
        ParticleSystem cloud = EffectTemplates.Cloud(look);
        cloud.Loops = true;
        return new SceneObject("drift", cloud, new FighterParticleSystem { stopType = StopParticleSysType.Never });
    }

    private static T? Add<T>(SceneObject body, string name, Box? box) where T : BaseArea, new()
    {
        if (box is not { } place) return null;
        var area = new T();
        body.AddChild(place.ToObject(name, area));
        return area;
    }

    private AIAreaGroup? AddSensing(SceneObject body)
    {
        if (Sensing.Count == 0) return null;
        var group = new AIAreaGroup();
        SceneObject parent = body.AddChild(new SceneObject("aiGroup", group) { ActiveSelf = false });
        foreach ((FighterActionType type, Box box) in Sensing) parent.AddChild(box.ToObject(type.ToString(), new AICheckArea { type = type }));
        return group;
    }

    /// <summary>A box on a fighter that looks to the right: its middle and its size.</summary>
    public readonly record struct Box(Vector2 Middle, Vector2 Size, float Rotation = 0)
    {
        internal SceneObject ToObject(string name, Component component)
        {
            var box = new SceneObject(name, new BoxCollider2D { Size = Vector2.One }, component);
            box.Transform.LocalPosition = new Vector3(Middle, 0);
            box.Transform.LocalScale = new Vector3(Size, 1);
            box.Transform.LocalRotation = Rotation;
            return box;
        }
    }
}
