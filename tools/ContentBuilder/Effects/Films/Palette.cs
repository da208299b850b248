namespace Yearlight.ContentBuilder.Effects.Films;

/// <summary>The colours of the films, by what burns or breaks.</summary>
public static class Palette
{
    public static readonly Heat Ember = Heat.Of("#7a1f2a", "#e2562b", "#ffb545", "#fff6d8");
    public static readonly Heat Steel = Heat.Of("#6b1238", "#e5354d", "#ffae9a", "#fffaf2");
    public static readonly Heat Brass = Heat.Of("#7a3018", "#f07f26", "#ffd04f", "#fffce6");
    public static readonly Heat Tide = Heat.Of("#0c4458", "#1c9fa0", "#7fe9d0", "#f6fff4");
    public static readonly Heat Storm = Heat.Of("#2a1668", "#7b48f0", "#c9a0ff", "#fdf8ff");
    public static readonly Heat Frost = Heat.Of("#1d4c8c", "#56aee8", "#b4eaff", "#ffffff");
    public static readonly Heat Stone = Heat.Of("#35283a", "#7d6262", "#b3957e", "#ecdabb");

    /// <summary>What breaks out of a floor: its dust, darker. The stage gives both their colour.</summary>
    public static readonly Heat Rubble = Heat.Of("#3b3048", "#83737c", "#b8a79c", "#eee1ce");
    public static readonly Heat Venom = Heat.Of("#24381f", "#5f9a2c", "#b4e04c", "#f6ffc6");
    public static readonly Heat Bog = Heat.Of("#2c1a48", "#6c3f92", "#a878cc", "#ecd2ff");
    public static readonly Heat Guard = Heat.Of("#17398a", "#3a92f0", "#a2e0ff", "#ffffff");
    public static readonly Heat Gold = Heat.Of("#6a3f14", "#dc9a28", "#ffe07c", "#fffdea");
    public static readonly Heat Iron = Heat.Of("#2c3448", "#6d7c98", "#b4c3d6", "#ffffff");
    public static readonly Heat Raven = Heat.Of("#0e0f2c", "#272c62", "#4d589c", "#cdd6ff");
    public static readonly Heat Blood = Heat.Of("#3a0b24", "#a31f42", "#e8485c", "#ffd9d0");
    public static readonly Heat Smoke = Heat.Of("#2c2840", "#5c5676", "#918aa8", "#d3cde0");
    public static readonly Heat Bone = Heat.Of("#54485c", "#b5a698", "#efe3cc", "#fffdf4");
    public static readonly Heat Slow = Heat.Of("#24304e", "#4a5f86", "#8098b8", "#c8d6e6");
    public static readonly Heat Snow = Heat.Of("#7f9cc4", "#c3d7ea", "#eaf3fa", "#ffffff");
    public static readonly Heat Dust = Heat.Dust;
}
