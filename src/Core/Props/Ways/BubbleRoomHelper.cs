using Framework.Actions;
using Framework.Custom;

namespace Framework.Extensions;

/// <summary>
/// The book of games in the hub, the room with the bubbles. A tap on the small book on its stand opens a big one, which fills the screen.
/// Until it is open, touches are switched off.
/// </summary>
[Saved]
public class BubbleRoomHelper : Prop
{
    public Transform bigBook = null!;
    public ActionSpriteAnimator smallBook = null!; // opens and closes the small book

    private readonly Outing _outing; // hides the menus while the big book is open
    private Camera? _camera;
    private InputManager? _switchedOffInput; // null while touches work

    public BubbleRoomHelper() => _outing = new(this, Close);

    protected override void Start()
    {
        _camera = Camera.Main;
        BeforeSave(Close);
        DailyGiftManager? gifts = ManagerRunner.Find<DailyGiftManager>();
        gifts?.OnWindowShow += Close;
        WhenGone(() => gifts?.OnWindowShow -= Close);
    }

    /// <summary>Switches touches off while the small book opens.</summary>
    public void DisableInputs()
    {
        _switchedOffInput = ManagerRunner.Find<InputManager>();
        _switchedOffInput?.ToggleInputs(active: false, drop: true);
    }

    /// <summary>Prepares the big book to be shown, and switches touches on again.</summary>
    public void SetupBook()
    {
        _outing.Begin();
        Scenes.FindComponents<BubbleRoomAppHandler>().ForEach(bubbles => bubbles.CloseWindow()); // the window would lie over the pages
        CenterBook();
        EnableInputs();
    }

    /// <summary>Puts the big book into the middle of the view.</summary>
    public void CenterBook()
    {
        if (_camera == null) return;
        bigBook.Position = _camera.Transform.PositionXY.WithZ(bigBook.Z);

        // A narrow window would cut off the button that closes the book.
        SpriteRenderer[] pictures = [.. bigBook.GetComponentsBelow<SpriteRenderer>(includeInactive: true)];
        float viewWidth = ComponentExtensions.CalculateMainCameraBounds().Width;
        float fittingScale = viewWidth / bigBook.CalculateBoundsFromRenderers(pictures).Width;
        bigBook.LocalScale = new Vector3(MathF.Min(fittingScale, 1));
    }

    /// <summary>Shows the menus again after the big book was closed.</summary>
    public void ResetBook() => _outing.End();

    private void Close()
    {
        ResetBook();
        smallBook.ResetAnimation(updateVisualState: true);
        bigBook.GameObject.IsActiveSelf = false;
        EnableInputs(); // the small book may still have been opening, and no room would take touches any more
    }

    private void EnableInputs()
    {
        _switchedOffInput?.ToggleInputs(active: true, drop: true);
        _switchedOffInput = null;
    }
}
