using Yearlight.Data.Effects;
using Yearlight.Engine.Models;
using Yearlight.Platform.Drawing.Screen;

namespace Yearlight.Battle.View.Volumes;

/// <summary>
/// Shows effects over the picture: at most two at a time, and all on one layer, the whole picture or only the stage.
/// Logic frames choose, display frames fade.
/// </summary>
public sealed class VolumeEffectManager(VolumeEffectModel model, Cameras.CameraCtrl camera) : Component
{
    /// <summary>Requests and running effects together; what comes beyond takes the place of the least of them.</summary>
    private const int Most = 12;

    private readonly VolumeEffectMain[] _effects = new VolumeEffectMain[Most];
    private bool _isEnabled;
    private bool _hasRequests;
    private int _effectIndex;

    /// <summary>That of the running fight.</summary>
    public static VolumeEffectManager? I { get; private set; }

    /// <summary>Takes over from any other one. The player may have switched these effects off.</summary>
    public void Init()
    {
        if (I is { Exists: true } other && other != this)
        {
            Log.Error("VolumeEffectManager已存在！");
            other.Owner.Destroy(other);
        }

        I = this;
        _isEnabled = GlobalModel.I.gameSettingModel.volmeEffect;
    }

    public void doEffect(in VolumeEffectVO vo)
    {
        if (vo.volumeEffectType == VolumeEffectType.CLEAR)
        {
            foreach (VolumeEffectMain effect in _effects) effect.Free();
            return;
        }

        if (!_isEnabled || model.GetVolumeEffectDefine(vo.volumeEffectType, vo.volumeEffectStrengh) is not { } define) return;
        (Array.Find(_effects, static effect => effect.IsFree) ?? Least(vo.priority))?.Ask(define, vo, _effectIndex++);
        _hasRequests = true;
    }

    /// <summary>After a logic frame: the best two are shown, as far as they are on the layer of the best one.</summary>
    public void Render()
    {
        if (!_hasRequests) return;
        _hasRequests = false;
        VolumeEffectMain? first = Best(null);
        if (first == null) return;
        VolumeEffectMain? second = Best(first);
        foreach (VolumeEffectMain effect in _effects)
        {
            effect.IsShown = !effect.IsFree && (effect == first || (effect == second && second.Layer == first.Layer));
            if (!effect.IsShown && !effect.IsFree) effect.Free();
        }
    }

    /// <summary>One display frame, when the camera has moved.</summary>
    public void RenderView()
    {
        foreach (VolumeEffectMain effect in _effects)
            if (effect.IsShown && !effect.Render(camera)) effect.Free();
    }

    protected override void Created()
    {
        for (int i = 0; i < Most; i++)
        {
            PostVolume volume = new() { IsEnabled = false, Weight = 0 };
            Owner.AddChild(new SceneObject("volume", volume));
            _effects[i] = new VolumeEffectMain(volume);
        }
    }

    protected override void Destroyed()
    {
        foreach (VolumeEffectMain effect in _effects) effect.Free();
        if (I == this) I = null;
    }

    /// <summary>The one that a request of this priority outranks most clearly.</summary>
    private VolumeEffectMain? Least(int priority)
    {
        VolumeEffectMain least = _effects.MinBy(static effect => effect.Rank)!;
        if (least.Rank.Class > priority) return null;
        least.Free();
        return least;
    }

    private VolumeEffectMain? Best(VolumeEffectMain? but)
    {
        VolumeEffectMain? best = null;
        foreach (VolumeEffectMain effect in _effects)
            if (!effect.IsFree && effect != but && (best == null || effect.Rank.CompareTo(best.Rank) > 0)) best = effect;
        return best;
    }
}
