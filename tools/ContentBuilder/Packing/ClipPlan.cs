using Yearlight.ContentBuilder.Figures;

namespace Yearlight.ContentBuilder.Packing;

/// <summary>What every frame of a clip shows; several frames, also of other clips, may show the same drawing.</summary>
public sealed record ClipPlan(Move Move, Moment[] Figures, Moment?[] Lights);
