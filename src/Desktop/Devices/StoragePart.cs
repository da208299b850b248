using Yearlight.Platform.Storage;

namespace Yearlight.Desktop.Devices;

/// <summary>The folder that keeps the player's data, and the small values in it.</summary>
internal sealed class StoragePart : IDesktopPart
{
    public void Join(DesktopGame game)
    {
        DataFolder folder = DataFolder.OfPlayer();
        folder = game.Options.IsTrial ? folder.Borrow() : folder.Claim();
        game.Host.Provide(folder).Provide(new KeyValueStore(folder.File("values.json"), folder.IsBorrowed));
    }
}
