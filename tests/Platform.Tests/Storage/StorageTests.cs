using System.Text;

namespace Yearlight.Platform.Storage;

public sealed class StorageTests : IDisposable
{
    private readonly string _folder = Directory.CreateTempSubdirectory("yearlight").FullName;

    public void Dispose() => Directory.Delete(_folder, recursive: true);

    [Fact]
    public void A_damaged_file_gives_way_to_the_content_before_it()
    {
        string path = Path.Combine(_folder, "save");
        SafeFile.Write(path, "one"u8);
        SafeFile.Write(path, "two"u8);
        Assert.Equal("two", SafeFile.Read(path, Encoding.UTF8.GetString));
        if (!OperatingSystem.IsWindows()) Assert.Equal(UnixFileMode.UserRead | UnixFileMode.UserWrite, File.GetUnixFileMode(path));

        File.WriteAllText(path, "tw");
        Assert.Equal("one", SafeFile.Read(path, bytes => bytes.Length == 3 ? Encoding.UTF8.GetString(bytes) : throw new FormatException("cut off")));

        SafeFile.Delete(path);
        Assert.Null(SafeFile.Read(path, Encoding.UTF8.GetString));
    }

    [Fact]
    public void Values_are_kept_once_they_are_flushed()
    {
        string path = Path.Combine(_folder, "values.json");
        var store = new KeyValueStore(path);
        store.Set("名字", "岁灯");
        store.Set("gone", "x");
        store.Delete("gone");
        Assert.False(File.Exists(path));
        store.Flush();

        var again = new KeyValueStore(path);
        Assert.Equal(("岁灯", "", "none"), (again.Get("名字"), again.Get("gone"), again.Get("gone", "none")));
    }

    [Fact]
    public void The_player_can_move_the_data_folder_and_no_name_leaves_it()
    {
        Dictionary<string, string?> set = new() { ["XDG_DATA_HOME"] = _folder };
        Assert.Equal(Path.Combine(_folder, "yearlight"), DataFolder.OfPlayer(set.GetValueOrDefault).Path);

        set[DataFolder.PathVariable] = Path.Combine(_folder, "own");
        DataFolder own = DataFolder.OfPlayer(set.GetValueOrDefault);
        Assert.Equal(Path.Combine(_folder, "own", "saves", "1"), own.File("saves/1"));
        Assert.Throws<ArgumentException>(() => own.File("../other"));
    }

    [Fact]
    public void Where_nothing_can_be_written_the_game_learns_it_and_goes_on()
    {
        string file = Path.Combine(_folder, "file");
        File.WriteAllText(file, "");
        DataFolder folder = new DataFolder(Path.Combine(file, "own")).Claim();      // a folder cannot lie in a file
        Assert.Equal((true, false), (folder.Fault is IOException, folder.IsBorrowed));

        KeyValueStore store = new(folder.File("values.json"));
        store.Set("name", "岁灯");
        Assert.Equal((false, "岁灯"), (store.Flush(), store.Get("name")));
        File.Delete(file);
        folder.File("values.json");
        Assert.True(store.Flush());
    }

    [Fact]
    public void Nobody_else_on_the_machine_can_look_into_the_data_folder()
    {
        if (OperatingSystem.IsWindows()) return;
        string folder = Path.Combine(_folder, "own");
        new DataFolder(folder).File("saves.json");
        Assert.Equal((UnixFileMode)0b111_000_000, File.GetUnixFileMode(folder));
    }
}
