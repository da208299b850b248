using Yearlight.ContentBuilder.Figures;

namespace Yearlight.ContentBuilder;

public sealed class StanceTests
{
    [Theory]
    [InlineData("raskel")]
    [InlineData("sellum")]
    [InlineData("borum")]
    [InlineData("ysra")]
    public void Whoever_strikes_from_the_floor_keeps_the_weapon_above_it(string id)
    {
        const float standing = .07f, scratch = .06f;
        var fighters = new FighterLibrary(ContentFolder.Fighters);
        var fighter = fighters.Fighter(id);
        float Lowest(Frame[] bones) => fighter.Arms.Min(arms => arms.Lowest(bones[(int)arms.Hand]).Height);
        var poses = fighters.Moves(id).Moves.Values.Where(move => move.Hits.Count > 0)
            .SelectMany(move => Enumerable.Range(0, move.Frames).Select(frame => move.At(frame)))
            .Where(pose => Skeleton.Solve(fighter.Build, pose) is var bones
                && Math.Min(bones[(int)Bone.ToeR].Place.Y, bones[(int)Bone.ToeL].Place.Y) < standing).ToArray();

        Assert.Contains(poses, pose => Lowest(Skeleton.Solve(fighter.Build, pose)) < -scratch);       // they would go through it
        Assert.All(poses, pose => Assert.InRange(Lowest(Stance.Of(fighter, pose)), -scratch, 9));
    }
}
