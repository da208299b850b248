using System.Text;

namespace Yearlight.Desktop.Drawing;

/// <summary>Packs a fragment shader the way the drawing library loads its effects: a small container around plain text.</summary>
internal static class ShaderContainer
{
    private const byte Version = 11, OpenGl = 0, Single = 3, Vector = 1, Object = 3, Texture2D = 7;

    public static byte[] Pack(string name, ShaderSource source)
    {
        using var bytes = new MemoryStream();
        using var to = new BinaryWriter(bytes);
        int count = source.Parameters.Count;
        to.Write("MGFX"u8);
        to.Write(Version);
        to.Write(OpenGl);
        to.Write(Key(name + source.Code));
        WriteBuffer(to, count);
        WriteShader(to, name, Encoding.ASCII.GetBytes(source.Code), textureParameter: (byte)count);
        to.Write(count + 1);
        foreach (string parameter in source.Parameters) WriteParameter(to, parameter);
        WriteTexture(to);
        WriteTechnique(to, name);
        to.Write("MGFX"u8);
        to.Flush();
        return bytes.ToArray();
    }

    private static void WriteBuffer(BinaryWriter to, int count)
    {
        to.Write(1);
        to.Write("ps_uniforms_vec4");
        to.Write((short)(16 * count));
        to.Write(count);
        for (int i = 0; i < count; i++)
        {
            to.Write(i);
            to.Write((ushort)(16 * i));
        }
    }

    private static void WriteShader(BinaryWriter to, string name, byte[] code, byte textureParameter)
    {
        to.Write(1);
        to.Write(false);            // a fragment shader
        to.Write(name);
        to.Write("main");
        to.Write(code.Length);
        to.Write(code);
        to.Write((byte)1);          // one sampler: kind, texture slot, sampler slot, no state of its own
        to.Write(stackalloc byte[] { 0, 0, 0 });
        to.Write(false);
        to.Write("ps_s0");
        to.Write(textureParameter);
        to.Write((byte)1);          // one buffer, the first; no attributes
        to.Write((byte)0);
        to.Write((byte)0);
    }

    private static void WriteParameter(BinaryWriter to, string name)
    {
        to.Write(stackalloc byte[] { Vector, Single });
        to.Write(name);
        to.Write("");
        to.Write(0);
        to.Write(stackalloc byte[] { 1, 4 });       // rows, columns
        to.Write(0);
        to.Write(0);
        for (int i = 0; i < 4; i++) to.Write(0f);
    }

    private static void WriteTexture(BinaryWriter to)
    {
        to.Write(stackalloc byte[] { Object, Texture2D });
        to.Write("Texture");
        to.Write("");
        to.Write(0);
        to.Write(stackalloc byte[] { 0, 0 });
        to.Write(0);
        to.Write(0);
    }

    private static void WriteTechnique(BinaryWriter to, string name)
    {
        to.Write(1);
        to.Write(name);
        to.Write(0);
        to.Write(1);
        to.Write(name);
        to.Write(0);
        to.Write(-1);               // whatever vertex shader is set
        to.Write(0);
        to.Write(false);            // no blend, depth or rasteriser state
        to.Write(false);
        to.Write(false);
    }

    /// <summary>Equal keys share an effect, so the key follows from the text.</summary>
    private static int Key(string text)
    {
        uint hash = 2166136261;
        foreach (char letter in text) hash = (hash ^ letter) * 16777619;
        return (int)hash;
    }
}
