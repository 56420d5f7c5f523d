namespace Framework.Core;

// The home of a thing: the holder in which it was first placed. There it comes back after it was thrown away. The fields are in
// DraggableBase, where all saved fields stay together.
public abstract partial class DraggableBase
{
    /// <summary>
    /// The value of <see cref="originalRoom"/> for things that come back in any room, because their first holder moves about.
    /// </summary>
    protected const string EVERY_ROOM = "*";

    /// <summary>Whether the thing was thrown away, and has yet to come back.</summary>
    public bool IsRespawning { get => isRespawning; set => isRespawning = value; }

    /// <summary>The holder in which the thing was first placed.</summary>
    public RComponent? OriginalParent => originalParent;

    /// <summary>Whether the thing was made in this room, and its first holder is still here.</summary>
    public bool IsOriginallyFromThisRoom =>
        GetCurrentRoom is { } room && room.Name == originalRoom && FindStored(originalParent) != null;

    /// <summary>Sets the holder in which the thing comes back.</summary>
    /// <param name="parent">A component. Anything else changes nothing.</param>
    public void SetOriginalParent(object? parent)
    {
        if (parent is Component holder) (originalParent ??= new()).SetStoredComponent(holder);
    }

    /// <summary>
    /// Lets the thing come back in whichever room it is thrown away: in its first holder if that is there, or else as lost property.
    /// </summary>
    public void BelongToEveryRoom() => originalRoom = EVERY_ROOM;

    /// <summary>Finds a remembered holder, if it is in a room that is loaded.</summary>
    internal static Component? FindStored(RComponent? holder) =>
        holder?.FindStoredComponent(ManagerRunner.Find<RoomManager>()?.AssetDatabase);

    /// <summary>Makes the next save of a room send the thing back to the room from which it came.</summary>
    protected void SendHomeFrom(Room? room)
    {
        if (roomManager?.AssetDatabase is { } database)
            room?.AddToDestroyList(database.GetIdentifier(GameObject.InstanceId), GameObject); // the save sends home what is in this list
    }

    /// <summary>Sends the thing home if its first holder is a part of another thing that this save sends home.</summary>
    private void GoHomeWithOwner(Room room)
    {
        Draggable? owner = FindStored(originalParent)?.GetComponentAbove<Draggable>(includeInactive: true);
        if (owner != null && room.IsInDestroyList(owner.GameObject)) SendHomeFrom(room);
    }
}
