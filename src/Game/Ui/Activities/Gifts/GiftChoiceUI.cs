using Yearlight.App.Kit.Focus;
using Yearlight.Data.Player;

namespace Yearlight.Ui.Activities.Gifts;

/// <summary>Some gifts side by side: one is free, a video brings them all.</summary>
public abstract class GiftChoiceUI : ActivityDialog
{
    private const float DialogWidth = 800, Step = 224, Top = 124;

    protected GiftChoiceUI(string title) : base(DialogWidth, 470, title) =>
        Add(new Text("挑一份带走，看一段灯影可以全部带走", "note", "bone", 0.5f).At(DialogWidth / 2, 92));

    protected abstract IReadOnlyList<RewardVO> Gifts { get; }

    public override void BeforeShow()
    {
        Items.Content.DestroyChildren();
        IReadOnlyList<RewardVO> gifts = Gifts;
        for (int i = 0; i < gifts.Count; i++)
        {
            int place = i;
            float x = DialogWidth / 2 + (i - (gifts.Count - 1) / 2f) * Step - 100;
            Items.Content.Add(new RewardChooseItem(gifts[i]).At(x, Top)).onSelect += _ => Choose(() => TakeOne(place));
        }
        Items.Content.Add(new FocusBtnImg("全部领取", "ALL", icon: "video").At(DialogWidth / 2 - 130, 384, 260, 52)).onSelect += _ => Choose(TakeAll);
        Items.buildList();
        Items.Focus(0);
    }

    protected abstract void TakeOne(int place);

    /// <summary>Asks for the video, and closes when it has paid.</summary>
    protected abstract void TakeAll();

    private void Choose(Action take)
    {
        if (isActive) take();
    }
}
