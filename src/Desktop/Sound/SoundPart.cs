using Yearlight.Platform.Sound;

namespace Yearlight.Desktop.Sound;

/// <summary>The machine's sound device, or silence.</summary>
internal sealed class SoundPart : IDesktopPart
{
    public void Join(DesktopGame game)
    {
        var output = new DesktopAudioOutput(game.Host.Clock);
        game.Host.Provide<IAudioOutput>(output).Loop.FrameEnds += output.Update;
    }
}
