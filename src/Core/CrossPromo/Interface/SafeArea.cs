namespace Framework.Core;

/// <summary>Keeps its panel within the part of the screen that nothing covers.</summary>
public class SafeArea : Behaviour
{
    private const float REFRESHES_EVERY = 0.5f; // seconds

    public bool UseTop = true;
    public bool UseBottom = true;
    public bool UseLeft = true;
    public bool UseRight = true;

    private RectTransform _panel = null!;
    private Rect _lastSafeArea;
    private float _timer;

    protected override void WhenCreated()
    {
        _panel = GetRequiredComponent<RectTransform>();
        Refresh();
    }

    protected override void Update(float seconds)
    {
        _timer += seconds;
        if (_timer <= REFRESHES_EVERY) return;
        _timer = 0;
        Refresh();
    }

    private void Refresh()
    {
        Rect area = Screen.SafeArea;
        if (area == _lastSafeArea) return;
        _lastSafeArea = area;
        Vector2 min = area.Min / Screen.Size;
        Vector2 max = area.Max / Screen.Size;
        _panel.AnchorMin = new Vector2(UseLeft ? min.X : 0, UseBottom ? min.Y : 0);
        _panel.AnchorMax = new Vector2(UseRight ? max.X : 1, UseTop ? max.Y : 1);
    }
}
