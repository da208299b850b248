using Yearlight.Engine.Models;

namespace Yearlight.Spare.Ui.Editions;

/// <summary>The game's version, wherever a screen wants it.</summary>
public sealed class VersionText() : Text(GlobalModel.VersionLabel, "tag", "mist");
