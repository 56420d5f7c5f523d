using static Content.Pictures.Vehicles;

namespace Content.Vehicles;

/// <summary>An ambulance with a stretcher, and lights that flash for as long as it is there.</summary>
public static class Ambulances
{
    public static readonly PhoneTask Called = new("ambulance", Pictures.Ui.AppAmbulance, AddAmbulance) { Place = 1 };

    private static void AddAmbulance(Piece ambulance)
    {
        Piece body = ambulance.Body(shadow: 250).Layers(AmbulanceBack);
        Piece stretcher = body.Thing("Stretcher", -70, -62).Scaled(0.96f).Layers(StretcherBack);
        Holder berth = stretcher.Bed(-10, -92, length: 240);
        berth.Looks(empty: stretcher.Put(StretcherBlanketEmpty), full: stretcher.Put(StretcherBlanketFull));
        stretcher.Layers(StretcherFront);
        Holder seat = body.Cabin().CabSeat(133, outer: Side.Left);
        body.Layers(AmbulanceFront).Answers(Sounds.Tap.Metal);

        AmbulanceVehicleTask task = ambulance.Add<AmbulanceVehicleTask>();
        task.rearDoorAnimator = body.TappedDoor(AmbulanceRearDoorClosed, AmbulanceRearDoorHalf, AmbulanceRearDoorOpen);
        task.frontDoorAnimator = body.CarDoor(AmbulanceFrontDoorClosed, AmbulanceFrontDoorHalf, AmbulanceFrontDoorOpen);
        task.sleepingSocket = berth.Socket;
        task.chairSocket = seat.Socket;
        task.doorOpenSound = Sounds.Called.DoorOpens;
        task.doorCloseSound = Sounds.Vehicle.Door;
        task.beaconSound = Sounds.Vehicle.Siren;
        task.beacons = body.AddBeacons(-392, -130, 60).GameObject;
        body.Lamp(HeadLight, 232, -118);
        task.OnWheels(
            ambulance, body, (Pictures.Street.VanWheel, -150, 158, -40), (Sounds.Called.AmbulanceHorn, 210, -60),
            Sounds.Vehicle.TruckEngine);
    }

    /// <summary>One is lit while the other is dark.</summary>
    private static Piece AddBeacons(this Piece body, float y, params float[] places)
    {
        Piece beacons = body.Thing("Beacons");
        foreach ((int i, float x) in places.Index())
        {
            Piece beacon = beacons.Thing("Beacon", x, y);
            Piece dark = beacon.Put(Pictures.Street.SirenOff);
            Piece lit = beacon.Put(Pictures.Street.SirenOn).Glowing().Unmeasured();
            _ = i % 2 == 0 ? beacon.Swap(dark, lit) : beacon.Swap(lit, dark);
        }
        return beacons;
    }
}
