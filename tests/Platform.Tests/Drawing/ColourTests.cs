using System.Text.Json;

namespace Yearlight.Platform.Drawing;

public class ColourTests
{
    [Theory]
    [InlineData("\"#ff0080\"", 1, 0, 128 / 255f, 1)]
    [InlineData("\"#00000033\"", 0, 0, 0, 0.2f)]
    [InlineData("[0.2, 0.6, 1, 0.6]", 0.2f, 0.6f, 1, 0.6f)]
    [InlineData("[0.2, 0.6, 1]", 0.2f, 0.6f, 1, 1)]
    public void Data_files_write_colours_as_text_or_numbers(string json, float r, float g, float b, float a) =>
        Assert.Equal(new Colour(r, g, b, a), JsonSerializer.Deserialize<Colour>(json));

    [Theory]
    [InlineData("\"red\"")]
    [InlineData("[1, 2, 3, 4, 5]")]
    [InlineData("3")]
    public void Anything_else_is_refused(string json) =>
        Assert.ThrowsAny<Exception>(() => JsonSerializer.Deserialize<Colour>(json));

    [Fact]
    public void Colours_that_add_light_cover_nothing()
    {
        Assert.Equal(0x80408000u, new Colour(0, 1, 0.5f, 0.502f).Pack());
        Assert.Equal(0x00408000u, new Colour(0, 1, 0.5f, 0.502f).Pack(adds: true));
        Assert.Equal(0xffffffffu, new Colour(3, 2, 1, 9).Pack());
    }
}
