namespace Engine;

/// <summary>Notices when the window is resized, and when an overlay begins or ceases to hide it.</summary>
internal sealed class WindowChanges
{
    private const int FRAMES_TO_SETTLE = 6;

    // As of the last frame.
    private IntVector2 _size;
    private bool _wasCovered;
    private int _framesSinceResize;

    /// <summary>Whether a resized window has now kept its size for a moment. This is true in one frame after each change.</summary>
    public bool HasJustSettled => _framesSinceResize == FRAMES_TO_SETTLE;

    /// <summary>Looks at the window. Called once a frame.</summary>
    /// <returns>Whether the window has changed since the last frame. The first frame counts as a change.</returns>
    public bool Follow()
    {
        var size = new IntVector2(Screen.Width, Screen.Height);
        bool isResized = size != _size;
        bool hasCoverChanged = Graphics.IsWindowCovered != _wasCovered;
        _size = size;
        _wasCovered = Graphics.IsWindowCovered;
        _framesSinceResize = isResized ? 0 : _framesSinceResize + 1;
        return isResized || hasCoverChanged;
    }
}
