namespace Yearlight.Battle.Stage;

/// <summary>One renderer of a stage with the look that it returns to.</summary>
internal sealed class RenderGameObjVO(SceneRenderer renderer)
{
    private readonly TileMap? _tilemap = renderer.Owner.Get<TileMap>();
    private readonly Colour _orgColor = renderer.Owner.Get<TileMap>()?.Colour ?? renderer.Colour;
    private Material? _orgMaterial = renderer.Material;

    /// <summary>Shows a material and keeps it as the one to return to.</summary>
    public void SetOrgMaterial(Material material) => renderer.Material = _orgMaterial = material;

    public void setMaterial(Material material) => renderer.Material = material;

    public void resumeMaterial() => renderer.Material = _orgMaterial;

    public void resumeColor() => setColor(_orgColor);

    public void setColor(Colour colour)
    {
        if (_tilemap != null) _tilemap.Colour = colour;
        else renderer.Colour = colour;
    }
}
