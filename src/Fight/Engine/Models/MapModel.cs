using Yearlight.Data.Stages;

namespace Yearlight.Engine.Models;

/// <summary>Every stage.</summary>
public sealed class MapModel : DefinitionModel<MapBaseParam>
{
    public List<MapBaseParam?> _maps { get; set; } = [];
    public Material? defaultMaterial { get; set; }

    /// <summary>The shell that carries a stage.</summary>
    public Template mapTemplate { get; set; } = Shells.Stage;

    protected override List<MapBaseParam?> Definitions => _maps;

    public List<MapBaseParam> GetAllMapParams() => [.. Live];

    public List<MapBaseParam>? getMapByIds(List<string>? ids) => ByIds(ids);

    public List<MapBaseParam> getSelectList() => [.. Selectable.OrderBy(map => map.sort)];

    /// <exception cref="KeyNotFoundException">No stage has the id.</exception>
    public MapBaseParam GetMapParam(string? id) => Find(id) ?? throw new KeyNotFoundException("未找到 MapParam : " + id);

    public string? GetRandomMapId() => Random()?.id;

    public bool IsExistMap(string id) => Find(id) != null;
}
