using Yearlight.Platform.Drawing.Screen;

namespace Yearlight.Desktop.Drawing;

public class ShaderTests
{
    [Fact]
    public void Uniforms_become_places_in_one_array_behind_those_that_every_shader_knows()
    {
        var source = new ShaderSource("uniform float Strength;\n  uniform vec2 Centre ;\nvoid main() { gl_FragColor = vec4(Centre, Strength, 1.); }");
        Assert.Equal(["Pixel", "Time", "Strength", "Centre"], source.Parameters);
        Assert.Contains("#define Strength ps_uniforms_vec4[2].x\n", source.Code);
        Assert.Contains("#define Centre ps_uniforms_vec4[3].xy\n", source.Code);
        Assert.DoesNotContain("uniform float", source.Code);
    }

    [Fact]
    public void Every_screen_effect_has_its_shader() =>
        Assert.All(PostEffects.All, name => Assert.NotNull(ShaderLibrary.TextOf("screen/" + name)));
}
