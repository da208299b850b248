using Yearlight.Engine.Events;
using Yearlight.Fighters;
using Yearlight.Platform;
using Yearlight.Player;

namespace Yearlight.Engine;

public sealed class EventBusTests
{
    private readonly List<string> _heard = [];

    [Fact]
    public void A_screen_that_subscribes_twice_hears_once()
    {
        UIEvent.listen(OnValue);
        UIEvent.listen(OnValue);
        UIEvent.dispatch(UIEventType.EXP_UPDATE);
        UIEvent.unListen(OnValue);
        UIEvent.dispatch(UIEventType.EXP_UPDATE);

        Assert.Equal(["EXP_UPDATE"], _heard);
    }

    [Fact]
    public void Who_hears_everything_hears_first_and_may_bring_in_others()
    {
        var fighter = new FighterMain();
        FighterEvent.listen(OnAll);
        FighterEvent.dispatch(FighterEventType.DIE, fighter);
        FighterEvent.unListen(OnAll);
        FighterEvent.dispatch(FighterEventType.DIE, fighter);
        FighterEvent.unListen(FighterEventType.DIE, OnDie);

        Assert.Equal(["all DIE", "die", "die"], _heard);
    }

    [Fact]
    public void A_listener_that_leaves_while_it_is_called_is_not_called_again()
    {
        using GameHost game = new();
        GameEvent.listen(GameEventType.LOGIN, OnLogin);
        GameEvent.listen(GameEventType.LOGIN, OnLogin);
        for (int i = 0; i < 3; i++) GameEvent.dispatch(GameEventType.LOGIN, i);

        Assert.Equal(["0", "0"], _heard);
    }

    private void OnValue(UIEventType type) => _heard.Add(type.ToString());

    private void OnAll(FighterEventType type, FighterMain fighter, object? param)
    {
        _heard.Add("all " + type);
        FighterEvent.listen(FighterEventType.DIE, OnDie);
    }

    private void OnDie(FighterMain fighter, object? param) => _heard.Add("die");

    private void OnLogin(object? param)
    {
        _heard.Add($"{param}");
        GameEvent.unListen(GameEventType.LOGIN, OnLogin);
    }
}
