using System.Buffers.Binary;
using SkiaSharp;
using Yearlight.ContentBuilder.Bundles;
using Yearlight.ContentBuilder.Screens;
using Yearlight.Platform.Assets;
using Bundle = Yearlight.ContentBuilder.Bundles.Bundle;

namespace Yearlight.ContentBuilder;

public sealed class BundleTests : IDisposable
{
    private readonly string _folder = Directory.CreateTempSubdirectory("bundles").FullName;

    public void Dispose() => Directory.Delete(_folder, recursive: true);

    [Fact]
    public void The_game_reads_what_was_packed_and_equal_assets_give_equal_bytes()
    {
        var bundle = new Bundle("small", [Asset.Json("events", () => "{\"a\":1}"u8.ToArray()), .. new[] { "guard-1", "guard-2", "guard-break" }.Select(name => new Asset(name, "sound", name + ".wav", () => [1, 2, 3]))]);
        string first = Path.Combine(_folder, "small.orvoweb"), second = Path.Combine(_folder, "again.orvoweb");
        bundle.Write(first, bundle.Read());
        bundle.Write(second, bundle.Read());

        var opened = Platform.Assets.Bundle.Open(first);

        Assert.Equal("{\"a\":1}", opened.Get<TextAsset>("events")!.Text);
        Assert.Equal([1, 2, 3], opened.Get<SoundClip>("guard-1")!.ReadBytes());
        Assert.Equal(["guard-1", "guard-2"], opened.Get<SoundClip>("guard-2")!.Takes.Select(take => take.Name));
        Assert.Equal(File.ReadAllBytes(first), File.ReadAllBytes(second));
    }

    [Fact]
    public void A_changed_byte_and_a_file_cut_while_it_is_in_use_are_noticed_and_ask_for_another_build()
    {
        string path = Path.Combine(Directory.CreateDirectory(Path.Combine(_folder, "packageAB")).FullName, "small.orvoweb"), mark = Path.Combine(_folder, ".built");
        File.WriteAllText(mark, "");
        var bundle = new Bundle("small", [new Asset("hit", "sound", "hit.wav", static () => "0123456789"u8.ToArray())]);
        bundle.Write(path, bundle.Read());
        byte[] bytes = File.ReadAllBytes(path);
        bytes[bytes.AsSpan().IndexOf("0123456789"u8) + 4] ^= 1;
        File.WriteAllBytes(path, bytes);

        SoundClip hit = Platform.Assets.Bundle.Open(path).Get<SoundClip>("hit")!;
        Assert.True(File.Exists(mark));
        Assert.Contains("hit.wav", Assert.Throws<BrokenBundleException>(hit.ReadBytes).Message);
        Assert.False(File.Exists(mark));
        File.WriteAllBytes(path, bytes[..20]);
        Assert.Throws<BrokenBundleException>(hit.ReadBytes);
    }

    [Fact]
    public void A_face_is_cut_out_of_a_font_collection_with_its_own_tables()
    {
        // Two faces with a table each, "AAAA" and "BBBBB", that lie behind both headers.
        var collection = new byte[100];
        "ttcf"u8.CopyTo(collection);
        void Write(int at, int value) => BinaryPrimitives.WriteInt32BigEndian(collection.AsSpan(at), value);
        Write(8, 2);
        foreach (var (face, start, at, text) in new[] { (0, 20, 80, "AAAA"), (1, 48, 88, "BBBBB") })
        {
            Write(12 + face * 4, start);
            "OTTO"u8.CopyTo(collection.AsSpan(start));
            BinaryPrimitives.WriteInt16BigEndian(collection.AsSpan(start + 4), 1);
            "name"u8.CopyTo(collection.AsSpan(start + 12));
            Write(start + 20, at);
            Write(start + 24, text.Length);
            for (int i = 0; i < text.Length; i++) collection[at + i] = (byte)text[i];
        }

        byte[] font = FontFace.Cut(collection, 1);

        Assert.Equal("OTTO"u8, font.AsSpan(0, 4));
        int table = BinaryPrimitives.ReadInt32BigEndian(font.AsSpan(20));
        Assert.Equal("BBBBB"u8, font.AsSpan(table, 5));
        Assert.Equal(36, font.Length);
    }

    [Fact]
    public void A_font_loses_no_character_with_the_outlines_that_nobody_can_write()
    {
        var file = Theme.Fonts.Single(font => font.Name == "body");
        byte[] collection = File.ReadAllBytes(file.Path), font = FontFace.Cut(collection, file.Face);
        using SKTypeface whole = SKTypeface.FromFile(file.Path, file.Face), cut = SKTypeface.FromData(SKData.CreateCopy(font));

        Assert.True(font.Length < 12_000_000);
        foreach (string letter in (string[])["岁", "灯", "燈", "㐀", "𠮷", "한", "g", "，"])
            Assert.Equal(Outline(whole, letter), Outline(cut, letter));
    }

    private static string Outline(SKTypeface face, string letter)
    {
        using var font = new SKFont(face, 100);
        using SKPath path = font.GetTextPath(letter);
        return path.IsEmpty ? throw new InvalidDataException($"{letter} shows nothing") : path.ToSvgPathData();
    }
}
