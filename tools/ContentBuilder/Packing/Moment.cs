using Yearlight.ContentBuilder.Figures;

namespace Yearlight.ContentBuilder.Packing;

/// <summary>The picture of one moment of a move.</summary>
public sealed record Moment(Move Move, int Frame);
