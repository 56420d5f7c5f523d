using Framework.Extensions;

namespace Framework.UI;

/// <summary>
/// Lets a person who was pulled out of the people strip fly from their photograph to the finger. The person's object is at the finger from
/// the start, and only the body below it flies.
/// </summary>
internal sealed class FlightToFinger(CharacterController person, DraggableSocketHandler? handler)
{
    private const float FLIGHT_SECONDS = 0.5f;

    private readonly RoomManager? _rooms = ManagerRunner.Find<RoomManager>();
    private Tween? _flight;

    /// <param name="from">Where the photograph is, in the room's units.</param>
    public void Begin(Vector3 from)
    {
        Transform body = person.Transform.GetChild(0); // all that can be seen of a person is below their first child
        body.PositionXY = from.XY();
        _flight = body.TweenLocalPosition(Vector3.Zero, FLIGHT_SECONDS).WhenComplete(StopListening).WhenKilled(StopListening);

        // When a person is put into a seat or saved, their body must have arrived.
        handler?.onReceivingBySocket += FinishBeforeSeating;
        _rooms?.OnRoomBeforeSave += FinishBeforeSave;
    }

    private void FinishBeforeSeating(Socket seat) => Finish();

    private void FinishBeforeSave(Room room) => Finish();

    private void Finish()
    {
        _flight?.Kill(complete: true);
        StopListening();
    }

    private void StopListening()
    {
        handler?.onReceivingBySocket -= FinishBeforeSeating;
        _rooms?.OnRoomBeforeSave -= FinishBeforeSave;
    }
}
