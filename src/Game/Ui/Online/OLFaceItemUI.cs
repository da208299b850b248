using Yearlight.App.Kit;

namespace Yearlight.Ui.Online;

/// <summary>The face of somebody who was picked, or an empty window.</summary>
public sealed class OLFaceItemUI : FaceItemUI
{
    private readonly FaceFrame _slot;

    /// <param name="size">"l", "m" or "s".</param>
    public OLFaceItemUI(string size) : base(new FaceFrame(size).Size) => _slot = Add(new FaceFrame(size));

    protected override void ShowFrame(string state) => _slot.State = state;

    protected override void ShowFace(Picture? face) => _slot.Face = face;
}
