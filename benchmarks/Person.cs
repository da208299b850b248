using Yearlight.Fighters;
using Yearlight.Fighters.Data;
using Yearlight.Input;
using Yearlight.Input.Sources;

namespace Yearlight.Benchmarks;

/// <summary>
/// Somebody at the keys: sees the fight as it was a moment ago, presses one thing after another, and knows more or less of the game.
/// </summary>
internal sealed class Person(PersonSkill skill, FighterMain self, FighterMain enemy, Random chance)
{
    private readonly Queue<View> _seen = [];
    private readonly Queue<(int Keys, double Until)> _plan = [];
    private double _planned;

    /// <summary>What one can tell of the enemy by looking.</summary>
    private readonly record struct View(double Time, double Way, bool IsInReach, bool Attacks, bool Lies, bool Hurts);

    public void Play(double time)
    {
        _seen.Enqueue(Look(time));
        while (_seen.Count > 1 && _seen.Peek().Time < time - skill.Reaction) _seen.Dequeue();
        while (_plan.Count > 0 && _plan.Peek().Until <= time) _plan.Dequeue();
        if (_plan.Count == 0)
        {
            _planned = time;
            Decide(_seen.Peek());
        }
        ((OLInput)self.inputer!).setInputData((short)_plan.Peek().Keys);
    }

    private View Look(double time) => new(time, (double)(enemy.GetPos().X - self.GetPos().X),
        self.assetSprite?.aiGroup?.getArea(FighterActionType.Attack)?.isHitTarget(enemy) == true,
        enemy.state.AttackIng(), enemy.state.isHurtFlying, enemy.state.isHurting);

    private void Decide(View view)
    {
        int ahead = Bit(view.Way > 0 ? FighterKey.D : FighterKey.A);
        double distance = Math.Abs(view.Way);
        if (self.state.AttackIng()) GoOn(view);
        else if (view.Lies && skill.Guard > 0) Press(0, 0.1);
        else if (IsThreatened(view, distance) && chance.NextDouble() < skill.Guard) Press(Bit(FighterKey.S), 0.25);
        else if (!view.IsInReach) Press(ahead, 0.1);
        else if (chance.NextDouble() < skill.Special) Tap(ahead | Any(FighterKey.K, FighterKey.L, FighterKey.U));
        else Tap(ahead | Bit(FighterKey.J));      // a throw when close
    }

    /// <summary>In the middle of a chain: who knows the moves ends it with a great one, and stops when it hits nothing.</summary>
    private void GoOn(View view)
    {
        bool ends = view.Hurts && self.state.actionState >= FighterActionState.ATTACK_3 && chance.NextDouble() < skill.Ends;
        if (ends) Tap(Any(FighterKey.I, FighterKey.U) | (chance.Next(2) == 0 ? Bit(FighterKey.W) : 0));
        else if (view.Hurts || chance.NextDouble() >= skill.Guard) Tap(Bit(FighterKey.J));
        else Press(Bit(FighterKey.S), 0.1);
    }

    private bool IsThreatened(View view, double distance) => self.state.isHurting || (view.Attacks && distance < 3.5);

    private int Any(params ReadOnlySpan<FighterKey> keys) => Bit(keys[chance.Next(keys.Length)]);

    private void Tap(int keys)
    {
        Press(keys, skill.Tap / 2);
        Press(0, skill.Tap / 2);
    }

    private void Press(int keys, double seconds) => _plan.Enqueue((keys, _planned += seconds));

    private static int Bit(FighterKey key) => 1 << (int)key;
}
