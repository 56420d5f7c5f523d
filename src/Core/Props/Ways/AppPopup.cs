namespace Framework.Custom;

/// <summary>
/// Opens windows about other games of the family on a canvas in the world. Only one may be open at a time, so callers first ask
/// <see cref="IsVisible"/>.
/// </summary>
/// <param name="template">The window, which has a <see cref="StreetPopUp"/>.</param>
/// <param name="canvas">The parent of the open window.</param>
internal sealed class AppPopup(GameObject template, Canvas canvas, StreetPopUpHandler.PopupAnimationProperties animation)
{
    private readonly Camera _camera = Camera.Main!;

    /// <summary>Whether a window is open. This also covers the time in which the window grows or shrinks.</summary>
    public bool IsVisible { get; private set; }

    /// <summary>The width of the view, in units.</summary>
    public float ViewWidth => (float)Screen.Width / Screen.Height * 2 * _camera.OrthographicSize;

    private List<StreetPopUp> OpenWindows => canvas.GetComponentsBelow<StreetPopUp>();

    /// <param name="position">The point of the world out of which the window grows.</param>
    /// <param name="app">The game that the window is about.</param>
    /// <param name="parent">Is only passed on to the window, for subclasses of <see cref="StreetPopUp"/>.</param>
    /// <param name="staysOnScreen">Whether the window is moved away from the screen's edges if a part of it would not be seen.</param>
    public void Open(Vector2 position, AppStatusController app, GameObject parent, bool staysOnScreen)
    {
        IsVisible = true;
        GameObject window = Object.Clone(template, canvas.Transform);
        window.Transform.Position = position.WithZ(0);
        if (staysOnScreen) MoveOntoScreen(window.Transform);

        StreetPopUp popup = window.GetRequiredComponent<StreetPopUp>();
        if (app is AppNavigationController door) popup.Setup(parent, door, animation, OnHidden); // some windows show less for a door
        else popup.Setup(parent, app, animation, OnHidden);
        popup.Animate(animation);

        void OnHidden() => IsVisible = false;
    }

    /// <summary>Moves a window so far from the screen's edges that all of it is seen.</summary>
    public void MoveOntoScreen(Transform popup)
    {
        Vector2 middleOfView = _camera.Transform.PositionXY;
        Vector2 halfView = new(ViewWidth / 2, _camera.OrthographicSize);
        Vector2 margin = animation.offsetFromCameraBounds;
        Vector2 reach = Vector2.Max(halfView - margin, Vector2.Zero);
        popup.Position = Vector2.Clamp(popup.PositionXY, middleOfView - reach, middleOfView + reach).WithZ(0);
    }

    /// <summary>
    /// Removes any open window at once, without its <see cref="StreetPopUp.OnHideCallback"/>. Call this before a save, because a window
    /// that is loaded from a file could not be closed, and would keep others from opening.
    /// </summary>
    public void RemoveAll()
    {
        foreach (StreetPopUp popup in OpenWindows) Object.DestroyNow(popup.GameObject);
        IsVisible = false;
    }

    /// <summary>Removes any open window at once, and calls its <see cref="StreetPopUp.OnHideCallback"/> first.</summary>
    public void CloseAll()
    {
        foreach (StreetPopUp popup in OpenWindows) popup.CloseAtOnce();
    }
}
