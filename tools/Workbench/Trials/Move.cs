using Yearlight.Workbench.People;

namespace Yearlight.Workbench.Trials;

/// <summary>Something that a fighter can do with one press, or with one key held: the chain of five blows.</summary>
/// <param name="Clip">What it looks like at last, from which moment on the keys are let go.</param>
internal sealed record Move(string Name, Keys Keys, string Clip)
{
    public static readonly Move Chain = new("J J J J J", Keys.J, "K5A");

    public static readonly Move[] All =
    [
        Chain, new("S+J", Keys.S | Keys.J, "KJ1A"), new("W+J", Keys.W | Keys.J, "KJ2A"),
        new("U", Keys.U, "ZH1A"), new("S+U", Keys.S | Keys.U, "ZH2A"), new("W+U", Keys.W | Keys.U, "ZH3A"),
        new("I", Keys.I, "BS"), new("W+I", Keys.W | Keys.I, "BS_UP"), new("S+I", Keys.S | Keys.I, "BS_SP"),
        new("throw", Keys.D | Keys.J, "THROW1A"), new("throw 2", Keys.D | Keys.U, "THROW2A"),
    ];

    /// <summary>A shot strikes once more who stands close, and takes hold of nobody.</summary>
    public bool Holds => Clip != "ZH1A";

    /// <summary>Whether it may follow the third blow.</summary>
    public bool EndsChains => this != Chain && !Clip.StartsWith("THROW", StringComparison.Ordinal);
}
