using Yearlight.Data.Bindings;
using Yearlight.Input.Bindings;

namespace Yearlight.App.Kit;

/// <summary>What a player's keys are called, for hints that name them. Each goes by the letter of the usual key.</summary>
public sealed record KeyStringVO(string WSAD, string J, string K, string L, string U, string I, string O, string P)
{
    public KeyStringVO(InputSetVO keySet) : this(
        Name(keySet.up) + Name(keySet.down) + Name(keySet.left) + Name(keySet.right),
        Name(keySet.attack), Name(keySet.jump), Name(keySet.dash), Name(keySet.skill), Name(keySet.bisha), Name(keySet.special), Name(keySet.zeltor)) { }

    private static string Name(string path) => InputNsUtil.GetInputName(path);
}
