namespace Yearlight.Items.Use;

/// <summary>Does what a custom effect stands for.</summary>
public delegate void CustomEffectHandler(string customKey, float value, IItemTarget target);
