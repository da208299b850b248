using Microsoft.Xna.Framework;
using Microsoft.Xna.Framework.Graphics;
using Yearlight.Platform.Drawing;
using Yearlight.Platform.Drawing.Painting;

namespace Yearlight.Desktop.Drawing;

/// <summary>Puts what brushes hold on the screen, run by run.</summary>
public sealed class BrushDrawer
{
    /// <summary>Corners are counted in 16 bits.</summary>
    private const int MostQuads = 8192;

    /// <summary>Pictures that shrink more than this lose thin lines, unless each pixel looks several times.</summary>
    private const float MostShrinking = 1.6f;

    private const string Smooth = "smooth";

    private static readonly short[] Indices = MakeIndices();

    private readonly SpriteEffect _plain;

    public BrushDrawer(GraphicsDevice device, TextureStore textures, ShaderLibrary shaders)
    {
        (Device, Textures, Shaders) = (device, textures, shaders);
        _plain = new SpriteEffect(device);
        Locks = new PictureLocks(device);
    }

    public GraphicsDevice Device { get; }

    public TextureStore Textures { get; }

    public ShaderLibrary Shaders { get; }

    internal PictureLocks Locks { get; }

    /// <summary>Draws everything in a brush.</summary>
    /// <param name="toPixels">From the brush's space to pixels of the viewport, y down.</param>
    public void Draw(Brush brush, in Matrix toPixels)
    {
        if (brush.QuadCount == 0) return;
        SetStates();
        Begin(toPixels);
        bool isPlain = true;
        foreach (Run run in brush.Runs)
        {
            if (Textures.Get(run.Picture) is not { } texture) continue;
            Shader? shader = ShaderOf(run, brush, toPixels);
            Scale(brush.Vertices.Slice(run.First * 4, run.Count * 4), 1f / texture.Width, 1f / texture.Height);
            if (shader != null) Prepare(shader, run.Material, texture);
            else if (!isPlain) _plain.CurrentTechnique.Passes[0].Apply();
            isPlain = shader == null;
            Device.Textures[0] = texture;
            if (!TryDraw(brush.Buffer, run.First, run.Count, shader == null ? null : run.Material?.Shader ?? Smooth)) isPlain = false;
        }
    }

    /// <summary>Sets the shaders that draw pictures as they are.</summary>
    internal void Begin(in Matrix toPixels)
    {
        _plain.TransformMatrix = toPixels;
        _plain.CurrentTechnique.Passes[0].Apply();
    }

    internal void SetStates()
    {
        Device.BlendState = BlendState.AlphaBlend;
        Device.DepthStencilState = DepthStencilState.None;
        Device.RasterizerState = RasterizerState.CullNone;
        Device.SamplerStates[0] = SamplerState.LinearClamp;
    }

    /// <summary>Nothing: pictures are drawn as they are.</summary>
    private Shader? ShaderOf(in Run run, Brush brush, in Matrix toPixels) =>
        run.Material != null ? Shaders.Get(run.Material.Shader)
        : IsMuchSmaller(brush.Vertices.Slice(run.First * 4, 2), toPixels.M11) ? Shaders.Get(Smooth)
        : null;

    private static bool IsMuchSmaller(ReadOnlySpan<Vertex> upperEdge, float pixelsPerUnit)
    {
        float pixels = System.Numerics.Vector3.Distance(upperEdge[0].Place, upperEdge[1].Place) * pixelsPerUnit;
        return MathF.Abs(upperEdge[1].Texel.X - upperEdge[0].Texel.X) > pixels * MostShrinking;
    }

    private void Prepare(Shader shader, Material? material, Texture2D texture)
    {
        shader.SetPicture(texture);
        if (material != null)
            foreach ((string name, System.Numerics.Vector4 value) in material.Parameters) shader.Set(name, value);
        shader.Apply();
    }

    /// <summary>Shaders are compiled by the first drawing that uses them.</summary>
    private bool TryDraw(Vertex[] vertices, int first, int quads, string? shader)
    {
        try
        {
            for (int done = 0; done < quads; done += MostQuads)
            {
                int count = Math.Min(MostQuads, quads - done);
                Device.DrawUserIndexedPrimitives(PrimitiveType.TriangleList, vertices, (first + done) * 4, count * 4,
                    Indices, 0, count * 2, VertexPositionColorTexture.VertexDeclaration);
                Locks.Keep();
            }
            return true;
        }
        catch (InvalidOperationException failure) when (shader != null)
        {
            Shaders.Refuse(shader, failure);
            return false;
        }
    }

    /// <summary>Brushes count in the pixels of a picture, the device in parts of it.</summary>
    private static void Scale(Span<Vertex> vertices, float x, float y)
    {
        var scale = new System.Numerics.Vector2(x, y);
        foreach (ref Vertex vertex in vertices) vertex.Texel *= scale;
    }

    private static short[] MakeIndices()
    {
        short[] indices = new short[MostQuads * 6];
        for (int quad = 0; quad < MostQuads; quad++)
        {
            ReadOnlySpan<int> corners = [0, 1, 2, 1, 3, 2];
            for (int i = 0; i < 6; i++) indices[quad * 6 + i] = (short)(quad * 4 + corners[i]);
        }
        return indices;
    }
}
