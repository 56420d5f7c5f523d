using static Content.Pictures.Vehicles;

namespace Content.Vehicles;

/// <summary>A bus that brings whoever comes out of one other place, and their luggage.</summary>
public static class ShuttleBuses
{
    public const string FROM_PLAYGROUND = "Arrival from the playground";

    /// <param name="x">Where it stops.</param>
    /// <param name="arrival">The mark of the doorway whose arrivals it brings.</param>
    public static void AddShuttleBus(this Stage room, float x, string arrival)
    {
        Piece bus = room.Thing("Shuttle bus", x, CalledVehicles.ROAD);
        bus.Own<SortingGroup>().SetInteractiveSortingLayer();
        bus.Own<SortingGroup>().SortingOrder = ShareableVehicleTaskBase.STREET_SORTING_ORDER;
        Piece body = bus.Shadow(300, 11).Thing("Body").Layers(ShuttleBack);
        Piece cabin = body.Cabin();
        Holder[] seats = [cabin.CabSeat(-160, Side.Right), cabin.CabSeat(29, Side.Left), cabin.CabSeat(198, Side.Left)];
        Holder[] trunk = [.. (new float[] { -264, -244, -224 }).Select(x => body.Spot(x, -60, SocketTagValues.SHELF))];
        body.Layers(ShuttleFront).Answers(Sounds.Tap.Metal);

        FakeShuttleBus driving = bus.Add<FakeShuttleBus>();
        driving.roomSpawnPointGuid = Fittings.ReferenceTo(arrival);
        driving.characterSockets = [.. seats.Select(seat => seat.Socket)];
        driving.normalSockets = [.. trunk.Select(place => place.Socket)];
        driving.destinationPosition = bus.Transform.PositionXY;
        driving.doorAction = body.CarDoor(ShuttleDoorClosed, ShuttleDoorHalf, ShuttleDoorOpen);
        driving.trunkAction = body.CarDoor(ShuttleTrunkClosed, ShuttleTrunkOpen);
        driving.rearWheel = Wheel(-206);
        driving.frontWheel = Wheel(208);
        driving.engineSound = Sounds.Vehicle.TruckEngine;
        driving.breakingSound = Sounds.Vehicle.Brake;
        driving.hornSound = Sounds.Called.BusHorn;

        // It is not there yet.
        foreach (Transform part in bus.Transform.Children.ToList()) part.GameObject.IsActiveSelf = false;

        Transform Wheel(float x) => bus.Put(Pictures.Street.VanWheel, x, -40).Transform;
    }
}
