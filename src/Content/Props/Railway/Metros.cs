using Content.Castle;
using static Content.Pictures.Station;

namespace Content.Railway;

/// <summary>
/// A metro station: a train that comes and goes by itself, the machine that prints tickets, and the board that opens the map. Between its
/// visits, the train is hidden behind the walls beside the platform. <see cref="MetroHandler"/> decides when it comes and where it goes.
/// </summary>
public static class Metros
{
    /// <summary>The name by which the metro finds its <see cref="MetroSigns">sign</see>.</summary>
    internal const string SIGN = "Metro sign";

    // Names by which the game finds parts of the train at each visit.
    private const string PASSENGERS = "Metro passengers";
    private const string TRAVELLERS = "Metro travellers";

    private const int BEHIND_THE_WALLS = -100; // sorting order

    // Positions on the train, in pixels from the middle of its lower edge.
    private const float HALF_LENGTH = 650;
    private const float DOOR_X = -136;
    private const float DOORSTEP_Y = -8;
    private const float SEAT_Y = -80;
    private const float ROOF_Y = -380;

    private const float RESTING_X = -1300; // pixels: where the middle of the train is between its visits, left of the room
    private const float DOOR_SLIDE = 82; // pixels by which each half of the door moves
    private const float DOOR_SECONDS = 0.7f;
    private const float ARRIVAL_SECONDS = 3;
    private const float DEPARTURE_SECONDS = 5;
    private const float TICKET_SLOT_Y = -128; // pixels from the foot of the ticket machine

    // What the sign counts down from until the next train comes, by five in each second.
    private const int SHORT_COUNTDOWN = 15;
    private const int LONG_COUNTDOWN = 60;

    // The x of each seat, and of each place for luggage on the floor.
    private static readonly float[] _seats = [-541, -411, 139, 269];
    private static readonly float[] _luggagePlaces = [-176, -98];

    private static readonly Asset<ShareableRoomTag> _passengers =
        new("Metro/Passengers", () => new ShareableRoomTag { Name = PASSENGERS });

    // The game finds these fields by itself. The first gives the train new seats until the shared ones have been loaded, and for good if
    // their file is lost. The second adds the component that brings the travellers, at each visit.
    private static readonly Fitting _spareSeats = Fitting.FillWhenEmpty(PASSENGERS, AddSeats);
    private static readonly Fitting _travellers = Fitting.AtEachVisit<MetroTravellers>(TRAVELLERS, (_, _) => { });

    /// <summary>Adds the train, the ticket machine, the board and the signal.</summary>
    /// <param name="stop">The x at which the middle of the train stops.</param>
    /// <param name="tunnelEnds">The x of the two walls between which the rails can be seen.</param>
    /// <param name="machineX">The x of the ticket machine. The board stands to its right.</param>
    /// <param name="travellers">People who live on the metro, and come with its trains.</param>
    public static void AddMetro(
        this Stage room, float stop, (float Left, float Right) tunnelEnds, float machineX, params CastMember[] travellers)
    {
        Train train = room.AddTrain(travellers);
        Vector2 wayToStop = Board.Offset(stop - RESTING_X, 0);
        ActionTransform arrival = Motions.Slide(train.Root, wayToStop, ARRIVAL_SECONDS, EaseType.EaseOut);
        ActionTransformCurves departure = train.Root.AddDeparture(stop, tunnelEnds);
        Piece ticketMachine = room.AddTicketMachine(machineX, 600);
        Piece board = room.AddFurniture("Metro map", machineX + 230, 606);
        board.TouchArea(0, -220, width: 250, height: 190).Tapped().Sounds(Sounds.Ui.Open);

        MetroHandler metro = board.Add<MetroHandler>();
        metro.metroCome = arrival;
        metro.metroLeave = departure;
        metro.door = train.Doorway.Clickable;
        metro.metroStationStaticGuid = Fittings.ReferenceTo(SIGN);
        metro.clickable = board.Clickable;
        metro.metroDefaultXPosition = train.Root.Transform.LocalX;
        metro.socketsParent = train.Passengers.Transform;
        metro.ticketMachineClickable = ticketMachine.Clickable;
        metro.announcementSound = room.AddSpeaker(stop - 460);

        // Passengers get out onto the platform, within the length of the train.
        metro.placementCollider = room.Ground.Floor.GetRequiredComponent<PlacementCollider>();
        metro.draggablePosAfterDiscard = new Vector2(Board.Units(stop - HALF_LENGTH), Board.Units(stop + HALF_LENGTH));

        ticketMachine.TakesTickets(TICKET_SLOT_Y).CallsTrain(metro, SHORT_COUNTDOWN);
        Switch isHere = room.AddSignal(tunnelEnds.Right - 50, train.Doorway);
        isHere.Shows(train.Body).Shows(train.Driver); // otherwise, fingers would touch these areas through the walls
        train.ConnectTimetable(metro, isHere);
    }

