namespace Framework.Core;

/// <summary>
/// One end of a way between two rooms that things take without the child, such as a parcel chute. This belongs to the scenery, and is not
/// saved.
/// </summary>
public abstract class RoomItemTransfer : Behaviour
{
    public Socket? socket; // takes the things that are to go, or those that arrive

    protected RoomManager roomManager = null!;

    protected override void Start() => roomManager = ManagerRunner.Find<RoomManager>()!;
}
