using Yearlight.App.Kit.Focus;
using Yearlight.Data.Challenge;
using Yearlight.Modes.Challenge.Buffs;

namespace Yearlight.Spare.Ui.Challenge;

/// <summary>One buff that can be chosen.</summary>
public sealed class BuffOptionUI : PointedBtn
{
    private readonly ChallengeBuff buff;
    private readonly Image _card = new Image("card").Filling();

    public BuffOptionUI(ChallengeBuff buff)
    {
        this.buff = buff;
        Size = new(230, 250);
        Add(_card);
        if (buff.icon != null) Add(new Image(buff.icon, 88, 88)).At(71, 26);
        Add(new Text(buff.name, "menu", "white", 0.5f)).At(115, 148);
        Add(new Text(GetBuffDescription(buff), "note", "bone", 0.5f) { UpAlign = 1 }).At(20, 176, 190, 60);
        SetData(new BuffBtnData(buff));
    }

    public ChallengeBuff GetBuff() => buff;

    public static string GetBuffDescription(ChallengeBuff buff)
    {
        float percent = buff.value * 100;
        return buff.buffType switch
        {
            ChallengeBuffType.Attack => $"攻击力 +{percent:0}%",
            ChallengeBuffType.Defense => $"防御力 +{percent:0}%",
            ChallengeBuffType.Heal => $"立即恢复 {percent:0}% 最大生命",
            ChallengeBuffType.Crit => $"暴击率 +{percent:0}%",
            ChallengeBuffType.Armor => $"获得 {buff.duration:0}秒 霸体效果",
            ChallengeBuffType.Cooldown => $"技能冷却 -{percent:0}%",
            _ => "",
        };
    }

    protected override void UpdateByFocus(bool v) => _card.Show(v ? "card-focus" : "card");
}
