using System.Runtime.CompilerServices;
using Yearlight.Platform.Assets;
using Yearlight.Platform.Loop;

namespace Yearlight.Desktop.Sound;

public sealed class EffectTakesTests
{
    [Fact]
    public void The_recordings_of_a_sound_take_turns_whichever_is_asked_for()
    {
        OwnEnvironment.Set("ALSOFT_DRIVERS", "null");      // a device that exists and is silent
        using var output = new DesktopAudioOutput(new Clock());
        List<string> read = [];
        SoundClip[] takes = [];
        takes = [.. new[] { "slash-light-1", "slash-light-2" }.Select(name => new SoundClip(name, () => Read(name), isMusic: false, () => takes))];

        output.Play(takes[0], 1, loop: false);
        output.Play(takes[0], 1, loop: false);
        Assert.Equal(["slash-light-1", "slash-light-2"], read);

        byte[] Read(string name)
        {
            read.Add(name);
            return File.ReadAllBytes(Path(name + ".wav"));
        }
    }

    private static string Path(string file, [CallerFilePath] string here = "") =>
        System.IO.Path.Combine(System.IO.Path.GetDirectoryName(here)!, "../../../content/sounds/rendered/effects", file);
}
