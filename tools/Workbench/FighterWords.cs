using Yearlight.Data.Fighters;
using Yearlight.Fighters;

namespace Yearlight.Workbench;

/// <summary>What measurements ask a fighter, in plain words and numbers.</summary>
internal static class FighterWords
{
    extension(FighterMain fighter)
    {
        public double X => (double)fighter.GetPos().X;

        public double Y => (double)fighter.GetPos().Y;

        public double Life => (double)fighter.runData.hp;

        public string Clip => fighter.MC?.getCurrentStateName() ?? "";

        public bool IsDown => fighter.state.isHurtFlying || fighter.state.actionState is >= FighterActionState.HURT_JUST_DOWN and <= FighterActionState.HURT_DOWN;

        /// <summary>Struck, thrown or lying: the fighter may do nothing.</summary>
        public bool Suffers => fighter.state.Hurting() || fighter.state.actionState is >= FighterActionState.HURT_ING and <= FighterActionState.DEAD;

        public bool IsFree => !fighter.Suffers && !fighter.state.isDefenseHiting && !fighter.Actions.isDoingAction();
    }
}
