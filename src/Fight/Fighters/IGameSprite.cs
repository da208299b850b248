using System.Drawing;
using Yearlight.Data.Fighters;
using Yearlight.Engine.Run;
using Yearlight.Fighters.Combat;

namespace Yearlight.Fighters;

/// <summary>Anything that takes part in a fight: fighters, their helpers and assists, and bullets.</summary>
public interface IGameSprite
{
    /// <summary>The object that carries the renderers.</summary>
    SceneObject? DisplaySprite { get; }

    Material? DisplayMaterial { get; set; }

    /// <summary>The material to go back to after a material effect.</summary>
    Material? OrginalMaterial { get; set; }

    /// <summary>Listed in the fight.</summary>
    bool IsActive { get; set; }

    bool IsAlived();

    string getUUID();

    /// <summary>A number that changes together with the id above, and is quicker to compare.</summary>
    SpriteId Id { get; }

    void resetUUID();

    TeamVO? getTeam();

    void setTeam(TeamVO? team);

    /// <summary>An attack of this sprite landed.</summary>
    void hit(HitVO hitvo, IGameSprite target);

    /// <summary>This sprite was struck; the overlap of the two areas in view units.</summary>
    void beHit(HitVO hitvo, RectangleF hitRect);

    AllowBeHitType allowBeHit();

    bool allowCameraFocus();

    /// <summary>+1 to the right, -1 to the left.</summary>
    int getDirect();

    void setDirect(int direct);

    bool getVisible();

    void setVisible(bool visible);

    IGameSprite? getOwner();

    void setOwner(IGameSprite? owner);

    /// <summary>The place for the view; the fight itself uses <see cref="GetPos"/>.</summary>
    Vector3 getPosition();

    Fix64Vector2 GetPos();

    Fix64 GetDir();

    bool touchFloor(float floorY);

    bool touchAirGround(float groundY);

    void unTouchGround();

    Transform GetTransform();

    /// <summary>Back to its pool, or gone.</summary>
    void destroySelf();

    /// <summary>Called once, when the fight first lists the sprite.</summary>
    void AfterAdd();
}
