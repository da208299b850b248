using Yearlight.Battle.Effects;
using Yearlight.Data.Effects;
using Yearlight.Engine.Models;
using Yearlight.Platform.Drawing.Stages;

namespace Yearlight.Battle.Stage;

/// <summary>The drawn stage: its layers, lights and renderers, which effects tint, hide and give back their own look.</summary>
public sealed class MapAssetSprite : Component
{
    private readonly List<RenderGameObjVO> _rendererList = [];
    private StageLayerRenderer[] _layers = [];
    private bool _lightIsOn = true;

    /// <summary>The colour in which the whole fight stands.</summary>
    public Colour mainLightColor { get; set; } = Colour.White;

    public required MapAssetPosition mapAssetPosition { get; init; }

    /// <summary>Roots of what lies before the fighters, around them, behind them, and far behind.</summary>
    public SceneObject? front { get; set; }
    public SceneObject? main { get; init; }
    public SceneObject? back { get; set; }
    public SceneObject? bg { get; init; }

    /// <summary>The stage's lamps.</summary>
    public SceneObject? effectLights { get; set; }

    /// <summary>Effects that lie over the whole picture.</summary>
    public SceneObject? volumes { get; set; }

    /// <summary>Decorations that move.</summary>
    public List<SceneObject> animates { get; init; } = [];

    /// <summary>How the stage casts shadows and tints who fights on it.</summary>
    public StageLight Light { get; init; } = new();

    /// <summary>Applies the player's settings and notes down how everything looks.</summary>
    public void Init()
    {
        var settings = GlobalModel.I.gameSettingModel;
        if (!settings.volmeEffect) volumes = Remove(volumes);
        if (settings.mapLight) effectLights?.ActiveSelf = true;
        else
        {
            effectLights = Remove(effectLights);
            mainLightColor = Colour.White;
        }

        foreach (SceneRenderer renderer in Owner.GetAll<SceneRenderer>()) _rendererList.Add(new RenderGameObjVO(renderer));
        _layers = [.. Owner.GetAll<StageLayerRenderer>()];
        if (!settings.mapEffect || !settings.baseLight) SetOrgMaterial(EffectCtrl.DEFINE?.getMapMaterial(MapMaterialEffectType.Still));
        SetOrgMaterial(GlobalModel.I.mapModel.defaultMaterial);
        if (front is { ActiveSelf: false }) front = Remove(front);
        if (back is { ActiveSelf: false }) back = Remove(back);
    }

    public void SetOrgMaterial(Material? material)
    {
        if (material == null) return;
        foreach (RenderGameObjVO item in _rendererList) item.SetOrgMaterial(material);
    }

    public void SetMaterial(Material? material)
    {
        if (material == null) return;
        foreach (RenderGameObjVO item in _rendererList) item.setMaterial(material);
    }

    public void ResumeMaterial()
    {
        foreach (RenderGameObjVO item in _rendererList) item.resumeMaterial();
    }

    public void SetColor(Colour colour)
    {
        foreach (RenderGameObjVO item in _rendererList) item.setColor(colour);
    }

    public void ResumeColor()
    {
        foreach (RenderGameObjVO item in _rendererList) item.resumeColor();
    }

    /// <summary>Lets the stage answer to a great moment of the fight.</summary>
    public void Stir()
    {
        foreach (StageLayerRenderer layer in _layers) layer.Stir();
    }

    /// <summary>Without its lights a stage also loses what lies before the fighters, and what moves.</summary>
    public void TurnLights(bool isOn)
    {
        if (isOn == _lightIsOn) return;
        _lightIsOn = isOn;
        setTransformVisible(isOn, front);
        foreach (SceneObject decoration in animates) setTransformVisible(isOn, decoration);
    }

    public static void setTransformVisible(bool isVisible, params ReadOnlySpan<SceneObject?> layers)
    {
        foreach (SceneObject? layer in layers)
            if (layer is { Exists: true }) layer.ActiveSelf = isVisible;
    }

    private static SceneObject? Remove(SceneObject? part)
    {
        part?.Destroy();
        return null;
    }
}
