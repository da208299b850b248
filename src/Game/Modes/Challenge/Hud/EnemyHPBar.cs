using Yearlight.App.FightHud;
using Yearlight.Battle.View.Cameras;
using Yearlight.Fighters;

namespace Yearlight.Modes.Challenge.Hud;

/// <summary>A small bar over a common enemy. For one beyond the picture it stays at the edge and points to him.</summary>
public sealed class EnemyHPBar : UiNode
{
    private const float Width = 84, Edge = 60, OverHead = 2.45f, mediumHPThreshold = 0.5f, lowHPThreshold = 0.25f;

    private static readonly Colour highHPColor = Colour.Parse("#4fe07a"), mediumHPColor = Colour.Parse("#ffe24a"), lowHPColor = Colour.Parse("#f0435a");

    private readonly CameraCtrl _mainCamera;
    private readonly Bar hpBarFill = new("enemy-fill", 3, 2.5f, Width - 6, 6);
    private readonly Image _pointer = new Image("arrow-left").Sized(16, 22);

    /// <param name="isElite">Wears a star.</param>
    public EnemyHPBar(FighterMain enemy, CameraCtrl camera, bool isElite)
    {
        (Enemy, _mainCamera) = (enemy, camera);
        Size = new(Width, 11);
        AddAll(new Image("enemy-track").Filling(), hpBarFill, _pointer);
        if (isElite) Add(new Image("star").Middle(-Width / 2 - 4, 0));
    }

    /// <summary>Whose bar it is.</summary>
    public FighterMain Enemy { get; set; }

    /// <summary>After camera and fighters have moved.</summary>
    protected override void Arrange()
    {
        if (Enemy is not { Exists: true, isAlive: true })
        {
            Destroy();
            return;
        }
        Follow();
        float part = (float)Enemy.runData.hpPercent;
        hpBarFill.Value = part;
        hpBarFill.Colour = part > mediumHPThreshold ? highHPColor : part > lowHPThreshold ? mediumHPColor : lowHPColor;
    }

    private void Follow()
    {
        Vector2 pixel = _mainCamera.GetCameraPos(Enemy.getPosition() + new Vector3(0, OverHead, 0));
        Vector2 place = Parent!.FromCanvas((pixel - UiHost.I.WindowSize / 2) / UiHost.I.Density), room = Parent.Size / 2 - new Vector2(Edge);
        Position = Vector2.Clamp(place, -room, room);
        float beyond = place.X - Position.X;
        _pointer.ActiveSelf = MathF.Abs(beyond) > Edge;
        _pointer.Scale = new(-MathF.Sign(beyond), 1);
        _pointer.Position = new(MathF.Sign(beyond) * (Width / 2 + 24), 0);
    }
}
