namespace Framework.Core;

/// <summary>The label on a thing that a sender has sent to another room.</summary>
[Saved]
public class RoomItemTransferTagHolder : Behaviour
{
    public string? originalRoomName;
    public string? goToRoomName; // only the save format asks for it
}
