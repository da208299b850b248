namespace Yearlight.Platform.Assets;

public sealed class PictureHeadTests
{
    [Theory]
    [InlineData("FFD8 FFE0 0004 0000 FFC4 0003 00 FFC2 0011 08 0020 0030 03", 48, 32)]
    [InlineData("89504E47 0D0A1A0A 0000000D 49484452 00000030 00000020", 48, 32)]
    [InlineData("FFD8 FFE0 0400 0000 FFC0 0011 08 0020 0030 03", 0, 0)]              // cut off in a segment
    [InlineData("47494638 39613000 2000", 0, 0)]
    public void The_size_stands_in_the_head_of_the_file(string hex, int width, int height) =>
        Assert.Equal((width, height), PictureHead.Read(Convert.FromHexString(hex.Replace(" ", ""))) ?? default);
}
