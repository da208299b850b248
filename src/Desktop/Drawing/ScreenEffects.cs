using Microsoft.Xna.Framework;
using Microsoft.Xna.Framework.Graphics;
using Yearlight.Platform.Drawing.Screen;

namespace Yearlight.Desktop.Drawing;

/// <summary>Lays shaders over the whole picture, one pass for each. The last one draws straight to the window.</summary>
internal sealed class ScreenEffects(BrushDrawer drawer)
{
    private readonly VertexPositionColorTexture[] _corners = new VertexPositionColorTexture[4];
    private readonly RenderTarget2D?[] _targets = new RenderTarget2D?[2];
    private readonly List<Pass> _due = [];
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
        foreach (Pass pass in _due)
        {
            RenderTarget2D from = _targets[_current]!;
            _current = 1 - _current;
            Device.SetRenderTarget(_targets[_current]);
            Copy(from, from.Bounds, pass);
        }
    }

    /// <summary>Brings the picture to the window through the effects that are left.</summary>
    /// <param name="frame">Where in the window it belongs.</param>
    public void Finish(IReadOnlyList<PostVolume> volumes, Viewport frame)
    {
        Collect(volumes, onlyStage: false);
        for (int i = 0; i < _due.Count - 1; i++)
        {
            RenderTarget2D from = _targets[_current]!;
            _current = 1 - _current;
            Device.SetRenderTarget(_targets[_current]);
            Copy(from, from.Bounds, _due[i]);
        }
        Device.SetRenderTarget(null);
        Device.Clear(Color.Black);
        Copy(_targets[_current]!, frame.Bounds, _due.Count > 0 ? _due[^1] : null);
    }

    private void Collect(IReadOnlyList<PostVolume> volumes, bool onlyStage)
    {
        _due.Clear();
        foreach (PostVolume volume in volumes)
            if (volume.OnlyStage == onlyStage)
                foreach (PostEffect effect in volume.Profile!.Effects)
                    _due.Add(new Pass(effect, Math.Clamp(volume.Weight, 0, 1) * effect.Strength, volume.Time));
    }

    private void Copy(Texture2D from, Rectangle to, Pass? pass)
    {
        drawer.SetStates();
        Device.BlendState = BlendState.Opaque;
        drawer.Begin(Matrix.Identity);
        string name = "screen/" + pass?.Effect.Name;
        if (pass is { } asked && drawer.Shaders.Get(name) is { } shader)
        {
            shader.SetPicture(from);
            shader.Set(ShaderSource.Time, new(asked.Time, 0, 0, 0));
            shader.Set("Strength", new(asked.Weight, 0, 0, 0));
            shader.Set("Centre", new(asked.Effect.Centre.X, 1 - asked.Effect.Centre.Y, 0, 0));
            shader.Apply();
        }
        Device.Textures[0] = from;
        for (int i = 0; i < 4; i++)
            _corners[i] = new(new Vector3(to.X + i % 2 * to.Width, to.Y + i / 2 * to.Height, 0), Color.White, new Vector2(i % 2, i / 2));
        try
        {
            Device.DrawUserPrimitives(PrimitiveType.TriangleStrip, _corners, 0, 2);
            drawer.Locks.Keep();
        }
        catch (InvalidOperationException failure) when (pass != null)
        {
            drawer.Shaders.Refuse(name, failure);
        }
    }

    /// <summary>One effect that is still to be laid over the picture.</summary>
    private readonly record struct Pass(PostEffect Effect, float Weight, float Time);
}
