using Yearlight.Desktop.Devices;
using Yearlight.Desktop.Drawing;
using Yearlight.Platform.Assets;
using Yearlight.Platform.Ui;

namespace Yearlight.Desktop.Window;

/// <summary>Gives the window the burning lamp as its sign.</summary>
internal sealed class IconPart : IDesktopPart
{
    private const string Lamp = "lamp-on";

    /// <summary>The lamp without most of the glow round it.</summary>
    private const int Left = 6, Top = 12, Side = 216;

    public void Join(DesktopGame game)
    {
        if (Theme.Current.Piece(Lamp).Picture is not { } picture) return;
        _ = Task.Run(() =>
        {
            byte[] pixels = Cut(picture);
            game.Host.MainThread.Post(() => Sdl.SetWindowIcon(game.Window.Handle, pixels, Side));
        });
    }

    /// <summary>Window systems want colours that are not multiplied with their cover.</summary>
    private static byte[] Cut(Picture picture)
    {
        using Pixels lamp = PictureReader.Read(picture);
        byte[] icon = new byte[Side * Side * 4];
        for (int y = 0; y < Math.Min(Side, lamp.Height - Top); y++)
            for (int x = 0; x < Math.Min(Side, lamp.Width - Left); x++)
            {
                ReadOnlySpan<byte> from = lamp.Data.Slice(((y + Top) * lamp.Width + x + Left) * 4, 4);
                Span<byte> to = icon.AsSpan((y * Side + x) * 4, 4);
                to[3] = from[3];
                for (int i = 0; i < 3 && from[3] > 0; i++) to[i] = (byte)Math.Min(255, from[i] * 255 / from[3]);
            }
        return icon;
    }
}
