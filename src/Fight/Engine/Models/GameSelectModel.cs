namespace Yearlight.Engine.Models;

/// <summary>What the selection screens offer, in this order; an empty list offers what the models do.</summary>
public sealed class GameSelectModel
{
    public List<string> fighterSelects { get; set; } = [];
    public List<string> fzSelects { get; set; } = [];
    public List<string> mapSelects { get; set; } = [];
}
