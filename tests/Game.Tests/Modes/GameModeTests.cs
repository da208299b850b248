using Yearlight.Engine;
using Yearlight.Engine.Run;

namespace Yearlight.Modes;

public sealed class GameModeTests
{
    [Fact]
    public void Every_mode_has_its_row() => Assert.All(Enum.GetValues<GameConst.GameMode>(), static mode => Assert.NotNull(GameModes.Of(mode)));
}
