using Yearlight.Engine.Assets;
using Yearlight.Engine.Models;
using Yearlight.Fighters.Data;

namespace Yearlight.App.Selection;

/// <summary>The large portrait of whoever has the focus, with name, people and stars.</summary>
public sealed class BigManUI : UiNode
{
    private readonly Image avatarImage = new();
    private readonly float _height;

    /// <param name="height">Of the portrait; its width follows from the picture.</param>
    public BigManUI(float height)
    {
        _height = height;
        Size = Canvas.Standard;
        Add(avatarImage);
        ActiveSelf = false;
    }

    /// <summary>Where the middle of the portrait's upper edge lies.</summary>
    public Vector2 Place { get; init; }

    public required BigFaceNameUI bigFaceNameUI { get; init; }

    public RatingDisplay? rankDisplay { get; init; }

    /// <summary>Names the fighter's people.</summary>
    public Text? SeriesText { get; init; }

    public Text? IntroText { get; init; }

    public void setCurrentFighter(FighterBaseParam? fighter)
    {
        if (fighter == null)
        {
            Log.Error("BigManUI.setCurrentFighter :: fighter is null");
            return;
        }
        setAvatarImg(fighter.avatar);
        rankDisplay?.setRating(fighter.rank);
        rankDisplay?.ActiveSelf = true;
        Describe(fighter.fighterName, fighter.seriesType, fighter.intro);
    }

    public void setCurrentFighter(FZBaseParam? fighter)
    {
        if (fighter == null)
        {
            Log.Error("BigManUI.setCurrentFighter :: FZ fighter is null");
            return;
        }
        rankDisplay?.ActiveSelf = false;
        setAvatarImg(fighter.avatar);
        Describe(fighter.fighterName, fighter.seriesType, fighter.intro);
    }

    public void setCurrentFighter(string fighterId, FighterSelectConst.FighterType type)
    {
        if (type == FighterSelectConst.FighterType.FUZHU)
        {
            if (GlobalModel.I.fZModel.GetFZParam(fighterId) is { } assist) setCurrentFighter(assist);
        }
        else if (GlobalModel.I.fighterModel.IsExistFighter(fighterId))
        {
            setCurrentFighter(GlobalModel.I.fighterModel.GetFighterParam(fighterId));
        }
    }

    public void setAvatarImg(string? avatarId)
    {
        Picture? avatar = ResourceManager.GetAvatar(avatarId);
        avatarImage.Picture = avatar;
        avatarImage.ActiveSelf = avatar != null;
        if (avatar == null) return;
        float width = avatar.Width * _height / avatar.Height;
        avatarImage.At(Place.X - width / 2, Place.Y, width, _height);
    }

    private void Describe(string name, SeriesType series, string intro)
    {
        bigFaceNameUI.SetName(name);
        SeriesText?.Content = series.PeopleName;
        SeriesText?.Colour = Theme.Current.Colour(series.PeopleColour);
        IntroText?.Content = intro;
    }
}
