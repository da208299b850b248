/*
 * Animates a node's position, scale or alpha through Tweens.Run, which gets the node, a duration
 * and a setter that blends from a start value to the target. Except in MoveFrom, a second callback
 * fills the captured start value, so the zero it is declared with is only a placeholder.
 */
using System.Numerics;
using Yearlight.Platform.Tweening;

namespace Yearlight.Platform.Ui;

/// <summary>Movements of nodes. Each starts from where the node is when it begins, and ends with the node.</summary>
public static class UiTweens
{
    public static Tween MoveTo(this UiNode node, Vector2 position, float seconds)
    {
        Vector2 from = default;
        return Tweens.Run(node, seconds, part => node.Position = Vector2.Lerp(from, position, part), () => from = node.Position);
    }

    public static Tween MoveXTo(this UiNode node, float x, float seconds)
    {
        float from = 0;
        // Rereads the position at each step and replaces only X, so a MoveYTo can run on the same
        // node at once. From 10 to 30, a part of 0.25 gives 15.
        return Tweens.Run(node, seconds, part => node.Position = node.Position with { X = float.Lerp(from, x, part) }, () => from = node.Position.X);
    }

    public static Tween MoveYTo(this UiNode node, float y, float seconds)
    {
        float from = 0;
        return Tweens.Run(node, seconds, part => node.Position = node.Position with { Y = float.Lerp(from, y, part) }, () => from = node.Position.Y);
    }

    /// <summary>Puts the node this far off its place and lets it come back.</summary>
    public static Tween MoveFrom(this UiNode node, Vector2 offset, float seconds)
    {
        // The resting place is read at the call, so call this while the node is where it should
        // end up.
        Vector2 rest = node.Position;
        node.Position = rest + offset;
        return Tweens.Run(node, seconds, rest + offset, rest, at => node.Position = at);
    }

    public static Tween ScaleTo(this UiNode node, float scale, float seconds) => node.ScaleTo(new Vector2(scale), seconds);

    public static Tween ScaleTo(this UiNode node, Vector2 scale, float seconds)
    {
        Vector2 from = default;
        return Tweens.Run(node, seconds, part => node.Scale = Vector2.Lerp(from, scale, part), () => from = node.Scale);
    }

    public static Tween FadeTo(this UiNode node, float alpha, float seconds)
    {
        float from = 0;
        return Tweens.Run(node, seconds, part => node.Alpha = float.Lerp(from, alpha, part), () => from = node.Alpha);
    }
}
