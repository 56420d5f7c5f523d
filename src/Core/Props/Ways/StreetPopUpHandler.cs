using Framework.Actions;

namespace Framework.Custom;

/// <summary>Opens a window about a game when one of its signs is tapped: one at a time, and never beyond the screen's edge.</summary>
[Saved]
public sealed class StreetPopUpHandler : Prop
{
    private const float ABOVE_THE_FINGER = 1;

    public Clickable[] clickables = [];
    public GameObject popUpWindow = null!; // a template
    public ActionAudioControl? sound;
    public Canvas canvas = null!;
    public PopupAnimationProperties PopupAnimation = new();

    private Camera? mainCamera;
    private bool _isPopupVisible;

    /// <summary>The width of the world that is in view.</summary>
    public float CameraXExtent => (float)Screen.Width / Screen.Height * 2 * mainCamera!.OrthographicSize;

    protected override void Start()
    {
        mainCamera = Camera.Main;
        if (canvas != null && mainCamera != null) canvas.Camera = mainCamera;
        foreach (Clickable sign in clickables)
        {
            sign.onPointerTap += Clickable_OnPointerTap;
            WhenGone(() => sign.onPointerTap -= Clickable_OnPointerTap);
        }
        BeforeSave(() => // one that came back from the file would be a dead picture
        {
            foreach (StreetPopUp popup in Popups()) DestroyNow(popup.GameObject);
            _isPopupVisible = false;
        });
    }

    public void GenerateNewWindow(UpInputData tap)
    {
        if (_isPopupVisible || tap.target is not Component sign) return;
        if (sign.GetComponentAbove<AppNavigationController>() is not { } door) return;
        Open(tap.worldPosition.X, tap.worldPosition.Y + ABOVE_THE_FINGER, door, isClamped: true);
    }

    /// <summary>The same where the caller wants it, about the game that this door leads to.</summary>
    public void GenerateNewWindow(float x, float y, Transform clickable)
    {
        if (_isPopupVisible || clickable.GetComponentAbove<AppNavigationController>(includeInactive: true) is not { } door) return;
        Open(x, y, door, isClamped: false);
    }

    public void ClampPopupInCamera(Transform popup)
    {
        Vector2 eye = mainCamera!.Transform.PositionXY;
        Vector2 room = Vector2.Max(
            new Vector2(CameraXExtent / 2, mainCamera.OrthographicSize) - PopupAnimation.offsetFromCameraBounds, Vector2.Zero);
        popup.Position = Vector2.Clamp(popup.PositionXY, eye - room, eye + room).WithZ(0);
    }

    public void DestroyEveryPopUp()
    {
        foreach (StreetPopUp popup in Popups().AsEnumerable().Reverse())
        {
            popup.Stop();
            popup.DestroyMe();
        }
    }

    private List<StreetPopUp> Popups() => canvas.GetComponentsBelow<StreetPopUp>();

    private void Open(float x, float y, AppNavigationController door, bool isClamped)
    {
        _isPopupVisible = true;
        GameObject window = Clone(popUpWindow, canvas.Transform);
        window.Transform.Position = new Vector3(x, y, 0);
        if (isClamped) ClampPopupInCamera(window.Transform);
        sound?.Execute();
        StreetPopUp popup = window.GetRequiredComponent<StreetPopUp>();
        popup.Setup(GameObject, door, PopupAnimation, () => _isPopupVisible = false);
        popup.Animate(PopupAnimation);
    }

    private void Clickable_OnPointerTap(UpInputData tap) => GenerateNewWindow(tap);

    [Saved]
    public class PopupAnimationProperties
    {
        public float WaitTime = 1;          // seconds at full size
        public float AnimationDuration = 1; // seconds to grow, and to shrink
        public Vector2 EndScale = new(0.05f);
        public Vector2 offsetFromCameraBounds = new(2.5f, 1.25f); // units
    }
}
