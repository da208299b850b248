using Yearlight.Engine.Run;
using Yearlight.Input.Computer;
using static Yearlight.Data.Fighters.fighterAIConst;

namespace Yearlight.Spare.Input;

/// <summary>Gives an opponent the level of the current game, or makes him a little stronger or weaker until he gets one again.</summary>
public static class OpponentExtras
{
    extension(FighterAICtrl opponent)
    {
        public void SetAILevelFromSetting()
        {
            int comLevel = GameRunModel.I.currentSetting.comLevel;
            if (comLevel is >= (int)AILevel.VERY_EASY and <= (int)AILevel.EXPERT) opponent.level = (AILevel)comLevel;
        }

        public void AILevelPlus() => Change(opponent, rate: -10, hold: -0.1f);

        public void AILevelLower() => Change(opponent, rate: 10, hold: 0.1f);
    }

    extension(FighterAILevelConfig config)
    {
        /// <summary>Less acts more often.</summary>
        public void AddActionRate(float d)
        {
            (config.ActionRate, config.AttackRate) = (Math.Max(0, config.ActionRate + d), Math.Max(0, config.AttackRate + d));
            (config.SkillRate, config.BishaRate) = (Math.Max(0, config.SkillRate + d), Math.Max(0, config.BishaRate + d));
        }

        public void AddHold(float d)
        {
            (config.IdleHold, config.DefenseHold, config.MoveHold) = (Hold(config.IdleHold + d), Hold(config.DefenseHold + d), Hold(config.MoveHold + d));
            (config.AttackHold, config.SkillHold, config.BishaHold) = (Hold(config.AttackHold + d), Hold(config.SkillHold + d), Hold(config.BishaHold + d));
        }
    }

    private static float Hold(float seconds) => Math.Clamp(seconds, 0, 10);

    private static void Change(FighterAICtrl opponent, float rate, float hold)
    {
        opponent.AILevelConfig.AddActionRate(rate);
        opponent.AILevelConfig.AddHold(hold);
    }
}
