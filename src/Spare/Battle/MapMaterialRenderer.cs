using Yearlight.Battle.Stage;

namespace Yearlight.Spare.Battle;

/// <summary>Draws a whole stage in one look: darker, blurred or with inverted colours.</summary>
public sealed class MapMaterialRenderer
{
    private static readonly Dictionary<string, Func<Material>> Looks = new()
    {
        ["ContrastAndBrightness"] = static () => Materials.Dark(), ["Blur"] = static () => Materials.Blur(), ["Negative"] = Materials.Inverted,
    };

    private readonly List<string> _on = [];
    private List<SceneRenderer> _renderers = [];
    private Material? _mapMaterial;

    /// <summary>Takes over all renderers of a stage, which then wear a copy of the material.</summary>
    public void Init(MapAssetSprite mapAssetSprite, Material mapMaterial)
    {
        _mapMaterial = mapMaterial.Copy();
        _renderers = mapAssetSprite.Owner.GetAll<SceneRenderer>();
        _on.Clear();
        Show();
    }

    /// <summary>Of several looks the last one shows.</summary>
    public void EnableKeyword(params string[] keywords)
    {
        foreach (string keyword in keywords)
            if (Looks.ContainsKey(keyword) && !_on.Contains(keyword)) _on.Add(keyword);
        Show();
    }

    public void DisableKeyword(params string[] keywords)
    {
        _on.RemoveAll(keywords.Contains);
        Show();
    }

    public void Resume() => DisableKeyword("Blur", "ContrastAndBrightness");

    public void Dark() => EnableKeyword("ContrastAndBrightness");

    public void Blur() => EnableKeyword("Blur");

    public void Inverse() => EnableKeyword("Negative");

    private void Show()
    {
        if (_mapMaterial == null) return;
        Material shown = _on.Count > 0 ? Looks[_on[^1]]() : _mapMaterial;
        foreach (SceneRenderer renderer in _renderers) renderer.Material = shown;
    }
}
