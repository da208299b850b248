namespace Yearlight.Platform.Assets;

/// <summary>One line of a bundle's manifest: what the asset is called, what kind it is, and its file in the bundle.</summary>
public sealed record AssetEntry(string Name, string Type, string File);
