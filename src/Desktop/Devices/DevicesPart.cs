using Yearlight.Platform.Input;

namespace Yearlight.Desktop.Devices;

/// <summary>Keyboard, mouse, touch screen and pads of this machine.</summary>
internal sealed class DevicesPart : IDesktopPart
{
    public void Join(DesktopGame game) => 
        game.Host.UseDevices(game.Options.Film?.Devices(game.Host.Clock) ?? new DesktopDevices(game.Host.Clock, game.Window));
}
