using System.Reflection;
using Yearlight.Core.Numerics;
using Yearlight.Fighters.Combat;
using Yearlight.Fixtures;

namespace Yearlight.Fighters;

public sealed class HitTests
{
    [Fact]
    public void A_hit_that_is_used_again_has_nothing_left_of_its_former_life()
    {
        FieldInfo[] fields = typeof(HitVO).GetFields();
        HitVO hit = new();
        foreach (FieldInfo field in fields)
            if (Other(field.GetValue(hit)) is { } other) field.SetValue(hit, other);

        hit.Reset();

        HitVO blank = new();
        Assert.All(fields, field => Assert.Equal(field.GetValue(blank), field.GetValue(hit)));

        static object? Other(object? value) => value switch
        {
            bool flag => !flag,
            int number => number + 1,
            Fix64 number => number + Fix64.One,
            Fix64Vector2 vector => vector + new Fix64Vector2(1, 1),
            Enum choice => Enum.ToObject(choice.GetType(), Convert.ToInt32(choice) + 1),
            _ => null,
        };
    }

    [Fact]
    public void A_hit_is_not_used_again_while_somebody_remembers_it()
    {
        using HeadlessFight fight = new();
        HitVO? place = null;
        HitVO hit = HitVO.Create();
        hit.Damage = Fix64.Ten;
        HitVO.Keep(ref place, hit);
        hit.Keep();
        hit.Forget();
        fight.Run();
        Assert.Equal(Fix64.Ten, hit.Damage);

        HitVO.Keep(ref place, null);
        Assert.Equal(Fix64.Ten, hit.Damage);      // whoever is at work on it in this frame can finish
        fight.Run();
        Assert.Same(hit, HitVO.Create());
    }
}
