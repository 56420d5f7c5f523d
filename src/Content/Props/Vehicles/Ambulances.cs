using static Content.Pictures.Vehicles;

namespace Content.Vehicles;

/// <summary>
/// An ambulance that the phone calls into the street. It has a stretcher, a seat for whoever comes along, and flashing lights.
/// </summary>
public static class Ambulances
{
    /// <summary>The button of the phone that calls the ambulance.</summary>
    public static readonly PhoneTask Task = new("ambulance", Pictures.Ui.AppAmbulance, AddAmbulance) { Order = 1 };

    /// <summary>Builds the ambulance on an empty object. The parts are drawn in this order, from back to front.</summary>
    private static void AddAmbulance(Piece ambulance)
    {
        Piece body = ambulance.AddBody(shadowRadius: 250).Layers(AmbulanceBack);
        Holder berth = body.AddStretcher();
        Holder seat = body.AddPassengerCabin().AddCabSeat(133, outer: Side.Left);
        body.Layers(AmbulanceFront).WobblesWhenPressed(Sounds.Tap.Metal);

        AmbulanceVehicleTask task = ambulance.Add<AmbulanceVehicleTask>();
        task.rearDoorAnimator = body.AddDoorOpenedByTask(AmbulanceRearDoorClosed, AmbulanceRearDoorHalf, AmbulanceRearDoorOpen);
        task.frontDoorAnimator = body.AddVehicleDoor(AmbulanceFrontDoorClosed, AmbulanceFrontDoorHalf, AmbulanceFrontDoorOpen);
        task.sleepingSocket = berth.Socket;
        task.chairSocket = seat.Socket;
        task.doorOpenSound = Sounds.CalledVehicle.DoorOpens;
        task.doorCloseSound = Sounds.Vehicle.Door;
        task.beaconSound = Sounds.Vehicle.Siren;
        task.beacons = body.AddBeacons().GameObject;
        body.AddHeadlight(232, -118);
        task.AddDrive(
            ambulance, body, new Wheels(Pictures.Street.VanWheel, RearX: -150, FrontX: 158, Y: -40),
            new Horn(Sounds.CalledVehicle.AmbulanceHorn, X: 210, Y: -60), engine: Sounds.Vehicle.TruckEngine);
    }

    /// <summary>Adds the stretcher, whose blanket covers whoever lies there.</summary>
    /// <returns>The holder for whoever lies there.</returns>
    private static Holder AddStretcher(this Piece body)
    {
        Piece stretcher = body.AddGroup("Stretcher", -70, -62).Scaled(0.96f).Layers(StretcherBack);
        Holder berth = stretcher.AddBed(-10, -92, length: 240);
        berth.ShowsEmptyOrFull(empty: stretcher.Put(StretcherBlanketEmpty), full: stretcher.Put(StretcherBlanketFull));
        stretcher.Layers(StretcherFront);
        return berth;
    }

    /// <summary>Adds the two lights on the roof. The task makes them flash in turn: one is lit while the other is dark.</summary>
    private static Piece AddBeacons(this Piece body)
    {
        Piece beacons = body.AddGroup("Beacons");
        beacons.AddBeacon(-130, isLit: false);
        beacons.AddBeacon(60, isLit: true);
        return beacons;
    }

    /// <param name="isLit">Whether the light is lit at first. Each flash changes that.</param>
    private static void AddBeacon(this Piece beacons, float x, bool isLit)
    {
        Piece beacon = beacons.AddGroup("Beacon", x, -392);
        Piece dark = beacon.Put(Pictures.Street.SirenOff);
        Piece lit = beacon.Put(Pictures.Street.SirenOn).Glowing().IgnoredByFingers();
        if (isLit) beacon.AddSwap(lit, dark);
        else beacon.AddSwap(dark, lit);
    }
}
