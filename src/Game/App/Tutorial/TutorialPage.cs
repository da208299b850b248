using Yearlight.App.Kit;
using Yearlight.Input.Bindings;

namespace Yearlight.App.Tutorial;

/// <summary>A page of the tutorial: the player's own keys for a move, which light up while he holds them, and what the move is good for.</summary>
public sealed class TutorialPage : UiNode
{
    private const float KeyScale = 1.3f, KeyTop = 8, Gap = 26;

    private readonly string _keys;
    private readonly Text _title;
    private KeyCombo? _combo;
    private bool _showsPad;

    /// <param name="name">Of the step that shows the page.</param>
    /// <param name="keys">As <see cref="KeyCombo"/> reads them.</param>
    public TutorialPage(string name, string title, string keys, string text)
    {
        (Name, _keys) = (name, keys);
        this.Filling();
        _title = Add(new Text(title, "heading", "flame").At(40, 27));
        Add(new Text(text, "body").At(40, 62));
    }

    protected override void DisplayFrame()
    {
        if (_combo == null || _showsPad != KeyBar.ShowsPads) NameKeys();
        _combo!.Light(IsHeld);
    }

    private void NameKeys()
    {
        _showsPad = KeyBar.ShowsPads;
        _combo?.Destroy();
        _combo = Add(new KeyCombo(_keys, _showsPad) { Scale = new(KeyScale) }).Around(0, 1).At(40 + _title.TextSize.X + Gap, KeyTop);
    }

    private bool IsHeld(char key) => InputNSManager.I is { } manager
        && (_showsPad ? manager.getPadInputActionMapByPlayer(1) : manager.getKeyInputActionMapByPlayer(1))?.Find(key.ToString()) is { IsPressed: true };
}
