using Yearlight.App.Kit;
using Yearlight.Engine.Assets;

namespace Yearlight.Ui.Account;

/// <summary>A fighter, large, in a leaning window whose lower part is dark enough for words.</summary>
public sealed class PortraitSlab : UiNode
{
    private const float Line = 2.4f;

    private readonly float _lean;
    private readonly Image _avatar;

    public PortraitSlab(float width, float height)
    {
        Size = new(width, height);
        _lean = height * Theme.Current.Lean;
        float low = height * 0.42f;
        Add(new LeaningShade(_lean) { Upper = new Colour(0.48f, 0.23f, 0.35f, 1), Lower = new Colour(0.14f, 0.11f, 0.3f, 1) }.Filling());
        _avatar = Add(new Image(null, width, height) { Lean = _lean, Fit = Fit.Cover }.Filling());
        Add(new LeaningShade(low * Theme.Current.Lean) { Upper = Theme.Current.Colour("night/0"), Lower = Theme.Current.Colour("night/95") }
            .At(0, height - low, width - _lean + low * Theme.Current.Lean, low));
        Add(new Outline(_lean).Filling());
    }

    /// <summary>Shows the picture of this name, or nobody.</summary>
    public void Show(string? avatar)
    {
        _avatar.Picture = ResourceManager.GetAvatar(avatar);
        _avatar.ActiveSelf = _avatar.Picture != null;
    }

    private sealed class Outline(float lean) : UiNode
    {
        /// <summary>How much each layer of a line adds, so that its edge grows evenly from nothing to full.</summary>
        private static readonly float[] Layers = [1 / 4f, 1 / 3f, 1 / 2f, 1];

        protected override void Paint(UiPainter painter)
        {
            Colour colour = Theme.Current.Colour("bronze");
            Vector2 low = Corner, up = low + new Vector2(lean, Size.Y), across = new(Size.X - lean, 0), rise = new(0, Line);
            painter.Fill(up, up + across, up + across - rise, up - rise, colour);
            painter.Fill(low + rise, low + across + rise, low + across, low, colour);
            Aslant(painter, low, up, colour);
            Aslant(painter, low + across, up + across, colour);
        }

        /// <summary>A line without steps: each layer is a little narrower than the one below.</summary>
        private static void Aslant(UiPainter painter, Vector2 low, Vector2 up, Colour colour)
        {
            for (int i = 0; i < Layers.Length; i++)
            {
                Vector2 half = new((Line + 1) / 2 - i / (float)Layers.Length, 0);
                painter.Fill(up - half, up + half, low + half, low - half, colour.WithAlpha(Layers[i]));
            }
        }
    }
}
