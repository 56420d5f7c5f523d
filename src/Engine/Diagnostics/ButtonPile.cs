namespace Engine;

/// <summary>Large buttons for a bench, one below the other. Only those that are asked for in a frame are there in that frame.</summary>
public sealed class ButtonPile : Behaviour
{
    private const float WIDTH = 600; // pixels
    private const float HEIGHT = 200; // pixels
    private const int LETTERS = 60;

    private readonly List<(Button Button, Text Words)> _pile = [];
    private Canvas? _canvas;
    private int _asked;
    private string? _tapped;

    /// <summary>Shows the next button, and says whether it was tapped.</summary>
    public bool ShowButton(string words)
    {
        if (_asked == _pile.Count) _pile.Add(AddButton());
        (Button button, Text text) = _pile[_asked++];
        button.GameObject.IsActiveSelf = true;
        text.Value = words;
        if (_tapped != words) return false;
        _tapped = null;
        return true;
    }

    // After all who ask in their updates.
    protected override void LateUpdate(float seconds)
    {
        for (int i = _asked; i < _pile.Count; i++) _pile[i].Button.GameObject.IsActiveSelf = false;
        _asked = 0;
    }

    protected override void WhenDestroyed() => Destroy(GameObject.Of(_canvas));

    private (Button Button, Text Words) AddButton()
    {
        if (_canvas == null)
        {
            _canvas = new GameObject("Buttons").AddComponent<Canvas>();
            _canvas.Mode = CanvasMode.Overlay;
        }
        RectTransform place = new GameObject("Button", _canvas.Transform).AddComponent<RectTransform>();
        place.AnchorMin = place.AnchorMax = place.Pivot = Vector2.UnitY;
        place.AnchoredPosition = new Vector2(0, -HEIGHT * _pile.Count);
        place.SizeDelta = new Vector2(WIDTH, HEIGHT);
        Image sheet = place.GameObject.AddComponent<Image>();
        sheet.Color = Color.Gray;

        Text words = new GameObject("Words", place).AddComponent<Text>();
        words.RectTransform.Stretch();
        words.TakesHits = false;
        words.Settings.Size = LETTERS;
        words.Settings.Alignment = TextAnchor.MiddleCenter;
        Button button = place.GameObject.AddComponent<Button>();
        button.TargetGraphic = sheet;
        button.Clicked.AddListener(() => _tapped = words.Value);
        return (button, words);
    }
}
