using System.Runtime.InteropServices;

namespace Yearlight.Desktop.Lifetime;

/// <summary>
/// The system asks the program to end: Ctrl+C, a closed terminal, a machine that shuts down. The game then leaves as by its own
/// way out. Who asks twice does not wait for that.
/// </summary>
internal sealed class EndSignals : IDisposable
{
    private readonly PosixSignalRegistration[] _signals;
    private bool _isAsked;

    public EndSignals(Action end)
    {
        _signals = Array.ConvertAll([PosixSignal.SIGINT, PosixSignal.SIGTERM, PosixSignal.SIGHUP], signal => PosixSignalRegistration.Create(signal, context =>
        {
            context.Cancel = !_isAsked;
            _isAsked = true;
            end();
        }));
    }

    public void Dispose() => Array.ForEach(_signals, static signal => signal.Dispose());
}
