using Framework.Actions;

namespace Framework.Custom;

/// <summary>Opens a window about a game when one of its signs is tapped: one at a time, and never beyond the screen's edge.</summary>
[Saved]
public sealed class StreetPopUpHandler : Prop
{
    private const float ABOVE_THE_FINGER = 1; // units

    public Clickable[] clickables = [];
    public GameObject popUpWindow = null!; // a template
    public ActionAudioControl? sound;
    public Canvas canvas = null!;
    public PopupAnimationProperties PopupAnimation = new();

    private AppPopup _popup = null!;

    /// <inheritdoc cref="AppPopup.CameraXExtent"/>
    public float CameraXExtent => _popup.CameraXExtent;

    protected override void Start()
    {
        canvas.OrNone()?.Camera = Camera.Main;
        _popup = new AppPopup(popUpWindow, canvas, PopupAnimation);
        foreach (Clickable sign in clickables)
        {
            sign.onPointerTap += Clickable_OnPointerTap;
            WhenGone(() => sign.onPointerTap -= Clickable_OnPointerTap);
        }
        BeforeSave(_popup.Clear);
    }

    public void GenerateNewWindow(UpInputData tap)
    {
        if (_popup.IsVisible || tap.target is not Component sign) return;
        if (sign.GetComponentAbove<AppNavigationController>() is not { } door) return;
        Open(tap.worldPosition.X, tap.worldPosition.Y + ABOVE_THE_FINGER, door, isClamped: true);
    }

    /// <summary>The same where the caller wants it, about the game that this door leads to.</summary>
    public void GenerateNewWindow(float x, float y, Transform clickable)
    {
        if (_popup.IsVisible || clickable.GetComponentAbove<AppNavigationController>(includeInactive: true) is not { } door) return;
        Open(x, y, door, isClamped: false);
    }

    public void ClampPopupInCamera(Transform popup) => _popup.Clamp(popup);

    public void DestroyEveryPopUp() => _popup.CloseAll();

    private void Open(float x, float y, AppNavigationController door, bool isClamped)
    {
        sound?.Execute();
        _popup.Open(new Vector2(x, y), door, GameObject, isClamped);
    }

    private void Clickable_OnPointerTap(UpInputData tap) => GenerateNewWindow(tap);

    [Saved]
    public class PopupAnimationProperties
    {
        public float WaitTime = 1; // seconds at full size
        public float AnimationDuration = 1; // seconds to grow, and to shrink
        public Vector2 EndScale = new(0.05f);
        public Vector2 offsetFromCameraBounds = new(2.5f, 1.25f); // units
    }
}
