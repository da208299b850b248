namespace Yearlight.Spare.Modules;

/// <summary>The module of a name that nobody has registered. It keeps what it was made with, for a script to read.</summary>
public sealed class LuaModule(string name) : BusinessModule(name)
{
    public object? m_args { get; private set; }

    public override void Create(object? args) => m_args = args;
}
