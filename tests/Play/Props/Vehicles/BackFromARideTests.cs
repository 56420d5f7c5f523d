using Content.Vehicles;
using Framework.Extensions;

namespace Play.Vehicles;

/// <summary>
/// People who come back from a ride with the bus. They stand in the street then, and must not be lost or hidden there when the next bus
/// comes and leaves.
/// </summary>
public class BackFromARideTests : VehicleTest
{
    private const int RIDERS = 6;
    private const int RIDERS_PER_BUS = 2;

    [Fact]
    public void Whoever_is_back_stays_in_sight_when_the_next_bus_drives_out()
    {
        IEnumerable<CharacterController> standing =
            All<CharacterController>().Where(person => person.GetComponent<SocketHandlerBase>() is { InSocket: false });
        string[] riders = [.. standing.Select(person => person.Name).Take(RIDERS)];

        foreach (string[] passengers in riders.Chunk(RIDERS_PER_BUS))
        {
            ShareableVehicleTask bus = Call(Buses.Task.Id);
            foreach (string passenger in passengers) Seat(passenger, bus);
            SendAway(bus);
            WaitSeconds(2);
        }

        Assert.All(riders, rider =>
        {
            Assert.InRange(Person(rider).Transform.X, Rooms.CurrentRoom!.LeftLimit, Rooms.CurrentRoom.RightLimit);
            Assert.NotNull(Reach.FindTouchableSpot(Toy(rider)));
        });
    }

    /// <summary>Puts somebody into the first free seat; fails if there is none.</summary>
    private static void Seat(string passenger, ShareableVehicleTask bus)
    {
        SocketHandlerBase person = Person(passenger).GetRequiredComponent<SocketHandlerBase>();
        IEnumerable<Socket> seats = bus.GetComponentsBelow<Socket>().Where(socket => socket.zone is not null); // the others take no people
        foreach (Socket seat in seats)
        {
            if (seat.TryToReceive(person)) return;
        }
        Assert.Fail($"The bus has no seat for {passenger}.");
    }
}
