namespace Framework.Core.Managers;

// On the way from room A to room B, the events come in this order: OnLoadingScreenShow, OnRoomBeforeSave (A), OnRoomAtRest (A),
// OnBeforeRoomLoaded (B), OnLoadingScreenHide, OnRoomLoaded (B).
public partial class RoomManager
{
    // The listeners of the four events that hundreds of a room's things listen to.
    private readonly RoomListeners _beforeLoaded = [];
    private readonly RoomListeners _loaded = [];
    private readonly RoomListeners _beforeSave = [];
    private readonly RoomListeners _atRest = [];

    /// <summary>Raised once, at the start of the game, when all rooms are initialized.</summary>
    public event Action? OnRoomsInitialized;

    /// <summary>Raised before anything of the room is loaded.</summary>
    public event RoomLoadDelegate? OnBeforeRoomLoaded
    {
        add => _beforeLoaded.Add(value);
        remove => _beforeLoaded.Remove(value);
    }

    /// <summary>Raised when all things in the room have started, what was sent there has arrived, and the child sees it.</summary>
    public event RoomLoadDelegate? OnRoomLoaded
    {
        add => _loaded.Add(value);
        remove => _loaded.Remove(value);
    }

    /// <summary>
    /// Raised before a room is saved, when no finger holds anything any more. Listeners end what they are just doing, so that nothing is
    /// saved half done. If something new begins through this, such as a fall, the event is raised again.
    /// </summary>
    public event RoomLoadDelegate? OnRoomBeforeSave
    {
        add => _beforeSave.Add(value);
        remove => _beforeSave.Remove(value);
    }

    /// <summary>
    /// Raised when everything has come to rest, just before the save. Listeners send off what goes along to another room.
    /// </summary>
    internal event RoomLoadDelegate? OnRoomAtRest
    {
        add => _atRest.Add(value);
        remove => _atRest.Remove(value);
    }

    /// <summary>Raised before the saved world is deleted, and a new one begins.</summary>
    public event Action? OnBeforeReset;

    /// <summary>Raised when the new world has begun, before any of its rooms is opened.</summary>
    public event Action? OnAfterReset;

    /// <summary>
    /// Raised when the child plays on in a room that was brought to rest: the game is back from a pause, or the room could not be left.
    /// </summary>
    public event Action? OnSimpleUnfocusFocus;

    public event Action? OnLoadingScreenShow;
    public event Action? OnLoadingScreenHide;

    internal void TellBeforeLoad(Room room) => TellEach(_beforeLoaded, room);

    // Unlike with all other events, an error in a listener reaches the caller, and the listeners after that one are not called.
    internal void TellLoaded(Room room)
    {
        foreach (RoomLoadDelegate listener in _loaded) listener(room);
    }

    internal void TellBeforeReset() => Guarded.CallEach(OnBeforeReset, this);

    internal void TellAfterReset() => Guarded.CallEach(OnAfterReset, this);

    /// <summary>Lets the child play on in a room that was brought to rest.</summary>
    internal void PlayOn()
    {
        Guarded.CallEach(OnSimpleUnfocusFocus, this);
        HideLoadingScreen();
    }

    // Logs the errors of listeners and goes on: one broken prop must not keep its room from being saved or left.
    private static void TellEach(RoomListeners listeners, Room room)
    {
        foreach (RoomLoadDelegate listener in listeners)
        {
            try { listener(room); }
            catch (Exception exception) { Debug.LogException(exception, listener.Target as Object); }
        }
    }

    private void ForgetListeners()
    {
        _beforeLoaded.Clear();
        _loaded.Clear();
        _beforeSave.Clear();
        _atRest.Clear();
        OnRoomsInitialized = null;
        OnBeforeReset = null;
        OnAfterReset = null;
        OnSimpleUnfocusFocus = null;
        OnLoadingScreenShow = null;
        OnLoadingScreenHide = null;
    }
}
