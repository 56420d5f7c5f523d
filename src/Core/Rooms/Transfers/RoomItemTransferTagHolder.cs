namespace Framework.Core;

/// <summary>
/// Marks a thing that a <see cref="RoomItemSender"/> has sent to another room. There, the <see cref="RoomItemReceiver"/> for the sender's
/// room gets the thing.
/// </summary>
[Saved]
public class RoomItemTransferTagHolder : Behaviour
{
    public string? originalRoomName; // the name of the sender's room
    public string? goToRoomName; // not used, but part of the save format
}
