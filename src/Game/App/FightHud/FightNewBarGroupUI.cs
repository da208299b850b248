using Yearlight.App.Kit;
using Yearlight.Data.Fighters;
using Yearlight.Engine.Run;
using Yearlight.Fighters;

namespace Yearlight.App.FightHud;

/// <summary>
/// One side's panel: name, faces, win marks and the bars that follow the fighter.
/// The right side is the left one mirrored; letters and faces stay readable.
/// </summary>
public sealed class FightNewBarGroupUI : UiNode
{
    /// <summary>The bars were tuned for 60 pictures a second; they move alike at every rate.</summary>
    private const float StepSeconds = 1 / 60f;

    private const int MaxStepsPerFrame = 6;

    private readonly Text _nameText = new("", "label", "white"), _hpTxt = new("", "tag", "white", 1), _hpLoseTxt = new("", "tag", "ember", 1);
    private readonly FaceFrame _face = new("l");
    private readonly Image _faceFZ;
    private readonly UiNode _assist = new();
    private readonly TeamFaceUI[] _teamFaces = [new(), new()];
    private readonly GhostStepUI _ghostStepUI = new();
    private readonly HpBarRender _hpBarRender;
    private readonly QiBarRender _qiBarRender;
    private readonly EnBarRender _enBarRender;
    private readonly FZBarRender _fzBarRender;
    private float _time;

    public FightNewBarGroupUI(bool isRight)
    {
        this.Sized(1280, 720).Middle();
        if (isRight) Scale = new(-1, 1);

        Bar hpBack = new("hp-back", 119, 39, 462, 22, fixedEnd: 1), hp = new("hp-fill", 119, 39, 462, 22, fixedEnd: 1);
        AddAll(new Image("hp-track").At(112, 34, 480, 32), hpBack, hp);
        _hpBarRender = new HpBarRender(hp, hpBack, _hpTxt, _hpLoseTxt);

        Bar energyBack = new("qi-back", 116, 73, 258, 8), energy = new("energy-fill", 116, 73, 258, 8), over = new("energy-over", 116, 73, 258, 8);
        AddAll(new Image("energy-track").At(112, 70, 268, 14), energyBack, energy, over);
        _enBarRender = new EnBarRender(energy, energyBack, over);
        _qiBarRender = BuildQi();

        Add(_ghostStepUI).At(398, 70);
        Add(winIcon).At(540, 68);
        Add(_face).At(12, 8);
        _faceFZ = new Image(null, 46, 46) { Material = new Material("round") }.At(3, 3);
        _fzBarRender = BuildAssist();
        for (int i = 0; i < _teamFaces.Length; i++) Add(_teamFaces[i]).At(84 + i * 56, 112);
        Add(_nameText.Rimmed()).At(132, 20);
        Add(_hpTxt.Rimmed()).At(570, 50);
        Add(_hpLoseTxt.Rimmed()).At(500, 50);
        setHpTextEnable(false);
    }

    /// <summary>Rounds are counted in single fights only.</summary>
    public WinIconUI winIcon { get; } = new();

    /// <summary>Shows a fighter and the side behind it.</summary>
    public void setFighter(FighterMain fighter, FighterGoupVO group)
    {
        setFighter(fighter);
        winIcon.ActiveSelf = GameModes.Current is { Fighters: 1, Rival: not Rival.Dummy };
        _assist.ActiveSelf = group.assister?.BaseData?.face != null;
        _faceFZ.Picture = group.assister?.BaseData?.face;
        List<FighterAssetParam?> others = group.GetOtherFighters();
        for (int i = 0; i < _teamFaces.Length; i++)
        {
            _teamFaces[i].Hide();
            if (i < others.Count && others[i] is { } other) _teamFaces[i].SetFighter(other, group.FighterIsLost(other));
        }
    }

    /// <summary>Shows a fighter who stands for himself.</summary>
    public void setFighter(FighterMain fighter)
    {
        _assist.ActiveSelf = false;
        switchFighter(fighter);
    }

    /// <summary>Another fighter takes the place of the one shown.</summary>
    public void switchFighter(FighterMain fighter)
    {
        if (fighter.assetSprite?.param is FighterAssetParam { BaseData: { } data })
        {
            _nameText.Content = data.fighterName;
            _face.Face = data.faceFight ?? data.face;
        }
        _hpBarRender.setFighter(fighter);
        _qiBarRender.setFighter(fighter);
        _enBarRender.fighter = _fzBarRender.fighter = _ghostStepUI.fighter = fighter;
    }

    public void setHpTextEnable(bool enable) => _hpTxt.ActiveSelf = _hpLoseTxt.ActiveSelf = enable;

    protected override void DisplayFrame()
    {
        float seconds = GameHost.I.Clock.DisplayDelta;
        _time = MathF.Min(_time + seconds, StepSeconds * MaxStepsPerFrame);
        for (; _time >= StepSeconds; _time -= StepSeconds) Step();
        _hpBarRender.renderTexts(seconds);
        _qiBarRender.renderBlink(seconds);
        _fzBarRender.render();
    }

    private void Step()
    {
        _hpBarRender.render();
        _qiBarRender.renderQi();
        _enBarRender.render();
        _ghostStepUI.render();
    }

    private QiBarRender BuildQi()
    {
        Image full = Add(new Image("qi-full").At(108, 83, 286, 30));
        Bar[] fronts = new Bar[3], backs = new Bar[3];
        Image[] marks = new Image[3];
        for (int i = 0; i < 3; i++)
        {
            float x = 112 + i * 90;
            backs[i] = new Bar("qi-back", x + 4, 92, 80, 12);
            fronts[i] = new Bar("qi-fill", x + 4, 92, 80, 12);
            marks[i] = new Image("qi-mark-on").At(x + 70, 84);
            AddAll(new Image("qi-track").At(x, 89, 88, 18), backs[i], fronts[i], new Image("qi-mark").At(x + 70, 84), marks[i]);
        }
        return new QiBarRender(fronts, backs, full, marks);
    }

    private FZBarRender BuildAssist()
    {
        Add(_assist).At(20, 108, 52, 52);
        Image cover = new Image("assist-cover").Around(0.5f, 1).At(3.5f, 3.5f, 45, 45), ready = new Image("assist-ready").At(0, 0, 52, 52);
        _assist.AddAll(new Image("assist").At(0, 0, 52, 52), _faceFZ, cover, ready);
        return new FZBarRender(cover, ready);
    }
}
