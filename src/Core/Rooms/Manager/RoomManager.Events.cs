namespace Framework.Core.Managers;

// A change from A to B is heard as: loading screen shown, before save (A), before loaded (B), screen hidden, loaded (B).
public partial class RoomManager
{
    private readonly RoomListeners _beforeLoaded = [];
    private readonly RoomListeners _loaded = [];
    private readonly RoomListeners _beforeSave = [];
    private readonly RoomListeners _atRest = [];

    /// <summary>Once, at the start.</summary>
    public event Action? OnRoomsInitialized;

    /// <summary>Nothing of the room is there yet.</summary>
    public event RoomLoadDelegate? OnBeforeRoomLoaded
    {
        add => _beforeLoaded.Add(value);
        remove => _beforeLoaded.Remove(value);
    }

    /// <summary>All in the room has started, what was sent there has arrived, and the child sees it.</summary>
    public event RoomLoadDelegate? OnRoomLoaded
    {
        add => _loaded.Add(value);
        remove => _loaded.Remove(value);
    }

    /// <summary>
    /// The last moment to change what is saved: whatever is half way comes to rest. No finger holds anything any more. All are
    /// told again if that sets anything off.
    /// </summary>
    public event RoomLoadDelegate? OnRoomBeforeSave
    {
        add => _beforeSave.Add(value);
        remove => _beforeSave.Remove(value);
    }

    /// <summary>All has come to rest, and is about to be saved: what goes along to another room leaves.</summary>
    internal event RoomLoadDelegate? OnRoomAtRest
    {
        add => _atRest.Add(value);
        remove => _atRest.Remove(value);
    }

    public event Action? OnBeforeReset;
    public event Action? OnAfterReset;

    /// <summary>
    /// The room that was about to be saved plays on: the game is back from a pause, or the room could not be left.
    /// </summary>
    public event Action? OnSimpleUnfocusFocus;

    public event Action? OnLoadingScreenShow;
    public event Action? OnLoadingScreenHide;

    internal void TellBeforeLoad(Room room) => TellEach(_beforeLoaded, room);

    // Only here does a failure go on to whoever loads the room. The later listeners are not told then.
    internal void TellLoaded(Room room)
    {
        foreach (RoomLoadDelegate listener in _loaded) listener(room);
    }

    internal void TellBeforeReset() => Guarded.CallEach(OnBeforeReset, this);

    internal void TellAfterReset() => Guarded.CallEach(OnAfterReset, this);

    internal void PlayOn()
    {
        Guarded.CallEach(OnSimpleUnfocusFocus, this);
        HideLoadingScreen();
    }

    // One broken prop must not keep its room from being saved, left or entered.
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
        OnRoomsInitialized = OnBeforeReset = OnAfterReset = OnSimpleUnfocusFocus = null;
        OnLoadingScreenShow = OnLoadingScreenHide = null;
    }
}
