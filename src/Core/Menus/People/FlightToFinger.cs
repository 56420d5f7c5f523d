using Framework.Extensions;

namespace Framework.UI;

/// <summary>A person who was pulled out of the strip is under the finger at once; their body flies there after them.</summary>
internal sealed class FlightToFinger(CharacterController person, DraggableSocketHandler? handler)
{
    private const float SECONDS = 0.5f;

    private readonly RoomManager? _rooms = ManagerRunner.Find<RoomManager>();
    private Tween? _flight;

    public void Begin(Vector3 from)
    {
        Transform body = person.Transform.GetChild(0);
        body.PositionXY = from.XY();
        _flight = body.TweenLocalPosition(Vector3.Zero, SECONDS).WhenComplete(SelectEnded).WhenKilled(SelectEnded);
        handler?.onReceivingBySocket += SelectReceivingBySocket;
        _rooms?.OnRoomBeforeSave += RoomManager_OnRoomBeforeSave;
    }

    private void SelectReceivingBySocket(Socket socket) => _flight?.Kill(complete: true);

    private void RoomManager_OnRoomBeforeSave(Room room)
    {
        _flight?.Kill(complete: true);
        SelectEnded();
    }

    private void SelectEnded()
    {
        handler?.onReceivingBySocket -= SelectReceivingBySocket;
        _rooms?.OnRoomBeforeSave -= RoomManager_OnRoomBeforeSave;
    }
}
