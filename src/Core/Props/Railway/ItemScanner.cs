using Framework.Actions;

namespace Framework.Custom.SeaportStation;

/// <summary>
/// A scanner for luggage. One button moves a bag into it, one looks inside, and only what holds nothing forbidden may go on.
/// </summary>
[Saved]
public class ItemScanner : Prop
{
    public const float TWEEN_DURATION = 1; // seconds

    public Socket bagSocket = null!; // its parent is the belt
    public GameObject alarmLights = null!; // with an animator
    public AudioClip? alarmSound;
    public SocketPosition socketPosition;
    public Clickable leftButton = null!;
    public Clickable scanButton = null!;
    public Clickable rightButton = null!;
    public IconAndKeytag[] prohibitedKeytags = [];
    public SoundManager.DefaultDropSounds[] prohibitedDropSounds = []; // of what is made of metal
    public SpriteRenderer screenSpriteRenderer = null!;
    public Sprite defaultScreenSprite = null!;
    public Sprite prohibitedScreenSprite = null!;
    public Sprite approvedScreenSprite = null!;
    // Of the belt; inside the machine it is at zero.
    public float initialPositionX;
    public float scanPositionX;
    public float scanedPositionX;
    public FrameworkEvent LeftButtonPressed = new();
    public FrameworkEvent RightButtonPressed = new();
    public FrameworkEvent CheckButtonPressed = new();
    public FrameworkEvent ItemAddedToSocket = new();
    public FrameworkEvent ItemRemovedFromSocket = new();
    public FrameworkEvent ResetProperties = new();

    private AudioController? alarmAudioController;
    private Sprite? prohibitedSpriteForCurrentKeytag;

    public event Action? OnLeftButtonPressed;
    public event Action? OnRightButtonPressed;
    public event Action? OnCheckButtonPressed;

    public event Action? OnItemAddedToSocket;
    public event Action? OnItemRemovedFromSocket;
    public event Action? OnResetProperties;

    /// <summary>Where the belt is: before the machine, in it, or behind it.</summary>
    public enum SocketPosition { Initial = 0, ToScan = 1, Scaned = 2 }

    private Transform Belt => bagSocket.Transform.Parent!;

    private ActionBaseAnimator AlarmLight => field ??= alarmLights.GetRequiredComponent<ActionBaseAnimator>();

    protected override void Start()
    {
        WhenTapped(leftButton, LeftButton_OnPointerTap);
        WhenTapped(rightButton, RightButton_OnPointerTap);
        WhenTapped(scanButton, ScanButton_OnPointerTap);
        WhenReceived(bagSocket, _ => BagSocket_OnReceived());
        WhenRemoved(bagSocket, _ => BagSocket_OnRemoved());
        WhenGone(() => rightButton.OrNone()?.IsEnabled = false);
        alarmAudioController = this.AllocateLoop(alarmSound);

        if (bagSocket.Count == 0) ResetAll();
        else GoOnFromTheSave();
        SetScreenSprite(defaultScreenSprite);
    }

    public void ResetAll()
    {
        leftButton.IsEnabled = rightButton.IsEnabled = true;
        StopAlarm();
        prohibitedSpriteForCurrentKeytag = null;
        SetScreenSprite(defaultScreenSprite);
        Belt.KillTweens(); // or it would glide on from there
        PlaceBelt(SocketPosition.Initial);
        EventPair.Raise(OnResetProperties, ResetProperties);
    }

    public void SetScreenSprite(Sprite sprite) => screenSpriteRenderer.Sprite = sprite;

    public void StartAlarm()
    {
        alarmAudioController?.Play();
        AlarmLight.Execute();
    }

    public void StopAlarm()
    {
        alarmAudioController?.Stop();
        AlarmLight.Pause();
        AlarmLight.ResetAnimation(updateVisualState: true);
    }

    /// <summary>The bag can be taken off the belt.</summary>
    public void EnableSocketDraggables() => SetSocketDraggables(true);