    /// <summary>Adds the train where it waits out of sight.</summary>
    private static Train AddTrain(this Stage room, CastMember[] travellers)
    {
        Piece root = room.AddGroup("Metro train", RESTING_X, Board.FLOOR_Y).IgnoredByLamps();
        root.GetOrAdd<SortingGroup>().SortingOrder = BEHIND_THE_WALLS;
        root.Put(TrainBeam, 600, -66).IgnoredByFingers().MadeOfLight(strength: 0.7f);
        Piece carriage = root.AddGroup("Carriage"); // before a ride to the other game, that game gets a picture of this part
        carriage.Put(TrainBack);
        Piece doorway = carriage.AddGroup("Doorway");
        doorway.TouchArea(DOOR_X, -180, width: 190, height: 340).Pressed().Sounds(Sounds.Station.Doors);
        Piece passengers = carriage.AddPassengers();
        carriage.AddTravellers(travellers);
        Piece driver = carriage.AddDriver();
        ActionTransform opening = doorway.SlidesApart(carriage.AddDoorHalf(TrainDoorLeft), carriage.AddDoorHalf(TrainDoorRight));
        carriage.Put(TrainFront);
        Piece body = carriage.AddGroup("Body");
        body.TouchArea(300, -60, width: 600, height: 110).Pressed().Wobbles(root).Sounds(Sounds.Station.Horn);
        return new Train(root, doorway, opening, passengers, driver, body);
    }

    /// <summary>
    /// Adds the part with the seats. All stations share the seats and whoever is in them. They have a file of their own, which each station
    /// loads when the child comes there.
    /// </summary>
    private static Piece AddPassengers(this Piece carriage)
    {
        Piece place = carriage.AddGroup("Passengers").FindableAs(PASSENGERS);
        place.Add<IntergameRoomTransferHandler>().shareable = _passengers;
        place.AddSeats();
        return place;
    }

    /// <summary>Adds the seats, the places for luggage, and one at the door where somebody can stand.</summary>
    private static void AddSeats(this Piece place)
    {
        Piece seats = place.AddGroup("Seats");
        Shareable shared = seats.Add<Shareable>();
        shared.ShareOptions = ShareableFlags.WriteToSharedFolder;
        shared.shareableTag = _passengers;
        foreach (float x in _seats) seats.AddSeat(x, SEAT_Y).HidesAbove(SEAT_Y - ROOF_Y); // no hat sticks out of the roof
        foreach (float x in _luggagePlaces) seats.AddSpot(x, DOORSTEP_Y, SocketTagValues.SHELF);
        seats.AddFoothold(DOOR_X, DOORSTEP_Y).HidesAbove(DOORSTEP_Y - ROOF_Y); // for whoever is let go over the open door
    }

    /// <summary>Adds the people who live on the metro, out of sight. A component brings them out when a train has come.</summary>
    private static void AddTravellers(this Piece carriage, CastMember[] travellers)
    {
        Piece places = carriage.AddGroup("Travellers").FindableAs(TRAVELLERS).Hidden();
        foreach (CastMember traveller in travellers) places.AddSeat(DOOR_X, SEAT_Y).ClosedToFingers().AddPerson(traveller);
    }

