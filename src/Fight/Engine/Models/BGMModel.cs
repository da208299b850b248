namespace Yearlight.Engine.Models;

/// <summary>The game's music by id.</summary>
public sealed class BGMModel
{
    public List<BGMConfigVO> bgms { get; set; } = [];

    public BGMConfigVO? GetBGM(string? id) => bgms.Find(bgm => bgm.id == id);
}
