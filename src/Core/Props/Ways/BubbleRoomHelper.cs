using Framework.Actions;
using Framework.Custom;

namespace Framework.Extensions;

/// <summary>
/// The book of games in the hub, the room with the bubbles. A tap on the small book on its stand opens a big one, which fills the screen.
/// </summary>
/// <remarks>
/// Content calls <see cref="DisableInputs"/> when the small book is tapped, <see cref="SetupBook"/> when its animation has ended, and
/// <see cref="ResetBook"/> when the child closes the big book.
/// </remarks>
[Saved]
public class BubbleRoomHelper : Prop
{
    public Transform bigBook = null!;
    public ActionSpriteAnimator smallBook = null!; // opens and closes the small book

    private readonly Outing _outing; // lasts while the big book is open, and hides the menus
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
        _switchedOffInput?.ToggleInputs(active: false, drop: true); // all fingers let go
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

        // In a narrow window, the book shrinks, so that the button that closes it is still seen.
        SpriteRenderer[] pictures = [.. bigBook.GetComponentsBelow<SpriteRenderer>(includeInactive: true)];
        float viewWidth = ComponentExtensions.CalculateMainCameraBounds().Width;
        float fittingScale = viewWidth / bigBook.CalculateBoundsFromRenderers(pictures).Width;
        bigBook.LocalScale = new Vector3(MathF.Min(fittingScale, 1));
    }

    /// <summary>Shows the menus again after the big book was closed.</summary>
    public void ResetBook() => _outing.End();

    /// <summary>Closes both books at once, whether the big one is open or the small one is still opening.</summary>
    private void Close()
    {
        ResetBook();
        smallBook.ResetAnimation(updateVisualState: true);
        bigBook.GameObject.IsActiveSelf = false;
        EnableInputs(); // otherwise, if the small book was still opening, touches would stay off in every room
    }

    private void EnableInputs()
    {
        _switchedOffInput?.ToggleInputs(active: true, drop: true);
        _switchedOffInput = null;
    }
}
