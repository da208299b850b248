using System.Text;
using System.Text.RegularExpressions;

namespace Yearlight.Desktop.Drawing;

/// <summary>
/// A fragment shader as it is written in its file, made ready for the device: its uniforms become places in one array,
/// and Picture, Uv, Colour, Pixel and Time are known to it.
/// </summary>
internal sealed partial class ShaderSource
{
    /// <summary>Known to every shader: one pixel of the picture in Uv and its size in pixels; effects over the picture also know their own time in seconds.</summary>
    public const string Pixel = "Pixel", Time = "Time";

    private const string Head = """
        #ifdef GL_ES
        precision highp float;
        precision mediump int;
        #endif
        uniform sampler2D ps_s0;
        varying vec4 vFrontColor;
        varying vec4 vTexCoord0;
        #define Picture ps_s0
        #define Colour vFrontColor
        #define Uv vTexCoord0.xy

        """;

    public ShaderSource(string text)
    {
        List<string> names = [Pixel, Time];
        var head = new StringBuilder(Head).Append("#define Pixel ps_uniforms_vec4[0]\n#define Time ps_uniforms_vec4[1].x\n");
        string body = Uniform().Replace(text.ReplaceLineEndings("\n"), match =>
        {
            string part = match.Groups["type"].Value switch { "float" => ".x", "vec2" => ".xy", "vec3" => ".xyz", _ => "" };
            head.Append($"#define {match.Groups["name"].Value} ps_uniforms_vec4[{names.Count}]{part}\n");
            names.Add(match.Groups["name"].Value);
            return "";
        });
        Parameters = names;
        Code = $"{head}uniform vec4 ps_uniforms_vec4[{names.Count}];\n{body}\n";
    }

    public IReadOnlyList<string> Parameters { get; }

    public string Code { get; }

    [GeneratedRegex(@"^\s*uniform\s+(?<type>float|vec[234])\s+(?<name>\w+)\s*;", RegexOptions.Multiline)]
    private static partial Regex Uniform();
}
