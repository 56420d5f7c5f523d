using static Framework.Extensions.RemoteToyDirections;

namespace Framework.Extensions;

/// <summary>
/// A remote control with four buttons. While a finger holds one of them, the toy drives in that direction. The remote control stays in view
/// until a finger touches anything beside it. Then it is put away, and fingers can carry the toy again.
/// </summary>
[Saved]
public class RemoteControl : Prop, IRemoteControl
{
    private const float DISTANCE_TO_CAMERA = 10; // units

    public Clickable left = null!;
    public Clickable right = null!;
    public Clickable up = null!;
    public Clickable down = null!;
    public Vector2 mainCameraPos; // where the remote control is in use, in units from the middle of the view
    public SpriteRenderer spriteRenderer = null!; // its picture, the size of which counts as its own
    public AudioClip? clickSound;

    private AudioController? _click;
    private Action? _stopListening; // stops the buttons and all else that works while the remote control is out; null while it is put away

    /// <summary>The toy that is driven.</summary>
    public IRemoteControlledToy? remoteToy { get; private set; }

    public virtual Vector3 Position { get => Transform.Position; set => Transform.Position = value; }

    public virtual Transform GetTransform() => Transform;

    /// <inheritdoc/>
    public virtual void Initialize()
    {
        remoteToy = GetComponentAbove<IRemoteControlledToy>(includeInactive: true);
        if (remoteToy is null) Debug.LogWarning($"{GetType().FullName} has no accessible toy to control.", this);
        else _click = remoteToy.GetTransform().AllocateHere(clickSound);
        SetActive(false);
    }

    /// <inheritdoc/>
    public virtual void Toggle(bool enable)
    {
        bool isOut = _stopListening is not null;
        if (enable == isOut) return;
        if (enable)
        {
            if (TryToTakeOut()) SetActive(true);
        }
        else
        {
            PutAway();
            SetActive(false);
        }
    }

    /// <summary>Sounds like a button that is pressed.</summary>
    public void PlayClickSound()
    {
        if (IsEnabled && _click.OrNone() is { IsPlaying: false } click) click.Play();
    }

    /// <returns>False if there is no toy to drive, or no view in which the remote control could be shown.</returns>
    private bool TryToTakeOut()
    {
        if (!IsAlive(remoteToy) || Camera.Main is not { } camera) return false;

        // Each of these returns an action that ends it. PutAway calls all of them, and with the last one, the remote control goes back to
        // its toy. That also happens if the remote control is destroyed while it is out.
        _stopListening =
            LetDrive(left, Directions.Left) + LetDrive(right, Directions.Right) +
            LetDrive(up, Directions.Up) + LetDrive(down, Directions.Down) +
            WhenPressedBeside(() => Toggle(false)) + WhenStripOpens(() => Toggle(false)) + BeforeSave(() => Toggle(false)) +
            WhenGone(ReturnToToy);

        ComeBefore(camera);
        Vector2 toy = remoteToy.GetTransform().PositionXY;
        if (ManagerRunner.Find<RoomManager>() is { CurrentRoom.disableSlide: false } rooms)
            rooms.GameCameraController.MoveCamera(toy.X, toy.Y);
        return true;
    }

    /// <summary>Moves the remote control into view. In a narrow window, it comes nearer to the middle.</summary>
    private void ComeBefore(Camera camera)
    {
        Transform.SetParent(camera.Transform, keepWorld: false);
        float halfView = ComponentExtensions.CalculateMainCameraBounds().Width / 2;
        float greatestX = MathF.Max(halfView - spriteRenderer.Bounds.Extents.X, 0);
        float x = Math.Clamp(mainCameraPos.X, -greatestX, greatestX);
        Transform.LocalPosition = new Vector3(x, mainCameraPos.Y, DISTANCE_TO_CAMERA);
    }

    private void PutAway()
    {
        Action? stopListening = _stopListening;
        _stopListening = null; // first, so that the remote control counts as put away
        stopListening?.Invoke(); // ends with ReturnToToy
    }

    /// <summary>Makes the remote control a part of its toy again, with which it is saved.</summary>
    private void ReturnToToy()
    {
        if (!IsAlive(remoteToy)) return;
        remoteToy.StopMoving();
        Transform.SetParent(remoteToy.GetTransform(), keepWorld: false);
        Transform.LocalPosition = Vector3.Zero;
        remoteToy.EnableDraggableComponent();
    }

    /// <summary>Lets a button drive the toy while a finger holds it.</summary>
    /// <returns>An action that makes the button do nothing again.</returns>
    private Action LetDrive(Clickable button, Directions direction) =>
        WhenReleased(button, _ => remoteToy?.StopMoving()) +
        WhenPressed(button, () =>
        {
            remoteToy?.SetDirection(direction);
            remoteToy?.StartMoving();
        });

    /// <summary>Calls an answer when a finger touches anything beside the remote control.</summary>
    /// <returns>An action that unsubscribes.</returns>
    private Action WhenPressedBeside(Action answer)
    {
        void AnswerIfBeside(Vector2 finger, int pointerID, int pointerIndex)
        {
            Vector2 distance = Vector2.Abs(finger - Transform.PositionXY);
            Vector2 halfSize = spriteRenderer.Bounds.Extents.XY();
            if (distance.X > halfSize.X || distance.Y > halfSize.Y) answer();
        }
        InputManager? input = ManagerRunner.Find<InputManager>();
        input?.pointerDown += AnswerIfBeside;
        return WhenGone(() => input?.pointerDown -= AnswerIfBeside);
    }

    private void SetActive(bool isActive)
    {
        GameObject.IsActiveSelf = isActive;
        IsEnabled = isActive;
    }
}
