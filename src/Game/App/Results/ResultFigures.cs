using Yearlight.Engine.Assets;
using Yearlight.Fighters.Data;
using Yearlight.Platform.Tweening;

namespace Yearlight.App.Results;

/// <summary>The large pictures of one fighter, or of three: the first in front.</summary>
public sealed class ResultFigures : UiNode
{
    private static readonly (float X, float Height, float Shade)[] Places = [(250, 800, 1), (90, 620, 0.62f), (440, 620, 0.62f)];

    public ResultFigures(IReadOnlyList<FighterBaseParam?> fighters)
    {
        Size = Canvas.Standard;
        if (fighters.Count is not (1 or 3)) return;
        for (int place = fighters.Count - 1; place >= 0; place--) setAvatar(place, fighters[place]);
    }

    /// <summary>They step in one after the other, the first one last.</summary>
    public void Enter(float time)
    {
        for (int i = 0; i < Children.Count; i++)
        {
            float come = Ease.OutCubic.Between(time, i * 0.08f, i * 0.08f + 0.35f);
            Children[i].Alpha = come;
            Children[i].Scale = new(1.08f - 0.08f * come);
        }
    }

    private void setAvatar(int index, FighterBaseParam? param)
    {
        if (param == null || string.IsNullOrEmpty(param.avatar) || ResourceManager.GetAvatar(param.avatar) is not { } picture) return;
        (float x, float height, float shade) = Places[index];
        float width = picture.Width * height / picture.Height;
        Add(new Image(picture, width, height) { Colour = new Colour(shade, shade, shade, 1) }).At(x - width / 2, index == 0 ? 50 : 96);
    }
}
