using Yearlight.App.Kit.Focus;
using Yearlight.Engine.Models;
using Yearlight.Player.Account.Requests;

namespace Yearlight.Ui.Online;

/// <summary>A network to play on: a room server, or the local one.</summary>
public sealed class ServerItemUI : PointedBtn
{
    public const float Width = 370;

    private const float Height = 430, SceneHeight = 256, Rim = 12;

    private readonly Image _card;
    private readonly UiNode WANGroup, LANGroup;
    private readonly Text nameText, _info;
    private readonly List<Image> ServerImgs;
    private ServerInfoDto data = new();
    private bool _isLocal;

    public ServerItemUI()
    {
        Size = new(Width, Height);
        _card = Add(new Image("card").Filling());
        WANGroup = Add(new UiNode().Filling());
        ServerImgs = GlobalModel.I.mapModel.getSelectList().ConvertAll(map =>
            WANGroup.Add(new Image(map.thumb, Width - 2 * Rim, SceneHeight - Rim) { Fit = Fit.Cover }.At(Rim, Rim).Hidden()));
        LANGroup = Add(new UiNode().Filling());
        LANGroup.Add(new Image("ring").At(60, 6, 250, 250));
        LANGroup.Add(new Image("lamp-on").At(96, 66, 84, 134));
        LANGroup.Add(new Image("lamp-on").At(192, 66, 84, 134));
        Add(new Image("fade").At(Rim, SceneHeight - 120, Width - 2 * Rim, 120));
        nameText = Add(new Text("", "title", "white") { MaxWidth = Width - 60 }.Rimmed().At(30, 284));
        _info = Add(new Text("", "note", "bone") { UpAlign = 1 }.At(32, 318, Width - 64, 90));
    }

    public new delegate void SelectHandler(bool isLocal, ServerInfoDto data);

    /// <summary>The player goes there.</summary>
    public event SelectHandler? onChosen;

    /// <param name="index">Neighbours have different pictures.</param>
    public void Init(ServerInfoDto data, int index)
    {
        Show(data, isLocal: false);
        for (int i = 0; i < ServerImgs.Count; i++) ServerImgs[i].ActiveSelf = i == index % ServerImgs.Count;
    }

    public void InitLocal() => Show(new ServerInfoDto { serverName = "局域网联机", serverInfo = "联机功能测试中，需要在同一个局域网内才可以正常进行游戏" }, isLocal: true);

    public override void CallSelect()
    {
        base.CallSelect();
        onChosen?.Invoke(_isLocal, data);
    }

    protected override void UpdateByFocus(bool v)
    {
        _card.Show(v ? "card-focus" : "card");
        nameText.Colour = Theme.Current.Colour(v ? "flame" : "white");
    }

    protected override void Destroyed()
    {
        onChosen = null;
        base.Destroyed();
    }

    private void Show(ServerInfoDto data, bool isLocal)
    {
        (this.data, _isLocal) = (data, isLocal);
        (WANGroup.ActiveSelf, LANGroup.ActiveSelf) = (!isLocal, isLocal);
        nameText.Content = data.serverName ?? "";
        _info.Content = data.serverInfo ?? "";
    }
}
