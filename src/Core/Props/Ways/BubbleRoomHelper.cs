using Framework.Actions;
using Framework.Custom;

namespace Framework.Extensions;

/// <summary>Opens the hub room's book before the child's eyes. Touches rest until it lies there.</summary>
[Saved]
public class BubbleRoomHelper : Prop
{
    public Transform bigBook = null!; // open, as large as the screen
    public ActionSpriteAnimator smallBook = null!; // on its stand

    private readonly Outing _outing; // into the book
    private Camera? mainCamera;
    private InputManager? inputManager; // as long as it rests

    public BubbleRoomHelper() => _outing = new(this, Close);

    protected override void Start()
    {
        mainCamera = Camera.Main;
        BeforeSave(Close);
        DailyGiftManager? gifts = ManagerRunner.Find<DailyGiftManager>();
        gifts?.OnWindowShow += Close;
        WhenGone(() => gifts?.OnWindowShow -= Close);
    }

    public void DisableInputs()
    {
        inputManager = ManagerRunner.Find<InputManager>();
        inputManager?.ToggleInputs(active: false, drop: true);
    }

    public void SetupBook()
    {
        _outing.Begin();
        Scenes.FindComponents<BubbleRoomAppHandler>().ForEach(bubbles => bubbles.CloseWindow()); // it would lie over the pages
        CenterBook();
        EnableInputs();
    }

    public void CenterBook()
    {
        if (mainCamera == null) return;
        bigBook.Position = mainCamera.Transform.PositionXY.WithZ(bigBook.Z);

        // An upright window is narrower than the book, whose cross would be beyond its side.
        SpriteRenderer[] pictures = [.. bigBook.GetComponentsBelow<SpriteRenderer>(includeInactive: true)];
        float fits = ComponentExtensions.CalculateMainCameraBounds().Width / bigBook.CalculateBoundsFromRenderers(pictures).Width;
        bigBook.LocalScale = new Vector3(MathF.Min(fits, 1));
    }

    public void ResetBook() => _outing.End();

    private void Close()
    {
        ResetBook();
        smallBook.ResetAnimation(updateVisualState: true);
        bigBook.GameObject.IsActiveSelf = false;
        EnableInputs(); // left switched off, no room would take touches until the next start
    }

    private void EnableInputs()
    {
        inputManager?.ToggleInputs(active: true, drop: true);
        inputManager = null;
    }
}
