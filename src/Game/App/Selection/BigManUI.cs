using Yearlight.App.Kit;
using Yearlight.Data.Fighters;
using Yearlight.Engine.Models;

namespace Yearlight.App.Selection;

/// <summary>The large portrait of whoever has the focus, with name, people and stars.</summary>
public sealed class BigManUI : UiNode
{
    private const float Gap = 14;

    private readonly Portrait avatarImage;
    private float? _starsX, _seriesY;

    public BigManUI(Portrait portrait)
    {
        avatarImage = portrait;
        Size = Canvas.Standard;
        Add(avatarImage);
        ActiveSelf = false;
    }

    public required BigFaceNameUI bigFaceNameUI { get; init; }

    public RatingDisplay? rankDisplay { get; init; }

    /// <summary>The stars stand on the name's line, and give way to a long name.</summary>
    public bool HasStarsBesideName { get; init; }

    /// <summary>Names the fighter's people, above the name.</summary>
    public Text? SeriesText { get; init; }

    public Text? IntroText { get; init; }

    /// <summary>The people of whoever is shown; none before the first one.</summary>
    public SeriesType? People { get; private set; }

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

    public void setAvatarImg(string? avatarId) => avatarImage.Of(avatarId);

    private void Describe(string name, SeriesType series, string intro)
    {
        People = series;
        bigFaceNameUI.SetName(name);
        SeriesText?.Content = series.PeopleName;
        SeriesText?.Colour = Theme.Current.Colour(series.PeopleColour);
        IntroText?.Content = intro;
        MakeRoomForName();
    }

    private void MakeRoomForName()
    {
        if (HasStarsBesideName && rankDisplay is { } stars)
            stars.Position = stars.Position with { X = MathF.Max(_starsX ??= stars.Position.X, bigFaceNameUI.End + Gap) };
        if (SeriesText is { } people)
            people.Position = people.Position with { Y = (_seriesY ??= people.Position.Y) + (bigFaceNameUI.HasTwoLines ? bigFaceNameUI.LineStep : 0) };
    }
}
