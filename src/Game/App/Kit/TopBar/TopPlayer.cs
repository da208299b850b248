using Yearlight.Engine.Models;

namespace Yearlight.App.Kit.TopBar;

/// <summary>The player's badge: face, name, level and experience.</summary>
public sealed class TopPlayer : UiNode
{
    private static readonly IPlayerCard Nobody = new NewPlayer();

    private readonly Text _nameTxt, _lvTxt;
    private readonly Image _lvBar;
    private readonly FaceFrame _face;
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

    private static IPlayerCard Player => GameHost.I.Find<IPlayerCard>() ?? Nobody;

    protected override void Started() => _face.Face = GlobalModel.I.fighterModel.IsExistFighter(Player.getMostUseFighter())
        ? GlobalModel.I.fighterModel.GetFighterParam(Player.getMostUseFighter()).face : null;

    protected override void DisplayFrame()
    {
        IPlayerCard player = Player;
        _lvBar.Part = player.expPercent;
        if (_level != player.level) _lvTxt.Content = "L" + (_level = player.level);
        if (_nickName != player.NickName) _nameTxt.Content = _nickName = player.NickName;
    }
}
