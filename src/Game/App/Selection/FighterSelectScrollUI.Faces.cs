using Yearlight.App.Kit;
using Yearlight.Platform.Tweening;

namespace Yearlight.App.Selection;

/// <content>The faces in their rows, and the focus that walks over them.</content>
public sealed partial class FighterSelectScrollUI
{
    private int columnsPerRow => _look.Columns;

    /// <summary>Gives the focus to a face, or to the nearest one that can be picked.</summary>
    public void setFocusIndex(int idx, bool scrollIntoView)
    {
        if (_faceItems.Count == 0) return;
        idx = Math.Clamp(idx, 0, _faceItems.Count - 1);
        if (!_faceItems[idx].isAllowSelect()) idx = findNearestEnabledIndex(idx);
        if (idx < 0) return;
        if (_focusedItem is { Exists: true }) _focusedItem.setFocus(false);
        (_focusIndex, _focusedItem) = (idx, _faceItems[idx]);
        _focusedItem.setFocus(true);
        onSelect?.Invoke(EventType.HOVER, _focusedItem);
        if (scrollIntoView) scrollToItem(_focusedItem);
    }

    /// <summary>The nearest face that can be picked, the later one of two; -1 when there is none.</summary>
    public int findNearestEnabledIndex(int startIdx)
    {
        for (int d = 1; d < _faceItems.Count; d++)
        {
            if (startIdx + d < _faceItems.Count && _faceItems[startIdx + d].isAllowSelect()) return startIdx + d;
            if (startIdx - d >= 0 && _faceItems[startIdx - d].isAllowSelect()) return startIdx - d;
        }
        return -1;
    }

    /// <summary>Columns go on at the other end of the row, rows end.</summary>
    public void moveFocus(int deltaCol, int deltaRow)
    {
        if (_faceItems.Count == 0) return;
        int col = _focusIndex % columnsPerRow + deltaCol, rows = (_faceItems.Count + columnsPerRow - 1) / columnsPerRow;
        if (col < 0) col = columnsPerRow - 1;
        if (col >= columnsPerRow) col = 0;
        int row = Math.Clamp(_focusIndex / columnsPerRow + deltaRow, 0, rows - 1);
        int target = Math.Min(row * columnsPerRow + col, _faceItems.Count - 1);
        if (target != _focusIndex) setFocusIndex(target, scrollIntoView: true);
    }

    public void focusFaceItem(FaceItemUI item)
    {
        if (_faceItems.IndexOf(item) is >= 0 and var index) setFocusIndex(index, scrollIntoView: false);
    }

    /// <summary>The first face after this one that can be picked.</summary>
    public FaceItemUI? getNextFaceUI(FaceItemUI? current)
    {
        int index = current == null ? -1 : _faceItems.IndexOf(current);
        return index < 0 ? null : _faceItems.Skip(index + 1).FirstOrDefault(static face => face.isAllowSelect());
    }

    /// <summary>Brings a face into the middle of the view, as far as the content goes.</summary>
    public void scrollToItem(FaceItemUI item)
    {
        UiNode content = scrollRect.Content;
        float room = content.Size.Y - scrollRect.Size.Y, target = 1;
        if (room > 0)
        {
            float down = content.Size.Y / 2 - content.FromCanvas(item.OnCanvas.Translation).Y;
            target = Math.Clamp(1 - Math.Clamp(down - scrollRect.Size.Y / 2, 0, room) / room, 0, 1);
        }
        _scrollTween?.Kill();
        _scrollTween = Tweens.Run(this, ScrollTime, scrollRect.VerticalPosition, target, at => scrollRect.VerticalPosition = at).With(Ease.OutCubic);
    }

    /// <summary>New faces for all definitions. The last row is filled up with hidden ones, which nobody can pick.</summary>
    private void BuildFaces<T>(IReadOnlyList<T> definitions, Action<FaceItemUI, T> show)
    {
        clearItems();
        int rows = (definitions.Count + columnsPerRow - 1) / columnsPerRow;
        Vector2 corner = _isFuzhuMode ? _look.CornerOfFew(definitions.Count) : Vector2.Zero;
        scrollRect.Content.Size = _look.View with { Y = MathF.Max(_look.View.Y, (rows - 1) * _look.Step.Y + _look.First.Y * 2) };
        for (int r = 0; r < rows; r++)
        {
            UiNode row = scrollRect.Content.Add(new UiNode().At(corner.X - r * _look.Lean, corner.Y + r * _look.Step.Y, _look.View.X, _look.Step.Y));
            _rowContainers.Add(row);
            for (int c = 0; c < columnsPerRow; c++)
            {
                FaceItemUI face = row.Add(MakeFace(c));
                face.index = r * columnsPerRow + c;
                _faceItems.Add(face);
                if (face.index < definitions.Count) show(face, definitions[face.index]);
                else face.Hidden().setEnabled(false);
            }
        }
        if (!_isFuzhuMode) AddEmptyPlaces(definitions.Count);
        foreach (FaceItemUI face in _faceItems.Take(definitions.Count)) Open(face);
        refreshScrollHints();
        setFocusIndex(0, scrollIntoView: false);
    }

    private void AddEmptyPlaces(int from)
    {
        UiNode places = scrollRect.Content.Add(new UiNode().At(0, 0));
        _rowContainers.Add(places);
        places.MoveTo(0);
        for (int i = from; i < _look.Cells; i++)
        {
            FaceFrame frame = places.Add(new FaceFrame("m") { Alpha = 0.35f });
            (int row, int column) = Math.DivRem(i, columnsPerRow);
            Vector2 middle = _look.PlaceOf(column) + new Vector2(-row * _look.Lean, row * _look.Step.Y);
            frame.At(middle.X - frame.Size.X / 2, middle.Y - frame.Size.Y / 2);
        }
    }

    private FaceItemUI MakeFace(int column)
    {
        FaceItemUI face = new() { FocusFrame = _look.FocusFrame };
        face.setScale(_look.FaceScale);
        Vector2 middle = _look.PlaceOf(column);
        return face.At(middle.X - face.Size.X / 2, middle.Y - face.Size.Y / 2);
    }

    private void Open(FaceItemUI face)
    {
        updateItemIcon(face);
        face.onHover += onItemHover;
        face.onSelect += onItemSelect;
        if (!_look.ShowsStars || face.getFighterStar() == 0) return;
        RatingDisplay stars = face.Add(new RatingDisplay(17.5f).At(8, face.Size.Y + 6));
        stars.setRating(face.getFighterStar());
    }

    private void clearItems()
    {
        foreach (UiNode row in _rowContainers) row.Destroy();
        _rowContainers.Clear();
        _faceItems.Clear();
        (_focusedItem, _focusIndex) = (null, 0);
    }

    private void onItemHover(FaceItemUI item)
    {
        if (!_selectLocked) setFocusIndex(_faceItems.IndexOf(item), scrollIntoView: false);
    }

    private void onItemSelect(FaceItemUI item)
    {
        if (!_selectLocked) onSelect?.Invoke(EventType.SELECT, item);
    }

    private void refreshScrollHints()
    {
        bool isLonger = scrollRect.Content.Size.Y > scrollRect.Size.Y + 1;
        scrollHintTop.ActiveSelf = isLonger && scrollRect.VerticalPosition < 0.99f;
        scrollHintBottom.ActiveSelf = isLonger && scrollRect.VerticalPosition > 0.01f;
    }
}
