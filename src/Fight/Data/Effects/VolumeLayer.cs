namespace Yearlight.Data.Effects;

/// <summary>What a picture effect covers: everything, or the stage behind the fighters.</summary>
public enum VolumeLayer
{
    DEFAULT = 0,
    MAP = 1,
}
