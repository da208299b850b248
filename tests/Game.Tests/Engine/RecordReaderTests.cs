using System.Numerics;
using System.Text;
using Yearlight.Core;
using Yearlight.Core.Numerics;
using Yearlight.Data.Effects;
using Yearlight.Data.Events;
using Yearlight.Data.Fighters;
using Yearlight.Engine.Assets;
using Yearlight.Engine.Models;
using Yearlight.Platform;
using Yearlight.Platform.Assets;

namespace Yearlight.Engine;

public sealed class RecordReaderTests : IDisposable
{
    private readonly List<string> _log = [];

    public RecordReaderTests()
    {
        AssetIds.Clear();
        Log.Written += Write;
    }

    public void Dispose()
    {
        Log.Written -= Write;
        AssetIds.Clear();
    }

    [Fact]
    public void A_half_written_record_keeps_the_defaults_of_its_nested_records()
    {
        var effect = Read<EffectEventParam>("""{ "slowDown": { "enable": "Yes", }, /* dust */ "walk": true, "shake": { "strengh": 99 } }""");

        Assert.Equal((CommonConst.CustomChecker.Yes, 0.5f, 0.5f), (effect.slowDown.enable, effect.slowDown.holdTime, effect.slowDown.slowRate));
        Assert.Equal((true, ShakeStrengh.OVER, EffectEnableOptions.All, true), (effect.walk, effect.shake.strengh, effect.enableOptions, effect.Enable));
    }

    [Fact]
    public void Enumerations_are_read_by_name_label_number_and_as_flags()
    {
        var hit = Read<HitEventParam>("""
            { "hitType": "slashheady", "hurtType": -1, "HitAdvanceOptions": "CheckDirect, 无视防御", "hitVector": [3, -0.5], "specialHitList": [ { "tag": "Last", "power": 9 } ] }
            """);

        Assert.Equal((HitType.SlashHeady, HurtType.None), (hit.hitType, hit.hurtType));
        Assert.Equal(HitAdvanceOptions.CheckDirect | HitAdvanceOptions.IgnoreDefense, hit.HitAdvanceOptions);
        Assert.Equal((new Vector2(3, -0.5f), HitTag.Last), (hit.hitVector, hit.specialHitList[0].tag));
    }

    [Fact]
    public void An_id_gives_the_same_record_everywhere_and_records_may_name_each_other()
    {
        AssetIds.ProvideRecords<FighterAssetParam>(id => Text(id switch
        {
            "calm" => """{ "id": "calm", "zelTor": "storm", "BaseData": "calm" }""",
            "storm" => """{ "id": "storm", "zelTor": "calm", "speed": 12 }""",
            _ => null,
        }));

        FighterAssetParam calm = AssetIds.Find<FighterAssetParam>("calm")!;

        Assert.Same(calm, calm.zelTor!.zelTor);
        Assert.Same(calm.zelTor, AssetIds.Find<FighterAssetParam>("storm"));
        Assert.Equal((10f, 12f), (calm.speed, calm.zelTor.speed));
    }

    [Fact]
    public void An_unknown_id_leaves_the_field_empty_and_says_so_once()
    {
        AssetIds.Provide<SoundClip>(_ => null);

        var audio = Read<AudioEventParam>("""{ "voice": { "audio": "nobody" }, "sound": { "audio": "nobody" } }""");

        Assert.False(audio.voice.Enable || audio.sound.Enable);
        Assert.Contains("\"nobody\", which test names", Assert.Single(_log));
    }

    [Theory]
    [InlineData("""{ "paramList": { "hitList": [ { "hitType": "Slap" } ] } }""", "\"Slap\" is no HitType", "line 1, at paramList.hitList[0].hitType")]
    [InlineData("{\n \"id\": \"a\"\n \"paramList\": 1 }", "line 3", "Mend it there")]
    [InlineData("""{ "paramList": { "moveList": [ { "move": [1] } ] } }""", "a list of 2 numbers is needed here", "moveList[0].move")]
    public void A_broken_file_names_the_place_and_the_mend(string json, string reason, string place)
    {
        string message = Assert.Throws<InvalidDataException>(() => Read<EventParamGroup>(json)).Message;

        Assert.StartsWith("test cannot be read", message);
        Assert.Contains(reason, message);
        Assert.Contains(place, message);
    }

    [Fact]
    public void Fixed_point_numbers_go_through_a_float() =>
        Assert.Equal(429496736, Read<Holder>("""{ "Value": 0.1 }""").Value.RawValue);

    [Fact]
    public void A_field_that_the_record_lacks_is_refused_only_when_checking()
    {
        RecordText text = Text("""{ "hpMax": 900, "hpMaks": 1 }""")!.Value;

        Assert.Equal(900, RecordReader.Read<GameConfigModel>(text).hpMax);
        Assert.Throws<InvalidDataException>(() => RecordReader.Read<GameConfigModel>(text, strict: true));
    }

    private static T Read<T>(string json) where T : class => RecordReader.Read<T>(Text(json)!.Value);

    private static RecordText? Text(string? json) => json == null ? null : new RecordText("test", Encoding.UTF8.GetBytes(json));

    private void Write(LogLevel level, string text) => _log.Add(text);

    private sealed class Holder
    {
        public Fix64 Value { get; set; }
    }
}
