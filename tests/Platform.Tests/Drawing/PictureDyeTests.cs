using Yearlight.Platform.Drawing.Figures;

namespace Yearlight.Platform.Drawing;

public class PictureDyeTests
{
    private const int Size = 32, Dyes = 8;

    [Fact]
    public void Each_dye_and_light_has_a_cube_of_its_own_and_cover_stays()
    {
        byte[] cubes = new byte[Size * Size * Size * (Dyes + 1) * 4];
        Array.Fill(cubes, (byte)128);                       // adds nothing
        Put(cubes, layer: 3, red: 25, green: 0, blue: 6, add: (-40, 50, 0));
        Put(cubes, layer: Dyes, red: 25, green: 0, blue: 6, add: (0, 0, 60));
        byte[] pixels = [200, 0, 50, 252, 200, 0, 50, 255, 0, 0, 0, 0];
        PictureDye.Apply(cubes, pixels, isLight: false);
        Assert.Equal([121, 98, 50, 252, 200, 0, 50, 255, 0, 0, 0, 0], pixels);
        byte[] light = [252, 0, 63, 10];
        PictureDye.Apply(cubes, light, isLight: true);
        Assert.Equal(10, light[3]);
    }

    private static void Put(byte[] cubes, int layer, int red, int green, int blue, (int R, int G, int B) add)
    {
        int at = ((layer * Size + green) * Size * Size + blue * Size + red) * 4;
        (cubes[at], cubes[at + 1], cubes[at + 2]) = ((byte)(128 + add.R), (byte)(128 + add.G), (byte)(128 + add.B));
    }
}
