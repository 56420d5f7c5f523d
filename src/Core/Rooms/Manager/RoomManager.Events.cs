namespace Framework.Core.Managers;

// A change from A to B is heard as: loading screen shown, before save (A), before loaded (B), screen hidden, loaded (B).
public partial class RoomManager
{
    /// <summary>Once, at the start.</summary>
    public event Action? OnRoomsInitialized;

    /// <summary>Nothing of the room is there yet.</summary>
    public event RoomLoadDelegate? OnBeforeRoomLoaded;

    /// <summary>All in the room has started, what was sent there has arrived, and the child sees it.</summary>
    public event RoomLoadDelegate? OnRoomLoaded;

    /// <summary>The last moment to change what is saved. No finger holds anything any more.</summary>
    public event RoomLoadDelegate? OnRoomBeforeSave;

    public event Action? OnBeforeReset, OnAfterReset;

    /// <summary>
    /// The room that was about to be saved plays on: the game is back from a pause, or the room could not be left.
    /// </summary>
    public event Action? OnSimpleUnfocusFocus;

    public event Action? OnLoadingScreenShow, OnLoadingScreenHide;

    internal void TellBeforeLoad(Room room) => TellEach(OnBeforeRoomLoaded, room);

    // Unlike the others, a listener that fails here keeps the later ones from being told.
    internal void TellLoaded(Room room) => OnRoomLoaded?.Invoke(room);

    internal void TellBeforeReset() => Guarded.CallEach(OnBeforeReset, this);

    internal void TellAfterReset() => Guarded.CallEach(OnAfterReset, this);

    internal void PlayOn()
    {
        Guarded.CallEach(OnSimpleUnfocusFocus, this);
        HideLoadingScreen();
    }

    // One broken prop must not keep its room from being saved, left or entered.
    private static void TellEach(RoomLoadDelegate? listeners, Room room)
    {
        foreach (RoomLoadDelegate listener in Delegate.EnumerateInvocationList(listeners))
        {
            try { listener(room); }
            catch (Exception exception) { Debug.LogException(exception, listener.Target as Object); }
        }
    }

    private void ForgetListeners()
    {
        OnBeforeRoomLoaded = OnRoomLoaded = OnRoomBeforeSave = null;
        OnRoomsInitialized = OnBeforeReset = OnAfterReset = OnSimpleUnfocusFocus = null;
        OnLoadingScreenShow = OnLoadingScreenHide = null;
    }
}
