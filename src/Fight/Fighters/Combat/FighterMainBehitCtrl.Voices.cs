namespace Yearlight.Fighters.Combat;

/// <summary>Cries of pain: heard, never felt by the fight, so chance is free here.</summary>
public sealed partial class FighterMainBehitCtrl
{
    public void playHurtVoice(float chance)
    {
        if (_fighter.isAlive) Cry(chance);
    }

    public void playDieVoice()
    {
        if (ListUtils.GetRandomInList(_fighter.param?.dieVoices) is { } voice) _fighter.Sounds.Voice(voice, 1, true);
        else Cry(1);
    }

    private void Cry(float chance)
    {
        if (_fighter.param?.hurtVoices is not { Count: > 0 } voices
            || ListUtils.Random.NextSingle() > chance) return;
        if (_fighter.Sounds.GetPlayingVoice() is { } playing && voices.Contains(playing)) return;
        _fighter.Sounds.Voice(ListUtils.GetRandomInList(voices)!, 1, true);
    }
}