    public void DisableSocketDraggables() => SetSocketDraggables(false);

    // Left while the belt moved or the alarm rang, it stands where it was going to, and is silent.
    private void GoOnFromTheSave()
    {
        PlaceBelt(socketPosition);
        StopAlarm();
    }

    private void RightButton_OnPointerTap()
    {
        if (bagSocket.Count == 0) return;
        if (socketPosition == SocketPosition.ToScan)
        {
            MoveBelt(SocketPosition.Scaned);
            EnableSocketDraggables();
            SetScreenSprite(approvedScreenSprite);
        }
        else if (socketPosition == SocketPosition.Initial)
        {
            MoveBelt(SocketPosition.ToScan);
            DisableSocketDraggables();
            SetScreenSprite(defaultScreenSprite);
        }
        rightButton.IsEnabled = false;
        EventPair.Raise(OnRightButtonPressed, RightButtonPressed);
    }

    private void LeftButton_OnPointerTap()
    {
        if (bagSocket.Count == 0) return;
        if (socketPosition != SocketPosition.Initial) MoveBelt(socketPosition - 1);
        rightButton.IsEnabled = true;
        EnableSocketDraggables();
        StopAlarm();
        SetScreenSprite(defaultScreenSprite);
        EventPair.Raise(OnLeftButtonPressed, LeftButtonPressed);
    }

    private void ScanButton_OnPointerTap()
    {
        if (bagSocket.Count == 0)
        {
            ResetAll();
            return;
        }
        if (socketPosition == SocketPosition.ToScan) Scan();
        EventPair.Raise(OnCheckButtonPressed, CheckButtonPressed);
    }

    private void BagSocket_OnReceived()
    {
        EventPair.Raise(OnItemAddedToSocket, ItemAddedToSocket);
        rightButton.IsEnabled = true;
    }

    private void BagSocket_OnRemoved()
    {
        EventPair.Raise(OnItemRemovedFromSocket, ItemRemovedFromSocket);
        leftButton.IsEnabled = true;
        ResetAll();
    }

    private void Scan()
    {
        List<Draggable> contents = bagSocket.GetComponentsBelow<Draggable>(includeInactive: true);
        IconAndKeytag? forbidden = contents.Select(FindProhibited).FirstOrDefault(entry => entry is not null);
        if (forbidden is not null) prohibitedSpriteForCurrentKeytag = forbidden.sprite;

        bool isClean = forbidden is null && !contents.Exists(item => prohibitedDropSounds.Contains(item.dropSound));
        if (isClean) StopAlarm();
        else StartAlarm();
        SetScreenSprite(isClean ? approvedScreenSprite : prohibitedSpriteForCurrentKeytag.OrNone() ?? prohibitedScreenSprite);
        leftButton.IsEnabled = !isClean;
        rightButton.IsEnabled = isClean;
    }

    private IconAndKeytag? FindProhibited(Draggable item) =>
        item.keyTag == null ? null : Array.Find(prohibitedKeytags, entry => entry.keyTag == item.keyTag);

    private void SetSocketDraggables(bool areFree)
    {
        foreach (Draggable item in bagSocket.GetComponentsBelow<Draggable>()) item.IsEnabled = areFree;
    }

    private void MoveBelt(SocketPosition position)
    {
        socketPosition = position;
        Belt.TweenLocalPosition(Belt.LocalPosition with { X = BeltX }, TWEEN_DURATION);
    }

    private void PlaceBelt(SocketPosition position)
    {
        socketPosition = position;
        Belt.LocalPosition = new Vector3(BeltX, Belt.LocalPosition.Y, 0);
    }

    private float BeltX => socketPosition switch
    {
        SocketPosition.Initial => initialPositionX,
        SocketPosition.Scaned => scanedPositionX,
        _ => 0,
    };

    /// <summary>A kind of thing that may not go on, and what the screen shows for it.</summary>
    [Saved]
    public class IconAndKeytag
    {
        public KeyTag? keyTag;
        public Sprite? sprite;
    }
}
