using Yearlight.Data.Bindings;

namespace Yearlight.App.Kit.TouchEditor;

/// <summary>The commands for all controls at once.</summary>
public sealed class ScreenTouchInputSetTop : UiNode
{
    private const float SizeAddStep = 1, AlphaAddStep = 0.1f, Width = 170, Gap = 14;

    private readonly ScreenTouchInputSetter _father;
    private readonly Text _arrowTypeText;

    public ScreenTouchInputSetTop(ScreenTouchInputSetter father)
    {
        _father = father;
        Size = new(6 * (Width + Gap), 40);
        Button arrowTypeBtn = Place(0, "", () => ChooseArrow(curArrowType == TouchArrowType.Arrow ? TouchArrowType.JoyStick : TouchArrowType.Arrow));
        _arrowTypeText = arrowTypeBtn.Add(new Text("", "label", align: 0.5f));
        Place(1, "放大", () => father.AddAllSize(SizeAddStep));
        Place(2, "缩小", () => father.AddAllSize(-SizeAddStep));
        Place(3, "更清晰", () => father.AddAllAlpha(AlphaAddStep));
        Place(4, "更透明", () => father.AddAllAlpha(-AlphaAddStep));
        Place(5, "重置", father.ResetSet);
        curArrowType = TouchArrowType.Arrow;
    }

    public TouchArrowType curArrowType
    {
        get;
        set
        {
            field = value;
            _arrowTypeText.Content = value == TouchArrowType.JoyStick ? "摇杆" : "方向键";
        }
    }

    private void ChooseArrow(TouchArrowType type)
    {
        curArrowType = type;
        _father.SetArrowType(type);
    }

    private Button Place(int index, string label, Action command)
    {
        var button = Add(new Button(label, "s", align: 0.5f) { Size = new(Width, 40), Position = new((index - 2.5f) * (Width + Gap), 0) });
        button.Clicked += command;
        return button;
    }
}
