using Yearlight.App.Kit;
using Yearlight.Data.Fighters;
using Yearlight.Engine.Run;

namespace Yearlight.App.Order;

/// <summary>One side of the screen before a single fight: the fighter, large, and the assist.</summary>
public sealed class OrderSingleGroupUI : UiNode
{
    private const float HeadX = 270, Height = 740;

    private readonly Portrait avatarImage;
    private readonly FaceFrame FZFaceImage;
    private readonly Text fighterNameText, FZNameText, _series;

    /// <param name="team">1 for the player's side, which is the left one.</param>
    public OrderSingleGroupUI(int team)
    {
        Size = Canvas.Standard;
        avatarImage = Add(new Portrait(HeadX, 0, Height) { Reach = 480, Foot = Height });
        float lean = Theme.Current.Lean * 280;
        Add(new LeaningShade(team == 1 ? lean : -lean) { GoesOn = true, Upper = Theme.Current.Colour("night/0"), Lower = Theme.Current.Colour("night/95") }
            .At(-440, 440, team == 1 ? 1062 : 1180, 280));
        _series = Add(new Text("", "menu").Rimmed().At(62, 486));
        fighterNameText = Add(new Text("", "hero", "white") { Track = 6, MaxWidth = 330 }.Rimmed().At(56, 548));
        FZFaceImage = Add(new FaceFrame("s").At(400, 520));
        Add(new Text("辅助", "tag", "lamp").At(466, 532));
        FZNameText = Add(new Text("", "label", "white") { MaxWidth = 150 }.At(462, 556));
        if (team != 1) Scale = new(-1, 1);

        FightModeData data = GameRunModel.I.fightModeData;
        FighterGoupVO group = team == 1 ? data.playerGroup : data.enemyGroup;
        if (group.fighterSelects is [var fighter, ..]) ShowFighter(fighter);
        if (group.assisterSelect is not { } assist) return;
        FZNameText.Content = assist.fighterName;
        FZFaceImage.Face = assist.face;
    }

    private void ShowFighter(FighterBaseParam fighter)
    {
        fighterNameText.Content = fighter.fighterName;
        _series.Content = fighter.seriesType.PeopleName;
        _series.Colour = Theme.Current.Colour(fighter.seriesType.PeopleColour);
        avatarImage.Of(fighter.avatar);
    }
}
