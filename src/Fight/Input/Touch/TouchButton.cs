namespace Yearlight.Input.Touch;

/// <summary>A round button, held while a finger lies on it; a thumb may roll from one to the next.</summary>
public sealed class TouchButton : TouchControl
{
    private readonly Image _face;
    private readonly Text _label;

    public TouchButton(Vector2 corner, string label) : base(corner)
    {
        _face = Add(new Image("touch-button").Filling());
        _label = Add(new Text(label, "button", align: 0.5f));
    }

    public bool isOnTouch { get; private set; }

    public override float CustomSize
    {
        get => base.CustomSize;
        set
        {
            base.CustomSize = value;
            _label.Scale = new Vector2(value / 100);
        }
    }

    internal override void Update(Fingers fingers) => Show(fingers.Free(place => Within(place) is { } inside && inside.Length() <= Size.X / 2) != null);

    internal override void Release() => Show(false);

    private void Show(bool touched)
    {
        if (isOnTouch == touched) return;
        isOnTouch = touched;
        _face.Show(touched ? "touch-button-on" : "touch-button");
    }
}
