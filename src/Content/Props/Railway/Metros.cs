using Content.Castle;
using static Content.Pictures.Station;

namespace Content.Railway;

/// <summary>
/// The metro: a train that comes and goes behind the walls of its station, the machine that prints tickets and puts up the board, and
/// the map on it.
/// </summary>
public static class Metros
{
    internal const string SIGN = "Metro sign";

    /// <summary>Half of the train.</summary>
    public const float HALF = 650;

    private const string PASSENGERS = "Metro passengers";
    private const string TRAVELLERS = "Metro travellers";
    private const int BEHIND_THE_WALLS = -100;
    private const float AWAY = -1300;
    private const float DOOR_X = -136;
    private const float DOOR_WAY = 82;
    private const float DOORSTEP = -8;
    private const float HIPS = -80;
    private const float ROOF = -380;
    private const float SLOT = -128; // pixels from the foot of the ticket machine
    private const float PRINTS_FOR = 0.5f; // seconds
    private const float COMES_FOR = 3; // seconds
    private const float DOOR_MOVES_FOR = 0.7f; // seconds
    private const float LEAVES_FOR = 5; // seconds
    // Parts of the time that it leaves for.
    private const float OUT_OF_SIGHT = 0.42f;
    private const float PASSES_FROM = 0.54f;
    // On the sign, which counts five times as fast.
    private const int FIRST_IN = 15;
    private const int NEXT_IN = 60;

    private static readonly float[] _seats = [-541, -411, 139, 269];
    private static readonly float[] _luggage = [-176, -98];

    private static readonly Asset<ShareableRoomTag> _passengers =
        new("Metro/Passengers", () => new ShareableRoomTag { Name = PASSENGERS });

    /// <summary>The train gets new seats, until the shared ones have come; and for good, should their file be lost.</summary>
    private static readonly Fitting _spareSeats = Fitting.Spare(PASSENGERS, AddSeats);

    private static readonly Fitting _travellers = Fitting.Of<MetroTravellers>(TRAVELLERS, (_, _) => { });

    /// <summary>Adds the train and what calls it.</summary>
    /// <param name="stop">Where the middle of the train stops.</param>
    /// <param name="tunnelEnds">The walls begin there, left and right.</param>
    /// <param name="machineX">The ticket machine; the board stands beside it.</param>
    /// <param name="travellers">Who comes with each train.</param>
    public static void AddMetro(
        this Stage room, float stop, (float Left, float Right) tunnelEnds, float machineX, params CastMember[] travellers)
    {
        Piece train = room.Thing("Metro train", AWAY, Board.FLOOR_LINE).BeyondLamps();
        train.Own<SortingGroup>().SortingOrder = BEHIND_THE_WALLS;
        train.Put(TrainBeam, 600, -66).Unmeasured().OfLight(0.7f);
        Piece carriage = train.Thing("Carriage"); // a picture of it goes ahead to the other game
        carriage.Put(TrainBack);
        Piece doorway = carriage.Thing("Doorway");
        doorway.TouchArea(DOOR_X, -180, 190, 340).Pressed().Sounds(Sounds.Station.Doors);
        Piece passengers = carriage.AddPassengers();
        carriage.AddTravellers(travellers);
        Piece driver = carriage.AddDriver();
        ActionTransform opening = doorway.SlidesApart(carriage.Leaf(TrainDoorLeft), carriage.Leaf(TrainDoorRight));
        carriage.Put(TrainFront);
        Piece body = carriage.Thing("Body");
        body.TouchArea(300, -60, 600, 110).Pressed().Wobbles(train).Sounds(Sounds.Station.Horn);

        ActionTransform coming = Motions.Slide(train, Board.Offset(stop - AWAY, 0), COMES_FOR, EaseType.EaseOut);
        ActionTransformCurves leaving = train.Leaves(stop, tunnelEnds);

        Piece machine = room.AddTicketMachine(machineX, 600);
        Piece board = room.Stand("Metro map", machineX + 230, 606);
        board.TouchArea(0, -220, 250, 190).Tapped().Sounds(Sounds.Ui.Open);
        MetroHandler metro = board.Add<MetroHandler>();
        metro.placementCollider = room.Ground.Floor.GetRequiredComponent<PlacementCollider>();
        metro.draggablePosAfterDiscard = new Vector2(Board.Units(stop - HALF), Board.Units(stop + HALF));
        metro.metroCome = coming;
        metro.metroLeave = leaving;
        metro.door = doorway.Clickable;
        metro.metroStationStaticGuid = Fittings.ReferenceTo(SIGN);
        metro.clickable = board.Clickable;
        metro.metroDefaultXPosition = train.Transform.LocalX;
        metro.socketsParent = passengers.Transform;
        metro.ticketMachineClickable = machine.Clickable;
        metro.announcementSound = room.AddSpeaker(stop - 460);

        // Whoever has a ticket need not wait for long.
        machine.TakesTickets(SLOT).Event.WireCall(() => metro.SetTimer(FIRST_IN, decrementOne: false, goToStation: true));

        // Only while it waits: one would touch it through the walls.
        Switch isHere = room.AddSignal(tunnelEnds.Right - 50, doorway).Shows(body).Shows(driver);
        coming.m_transform.ExecuteStarted = new();
        train.When(coming.m_transform.ExecuteStarted).Sounds(Sounds.Vehicle.Metro);
        coming.m_transform.ExecuteEnded = new();
        train.When(coming.m_transform.ExecuteEnded).Sounds(Sounds.Station.Doors).Does(opening.Execute).TurnsOn(isHere);
        leaving.curves.ExecuteStarted = new();
        train.When(leaving.curves.ExecuteStarted).Sounds(Sounds.Station.Departure).TurnsOff(isHere);

        // Nobody has to call it: it comes again and again, and takes whoever likes for a ride.
        train.AfterLoad().TurnsOff(isHere).Event.WireCall(() => metro.SetTimer(FIRST_IN, decrementOne: false, goToStation: true));
        leaving.curves.ExecuteEnded = new();
        train.When(leaving.curves.ExecuteEnded).Event.WireCall(() => metro.SetTimer(NEXT_IN, decrementOne: false, goToStation: true));
    }

