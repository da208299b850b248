namespace Yearlight.Spare.Ui.Editions;

/// <summary>Of the cameras that editions see their interface through, only this edition's stays on.</summary>
public sealed class UIMainCamera(SceneObject AndroidCamera, SceneObject WebGLCamera, SceneObject DefaultCamera) : Component
{
    protected override void Started()
    {
        WebGLCamera.ActiveSelf = DefaultCamera.ActiveSelf = false;
        AndroidCamera.ActiveSelf = true;
    }
}
