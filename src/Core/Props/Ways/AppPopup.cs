namespace Framework.Custom;

/// <summary>Opens windows about other games of the family on a canvas in the world, one at a time.</summary>
/// <param name="template">The window, which has a <see cref="StreetPopUp"/>.</param>
internal sealed class AppPopup(GameObject template, Canvas canvas, StreetPopUpHandler.PopupAnimationProperties animation)
{
    private readonly Camera _camera = Camera.Main!;

    public bool IsVisible { get; private set; }

    /// <summary>The width of the view, in units.</summary>
    public float CameraXExtent => (float)Screen.Width / Screen.Height * 2 * _camera.OrthographicSize;

    private List<StreetPopUp> Popups => canvas.GetComponentsBelow<StreetPopUp>();

    /// <param name="position">The point of the world out of which the window grows.</param>
    /// <param name="app">The game that the window is about.</param>
    public void Open(Vector2 position, AppStatusController app, GameObject parent, bool staysOnScreen)
    {
        IsVisible = true;
        GameObject window = Object.Clone(template, canvas.Transform);
        window.Transform.Position = position.WithZ(0);
        if (staysOnScreen) MoveOntoScreen(window.Transform);
        StreetPopUp popup = window.GetRequiredComponent<StreetPopUp>();
        if (app is AppNavigationController door) popup.Setup(parent, door, animation, OnHidden);
        else popup.Setup(parent, app, animation, OnHidden);
        popup.Animate(animation);

        void OnHidden() => IsVisible = false;
    }

    /// <summary>Moves a window so far from the screen's edges that all of it is seen.</summary>
    public void MoveOntoScreen(Transform popup)
    {
        Vector2 middleOfView = _camera.Transform.PositionXY;
        Vector2 halfView = new(CameraXExtent / 2, _camera.OrthographicSize);
        Vector2 reach = Vector2.Max(halfView - animation.offsetFromCameraBounds, Vector2.Zero);
        popup.Position = Vector2.Clamp(popup.PositionXY, middleOfView - reach, middleOfView + reach).WithZ(0);
    }

    /// <summary>
    /// Removes any open window at once. This is done before a save, because a window that is loaded from a file could not be closed, and
    /// would keep others from opening.
    /// </summary>
    public void Clear()
    {
        foreach (StreetPopUp popup in Popups) Object.DestroyNow(popup.GameObject);
        IsVisible = false;
    }

    /// <summary>Closes any open window, and tells whoever opened it.</summary>
    public void CloseAll()
    {
        foreach (StreetPopUp popup in Popups.AsEnumerable().Reverse())
        {
            popup.Stop();
            popup.DestroyMe();
        }
    }
}
