using Framework.Actions;

namespace Framework.Custom;

/// <summary>
/// Opens a window about a game when one of the game's signs in the street is tapped. Only one window is open at a time. The map of the
/// town opens its windows here, too.
/// </summary>
[Saved]
public sealed class StreetPopUpHandler : Prop
{
    private const float HEIGHT_ABOVE_FINGER = 1; // units

    public Clickable[] clickables = []; // the signs
    public GameObject popUpWindow = null!; // a template with a StreetPopUp
    public ActionAudioControl? sound; // of a window that opens
    public Canvas canvas = null!; // the parent of the windows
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

    /// <summary>Opens a window above the finger that has tapped a sign.</summary>
    public void GenerateNewWindow(UpInputData tap)
    {
        if (_popup.IsVisible || tap.target is not Component sign) return;
        if (sign.GetComponentAbove<AppNavigationController>() is not { } door) return;
        Open(tap.worldPosition.X, tap.worldPosition.Y + HEIGHT_ABOVE_FINGER, door, staysOnScreen: true);
    }

    /// <summary>Opens a window at this point of the world.</summary>
    /// <param name="clickable">A part of the door to the game that the window is about.</param>
    public void GenerateNewWindow(float x, float y, Transform clickable)
    {
        if (_popup.IsVisible || clickable.GetComponentAbove<AppNavigationController>(includeInactive: true) is not { } door) return;
        Open(x, y, door, staysOnScreen: false);
    }

    /// <inheritdoc cref="AppPopup.MoveOntoScreen"/>
    public void ClampPopupInCamera(Transform popup) => _popup.MoveOntoScreen(popup);

    public void DestroyEveryPopUp() => _popup.CloseAll();

    private void Open(float x, float y, AppNavigationController door, bool staysOnScreen)
    {
        sound?.Execute();
        _popup.Open(new Vector2(x, y), door, GameObject, staysOnScreen);
    }

    private void Clickable_OnPointerTap(UpInputData tap) => GenerateNewWindow(tap);

    [Saved]
    public class PopupAnimationProperties
    {
        public float WaitTime = 1; // seconds at full size
        public float AnimationDuration = 1; // seconds to grow, and to shrink
        public Vector2 EndScale = new(0.05f); // at full size
        public Vector2 offsetFromCameraBounds = new(2.5f, 1.25f); // units: the least distance from the window's tip to the screen's edges
    }
}
