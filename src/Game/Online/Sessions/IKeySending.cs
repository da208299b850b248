using Yearlight.Online.Protocol.Messages;

namespace Yearlight.Online.Sessions;

/// <summary>The logic that sends the local player's keys during a round.</summary>
public interface IKeySending : IClientLogic
{
    void StartSendInput(GetCurrentInputState keys, GetCurrentGameStatus status);

    void StopSendInput();
}

/// <summary>The keys that the local player holds now: bit 0 is W, bit 9 is O.</summary>
public delegate short GetCurrentInputState();

/// <summary>How the round stands on this machine.</summary>
public delegate GameStatusMsg GetCurrentGameStatus();
