namespace Yearlight.App.FrontEnd;

/// <summary>What a button of the main menu does.</summary>
public enum MenuBtnType
{
    STORY = 0,
    TRAINNING = 1,
    CRADITS = 2,
    ACRADE_TEAM = 3,
    ACRADE_CLASSIC = 4,
    BATTLE_TEAM_CPU = 5,
    BATTLE_TEAM_HUMAN = 6,
    BATTLE_CLASSIC_CPU = 7,
    BATTLE_CLASSIC_HUMAN = 8,
    MORE_GAMES = 9,
    FEEDBACK = 10,
    UNSET = 11,
    ACRADE_CONTINUE = 12,
    ONLINE = 20,
    CHALLENGE = 21,
}
