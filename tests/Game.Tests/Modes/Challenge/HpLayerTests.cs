using Yearlight.Modes.Challenge.Hud;

namespace Yearlight.Modes.Challenge;

public sealed class HpLayerTests
{
    [Theory]
    [InlineData(1250, 0.5f, 2)]
    [InlineData(1000, 1, 1)]          // whole layers: a full one, not an empty one over it
    [InlineData(500, 1, 0)]
    [InlineData(120, 0.24f, 0)]
    [InlineData(0, 0, 0)]
    public void A_boss_is_beaten_layer_by_layer(float hp, float fill, int below) => Assert.Equal(new HpLayers(fill, below), HpLayers.Of(hp));
}
