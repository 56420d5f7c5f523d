namespace Framework.Custom;

/// <summary>The one window about another game that a canvas shows at a time. It never reaches beyond the screen's edge.</summary>
internal sealed class AppPopup(GameObject template, Canvas canvas, StreetPopUpHandler.PopupAnimationProperties animation)
{
    private readonly Camera _camera = Camera.Main!;

    public bool IsVisible { get; private set; }

    /// <summary>The width of the world that is in view.</summary>
    public float CameraXExtent => (float)Screen.Width / Screen.Height * 2 * _camera.OrthographicSize;

    private List<StreetPopUp> Popups => canvas.GetComponentsBelow<StreetPopUp>();

    public void Open(Vector2 position, AppStatusController app, GameObject parent, bool isClamped)
    {
        IsVisible = true;
        GameObject window = Object.Clone(template, canvas.Transform);
        window.Transform.Position = position.WithZ(0);
        if (isClamped) Clamp(window.Transform);
        StreetPopUp popup = window.GetRequiredComponent<StreetPopUp>();
        if (app is AppNavigationController door) popup.Setup(parent, door, animation, Hidden);
        else popup.Setup(parent, app, animation, Hidden);
        popup.Animate(animation);

        void Hidden() => IsVisible = false;
    }

    public void Clamp(Transform popup)
    {
        Vector2 eye = _camera.Transform.PositionXY;
        Vector2 room =
            Vector2.Max(new Vector2(CameraXExtent / 2, _camera.OrthographicSize) - animation.offsetFromCameraBounds, Vector2.Zero);
        popup.Position = Vector2.Clamp(popup.PositionXY, eye - room, eye + room).WithZ(0);
    }

    /// <summary>One that came back from a file would be a dead picture, and keep others from opening.</summary>
    public void Clear()
    {
        foreach (StreetPopUp popup in Popups) Object.DestroyNow(popup.GameObject);
        IsVisible = false;
    }

    public void CloseAll()
    {
        foreach (StreetPopUp popup in Popups.AsEnumerable().Reverse())
        {
            popup.Stop();
            popup.DestroyMe();
        }
    }
}
