using System.Runtime.CompilerServices;
using Yearlight.Platform.Assets;

namespace Yearlight.Desktop.Sound;

public sealed class MusicDecoderTests
{
    private static readonly TimeSpan Patience = TimeSpan.FromMinutes(1);

    [Fact]
    public void A_piece_leads_back_to_the_point_that_its_file_names_without_a_gap()
    {
        using var music = new MusicDecoder(new SoundClip("order", () => File.ReadAllBytes(Path("order.ogg")), isMusic: true));
        Assert.True(SpinWait.SpinUntil(() => music.IsOpen && music.Decoded == music.End, Patience));

        Assert.True(music.Loops);
        Assert.InRange(music.LoopStart, 1, music.End - music.SampleRate);
        // What follows the loop's end is what follows its beginning: the step between them is no click.
        short last = BitConverter.ToInt16(music.Read(music.End - 1, 1)), first = BitConverter.ToInt16(music.Read(music.LoopStart, 1));
        Assert.InRange(Math.Abs(last - first), 0, 4000);
    }

    [Theory]
    [InlineData("menu", 1)]
    [InlineData("stage", 0.708)]
    public void Battle_music_leaves_room_for_blows(string piece, double gain)
    {
        using var music = new MusicDecoder(new SoundClip(piece, () => File.ReadAllBytes(Path(piece + ".ogg")), isMusic: true));
        Assert.True(SpinWait.SpinUntil(() => music.IsOpen, Patience));
        Assert.Equal(gain, music.Gain, 3);
    }

    [Fact]
    public void A_damaged_piece_is_given_up()
    {
        using var music = new MusicDecoder(new SoundClip("broken", static () => "OggS and nothing more"u8.ToArray(), isMusic: true));
        Assert.True(SpinWait.SpinUntil(() => music.IsOpen, Patience));
        Assert.True(music.HasFailed);
    }

    private static string Path(string file, [CallerFilePath] string here = "") =>
        System.IO.Path.Combine(System.IO.Path.GetDirectoryName(here)!, "../../../content/sounds/rendered/music", file);
}
