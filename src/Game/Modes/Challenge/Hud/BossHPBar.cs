using Yearlight.App.FightHud;
using Yearlight.App.Kit;
using Yearlight.Fighters;

namespace Yearlight.Modes.Challenge.Hud;

/// <summary>Face, name and life of one boss: the layer that is being beaten off lies over the next one, and a number counts the rest.</summary>
public sealed class BossHPBar : UiNode
{
    private static readonly string[] HPColors = ["boss-fill-1", "boss-fill-2", "boss-fill-3", "boss-fill-4"];

    private readonly FaceFrame bossIcon = new("l");
    private readonly Text bossNameText, plusText;
    private readonly Bar hpBarFill, hpBarFill2;
    private int _below = -1;

    public BossHPBar()
    {
        this.Sized(540, 96).Around(0, 1);
        Add(new Image("boss-track").At(100, 34, 430, 30));
        hpBarFill2 = Add(new Bar(HPColors[0], 104, 38, 422, 22, fixedEnd: 1));
        hpBarFill = Add(new Bar(HPColors[0], 104, 38, 422, 22, fixedEnd: 1));
        Add(bossIcon).At(0, 0);
        bossNameText = Add(new Text("", "button", "white").Rimmed()).At(122, 20);
        plusText = Add(new Text("", "button", "white", 1).Rimmed()).At(514, 49);
        Hide();
    }

    public FighterMain? Boss { get; private set; }

    public bool HasBoss => Boss is { Exists: true, isAlive: true };

    public void SetBoss(FighterMain? boss)
    {
        Boss = boss;
        _below = -1;
        if (boss == null)
        {
            Hide();
            return;
        }
        bossNameText.Content = boss.BaseData?.fighterName ?? "";
        bossIcon.Face = boss.BaseData?.faceFight ?? boss.BaseData?.face;
        Show();
        UpdateHPBar();
    }

    /// <summary>The boss goes on in another form.</summary>
    public void SwitchBoss(FighterMain boss) => Boss = boss;

    public void Show() => ActiveSelf = true;

    public void Hide() => ActiveSelf = false;

    /// <summary>After the fight has moved on.</summary>
    protected override void Arrange()
    {
        if (Boss != null) UpdateHPBar();
    }

    private void UpdateHPBar()
    {
        if (!HasBoss)
        {
            Boss = null;
            Hide();
            return;
        }
        HpLayers life = HpLayers.Of((float)Boss!.runData.hp);
        hpBarFill.Value = life.Fill;
        if (life.Below == _below) return;
        _below = life.Below;
        hpBarFill.Show(ColourOf(life.Below));
        plusText.Content = life.Below > 0 ? $"X{life.Below}" : "";
        hpBarFill2.ActiveSelf = life.Below > 0;
        if (life.Below > 0) hpBarFill2.Show(ColourOf(life.Below - 1));      // as it will look when it is the upper one
    }

    private static string ColourOf(int layer) => HPColors[layer % HPColors.Length];
}
