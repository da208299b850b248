using Microsoft.Xna.Framework;
using Yearlight.App.Kit;
using Yearlight.Desktop.Drawing;
using Yearlight.Engine.Run;
using Yearlight.Platform.Assets;
using Yearlight.Platform.Drawing.Painting;
using Yearlight.Platform.Ui;

namespace Yearlight.Desktop.Ui;

/// <summary>Loads the look of the interface and draws its canvases over the world.</summary>
internal sealed class InterfacePart : IDesktopPart, IOverlayPainter
{
    private readonly Brush _brush = new();
    private FontGlyphs? _letters;
    private (int Width, int Height) _size;

    public void Join(DesktopGame game)
    {
        string folder = Path.Combine(ContentFolder.Find() ?? throw GameFault.OfContent(), "packageAB");
        Theme.Glyphs = _letters = new FontGlyphs(game.GraphicsDevice, Bundle.Open(Path.Combine(folder, "fonts" + Bundle.Extension)));
        Bundle screens = Bundle.Open(Path.Combine(folder, "screens" + Bundle.Extension));
        Theme.Current = Theme.Load(screens);
        game.Overlays.Add(this);
        Picture[] pieces = [.. screens.Entries.Select(entry => screens.Get<Picture>(entry.Name)).OfType<Picture>()];
        LoadAhead(game.Drawer.Textures, pieces);
        game.Drawer.Textures.IsAwaited = static () => GlobalUI.I?.Loader.IsActive == true;
        game.Host.Scenes.Changed += scene =>
        {
            bool isFight = SceneNames.IsFight(scene);
            game.Drawer.Textures.ChangeScreen(isFight, menus: pieces);
            if (!isFight) LoadAhead(game.Drawer.Textures, pieces);
        };
    }

    public void Paint(BrushDrawer drawer, int width, int height)
    {
        if (_size != (width, height))
        {
            _size = (width, height);
            _letters?.Forget();
            UiHost.I.Resize(width, height);
        }
        _brush.Clear();
        UiHost.I.Paint(_brush);
        drawer.Draw(_brush, ToPixels(UiHost.I));
    }

    /// <summary>While a menu is looked at, the pictures of all others arrive. A fight has let them go.</summary>
    private static void LoadAhead(TextureStore textures, Picture[] pieces)
    {
        foreach (Picture piece in pieces) _ = textures.Load(piece);
    }

    private static Matrix ToPixels(UiHost ui)
    {
        System.Numerics.Vector2 middle = ui.WindowSize / 2;
        return Matrix.CreateScale(ui.Density, -ui.Density, 1) * Matrix.CreateTranslation(middle.X, middle.Y, 0);
    }
}
