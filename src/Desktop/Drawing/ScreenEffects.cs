using Microsoft.Xna.Framework;
using Microsoft.Xna.Framework.Graphics;
using Yearlight.Platform.Drawing.Screen;

namespace Yearlight.Desktop.Drawing;

/// <summary>Lays shaders over the whole picture, one pass for each. The last one draws straight to the window.</summary>
internal sealed class ScreenEffects(BrushDrawer drawer)
{
    private readonly VertexPositionColorTexture[] _corners = new VertexPositionColorTexture[4];
    private readonly RenderTarget2D?[] _targets = new RenderTarget2D?[2];
    private readonly List<(PostEffect Effect, float Weight)> _due = [];
    private int _current;

    private GraphicsDevice Device => drawer.Device;

    /// <summary>From now on the picture is drawn off the screen.</summary>
    public void Begin(int width, int height)
    {
        for (int i = 0; i < _targets.Length; i++)
        {
            if (_targets[i] is { } target && target.Width == width && target.Height == height) continue;
            _targets[i]?.Dispose();
            _targets[i] = new RenderTarget2D(Device, width, height, false, SurfaceFormat.Color, DepthFormat.None, 0, RenderTargetUsage.PreserveContents);
        }
        Device.SetRenderTarget(_targets[_current]);
    }

    /// <summary>Changes what has been drawn so far.</summary>
    public void Apply(IReadOnlyList<PostVolume> volumes, bool onlyStage)
    {
        Collect(volumes, onlyStage);
        foreach ((PostEffect effect, float weight) in _due)
        {
            RenderTarget2D from = _targets[_current]!;
            _current = 1 - _current;
            Device.SetRenderTarget(_targets[_current]);
            Copy(from, from.Width, from.Height, effect, weight);
        }
    }

    /// <summary>Brings the picture to the window through the effects that are left.</summary>
    public void Finish(IReadOnlyList<PostVolume> volumes, int width, int height)
    {
        Collect(volumes, onlyStage: false);
        for (int i = 0; i < _due.Count - 1; i++)
        {
            RenderTarget2D from = _targets[_current]!;
            _current = 1 - _current;
            Device.SetRenderTarget(_targets[_current]);
            Copy(from, from.Width, from.Height, _due[i].Effect, _due[i].Weight);
        }
        Device.SetRenderTarget(null);
        (PostEffect? last, float lastWeight) = _due.Count > 0 ? _due[^1] : (null, 0f);
        Copy(_targets[_current]!, width, height, last, lastWeight);
    }

    private void Collect(IReadOnlyList<PostVolume> volumes, bool onlyStage)
    {
        _due.Clear();
        foreach (PostVolume volume in volumes)
            if (volume.OnlyStage == onlyStage)
                foreach (PostEffect effect in volume.Profile!.Effects)
                    _due.Add((effect, Math.Clamp(volume.Weight, 0, 1) * effect.Strength));
    }

    private void Copy(Texture2D from, int width, int height, PostEffect? effect, float weight)
    {
        drawer.SetStates();
        Device.BlendState = BlendState.Opaque;
        drawer.Begin(Matrix.Identity);
        string name = effect == null ? "" : "screen/" + effect.Name;
        if (effect != null && drawer.Shaders.Get(name) is { } shader)
        {
            shader.SetPicture(from, drawer.Time);
            shader.Set("Strength", new(weight, 0, 0, 0));
            shader.Set("Centre", new(effect.Centre.X, 1 - effect.Centre.Y, 0, 0));
            shader.Apply();
        }
        Device.Textures[0] = from;
        for (int i = 0; i < 4; i++)
            _corners[i] = new(new Vector3(i % 2 * width, i / 2 * height, 0), Color.White, new Vector2(i % 2, i / 2));
        try
        {
            Device.DrawUserPrimitives(PrimitiveType.TriangleStrip, _corners, 0, 2);
        }
        catch (InvalidOperationException failure) when (effect != null)
        {
            drawer.Shaders.Refuse(name, failure);
        }
    }
}
