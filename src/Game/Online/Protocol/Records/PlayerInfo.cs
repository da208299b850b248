using System.Text.Json.Serialization;

namespace Yearlight.Online.Protocol.Records;

/// <summary>A player's card. Its names and their order are what travels.</summary>
public sealed class PlayerInfo
{
    public string name { get; set => field = ShownName.Of(value); } = "";
    public int level { get; set; }

    /// <summary>The fighter whose face stands for the player.</summary>
    public string faceFighterId { get; set => field = ShownName.Of(value); } = "";

    /// <summary>Unused, but players of other versions expect it.</summary>
    public bool IsReady { get; set; }
    public string gameVersion { get; set => field = ShownName.Of(value); } = "";
    public string gameVersionLabel { get; set => field = ShownName.Of(value); } = "";
    public string gameVersionOL { get; set => field = ShownName.Of(value); } = "";

    /// <summary>1 phone, 2 PC.</summary>
    public int deviceType { get; set; }

    /// <summary>0 none, 1 keyboard, 2 gamepad.</summary>
    public int inputType { get; set; }
    public int connId { get; set; }
    public byte userId { get; set; }
    public PlayerUserType userType { get; set; }
    public bool isReady { get; set; }
    public bool isAds { get; set; }
    public PlayerActionStatus actionStatus { get; set; }

    /// <summary>Round trip in ms.</summary>
    public int rtt { get; set; }

    /// <summary>The checksum of the data that the player's machine fights with. Older versions neither send nor know it.</summary>
    [JsonIgnore(Condition = JsonIgnoreCondition.WhenWritingNull)]
    public string? fightData { get; set => field = value == null ? null : ShownName.Of(value); }

    public bool IsUserType(PlayerUserType type) => userType == type;
}
