using Yearlight.Ui.Credits;

namespace Yearlight.Spare.Ui.Editions;

/// <summary>Credits of an edition that lives on gifts.</summary>
public static class CreditsUIExtras
{
    private const string payImgs = nameof(payImgs);

    extension(CreditsUI credits)
    {
        public bool payImgVisible => credits.Find<UiNode>(payImgs)?.ActiveSelf == true;

        /// <summary>Takes in pictures that tell how to give. They stay hidden until a button asks for them.</summary>
        public void AddPayImgs(params ReadOnlySpan<UiNode> pictures) =>
            credits.Add(new UiNode { Name = payImgs, ActiveSelf = false }.Filling()).AddAll(pictures);

        /// <summary>Shows the pictures, or hides them again.</summary>
        public void togglePayVisible()
        {
            if (credits.Find<UiNode>(payImgs) is { } group) group.ActiveSelf = !group.ActiveSelf;
        }
    }
}
