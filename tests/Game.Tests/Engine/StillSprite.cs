using System.Drawing;
using System.Numerics;
using Yearlight.Core.Numerics;
using Yearlight.Data.Fighters;
using Yearlight.Engine.Run;
using Yearlight.Fighters;
using Yearlight.Fighters.Combat;
using Yearlight.Platform.Drawing;
using Yearlight.Platform.Objects;

namespace Yearlight.Engine;

/// <summary>Takes part in nothing.</summary>
internal sealed class StillSprite : IGameSprite
{
    private readonly SceneObject _object = new("still");

    public SceneObject? DisplaySprite => _object;
    public Material? DisplayMaterial { get; set; }
    public Material? OrginalMaterial { get; set; }
    public bool IsActive { get; set; }
    public TeamVO? Team { get; set; }

    public bool IsAlived() => true;
    public string getUUID() => "still";
    public SpriteId Id => default;
    public void resetUUID() { }
    public TeamVO? getTeam() => Team;
    public void setTeam(TeamVO? team) => Team = team;
    public void hit(HitVO hitvo, IGameSprite target) { }
    public void beHit(HitVO hitvo, RectangleF hitRect) { }
    public AllowBeHitType allowBeHit() => AllowBeHitType.ANY;
    public bool allowCameraFocus() => false;
    public int getDirect() => 1;
    public void setDirect(int direct) { }
    public bool getVisible() => true;
    public void setVisible(bool visible) { }
    public IGameSprite? getOwner() => null;
    public void setOwner(IGameSprite? owner) { }
    public Vector3 getPosition() => default;
    public Fix64Vector2 GetPos() => default;
    public Fix64 GetDir() => Fix64.One;
    public bool touchFloor(float floorY) => false;
    public bool touchAirGround(float groundY) => false;
    public void unTouchGround() { }
    public Transform GetTransform() => _object.Transform;
    public void destroySelf() { }
    public void AfterAdd() { }
}
