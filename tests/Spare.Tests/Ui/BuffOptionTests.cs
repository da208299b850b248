using Yearlight.Data.Challenge;
using Yearlight.Modes.Challenge.Buffs;
using Yearlight.Spare.Ui.Challenge;

namespace Yearlight.Spare.Ui;

public sealed class BuffOptionTests
{
    [Theory]
    [InlineData(ChallengeBuffType.Attack, 0.25f, 0, "攻击力 +25%")]
    [InlineData(ChallengeBuffType.Heal, 0.3f, 0, "立即恢复 30% 最大生命")]
    [InlineData(ChallengeBuffType.Armor, 1, 5, "获得 5秒 霸体效果")]
    public void A_buff_says_what_it_does(ChallengeBuffType type, float value, float seconds, string text) =>
        Assert.Equal(text, BuffOptionUI.GetBuffDescription(new ChallengeBuff { buffType = type, value = value, duration = seconds }));
}
