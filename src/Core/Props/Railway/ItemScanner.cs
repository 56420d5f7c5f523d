using Framework.Actions;

namespace Framework.Custom.SeaportStation;

/// <summary>
/// A scanner for luggage. The right button moves the belt with a bag into the machine, and the scan button looks into the bag. If nothing
/// forbidden is in it, the right button moves it on. Otherwise, there is an alarm, and the left button moves it back.
/// </summary>
/// <remarks>
/// The scan button always works. Of the other two, a scan leaves on only the one that the bag must take. The right one is also off after a
/// tap on it, until a scan finds nothing, the left one is tapped or a new bag comes. A reset switches on both.
/// </remarks>
[Saved]
public class ItemScanner : Prop
{
    public const float TWEEN_DURATION = 1; // seconds in which the belt moves from one position to the next

    public Socket bagSocket = null!; // holds the bag; its parent is the belt
    public GameObject alarmLights = null!; // must have an ActionBaseAnimator
    public AudioClip? alarmSound;
    public SocketPosition socketPosition; // where the belt is, or where it moves to
    public Clickable leftButton = null!;
    public Clickable scanButton = null!;
    public Clickable rightButton = null!;
    public IconAndKeytag[] prohibitedKeytags = [];
    public SoundManager.DefaultDropSounds[] prohibitedDropSounds = []; // things that sound like this are forbidden, such as all of metal
    public SpriteRenderer screenSpriteRenderer = null!;
    public Sprite defaultScreenSprite = null!;
    public Sprite prohibitedScreenSprite = null!;
    public Sprite approvedScreenSprite = null!;

    // Where the belt is before and behind the machine, seen from its parent. In the machine, it is at zero.
    public float initialPositionX;
    public float scanPositionX; // not used: kept for the save format
    public float scanedPositionX;

    public FrameworkEvent LeftButtonPressed = new();
    public FrameworkEvent RightButtonPressed = new();
    public FrameworkEvent CheckButtonPressed = new();
    public FrameworkEvent ItemAddedToSocket = new();
    public FrameworkEvent ItemRemovedFromSocket = new();
    public FrameworkEvent ResetProperties = new();

    private AudioController? _alarm;
    private Sprite? _forbiddenSprite; // the picture of the kind of forbidden thing that was found last; kept until a reset

    // These are for code. Content wires the events above, which are raised right after them.
    public event Action? OnLeftButtonPressed;
    public event Action? OnRightButtonPressed;
    public event Action? OnCheckButtonPressed;

    public event Action? OnItemAddedToSocket;
    public event Action? OnItemRemovedFromSocket;
    public event Action? OnResetProperties;

    public enum SocketPosition
    {
        Initial = 0, // before the machine
        ToScan = 1, // in the machine
        Scaned = 2, // behind the machine
    }

    private Transform Belt => bagSocket.Transform.Parent!;

    /// <summary>Where the belt belongs at its present position, seen from its parent.</summary>
    private float BeltX => socketPosition switch
    {
        SocketPosition.Initial => initialPositionX,
        SocketPosition.Scaned => scanedPositionX,
        _ => 0,
    };

    private ActionBaseAnimator AlarmLight => field ??= alarmLights.GetRequiredComponent<ActionBaseAnimator>();

    protected override void Start()
    {
        WhenTapped(leftButton, LeftButton_OnPointerTap);
        WhenTapped(rightButton, RightButton_OnPointerTap);
        WhenTapped(scanButton, ScanButton_OnPointerTap);
        WhenReceived(bagSocket, _ => BagSocket_OnReceived());
        WhenRemoved(bagSocket, _ => BagSocket_OnRemoved());
        WhenGone(() => rightButton.OrNone()?.IsEnabled = false); // without the scanner, it would do nothing
        _alarm = this.AllocateLoop(alarmSound);

        if (bagSocket.Count == 0) ResetAll();
        else ContinueFromSave();
        SetScreenSprite(defaultScreenSprite);
    }

    /// <summary>Makes the scanner ready for the next bag, with the belt before the machine.</summary>
    public void ResetAll()
    {
        leftButton.IsEnabled = true;
        rightButton.IsEnabled = true;
        StopAlarm();
        _forbiddenSprite = null;
        SetScreenSprite(defaultScreenSprite);
        Belt.KillTweens(); // a belt that still moves would leave its position at once
        PlaceBelt(SocketPosition.Initial);
        EventPair.Raise(OnResetProperties, ResetProperties);
    }

    public void SetScreenSprite(Sprite sprite) => screenSpriteRenderer.Sprite = sprite;

    public void StartAlarm()
    {
        _alarm?.Play();
        AlarmLight.Execute();
    }

    public void StopAlarm()
    {
        _alarm?.Stop();
        AlarmLight.Pause();
        AlarmLight.ResetAnimation(updateVisualState: true);
    }

    /// <summary>Lets fingers take the bag off the belt.</summary>
    public void EnableSocketDraggables() => SetSocketDraggables(areTouchable: true);

    /// <summary>Keeps fingers from taking the bag off the belt.</summary>
    public void DisableSocketDraggables() => SetSocketDraggables(areTouchable: false);

    /// <summary>If the belt was moving when the room was saved, it has arrived now. An alarm is over.</summary>
    private void ContinueFromSave()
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
        ResetAll();
    }

    /// <summary>
    /// Looks for forbidden things in the bag. Without any, the right button moves the bag on. Otherwise, the left one moves it back.
    /// </summary>
    private void Scan()
    {
        List<Draggable> contents = bagSocket.GetComponentsBelow<Draggable>(includeInactive: true);
        IconAndKeytag? forbidden = contents.Select(FindProhibited).FirstOrDefault(entry => entry is not null);
        if (forbidden is not null) _forbiddenSprite = forbidden.sprite;

        bool isClean = forbidden is null && !contents.Exists(item => prohibitedDropSounds.Contains(item.dropSound));
        if (isClean)
        {
            StopAlarm();
            SetScreenSprite(approvedScreenSprite);
        }
        else
        {
            StartAlarm();
            SetScreenSprite(_forbiddenSprite.OrNone() ?? prohibitedScreenSprite); // there is no picture for things known by their sound
        }
        leftButton.IsEnabled = !isClean;
        rightButton.IsEnabled = isClean;
    }

    private IconAndKeytag? FindProhibited(Draggable item) =>
        item.keyTag == null ? null : Array.Find(prohibitedKeytags, entry => entry.keyTag == item.keyTag);

    private void SetSocketDraggables(bool areTouchable)
    {
        foreach (Draggable item in bagSocket.GetComponentsBelow<Draggable>()) item.IsEnabled = areTouchable;
    }

    /// <summary>Lets the belt glide to a position.</summary>
    private void MoveBelt(SocketPosition position)
    {
        socketPosition = position;
        Belt.TweenLocalPosition(Belt.LocalPosition with { X = BeltX }, TWEEN_DURATION);
    }

    /// <summary>Puts the belt into a position at once.</summary>
    private void PlaceBelt(SocketPosition position)
    {
        socketPosition = position;
        Belt.LocalPosition = new Vector3(BeltX, Belt.LocalPosition.Y, 0);
    }

    /// <summary>A kind of thing that is forbidden, and the picture that the screen shows for it.</summary>
    [Saved]
    public class IconAndKeytag
    {
        public KeyTag? keyTag;
        public Sprite? sprite;
    }
}
