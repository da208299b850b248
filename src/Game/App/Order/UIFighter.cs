using Yearlight.Battle.Clips;
using Yearlight.Data.Fighters;
using Yearlight.Fighters.Clips;
using Yearlight.Fighters.Events;
using Yearlight.Platform.Drawing.Figures;

namespace Yearlight.App.Order;

/// <summary>A fighter who moves in the interface: he stands idle, and shows off once he is chosen.</summary>
/// <param name="scale">Canvas units for one of the fight's units.</param>
public sealed class UIFighter(float scale) : UiNode
{
    private FighterUIRenderMC? _gmc;
    private SceneObject? _gameObj;
    private SceneRenderer? _figure;

    /// <summary>Worn by every fighter shown here.</summary>
    public Material? fighterMaterial { get; init; }

    public void setAssetParam(FighterAssetParam? param)
    {
        Drop();
        if (param?.prefab is not { } template) return;
        _gameObj = template.Instantiate(GameHost.I.World);
        Strip(_gameObj);
        if (_gameObj.Get<Animator>() is not { } animator) return;
        _gmc = new FighterUIRenderMC(animator);
        _gmc.play("idle", true, null);
        _gmc.renderView();
    }

    public void Render() => _gmc?.Render();

    /// <summary>Plays the fighter's entrance once.</summary>
    public void intro()
    {
        if (_gmc?.hasAnimate("intro") == true) _gmc.play("intro", false, introFinish);
    }

    protected override void Paint(UiPainter painter)
    {
        if (_figure != null) painter.Draw(_figure, Matrix3x2.CreateScale(scale));
    }

    protected override void Destroyed() => Drop();

    /// <summary>Only what is seen stays: a fighter in a menu touches nothing and sets nothing off.</summary>
    private void Strip(SceneObject figure)
    {
        _figure = figure.Get<FigureRenderer>();
        if (figure.Get<FighterAssetSprite>() is { } sprite)
        {
            sprite.DestroyOrgAreas();
            sprite.aiGroup?.Owner.Destroy();
            if (sprite.spriteTrial?.Owner.Get<SpriteTrail>() is { } trail) trail.IsEnabled = false;
            if (fighterMaterial != null) sprite.spriteRenderer?.Material = fighterMaterial;
        }
        if (figure.Get<FighterEventSysManager>() is { } events) events.IsEnabled = false;
    }

    private void introFinish() => _gmc?.play("idle", true, null);

    private void Drop()
    {
        _gmc?.Destroy();
        _gameObj?.Destroy();
        (_gmc, _gameObj, _figure) = (null, null, null);
    }
}
