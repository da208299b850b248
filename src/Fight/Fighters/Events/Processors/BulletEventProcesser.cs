using Yearlight.Battle;
using Yearlight.Data.Events;
using Yearlight.Data.Fighters;
using Yearlight.Fighters.Bullets;
using Yearlight.Fighters.Combat;

namespace Yearlight.Fighters.Events.Processors;

/// <summary>Fires a bullet, or clears those of the fighter's side.</summary>
public sealed class BulletEventProcesser : EventProcesser<BulletEventParam>
{
    private readonly List<BulletMain> _bullets = [];
    [NotState] private readonly GameMap<HitTag, HitVO> _hits = new();

    protected override void Process(BulletEventParam param)
    {
        if (GameCtrl.I?.spritesCtrl is not { } sprites) return;
        if (param.removeAllBullets) RemoveBullets(sprites);
        else Fire(sprites, param);
    }

    private void RemoveBullets(GameSpritesCtrl sprites)
    {
        if (baseFighter.getTeam() is not { } team) return;
        sprites.getTeamSprites(team.id, _bullets);
        foreach (BulletMain bullet in _bullets) bullet.removeBullet();
    }

    private void Fire(GameSpritesCtrl sprites, BulletEventParam param)
    {
        HitVOFactory.CreateByEventParam(baseFighter, param.hitEventParam, _hits);
        baseFighter.AddHitHistory(_hits.Get(HitTag.Default));
        if (GameFactory.createBullet(param, _hits, baseFighter, baseFighter.GetPos()) is { } bullet)
            sprites.addGameSprite(bullet, baseFighter.getTeam());
    }
}
