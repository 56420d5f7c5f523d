using Content.Vehicles;
using Framework.Extensions;

namespace Play.Vehicles;

public class BackFromARideTests : VehicleTest
{
    [Fact]
    public void Whoever_is_back_stays_in_sight_when_the_next_bus_drives_out()
    {
        string[] riders = [.. All<CharacterController>().Where(person => person.GetComponent<SocketHandlerBase>() is { InSocket: false })
            .Select(person => person.Name).Take(6)];
        foreach (string[] load in riders.Chunk(2))
        {
            ShareableVehicleTask bus = Call(Buses.Task.Id);
            Socket[] seats = [.. bus.GetComponentsBelow<Socket>().Where(seat => seat.zone is not null)];
            foreach (string rider in load)
                Assert.Contains(seats, seat => seat.TryToReceive(Person(rider).GetRequiredComponent<SocketHandlerBase>()));
            SendAway(bus);
            WaitSeconds(2);
        }
        Assert.All(riders, rider =>
        {
            Assert.InRange(Person(rider).Transform.X, Rooms.CurrentRoom!.LeftLimit, Rooms.CurrentRoom.RightLimit);
            Assert.NotNull(Reach.FindTouchableSpot(Toy(rider)));
        });
    }
}
