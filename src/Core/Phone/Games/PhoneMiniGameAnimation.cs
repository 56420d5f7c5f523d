namespace Framework.Extensions;

/// <summary>The stage of the phone's games: turns the phone, lets it fill the screen, and shows what its own camera sees.</summary>
[Saved]
public class PhoneMiniGameAnimation : Behaviour
{
    public const int CONST_CULLING_MASK_NOTHING = 0;
    public const int CONST_CULLING_MASK_EVERYTHING = -1;

    private const float SECONDS_EACH = 1;
    private const float TURNED = 90;
    private const float CAMERA_Z = -10;
    private const float NARROWEST_VIEW = 4f / 3; // its width for its height: the games are laid out for that

    public float originalPhoneCanvasUniformScale = 0.45333f;
    public float scaledPhoneCanvasUniformScale = 1.5f;
    public Transform canvasTransform = null!; // the phone that turns and grows
    public Camera miniGameCamera = null!;
    public PhoneMiniGameUI? phoneMiniGameUI;

    private PhoneSystemManager? _phoneSystemManager;
    private DailyGiftManager? _dailyGiftManager;
    private InputManager? _inputManager;
    private RoomManager? _roomManager;
    private GameObject? _phoneUiGameObject;
    private Canvas? _phoneCanvas;
    private Camera? _mainCamera;
    private Tween? _sequence;
    private bool _isClosing;

    public event Action? OnOpeningAnimationEnded;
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
        _phoneUiGameObject = _phoneSystemManager?.PhoneUI.OrNone()?.GameObject;
        if (_phoneUiGameObject == null) Log.Warning("Please asign a value to the phoneUiGameObject variable", this);
        _phoneCanvas = Canvas.Above(_phoneUiGameObject?.Transform)?.Root;
        _mainCamera = Camera.Main;
        _roomManager?.OnRoomBeforeSave += FinishClosing;
    }

    // An upright window has bands above and below the playfield, or the bee would be beyond its side.
    protected override void Update(float seconds)
    {
        float height = MathF.Min((float)Screen.Width / Screen.Height / NARROWEST_VIEW, 1);
        if (miniGameCamera.Viewport.Height != height) miniGameCamera.Viewport = new Rect(0, (1 - height) / 2, 1, height);
    }

    protected override void WhenDestroyed() => _roomManager?.OnRoomBeforeSave -= FinishClosing;

    public void StartOpening()
    {
        _sequence?.Kill();
        _isClosing = false;
        _dailyGiftManager?.MakeWayFor(this);
        _phoneCanvas.OrNone()?.IsEnabled = false;
        canvasTransform.GameObject.IsActiveSelf = true;
        _sequence = canvasTransform.TweenLocalRotation(TURNED, SECONDS_EACH).Eased(Ease.InSine)
            .Then(canvasTransform.TweenScale(scaledPhoneCanvasUniformScale, SECONDS_EACH).Eased(Ease.InSine))
            .WhenComplete(OpenAnimationEnded);
    }

    public void OpenAnimationEnded()
    {
        ChangeToMiniGameCamera();
        canvasTransform.GameObject.IsActiveSelf = false;
        phoneMiniGameUI.OrNone()?.GameObject.IsActiveSelf = true;
        OnOpeningAnimationEnded?.Invoke();
    }

    public void StartClosing()
    {
        _sequence?.Kill();
        _isClosing = true;
        ChangeToMainCamera();
        canvasTransform.GameObject.IsActiveSelf = true;
        phoneMiniGameUI.OrNone()?.GameObject.IsActiveSelf = false;
        _sequence = canvasTransform.TweenScale(originalPhoneCanvasUniformScale, SECONDS_EACH).Eased(Ease.InSine)
            .Then(canvasTransform.TweenLocalRotation(0, SECONDS_EACH).Eased(Ease.InSine))
            .WhenComplete(ClosingAnimationEnded);
    }

    public void ClosingAnimationEnded()
    {
        _phoneSystemManager?.PhoneUI.OrNone()?.Show();
        PutAwayPhone();
        OnClosingAnimationEnded?.Invoke();
    }

    /// <summary>Ends the game and its task on the spot, and leaves the phone in the pocket.</summary>
    public void ForceCloseMiniGame(string taskId)
    {
        ChangeToMainCamera();
        phoneMiniGameUI.OrNone()?.GameObject.IsActiveSelf = false;
        PutAwayPhone();
        _phoneSystemManager?.EndJsonTask(taskId, "");
        _phoneSystemManager?.EndActiveTask();
    }

    public void ChangeToMiniGameCamera()
    {
        DisableInput();
        miniGameCamera.Transform.LocalPosition =
            new Vector3(0, miniGameCamera.OrthographicSize / Transform.LocalScale.X, CAMERA_Z);
        _mainCamera.OrNone()?.CullingMask = CONST_CULLING_MASK_NOTHING;
        miniGameCamera.IsEnabled = true;
    }

    public void ChangeToMainCamera()
    {
        EnableInput();
        miniGameCamera.IsEnabled = false;
        _mainCamera.OrNone()?.CullingMask = CONST_CULLING_MASK_EVERYTHING;
    }

    public void EnableInput() => _inputManager?.ToggleInputs(true);

    public void DisableInput() => _inputManager?.ToggleInputs(false);

    // By the time that the phone has shrunk, the child may stand in another room.
    private void FinishClosing(Room? room)
    {
        if (_isClosing) PutAwayPhone();
    }

    private void PutAwayPhone()
    {
        _sequence?.Kill();
        _isClosing = false;
        _dailyGiftManager?.ReturnFrom(this);
        canvasTransform.GameObject.IsActiveSelf = false;
        canvasTransform.LocalScale = new Vector3(originalPhoneCanvasUniformScale);
        canvasTransform.LocalAngle = 0;
        _phoneCanvas.OrNone()?.IsEnabled = true;
    }
}