    /// <summary>Adds the driver, who is a mole and waves at a touch.</summary>
    /// <returns>The area that takes the touches.</returns>
    private static Piece AddDriver(this Piece carriage)
    {
        Piece cab = carriage.AddGroup("Driver", 462, -160);
        Piece driver = cab.Put(Pictures.Station.Mole).Scaled(1.5f);
        Piece waving = cab.Put(MoleWaving).Scaled(1.5f).Hidden();
        Switch greeting = cab.AddSwitch().Hides(driver).Shows(waving);
        greeting.TurnsOffAfter(seconds: 1.5f);
        Piece touch = cab.AddGroup("Touch");
        touch.TouchArea(0, -70, width: 150, height: 170).Pressed().TurnsOn(greeting).Wobbles(cab).Sounds(Sounds.Station.Horn);
        return touch;
    }

    private static Piece AddDoorHalf(this Piece carriage, Picture look) => carriage.AddGroup(look.Value.Name).Layers(look);

    /// <summary>Adds the action that opens the door, and shuts it on a revert.</summary>
    private static ActionTransform SlidesApart(this Piece doorway, Piece left, Piece right)
    {
        ActionTransform rightHalf = Motions.Slide(right, Board.Offset(DOOR_SLIDE, 0), DOOR_SECONDS, EaseType.EaseInOut);
        ActionTransform opening = Motions.Slide(doorway, Board.Offset(-DOOR_SLIDE, 0), DOOR_SECONDS, EaseType.EaseInOut);
        opening.target = left.Transform;
        opening.m_transform.ExecuteStarted = new();
        opening.m_transform.RevertStarted = new();
        doorway.When(opening.m_transform.ExecuteStarted).Does(rightHalf.Execute);
        doorway.When(opening.m_transform.RevertStarted).Does(rightHalf.Revert).Sounds(Sounds.Door.Sliding);
        doorway.AfterLoad().Does(rightHalf.Revert); // after a load, MetroHandler shuts the left half without raising these events
        return opening;
    }

    /// <summary>
    /// Adds the departure. The train leaves to the right, behind the wall. Then it passes through the station once more from the left, so
    /// that the child sees who sits in it.
    /// </summary>
    private static ActionTransformCurves AddDeparture(this Piece train, float stop, (float Left, float Right) tunnelEnds)
    {
        // Shares of the departure's time.
        const float OUT_OF_SIGHT_AT = 0.42f;
        const float PASSES_FROM = 0.54f;

        // The path is the train's progress over time: 0 is where it stops, and 1 where it is hidden behind the right wall. The train speeds
        // up from 0 to 1. There it waits, and then jumps behind the left wall, from where it passes evenly to 1 again.
        float distance = tunnelEnds.Right + HALF_LENGTH - stop;
        float behindLeftWall = (tunnelEnds.Left - HALF_LENGTH - stop) / distance;
        float passSpeed = (1 - behindLeftWall) / (1 - PASSES_FROM);
        const float JUMP = float.PositiveInfinity; // a slope that keeps the value until the next key
        var path = new AnimationCurve(
            new Keyframe(0, 0), new Keyframe(OUT_OF_SIGHT_AT, 1, 2 / OUT_OF_SIGHT_AT, JUMP),
            new Keyframe(PASSES_FROM, behindLeftWall, 0, passSpeed), new Keyframe(1, 1, passSpeed, 0));
        return Motions.Travel(train, Board.Offset(stop + distance - RESTING_X, 0), DEPARTURE_SECONDS, path);
    }

    /// <summary>Makes trains come again and again, even if nobody buys a ticket. Door, signal and sounds follow each train.</summary>
    /// <param name="isHere">On while the train waits at the platform.</param>
    private static void ConnectTimetable(this Train train, MetroHandler metro, Switch isHere)
    {
        ActionModuleTransform arrival = metro.metroCome!.m_transform;
        arrival.ExecuteStarted = new();
        train.Root.When(arrival.ExecuteStarted).Sounds(Sounds.Vehicle.Metro);
        arrival.ExecuteEnded = new();
        train.Root.When(arrival.ExecuteEnded).Sounds(Sounds.Station.Doors).Does(train.Opening.Execute).TurnsOn(isHere);

        ActionModuleTransformCurves departure = metro.metroLeave!.curves;
        departure.ExecuteStarted = new();
        train.Root.When(departure.ExecuteStarted).Sounds(Sounds.Station.Departure).TurnsOff(isHere);
        train.Root.AfterLoad().TurnsOff(isHere).CallsTrain(metro, SHORT_COUNTDOWN);
        departure.ExecuteEnded = new();
        train.Root.When(departure.ExecuteEnded).CallsTrain(metro, LONG_COUNTDOWN);
    }

