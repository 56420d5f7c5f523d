namespace Framework.UI;

/// <summary>A part of the service screens. It is hidden by a scale of zero, so it keeps running while nobody sees it.</summary>
[Saved]
public class UIObject : Behaviour
{
    public bool HideOnStart;
    public bool HideWhenFocusLost;
    public bool ShowWhenFocusGained; // in the main menu only; needs HideWhenNotInMainMenu
    public bool HideWhenNotInMainMenu;

    protected Vector3 DefaultScale;
    protected RoomManager? RoomManager;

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
        if (HideWhenNotInMainMenu) StartRoutine(IE_WatchTheMainMenu());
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
        UIScreenManager.Instance?.CheckActive();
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

    // It outlives the main scene: after a reload of the game there is another room manager to listen to.
    private IEnumerator IE_WatchTheMainMenu()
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
        if (room.IsMainMenu) Hide();
    }
}
