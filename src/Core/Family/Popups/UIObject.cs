namespace Framework.UI;

/// <summary>
/// The base of service popups and their parts: messages for grown-ups, such as that the disk is full. An object is hidden by a scale of 0,
/// so it still runs while nobody sees it.
/// </summary>
[Saved]
public class UIObject : Behaviour
{
    // When the object shows and hides by itself. The game loses the focus when another program comes to the front.
    public bool HideOnStart;
    public bool HideWhenFocusLost;
    public bool ShowWhenFocusGained; // only in the main menu; needs HideWhenNotInMainMenu, which finds the RoomManager
    public bool HideWhenNotInMainMenu; // hides the object when the player leaves the main menu

    protected Vector3 DefaultScale; // as the object was built; but Show always gives it a scale of 1
    protected RoomManager? RoomManager; // is set only with HideWhenNotInMainMenu

    private RectTransform? _rectTransform;

    public event Action? HideEvent;
    public event Action? ShowEvent;

    public RectTransform RectTransform => _rectTransform ??= GetRequiredComponent<RectTransform>();

    public bool IsHidden => Transform.LocalScale == Vector3.Zero;

    protected override void WhenCreated()
    {
        DefaultScale = Transform.LocalScale;
        if (HideOnStart) Hide();
    }

    protected override void Start()
    {
        if (HideWhenNotInMainMenu) StartRoutine(IE_FollowRoomManager());
    }

    protected override void WhenFocused(bool hasFocus)
    {
        if (hasFocus && ShowWhenFocusGained && RoomManager.OrNone()?.CurrentRoom is { IsMainMenu: true }) Show();
        if (!hasFocus && HideWhenFocusLost) Hide();
    }

    protected override void WhenDestroyed()
    {
        if (RoomManager is not null) RoomManager.OnRoomBeforeSave -= RoomManager_OnRoomBeforeSave;
    }

    public virtual void Show()
    {
        UIScreenManager.Instance?.CheckActive(); // the object above all popups may be switched off
        if (!IsHidden) return;
        Transform.LocalScale = Vector3.One;
        ShowEvent?.Invoke();
    }

    public virtual void Hide()
    {
        if (IsHidden) return;
        Transform.LocalScale = Vector3.Zero;
        HideEvent?.Invoke();
    }

    // Popups stay when the game starts again, but the room manager doesn't. So each new room manager must be found.
    private IEnumerator IE_FollowRoomManager()
    {
        while (true)
        {
            if (RoomManager == null && ManagerRunner.Find<RoomManager>() is { } rooms)
            {
                RoomManager = rooms;
                rooms.OnRoomBeforeSave += RoomManager_OnRoomBeforeSave;
            }
            yield return null;
        }
    }

    private void RoomManager_OnRoomBeforeSave(Room room)
    {
        if (room.IsMainMenu) Hide(); // the player is leaving the main menu
    }
}
