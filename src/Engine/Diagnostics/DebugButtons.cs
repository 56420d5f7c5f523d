namespace Engine;

/// <summary>
/// Shows large buttons, one below the other, for scenes in which a developer tries something. The code that uses them calls
/// <see cref="ShowButton"/> in each <c>Update</c>. A button that isn't asked for in a frame disappears.
/// </summary>
public sealed class DebugButtons : Behaviour
{
    private const float BUTTON_WIDTH = 600; // pixels
    private const float BUTTON_HEIGHT = 200; // pixels
    private const int FONT_SIZE = 60;

    private readonly List<(Button Button, Text Label)> _buttons = []; // from top to bottom
    private Canvas? _canvas; // created together with the first button
    private int _shownCount; // in this frame
    private string? _tappedLabel;

    /// <summary>Shows a button below the others in this frame. Returns whether it was tapped since the last call.</summary>
    public bool ShowButton(string label)
    {
        if (_shownCount == _buttons.Count) _buttons.Add(CreateButton());
        (Button button, Text text) = _buttons[_shownCount];
        _shownCount++;
        button.GameObject.IsActiveSelf = true;
        text.Value = label;

        if (_tappedLabel != label) return false;
        _tappedLabel = null;
        return true;
    }

    // By now, all components have had their Update, and so have asked for their buttons.
    protected override void LateUpdate(float seconds)
    {
        for (int i = _shownCount; i < _buttons.Count; i++) _buttons[i].Button.GameObject.IsActiveSelf = false;
        _shownCount = 0;
    }

    protected override void WhenDestroyed() => Destroy(GameObject.Of(_canvas));

    private (Button Button, Text Label) CreateButton()
    {
        if (_canvas == null)
        {
            _canvas = new GameObject("Buttons").AddComponent<Canvas>();
            _canvas.Mode = CanvasMode.Overlay;
        }

        RectTransform place = new GameObject("Button", _canvas.Transform).AddComponent<RectTransform>();
        Vector2 upperLeftCorner = Vector2.UnitY;
        place.AnchorMin = upperLeftCorner;
        place.AnchorMax = upperLeftCorner;
        place.Pivot = upperLeftCorner;
        place.AnchoredPosition = new Vector2(0, -BUTTON_HEIGHT * _buttons.Count);
        place.SizeDelta = new Vector2(BUTTON_WIDTH, BUTTON_HEIGHT);
        Image background = place.GameObject.AddComponent<Image>();
        background.Color = Color.Gray;

        Text label = new GameObject("Words", place).AddComponent<Text>();
        label.RectTransform.Stretch();
        label.TakesHits = false; // touches go to the button behind the text
        label.Settings.Size = FONT_SIZE;
        label.Settings.Alignment = TextAnchor.MiddleCenter;

        Button button = place.GameObject.AddComponent<Button>();
        button.TargetGraphic = background;
        button.Clicked.AddListener(() => _tappedLabel = label.Value);
        return (button, label);
    }
}
