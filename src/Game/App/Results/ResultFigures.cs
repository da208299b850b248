using Yearlight.Engine.Assets;
using Yearlight.Fighters.Data;
using Yearlight.Platform.Tweening;

namespace Yearlight.App.Results;

/// <summary>The large pictures of one fighter, or of three: the first in front.</summary>
public sealed class ResultFigures : UiNode
{
    private static readonly (float X, float Height, float Shade)[] Places = [(250, 800, 1), (90, 620, 0.62f), (440, 620, 0.62f)];

    private readonly List<Image> _images = [];
    private readonly Image _fade;

    public ResultFigures(IReadOnlyList<FighterBaseParam?> fighters)
    {
        Size = Canvas.Standard;
        for (int place = fighters.Count - 1; fighters.Count is 1 or 3 && place >= 0; place--) setAvatar(place, fighters[place]);
        _fade = Add(new Image("fade").At(0, 460, Canvas.Standard.X, 260));
    }

    /// <summary>They step in one after the other, the first one last.</summary>
    public void Enter(float time)
    {
        for (int i = 0; i < _images.Count; i++)
        {
            float come = Ease.OutCubic.Between(time, i * 0.08f, i * 0.08f + 0.35f);
            _images[i].Alpha = come;
            _images[i].Scale = new(1.08f - 0.08f * come);
        }
    }

    /// <summary>The figures stand on the window's lower edge.</summary>
    protected override void Arrange()
    {
        Position = new(0, -UiHost.I.Margin.Y);
        _fade.Size = _fade.Size with { X = UiHost.I.CanvasSize.X };
    }

    private void setAvatar(int index, FighterBaseParam? param)
    {
        if (param == null || string.IsNullOrEmpty(param.avatar) || ResourceManager.GetAvatar(param.avatar) is not { } picture) return;
        (float x, float height, float shade) = Places[index];
        float width = picture.Width * height / picture.Height;
        _images.Add(Add(new Image(picture, width, height) { Colour = new Colour(shade, shade, shade, 1) }).At(x - width / 2, index == 0 ? 50 : 96));
    }
}
