namespace Yearlight.Platform.Input;

public static class DeviceHosting
{
    /// <summary>Makes these the game's devices: read at the beginning of each display frame.</summary>
    public static GameHost UseDevices(this GameHost host, IDevices devices)
    {
        host.Loop.FrameBegins += devices.Read;
        return host.Provide(devices);
    }
}
