using Yearlight.ContentBuilder.Effects.Films;
using Yearlight.ContentBuilder.Fights;
using Yearlight.ContentBuilder.Figures;

namespace Yearlight.ContentBuilder.Checks;

/// <summary>Paints and films whose names are misspelt: the drawing would do without them and say nothing.</summary>
public sealed class DrawingRules(FightData data) : Rules(data)
{
    public override IEnumerable<Problem> Problems()
    {
        foreach (string paint in Data.Figure?.IdlePaints ?? [])
            if (!Data.Clips.Values.Any(clip => clip.Trails.Any(trail => trail.Paint == paint)))
                yield return InFigure($"paint {paint}", "the borrowed figure has no such paint, and nothing new wears it", "Correct the name");
        foreach (var clip in Data.Clips.Values)
            foreach (string film in clip.Effects.Select(effect => effect.Kind).Except([.. OwnEffects.Kinds, Move.Whirl]))
                yield return InMoves(clip.Name, $"fx {film} shows nothing", $"Write {string.Join(", ", OwnEffects.Kinds)} or {Move.Whirl}");
    }
}
