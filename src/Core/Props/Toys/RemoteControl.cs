using static Framework.Extensions.RemoteToyDirections;

namespace Framework.Extensions;

/// <summary>
/// A pad with four buttons, each of which drives the toy while it is held. The pad stays before the camera until a finger comes
/// down beside it.
/// </summary>
[Saved]
public class RemoteControl : Prop, IRemoteControl
{
    private const float BEFORE_THE_CAMERA = 10; // units

    public Clickable left = null!;
    public Clickable right = null!;
    public Clickable up = null!;
    public Clickable down = null!;
    public Vector2 mainCameraPos; // of the pad, from the middle of the view
    public SpriteRenderer spriteRenderer = null!;
    public AudioClip? clickSound;

    private AudioController? _click;
    private Action? _stopListening; // none while it is put away

    /// <summary>What it drives.</summary>
    public IRemoteControlledToy? remoteToy { get; private set; }

    public virtual Vector3 Position { get => Transform.Position; set => Transform.Position = value; }

    public virtual Transform GetTransform() => Transform;

    public virtual void Initialize()
    {
        remoteToy = GetComponentAbove<IRemoteControlledToy>(includeInactive: true);
        if (remoteToy is null) Debug.LogWarning($"{GetType().FullName} has no accessible toy to control.", this);
        else _click = remoteToy.GetTransform().AllocateHere(clickSound);
        SetActive(false);
    }

    public virtual void Toggle(bool enable)
    {
        if (enable == _stopListening is not null) return;
        if (enable) TakeOut();
        else PutAway();
        SetActive(enable);
    }

    /// <summary>For its buttons.</summary>
    public void PlayClickSound()
    {
        if (IsEnabled && _click.OrNone() is { IsPlaying: false } click) click.Play();
    }

    private void TakeOut()
    {
        if (!IsAlive(remoteToy) || Camera.Main is not { } camera) return;
        _stopListening =
            Drives(left, Directions.Left) + Drives(right, Directions.Right) + Drives(up, Directions.Up) +
            Drives(down, Directions.Down) + WhenPressedBeside() + WhenStripOpens(() => Toggle(false)) +
            BeforeSave(() => Toggle(false)) + WhenGone(PutBack);

        Transform.SetParent(camera.Transform, keepWorld: false);
        float edge = MathF.Max(ComponentExtensions.CalculateMainCameraBounds().Width / 2 - spriteRenderer.Bounds.Extents.X, 0);
        Transform.LocalPosition = new Vector3(Math.Clamp(mainCameraPos.X, -edge, edge), mainCameraPos.Y, BEFORE_THE_CAMERA);
        Vector2 toy = remoteToy.GetTransform().PositionXY;
        if (ManagerRunner.Find<RoomManager>() is { CurrentRoom.disableSlide: false } rooms)
            rooms.GameCameraController.MoveCamera(toy.X, toy.Y);
    }

    private void PutAway()
    {
        Action? stopListening = _stopListening;
        _stopListening = null;
        stopListening?.Invoke();
    }

    private void PutBack()
    {
        if (!IsAlive(remoteToy)) return;
        remoteToy.StopMoving();
        Transform.SetParent(remoteToy.GetTransform(), keepWorld: false);
        Transform.LocalPosition = Vector3.Zero;
        remoteToy.EnableDraggableComponent();
    }

    private Action Drives(Clickable button, Directions direction) => WhenReleased(button, _ => remoteToy?.StopMoving()) +
        WhenPressed(button, () =>
        {
            remoteToy?.SetDirection(direction);
            remoteToy?.StartMoving();
        });

    private Action WhenPressedBeside()
    {
        void Answer(Vector2 finger, int pointerID, int pointerIndex)
        {
            Vector2 away = Vector2.Abs(finger - Transform.PositionXY);
            Vector2 reach = spriteRenderer.Bounds.Extents.XY();
            if (away.X > reach.X || away.Y > reach.Y) Toggle(false);
        }
        InputManager? input = ManagerRunner.Find<InputManager>();
        input?.pointerDown += Answer;
        return WhenGone(() => input?.pointerDown -= Answer);
    }

    private void SetActive(bool isActive) => IsEnabled = GameObject.IsActiveSelf = isActive;
}
