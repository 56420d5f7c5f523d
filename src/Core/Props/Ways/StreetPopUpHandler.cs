using Framework.Actions;

namespace Framework.Custom;

/// <summary>
/// Opens a window about a game when a finger taps the game's sign in the street. The town's map uses this component for its own windows as
/// well. Only one window is open at a time.
/// </summary>
[Saved]
public sealed class StreetPopUpHandler : Prop
{
    private const float HEIGHT_ABOVE_FINGER = 1; // units

    public Clickable[] clickables = []; // the signs; each is a part of the door to its game
    public GameObject popUpWindow = null!; // a template with a StreetPopUp
    public ActionAudioControl? sound; // of a window that opens
    public Canvas canvas = null!; // the parent of the windows
    public PopupAnimationProperties PopupAnimation = new();

    private AppPopup _popup = null!;

    /// <inheritdoc cref="AppPopup.ViewWidth"/>
    public float CameraXExtent => _popup.ViewWidth;

    protected override void Start()
    {
        canvas.OrNone()?.Camera = Camera.Main;
        _popup = new AppPopup(popUpWindow, canvas, PopupAnimation);
        foreach (Clickable sign in clickables)
        {
            sign.onPointerTap += GenerateNewWindow;
            WhenGone(() => sign.onPointerTap -= GenerateNewWindow);
        }
        BeforeSave(_popup.RemoveAll);
    }

    /// <summary>Opens a window above the finger that has tapped a sign, unless one is open already.</summary>
    public void GenerateNewWindow(UpInputData tap)
    {
        if (_popup.IsVisible || tap.target is not Component sign) return;
        if (sign.GetComponentAbove<AppNavigationController>() is not { } door) return;
        Open(tap.worldPosition.X, tap.worldPosition.Y + HEIGHT_ABOVE_FINGER, door, staysOnScreen: true);
    }

    /// <summary>Opens a window at this point of the world, unless one is open already.</summary>
    /// <param name="partOfDoor">A part of the door to the game that the window is about. The door may be switched off.</param>
    public void GenerateNewWindow(float x, float y, Transform partOfDoor)
    {
        if (_popup.IsVisible || partOfDoor.GetComponentAbove<AppNavigationController>(includeInactive: true) is not { } door) return;
        Open(x, y, door, staysOnScreen: false);
    }

    /// <inheritdoc cref="AppPopup.MoveOntoScreen"/>
    public void ClampPopupInCamera(Transform popup) => _popup.MoveOntoScreen(popup);

    /// <inheritdoc cref="AppPopup.CloseAll"/>
    public void DestroyEveryPopUp() => _popup.CloseAll();

    private void Open(float x, float y, AppNavigationController door, bool staysOnScreen)
    {
        sound?.Execute();
        _popup.Open(new Vector2(x, y), door, GameObject, staysOnScreen);
    }

    /// <summary>How a window about a game opens and closes.</summary>
    [Saved]
    public class PopupAnimationProperties
    {
        public float WaitTime = 1; // seconds for which the window stays open
        public float AnimationDuration = 1; // seconds to grow, and to shrink
        public Vector2 EndScale = new(0.05f); // of the open window: units for each of its pixels
        public Vector2 offsetFromCameraBounds = new(2.5f, 1.25f); // units: the least distance from the window's tip to the screen's edges
    }
}
