using Yearlight.Data.Fighters;

namespace Yearlight.Fighters.Areas;

/// <summary>The boxes through which the computer sees; they sleep until it takes over the fighter.</summary>
public sealed class AIAreaGroup : Component
{
    private List<AICheckArea> _childAreas = [];
    private bool _isInited;

    public IGameSprite? owner { get; set; }

    public void init()
    {
        if (_isInited) return;
        _isInited = true;
        Owner.ActiveSelf = true;
        _childAreas = Owner.GetAll<AICheckArea>();
        foreach (AICheckArea area in _childAreas)
        {
            area.owner = owner;
            area.Init();
        }
    }

    /// <summary>The first box for an action, or none.</summary>
    public AICheckArea? getArea(FighterActionType type)
    {
        init();
        foreach (AICheckArea area in _childAreas)
            if (area.type == type) return area;
        return null;
    }
}
