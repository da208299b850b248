using Yearlight.Core.Numerics;
using Yearlight.Engine;
using Yearlight.Fighters;
using Yearlight.Fixtures;

namespace Yearlight.Battle;

public sealed class NeverFrozenTests
{
    /// <summary>The longest that a transformation, and a super move right after it, hold the world.</summary>
    private const int LongestFreeze = 130;

    private static readonly string[] Keys =
        ["D", "D J", "J", "K", "K J", "U", "S U", "W U", "S J", "W J", "L", "I", "W I", "S I", "O", "S O", "S", "", "A", "P", "W P", "L O"];

    /// <summary>Super moves, transformations, ghost steps and bursts interrupt each other in every way that two players find.</summary>
    [Theory]
    [InlineData("raskel", "sellum")]
    [InlineData("morv", "raskel")]
    [InlineData("borum", "tavo")]
    public void Wild_fights_always_go_on(string one, string other)
    {
        using HeadlessFight fight = ContentFighters.Fight(one, other);
        Random keys = new(20261225);
        int frozen = 0;
        for (int frame = 0; frame < 8000; frame++)
        {
            if (frame % 9 == 0)
            {
                fight.Hold(Keys[keys.Next(Keys.Length)]).HoldRight(Keys[keys.Next(Keys.Length)]);
                foreach (FighterMain fighter in fight.Mode.Fighters) (fighter.runData.hp, fighter.runData.qi) = (fighter.runData.hpMax, fighter.runData.qiMax);
            }
            fight.Run();
            frozen = GameUtils.gameTimeScale == Fix64.Zero ? frozen + 1 : 0;
            Assert.True(frozen < LongestFreeze, $"frame {frame}: {fight.Left.MC?.getCurrentClipName()} against {fight.Right.MC?.getCurrentClipName()}");
        }
    }
}
