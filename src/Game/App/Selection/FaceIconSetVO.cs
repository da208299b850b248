namespace Yearlight.App.Selection;

/// <summary>A badge on a face.</summary>
public sealed record FaceIconSetVO(FaceItemUI.FaceItemIconType type, UiNode icon);
