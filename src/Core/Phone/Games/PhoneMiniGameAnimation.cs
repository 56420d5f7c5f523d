namespace Framework.Extensions;

/// <summary>
/// The way from the toy phone into one of its games and back. The phone turns on its side and grows until it fills the screen. The game is
/// then shown by a camera of its own, and the room is hidden.
/// </summary>
/// <remarks>
/// There are two ways back. When the child leaves the game, the phone shrinks (<see cref="StartClosing"/>). When the room is saved or left
/// during the game, the game is closed at once (<see cref="ForceCloseMiniGame"/>). If the room is saved while the phone shrinks, this class
/// ends the movement by itself.
/// </remarks>
[Saved]
public class PhoneMiniGameAnimation : Behaviour
{
    public const int CONST_CULLING_MASK_NOTHING = 0;
    public const int CONST_CULLING_MASK_EVERYTHING = -1;

    // The phone first turns and then grows. On the way back, it first shrinks and then turns.
    private const float TURN_SECONDS = 1;
    private const float GROW_SECONDS = 1;
    private const float GAME_ANGLE = 90; // degrees: the phone lies on its side

    private const float CAMERA_Z = -10;
    private const float NARROWEST_VIEW = 4f / 3; // width / height: the games are laid out for views that are at least so wide

    public float originalPhoneCanvasUniformScale = 0.45333f; // the scale of the phone's picture before and after a game
    public float scaledPhoneCanvasUniformScale = 1.5f; // the scale at which the phone's picture fills the screen
    public Transform canvasTransform = null!; // a picture of the phone, shown only while it turns and grows
    public Camera miniGameCamera = null!;
    public PhoneMiniGameUI? phoneMiniGameUI;

    private PhoneSystemManager? _phoneSystemManager;
    private DailyGiftManager? _dailyGiftManager;
    private InputManager? _inputManager;
    private RoomManager? _roomManager;
    private Canvas? _phoneCanvas; // shows the phone that the child uses; off during a game
    private Camera? _mainCamera;
    private Tween? _movement; // of the phone
    private bool _isClosing;

    /// <summary>The phone fills the screen.</summary>
    public event Action? OnOpeningAnimationEnded;

    /// <summary>The phone is back in its place.</summary>
    public event Action? OnClosingAnimationEnded;

    protected override void Start()
    {
        ManagerRunner? runner = ManagerRunner.FindManagerRunner();
        runner?.FillManager(ref _phoneSystemManager);
        runner?.FillManager(ref _dailyGiftManager);
        runner?.FillManager(ref _inputManager);
        runner?.FillManager(ref _roomManager);
        EnableInput();
        if (phoneMiniGameUI == null) Log.Warning("Please asign a value to the phoneMiniGameUI variable", this);
        GameObject? phone = _phoneSystemManager?.PhoneUI.OrNone()?.GameObject;
        if (phone == null) Log.Warning("Please asign a value to the phoneUiGameObject variable", this);
        _phoneCanvas = Canvas.Containing(phone?.Transform)?.Root;
        _mainCamera = Camera.Main;
        _roomManager?.OnRoomBeforeSave += FinishClosing;
    }

    /// <summary>
    /// Fits the game to the window. If the window is narrower than <see cref="NARROWEST_VIEW"/>, bands stay free above and below the game:
    /// it would otherwise be cut off at the sides.
    /// </summary>
    protected override void Update(float seconds)
    {
        float windowShape = (float)Screen.Width / Screen.Height;
        float height = MathF.Min(windowShape / NARROWEST_VIEW, 1); // the share of the window's height that the game takes up
        if (miniGameCamera.Viewport.Height != height) miniGameCamera.Viewport = new Rect(0, (1 - height) / 2, 1, height);
    }

    protected override void WhenDestroyed() => _roomManager?.OnRoomBeforeSave -= FinishClosing;

