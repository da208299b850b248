using Yearlight.App.Kit.Focus;
using Yearlight.Modes.Challenge.Buffs;

namespace Yearlight.Spare.Ui.Challenge;

public sealed class BuffBtnData(ChallengeBuff buff) : FocusBtnData
{
    public ChallengeBuff buff { get; } = buff;
}