    private static Piece AddPassengers(this Piece train)
    {
        Piece place = train.Thing("Passengers").Marked(PASSENGERS);
        place.Add<IntergameRoomTransferHandler>().shareable = _passengers;
        place.AddSeats();
        return place;
    }

    // They are one thing, which each station fetches from the one that had it last.
    private static void AddSeats(this Piece place)
    {
        Piece seats = place.Thing("Seats");
        Shareable shared = seats.Add<Shareable>();
        shared.ShareOptions = ShareableFlags.WriteToSharedFolder;
        shared.shareableTag = _passengers;
        foreach (float x in _seats) seats.Seat(x, HIPS).EndsAbove(HIPS - ROOF);
        foreach (float x in _luggage) seats.Spot(x, DOORSTEP, SocketTagValues.SHELF);
        seats.Footing(DOOR_X, DOORSTEP).EndsAbove(DOORSTEP - ROOF); // for whoever is let go over the open door
    }

    private static void AddTravellers(this Piece train, CastMember[] travellers)
    {
        Piece places = train.Thing("Travellers").Marked(TRAVELLERS).Hidden();
        foreach (CastMember who in travellers) places.Seat(DOOR_X, HIPS).Closed().Person(who);
    }

    // The mole that dug the tunnels.
    private static Piece AddDriver(this Piece train)
    {
        Piece cab = train.Thing("Driver", 462, -160);
        Piece driver = cab.Put(Pictures.Station.Mole).Scaled(1.5f);
        Piece waving = cab.Put(MoleWaving).Scaled(1.5f).Hidden();
        Switch greeting = cab.Switch().Hides(driver).Shows(waving);
        greeting.Lasts(1.5f);
        Piece touch = cab.Thing("Touch");
        touch.TouchArea(0, -70, 150, 170).Pressed().TurnsOn(greeting).Wobbles(cab).Sounds(Sounds.Station.Horn);
        return touch;
    }

    private static Piece Leaf(this Piece train, Picture door) => train.Thing(door.Value.Name).Layers(door);

