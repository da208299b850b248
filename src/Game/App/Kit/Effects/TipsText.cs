namespace Yearlight.App.Kit.Effects;

/// <summary>The hint of a screen.</summary>
public sealed class TipsText(TipsType tipsType) : Text(TipsCtrl.GetTips(tipsType), "note", "mist", 0.5f);
