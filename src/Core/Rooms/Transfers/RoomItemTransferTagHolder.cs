namespace Framework.Core;

/// <summary>Marks a thing that a <see cref="RoomItemSender"/> has sent to another room.</summary>
[Saved]
public class RoomItemTransferTagHolder : Behaviour
{
    public string? originalRoomName;
    public string? goToRoomName; // only the save format asks for it
}
