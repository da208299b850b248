namespace Yearlight.Input;

/// <summary>The questions to a source by name, so that callers read like sentences.</summary>
public static class InputQuestions
{
    extension(IInput input)
    {
        public bool moveLeft() => input.Asks(InputQuery.moveLeft);
        public bool moveRight() => input.Asks(InputQuery.moveRight);
        public bool moveUp() => input.Asks(InputQuery.moveUp);
        public bool moveDown() => input.Asks(InputQuery.moveDown);
        public bool jump() => input.Asks(InputQuery.jump);
        public bool jumpDown() => input.Asks(InputQuery.jumpDown);
        public bool quickJumpDown() => input.Asks(InputQuery.quickJumpDown);
        public bool attack() => input.Asks(InputQuery.attack);
        public bool attackAir() => input.Asks(InputQuery.attackAir);
        public bool skillAir() => input.Asks(InputQuery.skillAir);
        public bool dash() => input.Asks(InputQuery.dash);
        public bool dashAir() => input.Asks(InputQuery.dashAir);
        public bool defense() => input.Asks(InputQuery.defense);
        public bool magic1() => input.Asks(InputQuery.magic1);
        public bool magic2() => input.Asks(InputQuery.magic2);
        public bool magic3() => input.Asks(InputQuery.magic3);
        public bool skill1() => input.Asks(InputQuery.skill1);
        public bool skill2() => input.Asks(InputQuery.skill2);
        public bool spSkill() => input.Asks(InputQuery.spSkill);
        public bool spSkillUp() => input.Asks(InputQuery.spSkillUp);
        public bool spSkillAir() => input.Asks(InputQuery.spSkillAir);
        public bool spSkillSuper() => input.Asks(InputQuery.spSkillSuper);
        public bool callFZ() => input.Asks(InputQuery.callFZ);
        public bool hurtBreak() => input.Asks(InputQuery.hurtBreak);
        public bool zeltor() => input.Asks(InputQuery.zeltor);
        public bool zeltorW() => input.Asks(InputQuery.zeltorW);
        public bool zeltorS() => input.Asks(InputQuery.zeltorS);
        public bool ghostDash() => input.Asks(InputQuery.ghostDash);
        public bool ghostDashUp() => input.Asks(InputQuery.ghostDashUp);
        public bool ghostDashDown() => input.Asks(InputQuery.ghostDashDown);
        public bool throw1() => input.Asks(InputQuery.throw1);
        public bool throw2() => input.Asks(InputQuery.throw2);
        public bool fastStand() => input.Asks(InputQuery.fastStand);
        public bool pause() => input.Asks(InputQuery.pause);
    }
}
