namespace Yearlight.Spare.Battle;

/// <summary>A simple depth for scenes without a fight: hand it pictures, and they move along with the camera, each as far away as its place in the list.</summary>
public sealed class CameraExtend : Component
{
    private const float NearestDepth = 0.2f;
    private const float FrontDrop = 6.2f;
    private const float UsualHeight = 6.8f;

    /// <summary>They fill the picture whatever the camera shows; the first one stays behind a little.</summary>
    public Transform[] fixedSprites { get; init; } = [];

    /// <summary>They follow the camera, the later ones more.</summary>
    public Transform[] backSprites { get; init; } = [];

    /// <summary>They move against it. Each starts where the back sprite of its place does; without one it stays.</summary>
    public Transform[] frontSprites { get; init; } = [];

    /// <summary>Its own object's camera when none is set.</summary>
    public Camera? camera { get; set; }

    private Vector3[] _backSpriteStartPoints = [];

    protected override void Created() => camera ??= Owner.Get<Camera>();

    protected override void Started() => _backSpriteStartPoints = [.. backSprites.Select(sprite => sprite.Position)];

    protected override void FixedStep()
    {
        if (camera == null) return;
        var place = new Vector3(Transform.Position.X, Transform.Position.Y, 0);
        for (int i = 0; i < fixedSprites.Length; i++) Fill(fixedSprites[i], place, camera.OrthographicSize / UsualHeight, isFirst: i == 0);
        for (int i = 0; i < backSprites.Length; i++) Put(backSprites[i], _backSpriteStartPoints[i] + DepthOf(i) * place);
        for (int i = 0; i < Math.Min(frontSprites.Length, backSprites.Length); i++)
            Put(frontSprites[i], _backSpriteStartPoints[i] - DepthOf(i) * place - FrontDrop * Vector3.UnitY);
    }

    private static float DepthOf(int index) => NearestDepth * (index + 1);

    private static void Fill(Transform sprite, Vector3 place, float size, bool isFirst)
    {
        Put(sprite, isFirst ? 0.9f * place : place);
        if (isFirst) size += 0.05f;
        sprite.LocalScale = new Vector3(size, size, sprite.LocalScale.Z);
    }

    private static void Put(Transform sprite, Vector3 place) => sprite.Position = place with { Z = sprite.Position.Z };
}
