using System.Numerics;
using Yearlight.Battle;
using Yearlight.Battle.Effects;
using Yearlight.Core.Collections;
using Yearlight.Core.Numerics;
using Yearlight.Data.Effects;
using Yearlight.Data.Events;
using Yearlight.Data.Fighters;
using Yearlight.Fighters;
using Yearlight.Fighters.Bullets;
using Yearlight.Fighters.Combat;
using Yearlight.Fixtures;
using Yearlight.Platform.Objects;

namespace Yearlight.Engine;

public sealed class GameFactoryTests : IDisposable
{
    private readonly HeadlessFight _fight = new();

    public void Dispose() => _fight.Dispose();

    [Fact]
    public void Each_owner_uses_only_its_own_helpers_again()
    {
        var definition = new FighterEffectParam { id = "trap", prefab = TestFighter.Make("trap").prefab };
        FighterEffectMain first = Helper(_fight.Left), other = Helper(_fight.Right);
        GameCtrl.I.DestroyGameObject(first.Owner);

        FighterEffectMain again = Helper(_fight.Left);

        Assert.Same(first, again);
        Assert.NotSame(first, other);
        Assert.Equal((new Fix64Vector2(1, 2), _fight.Left.GetDir()), (again.GetPos(), again.GetDir()));

        FighterEffectMain Helper(FighterMain owner) => GameFactory.createFighterEffect(definition, owner, new Fix64Vector2(1, 2))!;
    }

    [Fact]
    public void Each_side_uses_only_its_own_assists_again()
    {
        FZAssetParam friend = TestFighter.MakeAssist("friend", hp: 50);
        FighterEffectMain first = Assist(_fight.Left);
        GameCtrl.I.DestroyGameObject(first.Owner);

        Assert.NotSame(first, Assist(_fight.Right));
        Assert.Same(first, Assist(_fight.Left));

        FighterEffectMain Assist(FighterMain owner) => GameFactory.createFighterFZ(friend, owner, new Fix64Vector2(1, 2))!;
    }

    [Fact]
    public void A_bullet_starts_at_its_offset_along_the_owners_facing()
    {
        var shot = new BulletEventParam { prefab = Thing("shot"), offset = new Vector2(1, 2) };

        BulletMain bullet = GameFactory.createBullet(shot, new GameMap<HitTag, HitVO>(), _fight.Right, new Fix64Vector2(5, 0))!;

        Assert.Equal(new Fix64Vector2(4, 2), bullet.GetPos());
    }

    [Fact]
    public void A_background_lies_at_the_origin_and_an_effect_without_object_is_none()
    {
        EffectMain background = GameFactory.createEffect(EffectRunType.BACKGROUND, new EffectParam { prefab = Thing("sky") }, new Vector3(3, 4, 0), 1)!;

        Assert.Equal(Vector3.Zero, background.Transform.LocalPosition);
        Assert.Null(GameFactory.createEffect(EffectRunType.NORMAL, new EffectParam(), default, 1));
    }

    [Fact]
    public void Copies_are_made_once_before_they_are_needed_and_helpers_that_call_each_other_end_the_walk()
    {
        var spark = new EffectParam { prefab = Thing("spark"), cacheAmount = 2 };
        var trap = new FighterEffectParam { id = "trap", inEffect = spark };
        trap.prefab = new Template("trap", () => new SceneObject("trap", new Fighters.Events.FighterEventSysManager { model = new FighterEventSysModel
        {
            eventParams = { new EventParamGroup { paramList = { fighterEffectList = { new FighterEffectEventParam { fighterEffectParam = trap } } } } },
        } }));

        GameCacheUtil.CacheFighterEffect(trap);
        GameCacheUtil.CacheFighterEffect(trap);

        string key = ScenePool.Key("", spark.prefab!);
        Assert.NotNull(GameCtrl.I.poolManager.Spawn(key));
        Assert.NotNull(GameCtrl.I.poolManager.Spawn(key));
        Assert.Null(GameCtrl.I.poolManager.Spawn(key));
    }

    private static Template Thing(string name) => new(name, () => new SceneObject(name));
}
