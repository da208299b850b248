using Yearlight.Data.Fighters;

namespace Yearlight.Engine.Models;

/// <summary>Every assist.</summary>
public sealed class FighterFZModel : DefinitionModel<FZBaseParam>
{
    public List<FZBaseParam?> _fighters { get; set; } = [];

    /// <summary>The shell that carries an assist's simulation.</summary>
    public Template fzTemplate { get; set; } = Shells.Helper;

    protected override List<FZBaseParam?> Definitions => _fighters;

    public List<string> GetAllFZIds() => [.. Live.Select(assist => assist.id)];

    public List<FZBaseParam>? getFZByIds(List<string>? ids) => ByIds(ids);

    public List<FZBaseParam> GetSelectList() => [.. Selectable];

    /// <summary>Nobody, with a line in the log, when the id is unknown.</summary>
    public FZBaseParam? GetFZParam(string? id)
    {
        FZBaseParam? found = id == null ? null : Find(id);
        if (found == null) Log.Error(id == null ? "GetFZParam : id is null !" : "未找到 fighterParam (FZ) : " + id);
        return found;
    }

    public bool IsExistFighter(string id) => Find(id) != null;
}
