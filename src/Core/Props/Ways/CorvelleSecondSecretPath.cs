using Framework.UI;

namespace Framework.Custom;

/// <summary>
/// A bush near the right end of a room, which hides a path. A tap makes the bush fade away, and the view can then go further right, along
/// the path. The next tap brings the bush back.
/// </summary>
[Saved]
public class CorvelleSecondSecretPath : Prop
{
    private const string ROOM_NAME = "Lq2_CampsiteRoom"; // the only room with such a path; elsewhere, the bush just fades

    private const float MENU_CLOSING_SECONDS = 0.5f;
    private const float CAMERA_GLIDE_SECONDS = 0.5f;
    private const float FADE_SECONDS = 0.1f;

    private static readonly Color _invisible = Color.White.WithAlpha(0);

    public Transform withBushLimit = null!; // the room's right end while the bush is there
    public Transform withoutBushLimit = null!; // the room's right end while the bush is gone
    public bool fadingOut; // the code calls it IsBushGone

    private RoomManager? _roomManager;
    private MenuCharacter? _stripOfPeople; // at the screen's edge
    private Routine? _fade; // null while the bush neither fades away nor comes back
    private bool _hasArrivalBehindBush;

    /// <summary>Whether the bush is gone or on its way out. This changes as soon as the bush is tapped, before it fades.</summary>
    private bool IsBushGone
    {
        get => fadingOut;
        set => fadingOut = value;
    }

    private float RightLimit => (IsBushGone ? withoutBushLimit : withBushLimit).X;

    private SpriteRenderer? Leaves => GetComponentBelow<SpriteRenderer>();

    // People who come from another room arrive before Start.
    protected override void WhenCreated()
    {
        foreach (RoomSpawnPoint place in GameObject.Scene.GetComponents<RoomSpawnPoint>()) WhenArrived(place, NoteArrival);
    }

    protected override void Start()
    {
        ManagerRunner? runner = ManagerRunner.FindManagerRunner();
        _roomManager = runner?.GetManager<RoomManager>();
        _stripOfPeople = runner?.GetManager<MenuManager>()?.menuCharacter;
        WhenTapped(GetComponent<Clickable>(), Toggle);
        WhenLoaded(ShowArrivals);
        BeforeSave(FinishFade);
    }

    private static Color LeavesColor(bool isBushGone) => isBushGone ? _invisible : Color.White;

    private void NoteArrival(Draggable arrived) => _hasArrivalBehindBush |= arrived.Transform.X > withBushLimit.X;

    // The child could not see people who have arrived on the path, so the bush makes way for them.
    private void ShowArrivals()
    {
        SetRoomLimit();
        if (_hasArrivalBehindBush && !IsBushGone) Toggle();
        _hasArrivalBehindBush = false;
    }

    private void Toggle()
    {
        if (_fade is not null) return; // a tap during a fade does nothing
        IsBushGone = !IsBushGone;
        bool isStripOpen = _stripOfPeople.OrNone() is { isOpen: true };
        _fade = StartRoutine(IE_Fade(delay: isStripOpen ? MENU_CLOSING_SECONDS : 0));
        if (isStripOpen) _stripOfPeople!.Hide(MenuCharacterBase.NO_CATEGORY, force: false);
    }

    /// <summary>Moves the room's right end, and lets the bush fade away or come back.</summary>
    /// <param name="delay">Seconds until the menu with the people has closed.</param>
    private IEnumerator IE_Fade(float delay)
    {
        yield return Wait.Seconds(delay);
        SetRoomLimit();
        _roomManager?.GameCameraController.TweenCamera(RightLimit, sendEvents: true, CAMERA_GLIDE_SECONDS);
        Color start = LeavesColor(!IsBushGone);
        Color end = LeavesColor(IsBushGone);
        yield return Progress.Over(FADE_SECONDS, progress => Leaves?.SetUnlitColor(Color.Lerp(start, end, progress)));
        _fade = null;
    }

    private void FinishFade()
    {
        if (_fade is null) return;
        StopRoutine(_fade);
        _fade = null;
        Leaves?.SetUnlitColor(LeavesColor(IsBushGone));
        SetRoomLimit();
    }

    private void SetRoomLimit()
    {
        if (_roomManager?.CurrentRoom.OrNone() is { } room && room.Name == ROOM_NAME) room.RightLimit = RightLimit;
    }
}
