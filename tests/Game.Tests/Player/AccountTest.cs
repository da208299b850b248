using System.Diagnostics;
using Yearlight.App.Kit.Dialogs;
using Yearlight.Platform;
using Yearlight.Player.Account;
using Yearlight.Player.Profile;

namespace Yearlight.Player;

/// <summary>A player, a small game service, and the time between them.</summary>
public abstract class AccountTest : IDisposable
{
    protected static readonly LoginDto Ann = new("Ann", "p-1");        // no key or cipher text can hold it by chance

    protected readonly PlayerFixture _fixture = new();
    protected readonly GameService _service = new();

    protected AccountTest() => StartAgain();

    /// <summary>
    /// Answers come back in the game's own frames. That is arranged only within a test: one that the runner knew of
    /// would keep it waiting for an answer that arrives after the last frame.
    /// </summary>
    protected static OLGameService Account
    {
        get
        {
            GameHost.I.MainThread.Install();
            return OLGameService.I;
        }
    }

    protected PlayerModel Player => _fixture.Player;

    public void Dispose()
    {
        OLGameService.I.Requests.Token = null;          // nobody waits for a last save
        _fixture.Dispose();
        _service.Dispose();
    }

    protected int Sent() => _service.Asked.Count(path => path == "/save/save");

    /// <summary>The program is gone without a last word, and another one begins where it left the disk.</summary>
    protected void KillAndStartAgain(string? address = null)
    {
        Account.Requests.Token = null;
        StartAgain(address ?? _service.Address);
    }

    protected void StartAgain() => StartAgain(_service.Address);

    protected static void StartAgain(string? address)
    {
        OLGameService account = new(address);
        GameHost.I.Provide(account).Provide<ISaveRescue>(account);
    }

    /// <summary>Lets the game run in its own time, which all but stands still while the service works.</summary>
    protected void Play(double seconds)
    {
        for (double time = 0; time < seconds; time += 0.25)
        {
            _fixture.Kit.Game.RunFrames(1, 0.25);
            Await(static () => !Account.Requests.requestUtil.isRequesting);
        }
    }

    protected void PlayUntil(Func<bool> isReached)
    {
        for (int i = 0; i < 20 && !isReached(); i++) Play(0.25);
        Assert.True(isReached());
    }

    protected T Do<T>(Task<T> work)
    {
        Do((Task)work);
        return work.Result;
    }

    protected void Do(Task work)
    {
        Await(() => work.IsCompleted);
        work.GetAwaiter().GetResult();
    }

    /// <summary>The service answers when this machine finds the time.</summary>
    protected void Await(Func<bool> isSo)
    {
        var waited = Stopwatch.StartNew();
        while (!isSo())
        {
            Assert.True(waited.Elapsed < TimeSpan.FromMinutes(1), "no answer");
            _fixture.Kit.Game.RunFrames(1, 0.0001);
            Thread.Sleep(1);
        }
    }
}
