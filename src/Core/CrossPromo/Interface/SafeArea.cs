namespace Framework.Core;

/// <summary>
/// Keeps a panel within the part of the screen that nothing covers, such as a camera or rounded corners. On a desktop, that is the whole
/// screen.
/// </summary>
public class SafeArea : Behaviour
{
    private const float SECONDS_BETWEEN_CHECKS = 0.5f;

    // The sides at which the panel keeps away from the screen's edge.
    public bool UseTop = true;
    public bool UseBottom = true;
    public bool UseLeft = true;
    public bool UseRight = true;

    private RectTransform _panel = null!;
    private Rect _lastSafeArea; // pixels
    private float _secondsSinceCheck;

    protected override void WhenCreated()
    {
        _panel = GetRequiredComponent<RectTransform>();
        Refresh();
    }

    protected override void Update(float seconds)
    {
        _secondsSinceCheck += seconds;
        if (_secondsSinceCheck <= SECONDS_BETWEEN_CHECKS) return;
        _secondsSinceCheck = 0;
        Refresh();
    }

    private void Refresh()
    {
        Rect area = Screen.SafeArea;
        if (area == _lastSafeArea) return;
        _lastSafeArea = area;

        // As shares of the screen's size, from 0 to 1.
        Vector2 min = area.Min / Screen.Size;
        Vector2 max = area.Max / Screen.Size;
        _panel.AnchorMin = new Vector2(UseLeft ? min.X : 0, UseBottom ? min.Y : 0);
        _panel.AnchorMax = new Vector2(UseRight ? max.X : 1, UseTop ? max.Y : 1);
    }
}
