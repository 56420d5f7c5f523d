namespace Framework.Core;

/// <summary>One end of a chute between two rooms. It is not saved, so it stands in the static scene.</summary>
public abstract class RoomItemTransfer : Behaviour
{
    public Socket? socket;

    protected RoomManager roomManager = null!;

    protected override void Start() => roomManager = ManagerRunner.Find<RoomManager>()!;
}
