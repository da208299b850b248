/*
 * Shows the current player's data and follows it by polling. Started picks the face once, from the
 * most used fighter, while DisplayFrame reads level, experience and nickname anew in each frame.
 * _level and _nickName remember what the texts show, so that these are rewritten only on a change.
 */
using Yearlight.App.Kit;
using Yearlight.Engine.Models;
using Yearlight.Player;
using Yearlight.Player.Account;
using Yearlight.Player.Profile;

namespace Yearlight.Ui.TopBar;

/// <summary>The player's badge: face, name, level and experience.</summary>
public sealed class TopPlayer : UiNode
{
    private readonly Text _nameTxt, _lvTxt;
    private readonly Image _lvBar;
    private readonly FaceFrame _face;
    /// <summary>
    /// Starting at -1 makes the first frame write the text for a level of 0 or more.
    /// </summary>
    private int _level = -1;
    private string _nickName = "";

    public TopPlayer()
    {
        Size = new(330, 76);
        _face = Add(new FaceFrame("m").At(242, 0));
        _nameTxt = Add(new Text("", "label", "bone", 1) { MaxWidth = 200 }.Rimmed().At(232, 16));
        _lvTxt = Add(new Text("", "menu", "lamp", 1).Rimmed().At(232, 46));
        Add(new Image("exp").At(38, 42, 150, 10));
        _lvBar = Add(new Image("exp-fill").At(38, 42, 150, 10));
    }

    /// <summary>Lights the face's frame.</summary>
    public bool HasFocus
    {
        set => _face.State = value ? "focus" : "idle";
    }

    protected override void Started()
    {
        string fighter = PlayerCtrl.I.playerModel.getMostUseFighter().fighterId;
        // A fighter that the model does not know leaves the face unset, and its parameters are not
        // asked for.
        if (GlobalModel.I.fighterModel.IsExistFighter(fighter)) _face.Face = GlobalModel.I.fighterModel.GetFighterParam(fighter).face;
    }

    protected override void DisplayFrame()
    {
        PlayerModel player = PlayerCtrl.I.playerModel;
        string name = OLGameService.I.GetNickName();
        _lvBar.Part = player.expPercent;
        if (_level != player.level) _lvTxt.Content = "L" + (_level = player.level);
        if (_nickName != name) _nameTxt.Content = _nickName = name;
    }
}
