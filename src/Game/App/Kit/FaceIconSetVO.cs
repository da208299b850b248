namespace Yearlight.App.Kit;

/// <summary>A badge on a face.</summary>
public sealed record FaceIconSetVO(FaceItemUI.FaceItemIconType type, UiNode icon);
