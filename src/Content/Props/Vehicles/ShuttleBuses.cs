using static Content.Pictures.Vehicles;

namespace Content.Vehicles;

/// <summary>
/// A bus that appears only when people or things arrive from one certain other place. It drives in with them and their luggage, and leaves
/// when everybody has got out.
/// </summary>
public static class ShuttleBuses
{
    /// <summary>Adds the bus to the street, hidden until it is needed. Its parts are drawn in this order, from back to front.</summary>
    /// <param name="x">The x at which the middle of the bus stops.</param>
    /// <param name="arrival">The name of the doorway through which its passengers come.</param>
    public static void AddShuttleBus(this Stage room, float x, string arrival)
    {
        Piece bus = room.AddGroup("Shuttle bus", x, CalledVehicles.ROAD_Y);
        SortingGroup depth = bus.GetOrAdd<SortingGroup>();
        depth.SetInteractiveSortingLayer();
        depth.SortingOrder = ShareableVehicleTaskBase.STREET_SORTING_ORDER;
        Piece body = bus.CastsShadow(radiusX: 300, radiusY: 11).AddGroup("Body").Layers(ShuttleBack);
        Piece cabin = body.AddPassengerCabin();

        // People face us, so the rear window is at the right of whoever sits beside it.
        Holder[] seats = [cabin.AddCabSeat(-160, Side.Right), cabin.AddCabSeat(29, Side.Left), cabin.AddCabSeat(198, Side.Left)];
        Holder[] luggagePlaces = [AddLuggagePlace(-264), AddLuggagePlace(-244), AddLuggagePlace(-224)];
        body.Layers(ShuttleFront).WobblesWhenPressed(Sounds.Tap.Metal);

        // Drives the bus. It isn't a task of the phone, and so CalledVehicles.AddDrive can't set it up.
        FakeShuttleBus trip = bus.Add<FakeShuttleBus>();
        trip.roomSpawnPointGuid = FindableObjects.ReferenceTo(arrival);
        trip.characterSockets = [.. seats.Select(seat => seat.Socket)];
        trip.normalSockets = [.. luggagePlaces.Select(place => place.Socket)];
        trip.destinationPosition = bus.Transform.PositionXY; // the bus comes here from beyond the end of the street
        trip.doorAction = body.AddVehicleDoor(ShuttleDoorClosed, ShuttleDoorHalf, ShuttleDoorOpen);
        trip.trunkAction = body.AddVehicleDoor(ShuttleTrunkClosed, ShuttleTrunkOpen);
        trip.rearWheel = AddWheel(-206);
        trip.frontWheel = AddWheel(208);
        trip.engineSound = Sounds.Vehicle.TruckEngine;
        trip.breakingSound = Sounds.Vehicle.Brake;
        trip.hornSound = Sounds.CalledVehicle.BusHorn;

        // All parts are hidden now, so this comes last. The component shows them when the bus brings somebody.
        foreach (Transform part in bus.Transform.Children.ToList()) part.GameObject.IsActiveSelf = false;

        Holder AddLuggagePlace(float placeX) => body.AddSpot(placeX, -60, SocketTagValues.SHELF); // in the trunk

        // Wheels belong to the bus and not to its body, which wobbles at a touch.
        Transform AddWheel(float wheelX) => bus.Put(Pictures.Street.VanWheel, wheelX, -40).Transform;
    }
}
