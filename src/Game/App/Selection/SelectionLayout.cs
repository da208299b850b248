using Yearlight.App.Kit;

namespace Yearlight.App.Selection;

/// <summary>Where the pieces of the selection screens lie.</summary>
internal static class SelectionLayout
{
    private const int TeamStars = 10;

    private static readonly string[] Categories = ["全部", "渡鸦", "海潮"], Sorts = ["默认", "星多", "星少"];

    /// <summary>The whole screen for one side.</summary>
    public static FighterSelectGroup OnePlayer(int amount)
    {
        UiNode panel = new UiNode().At(0, 0, 1280, 720);
        panel.Add(new Image("panel").At(590, 92, 656, 430));
        ChoiceTab[] tabs = Tabs(panel, Categories, isTab: true, 612, 104, 118, new(122, 42));
        ChoiceTab[] sorts = Tabs(panel, Sorts, isTab: false, 1058, 110, 58, new(62, 28));
        FighterSelectScrollUI list = panel.Add(new FighterSelectScrollUI(new FaceListLook
        {
            Columns = 4, View = new(620, 348), First = new(92, 78), Step = new(148, 172), Lean = 20, FaceScale = 1.2f, ShowsStars = true,
        }) { categoryButtons = tabs, sortButtons = sorts }.At(612, 154));
        Text intro = new Text("", "note", "bone") { MaxWidth = 520 }.Rimmed().At(44, 622);
        BigManUI man = Man(new(300, 20, 780) { Reach = 340, Foot = 770 }, new(44, 518), intro, new RatingDisplay(30).At(250, 550),
            new LeaningShade(0) { GoesOn = true, Upper = Theme.Current.Colour("night/0"), Lower = Theme.Current.Colour("night/80") }.Across(440, 280));
        MoreStateUI forms = panel.Add(new MoreStateUI { bigManUI = man }.At(918 - MoreStateUI.Measures.X / 2, 200));
        panel.Add(new Image("panel").At(590, 538, 656, 118));
        panel.Add(new Text("出战", "label", "lamp").At(618, 570));
        panel.Add(new Text($"{amount} 人", "menu").At(618, 600));
        FighterSelectedUI picked = panel.Add(new FighterSelectedUI(amount, "m", 92).At(700, 560));
        UiNode stars = panel.Add(new UiNode().At(1020, 570));
        stars.Add(new Text("星数", "label", "lamp").At(0, 0));
        FighterSelectGroup group = new(amount)
        {
            selectUI = list, moreStateUI = forms, bigManUI = man, selectedUI = picked, Panel = panel, Stars = stars.Hidden(amount == 1),
            starLimit = LimitOf(amount), starLimitText = stars.Add(new Text("", "title", "white").At(0, 36)),
            assistUI = panel.Add(new BigManFZUI(amount, 74).At(1000, 582)),
        };
        group.Add(new Image("ring").At(60, 110, 480, 480));
        group.AddAll(man, panel);
        return group;
    }

    /// <summary>One half of the screen; the right one is the left one mirrored.</summary>
    /// <param name="tag">Says whose side it is.</param>
    public static FighterSelectGroup OneOfTwo(int amount, bool isRight, string tag)
    {
        UiNode panel = new UiNode().At(0, 0, 1280, 720);
        ChoiceTab[] tabs = Tabs(panel, Categories, isTab: false, 52, 356, 58, new(62, 28), isRight);
        ChoiceTab[] sorts = Tabs(panel, Sorts, isTab: false, 262, 356, 58, new(62, 28), isRight);
        panel.Add(new Image("panel").At(36, 388, 520, 274));
        FighterSelectScrollUI list = panel.Add(new FighterSelectScrollUI(new FaceListLook
        {
            Columns = 5, View = new(520, 192), First = new(64, 50), Step = new(98, 92), Cells = 10, IsMirrored = isRight, FocusFrame = isRight ? "focus2" : "focus",
        }) { categoryButtons = tabs, sortButtons = sorts }.At(36, 392));
        float lean = Theme.Current.Lean * 420;
        BigManUI man = Man(new(185, 60, 560) { Reach = 350, Foot = 556 }, new(334, 150), null, new RatingDisplay(26).At(334, 236),
            new LeaningShade(isRight ? -lean : lean) { GoesOn = true, Upper = Theme.Current.Colour("night/0"), Lower = Theme.Current.Colour("night/80") }
                .At(-440, 300, isRight ? 1180 : 1104, 420));
        MoreStateUI forms = panel.Add(new MoreStateUI(isRight) { bigManUI = man }.At(296 - MoreStateUI.Measures.X / 2, 348));
        panel.Add(new Text("已选", "label", "lamp").At(62, 620));
        FighterSelectedUI picked = panel.Add(new FighterSelectedUI(amount, "s", 58).At(112, 596));
        UiNode stars = panel.Add(new UiNode().At(330, 620));
        stars.Add(new Text("星数", "label", "lamp").At(0, 0));
        FighterSelectGroup group = new(amount)
        {
            selectUI = list, moreStateUI = forms, bigManUI = man, selectedUI = picked, Panel = panel, Stars = stars.Hidden(amount == 1),
            starLimit = LimitOf(amount), starLimitText = stars.Add(new Text("", "heading", "white").At(48, 0)),
            assistUI = panel.Add(new BigManFZUI(amount, 68).At(330, 608)),
        };
        panel.Add(new Image(tag).At(500, 372));
        group.AddAll(man, panel);
        if (isRight) group.Scale = new(-1, 1);
        return group;
    }

    /// <summary>The portrait before its shade, with people, name and stars.</summary>
    /// <param name="words">Where people and name begin.</param>
    private static BigManUI Man(Portrait portrait, Vector2 words, Text? intro, RatingDisplay stars, LeaningShade shade)
    {
        const float toName = 47, besideStars = 370, besideOtherName = 280;
        bool isAlone = intro != null;
        BigManUI man = new(portrait)
        {
            SeriesText = new Text("", "label").Rimmed().At(words.X, words.Y), IntroText = intro, rankDisplay = stars, HasStarsBesideName = isAlone,
            bigFaceNameUI = new BigFaceNameUI { MaxWidth = isAlone ? besideStars : besideOtherName }.At(words.X - 4, words.Y + toName),
        };
        man.AddAll(shade, man.bigFaceNameUI, stars, man.SeriesText);
        if (intro != null) man.Add(intro);
        return man;
    }

    private static int LimitOf(int amount) => amount > 1 ? TeamStars : 0;

    private static ChoiceTab[] Tabs(UiNode panel, string[] labels, bool isTab, float x, float y, float step, Vector2 size, bool isMirrored = false)
    {
        ChoiceTab[] tabs = new ChoiceTab[labels.Length];
        for (int i = 0; i < tabs.Length; i++)
        {
            int place = isMirrored ? tabs.Length - 1 - i : i;
            tabs[i] = panel.Add(new ChoiceTab(labels[i], isTab, isTab ? "label" : "tag").At(x + place * step, y, size.X, size.Y));
        }
        return tabs;
    }
}
