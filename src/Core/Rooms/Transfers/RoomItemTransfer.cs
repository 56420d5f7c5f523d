namespace Framework.Core;

/// <summary>One end of a way that things take by themselves between two rooms. It belongs to the scenery, and is not saved.</summary>
public abstract class RoomItemTransfer : Behaviour
{
    public Socket? socket;

    protected RoomManager roomManager = null!;

    protected override void Start() => roomManager = ManagerRunner.Find<RoomManager>()!;
}
