namespace Yearlight.App.Results;

/// <summary>One reward of a won game: what it pays, and the button that pays more of it.</summary>
public sealed class RewardCard : UiNode
{
    private readonly Text _amount, _tip;

    /// <param name="icon">"ghost" or "exp".</param>
    public RewardCard(string icon, string caption, MissionRewardBtn button)
    {
        Size = new(216, 168);
        Button = button;
        Add(new Image("card").Filling());
        Add(new Image("icon-" + icon).At(20, 14, 48, 48));
        Add(new Text(caption, "label", "mist").At(78, 28));
        _amount = Add(new Text("", "heading", "white").At(76, 56));
        _tip = Add(new Text($"看视频 x{button.plus}", "tag", "lamp").At(26, 90));
        Add(button.At(10, 108, 194, 40));
    }

    public MissionRewardBtn Button { get; }

    public void Show(int reward)
    {
        _amount.Content = $"{reward}";
        Button.SetBaseReward(reward);
        _tip.ActiveSelf = Button.ActiveSelf = MissionRewardBtn.IsOffered;
    }
}