    private static ActionTransform SlidesApart(this Piece doorway, Piece left, Piece right)
    {
        ActionTransform other = Motions.Slide(right, Board.Offset(DOOR_WAY, 0), DOOR_MOVES_FOR, EaseType.EaseInOut);
        ActionTransform opening = Motions.Slide(doorway, Board.Offset(-DOOR_WAY, 0), DOOR_MOVES_FOR, EaseType.EaseInOut);
        opening.target = left.Transform;
        opening.m_transform.ExecuteStarted = new();
        opening.m_transform.RevertStarted = new();
        doorway.When(opening.m_transform.ExecuteStarted).Does(other.Execute);
        doorway.When(opening.m_transform.RevertStarted).Does(other.Revert).Sounds(Sounds.Door.Sliding);
        doorway.AfterLoad().Does(other.Revert); // the first one has been shut without a word
        return opening;
    }

    // Out to the right, and once more through the station, so that one sees who is in it.
    private static ActionTransformCurves Leaves(this Piece train, float stop, (float Left, float Right) tunnelEnds)
    {
        float way = tunnelEnds.Right + HALF - stop;
        float again = (tunnelEnds.Left - HALF - stop) / way;
        float speed = (1 - again) / (1 - PASSES_FROM);
        return Motions.Travel(train, Board.Offset(stop + way - AWAY, 0), LEAVES_FOR, new AnimationCurve(
            new Keyframe(0, 0), new Keyframe(OUT_OF_SIGHT, 1, 2 / OUT_OF_SIGHT, float.PositiveInfinity),
            new Keyframe(PASSES_FROM, again, 0, speed), new Keyframe(1, 1, speed, 0)));
    }

    private static Piece AddTicketMachine(this Stage room, float x, float y)
    {
        Piece machine = room.Stand("Ticket machine", x, y, shadow: 92).Layers(TicketMachine);
        machine.Shelf(-76, 76, -304);
        Piece tray = machine.Thing("Tray", 0, -60);
        machine.Layers(TicketMachineLip);
        Piece button = machine.Thing("Button", 38, -152).Layers(TicketMachineButtonOff);
        Piece lit = button.Put(TicketMachineButtonOn);

        SimpleSpawner printer = machine.Add<SimpleSpawner>();
        printer.items = [MetroTickets.Template.Value];
        printer.spawnTransform = tray.Transform;
        printer.spawnTimeLimit = 0;
        printer.beginFallAfter = false; // it waits in the tray, and the next comes once it was taken
        printer.destroyAfterSeconds = Supplies.COPIES_LAST;
        Switch printing = machine.Switch().Shows(lit);
        printing.Lasts(PRINTS_FOR).Does(printer.SpawnItem);
        machine.Pressed().Wobbles().Sounds(Sounds.Station.Ticket).TurnsOn(printing).CountsAsTap();
        machine.MoneyPlace(-35, SLOT).Given.Sounds(Sounds.Station.Ticket).TurnsOn(printing);
        return machine;
    }

    private static ActionAudioControl AddSpeaker(this Stage room, float x)
    {
        Piece speaker = room.Thing("Speaker", x, 30).Layers(Speaker);
        Piece waves = speaker.Thing("Waves").Hidden();
        Piece wave = waves.Put(SpeakerSound1);
        ActionAudioControl announcement = speaker.Player(Sounds.Station.Announcement);
        Switch speaking = speaker.Switch().Shows(waves).Flickers(wave, 0.25f, SpeakerSound1, SpeakerSound2);
        speaking.Lasts(2.6f);
        speaker.Pressed().Wobbles().Sounds(Sounds.Station.Announcement).TurnsOn(speaking);
        return announcement;
    }

    /// <summary>It is green while the train waits. A touch sends that off, as one on its door does.</summary>
    private static Switch AddSignal(this Stage room, float x, Piece doorway)
    {
        Piece signal = room.Thing("Signal", x, 330);
        Piece red = signal.Put(SignalRed);
        Piece green = signal.Put(SignalGreen);
        signal.TouchArea(0, -37, 80, 110).Pressed().Wobbles().Sounds(Sounds.Station.Whistle).Does(doorway.Clickable.SimulateTap);
        return signal.Switch().Hides(red).Shows(green);
    }
}
