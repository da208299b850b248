using Yearlight.Engine.Settings;
using Yearlight.Platform.Storage;
using Yearlight.Player.Account;
using Yearlight.Player.Saves;
using static Yearlight.Player.Saves.SaveUtil;

namespace Yearlight.Engine;

public sealed class SaveTests : IDisposable
{
    private readonly EngineFixture _engine = new();
    private readonly string _path;

    public SaveTests()
    {
        _path = Path.Combine(_engine.Folder, "saves.json");
        Open();
    }

    public void Dispose() => _engine.Dispose();

    [Fact]
    public void Settings_survive_a_crash_in_the_middle_of_a_save()
    {
        SaveRounds(70);
        SaveRounds(80);
        File.WriteAllText(_path + ".new", "{\"GAME_SET");
        Open();
        Assert.Equal(80, LoadRounds());

        File.WriteAllText(_path, File.ReadAllText(_path)[..40]);
        Open();
        Assert.Equal(70, LoadRounds());
        SaveRounds(90);
        Open();
        Assert.Equal((90, true), (LoadRounds(), File.Exists(_path + ".damaged-1")));
    }

    [Fact]
    public void A_damaged_slot_is_kept_aside_and_the_others_go_on()
    {
        SaveRounds(70);
        Save(SaveType.LOGIN_CACHE, new LoginCacheDto { account = "mira" });
        Store.Set("GAME_SETTING", Store.Get("GAME_SETTING")!.Remove(40, 4));

        Assert.Null(Load<GameSettingModel>(SaveType.GAME_SETTING));
        SaveRounds(90);
        Open();

        Assert.Equal((90, "mira"), (LoadRounds(), Load<LoginCacheDto>(SaveType.LOGIN_CACHE)!.account));
        Assert.NotNull(Store.Get("GAME_SETTING.damaged-1"));
        Assert.Single(_engine.Lines, line => line.Contains("[GAME_SETTING] Load Save Error"));
    }

    [Fact]
    public void A_file_that_is_no_save_file_is_kept_aside_too()
    {
        File.WriteAllText(_path, "not json");
        Open();
        SaveRounds(70);

        Assert.Equal("not json", File.ReadAllText(_path + ".damaged-1"));
        Assert.Equal(70, LoadRounds());
    }

    [Fact]
    public void A_file_that_another_program_held_at_the_start_is_not_written_over()
    {
        SaveRounds(70);
        using (File.Open(_path, FileMode.Open, FileAccess.ReadWrite, FileShare.None)) Open();
        Assert.Null(Load<GameSettingModel>(SaveType.GAME_SETTING));
        Assert.False(Save(SaveType.GAME_SETTING, new GameSettingModel()));
        Open();
        Assert.Equal(70, LoadRounds());
    }

    [Fact]
    public void A_second_copy_of_the_game_begins_with_the_save_and_never_writes_it()
    {
        SaveRounds(70);
        DataFolder first = new DataFolder(_engine.Folder).Claim(), second = new DataFolder(_engine.Folder).Claim();
        Assert.Equal((false, true), (first.IsBorrowed, second.IsBorrowed));

        Open(second.IsBorrowed);
        Assert.Equal(70, LoadRounds());
        SaveRounds(90);
        Assert.Equal(90, LoadRounds());
        Open();
        Assert.Equal(70, LoadRounds());
    }

    [Fact]
    public void The_cloud_text_gives_the_record_back_under_the_same_password_only()
    {
        string text = getSaveString(new GameSettingModel { screenRatio = "21:9", screenInput = { arrowSet = { offset = new(3, 4) } } })!;

        GameSettingModel back = parseSaveObject<GameSettingModel>(text)!;
        Assert.Equal(("21:9", new System.Numerics.Vector2(3, 4)), (back.screenRatio, back.screenInput.arrowSet.offset));
        Assert.ThrowsAny<Exception>(() => new SaveCodec("another").Decode<GameSettingModel>(text));
        Assert.Null(parseSaveObject<GameSettingModel>("?"));
    }

    private void Open(bool isBorrowed = false) => _engine.Game.Host.Provide(new SaveStore(_path, isBorrowed));

    private static void SaveRounds(int seconds) => Save(SaveType.GAME_SETTING, new GameSettingModel { roundTime = seconds });

    private static int LoadRounds() => Load<GameSettingModel>(SaveType.GAME_SETTING)!.roundTime;
}