    /// <summary>Makes the phone turn and grow. <see cref="OpenAnimationEnded"/> follows.</summary>
    public void StartOpening()
    {
        _movement?.Kill();
        _isClosing = false;
        _dailyGiftManager?.PauseFor(this); // no gift appears during a game
        _phoneCanvas.OrNone()?.IsEnabled = false;
        canvasTransform.GameObject.IsActiveSelf = true;
        _movement = canvasTransform.TweenLocalRotation(GAME_ANGLE, TURN_SECONDS).Eased(Ease.InSine)
            .Then(canvasTransform.TweenScale(scaledPhoneCanvasUniformScale, GROW_SECONDS).Eased(Ease.InSine))
            .WhenComplete(OpenAnimationEnded);
    }

    /// <summary>Shows the game in place of the phone that fills the screen.</summary>
    public void OpenAnimationEnded()
    {
        ChangeToMiniGameCamera();
        canvasTransform.GameObject.IsActiveSelf = false;
        phoneMiniGameUI.OrNone()?.GameObject.IsActiveSelf = true;
        OnOpeningAnimationEnded?.Invoke();
    }

    /// <summary>Hides the game, and makes the phone shrink and turn back. <see cref="ClosingAnimationEnded"/> follows.</summary>
    public void StartClosing()
    {
        _movement?.Kill();
        _isClosing = true;
        ChangeToMainCamera();
        canvasTransform.GameObject.IsActiveSelf = true;
        phoneMiniGameUI.OrNone()?.GameObject.IsActiveSelf = false;
        _movement = canvasTransform.TweenScale(originalPhoneCanvasUniformScale, GROW_SECONDS).Eased(Ease.InSine)
            .Then(canvasTransform.TweenLocalRotation(0, TURN_SECONDS).Eased(Ease.InSine))
            .WhenComplete(ClosingAnimationEnded);
    }

    /// <summary>Shows the phone that the child uses in place of its moving picture.</summary>
    public void ClosingAnimationEnded()
    {
        _phoneSystemManager?.PhoneUI.OrNone()?.Show();
        ResetPhone();
        OnClosingAnimationEnded?.Invoke();
    }

    /// <summary>
    /// Hides the game at once, and ends the phone's task, so that the phone can start another one. The phone doesn't move, and isn't shown
    /// again.
    /// </summary>
    public void ForceCloseMiniGame(string taskId)
    {
        ChangeToMainCamera();
        phoneMiniGameUI.OrNone()?.GameObject.IsActiveSelf = false;
        ResetPhone();
        _phoneSystemManager?.EndJsonTask(taskId, bundleId: "");
        _phoneSystemManager?.EndActiveTask();
    }

    /// <summary>Shows the game and hides the room, which takes no input meanwhile.</summary>
    public void ChangeToMiniGameCamera()
    {
        DisableInput();

        // The game's lower edge is at this object's height, so its middle is half a view higher. OrthographicSize is half a view in units
        // of the world, and the camera's position is in those of this object.
        float middleOfGame = miniGameCamera.OrthographicSize / Transform.LocalScale.X;
        miniGameCamera.Transform.LocalPosition = new Vector3(0, middleOfGame, CAMERA_Z);
        _mainCamera.OrNone()?.CullingMask = CONST_CULLING_MASK_NOTHING;
        miniGameCamera.IsEnabled = true;
    }

    public void ChangeToMainCamera()
    {
        EnableInput();
        miniGameCamera.IsEnabled = false;
        _mainCamera.OrNone()?.CullingMask = CONST_CULLING_MASK_EVERYTHING;
    }

    public void EnableInput() => _inputManager?.ToggleInputs(active: true);

    public void DisableInput() => _inputManager?.ToggleInputs(active: false);

    /// <summary>
    /// Ends the phone's way back when the room is saved, because the child may be about to leave. A phone that still opens is closed by its
    /// game.
    /// </summary>
    private void FinishClosing(Room? room)
    {
        if (_isClosing) ResetPhone();
    }

    /// <summary>Hides the moving picture of the phone, and makes the phone itself usable again.</summary>
    private void ResetPhone()
    {
        _movement?.Kill();
        _isClosing = false;
        _dailyGiftManager?.EndPauseFor(this);
        canvasTransform.GameObject.IsActiveSelf = false;
        canvasTransform.LocalScale = new Vector3(originalPhoneCanvasUniformScale);
        canvasTransform.LocalAngle = 0;
        _phoneCanvas.OrNone()?.IsEnabled = true;
    }
}