    /// <summary>Makes the sign count down to a train that then comes.</summary>
    private static void CallsTrain(this Moment moment, MetroHandler metro, int countdown) =>
        moment.Event.WireCall(() => metro.SetTimer(countdown, decrementOne: false, goToStation: true));

    /// <summary>Adds the machine that prints a ticket for a touch or for money.</summary>
    private static Piece AddTicketMachine(this Stage room, float x, float y)
    {
        Piece machine = room.AddFurniture("Ticket machine", x, y, shadowRadius: 92).Layers(TicketMachine);
        machine.AddShelf(left: -76, right: 76, y: -304);
        Piece tray = machine.AddGroup("Tray", 0, -60);
        machine.Layers(TicketMachineLip);
        Piece button = machine.AddGroup("Button", 38, -152).Layers(TicketMachineButtonOff);
        Piece litButton = button.Put(TicketMachineButtonOn);

        SimpleSpawner printer = machine.Add<SimpleSpawner>();
        printer.items = [MetroTickets.Template.Value];
        printer.spawnTransform = tray.Transform;
        printer.spawnTimeLimit = 0;
        printer.beginFallAfter = false; // the ticket stays in the tray, and the next one comes once it was taken
        printer.destroyAfterSeconds = Supplies.COPIES_LAST;
        Switch printing = machine.AddSwitch().Shows(litButton);
        printing.TurnsOffAfter(seconds: 0.5f).Does(printer.SpawnItem);
        machine.Pressed().Wobbles().Sounds(Sounds.Station.Ticket).TurnsOn(printing).CountsAsTap();
        machine.AddMoneyPlace(-35, TICKET_SLOT_Y).GivenByFinger.Sounds(Sounds.Station.Ticket).TurnsOn(printing);
        return machine;
    }

    /// <summary>Adds the loudspeaker that announces trains.</summary>
    /// <returns>The action that plays the announcement.</returns>
    private static ActionAudioControl AddSpeaker(this Stage room, float x)
    {
        Piece speaker = room.AddGroup("Speaker", x, 30).Layers(Speaker);
        Piece waves = speaker.AddGroup("Waves").Hidden();
        Piece wave = waves.Put(SpeakerSound1);
        ActionAudioControl announcement = speaker.AddSoundPlayer(Sounds.Station.Announcement);
        Switch speaking = speaker.AddSwitch().Shows(waves).Animates(wave, secondsEach: 0.25f, SpeakerSound1, SpeakerSound2);
        speaking.TurnsOffAfter(seconds: 2.6f); // nearly as long as the announcement
        speaker.Pressed().Wobbles().Sounds(Sounds.Station.Announcement).TurnsOn(speaking);
        return announcement;
    }

    /// <summary>Adds the signal. A touch on it sends the train off, as a touch on the train's door does.</summary>
    /// <returns>The switch that turns the signal green.</returns>
    private static Switch AddSignal(this Stage room, float x, Piece doorway)
    {
        Piece signal = room.AddGroup("Signal", x, 330);
        Piece red = signal.Put(SignalRed);
        Piece green = signal.Put(SignalGreen);
        signal.TouchArea(0, -37, width: 80, height: 110)
            .Pressed().Wobbles().Sounds(Sounds.Station.Whistle).Does(doorway.Clickable.SimulateTap);
        return signal.AddSwitch().Hides(red).Shows(green);
    }

    /// <summary>The parts of the train that other parts of the station need.</summary>
    /// <param name="Doorway">Takes touches on the door.</param>
    /// <param name="Opening">Opens the door, and shuts it on a revert.</param>
    /// <param name="Passengers">The part with the shared seats.</param>
    /// <param name="Driver">Takes touches on the driver.</param>
    /// <param name="Body">Takes touches on the train itself.</param>
    private sealed record Train(Piece Root, Piece Doorway, ActionTransform Opening, Piece Passengers, Piece Driver, Piece Body);
}
