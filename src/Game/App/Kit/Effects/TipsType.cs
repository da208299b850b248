namespace Yearlight.App.Kit.Effects;

/// <summary>The screens that show a hint.</summary>
public enum TipsType
{
    单人选人界面 = 0,
    双人选人界面 = 1,
    顺序界面 = 2,
}
