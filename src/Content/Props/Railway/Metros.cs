using Content.Castle;

namespace Content.Railway;

/// <summary>
/// A metro station: a <see cref="MetroTrains">train</see> that comes and goes by itself, the machine that prints tickets, and the board
/// that opens the map. <see cref="MetroHandler"/> decides when the train comes and where it goes.
/// </summary>
public static class Metros
{
    /// <summary>The name by which the metro finds its <see cref="MetroSigns">sign</see>.</summary>
    internal const string SIGN = "Metro sign";

    /// <summary>How many pixels the board that opens the map stands to the right of the ticket machine.</summary>
    internal const float BOARD_DISTANCE = 230;

    private const int SECONDS_TO_CALLED_TRAIN = 3;
    private const int SECONDS_BETWEEN_TRAINS = 12;
    private const int COUNTS_PER_SECOND = 5; // by which the sign counts down to a train

    /// <summary>Adds the train, the ticket machine, the board and the signal.</summary>
    /// <param name="stop">The x at which the middle of the train stops.</param>
    /// <param name="tunnelEnds">The x of the two walls between which the rails can be seen.</param>
    /// <param name="machineX">The x of the ticket machine. The board stands to its right.</param>
    /// <param name="travellers">People who live on the metro, and come with its trains.</param>
    public static void AddMetro(
        this Stage room, float stop, (float Left, float Right) tunnelEnds, float machineX, params CastMember[] travellers)
    {
        MetroTrain train = room.AddTrain(travellers);
        ActionTransform arrival = train.Root.AddArrival(stop);
        ActionTransformCurves departure = train.Root.AddDeparture(stop, tunnelEnds);
        Piece ticketMachine = room.AddTicketMachine(machineX, 600);
        Piece board = room.AddFurniture("Metro map", machineX + BOARD_DISTANCE, 606); // in front of its picture, which MetroSigns adds
        board.TouchArea(0, -220, width: 250, height: 190).Tapped().Sounds(Sounds.Ui.Open);

        MetroHandler metro = board.Add<MetroHandler>();
        metro.metroCome = arrival;
        metro.metroLeave = departure;
        metro.door = train.Doorway.Clickable;
        metro.metroStationStaticGuid = FindableObjects.ReferenceTo(SIGN);
        metro.clickable = board.Clickable;
        metro.metroDefaultXPosition = train.Root.Transform.LocalX; // where the train is now, and waits out of sight between its visits
        metro.socketsParent = train.Passengers.Transform;
        metro.ticketMachineClickable = ticketMachine.Clickable;
        metro.announcementSound = room.AddSpeaker(stop - 460);

        // Passengers get out onto the platform, within the length of the train.
        metro.placementCollider = room.Ground.Floor.GetRequiredComponent<PlacementCollider>();
        float trainLeft = Board.Units(stop - MetroTrains.HALF_LENGTH);
        float trainRight = Board.Units(stop + MetroTrains.HALF_LENGTH);
        metro.draggablePosAfterDiscard = new Vector2(trainLeft, trainRight);

        ticketMachine.TakesTickets(MetroPlatforms.TICKET_SLOT_Y).CallsTrain(metro, SECONDS_TO_CALLED_TRAIN);

        // The switch of the signal is on while the train waits at the platform. At other times, the train may be behind the walls, and
        // fingers would touch its areas through them.
        Switch isHere = room.AddSignal(tunnelEnds.Right - 50, train.Doorway);
        isHere.Shows(train.Body).Shows(train.Driver);
        train.ConnectTimetable(metro, arrival, departure, isHere);
    }

    /// <summary>Makes trains come again and again, even if nobody buys a ticket. Door, signal and sounds follow each train.</summary>
    /// <param name="isHere">On while the train waits at the platform.</param>
    private static void ConnectTimetable(
        this MetroTrain train, MetroHandler metro, ActionTransform arrival, ActionTransformCurves departure, Switch isHere)
    {
        Piece root = train.Root;
        root.WhenStarted(arrival.m_transform).Sounds(Sounds.Vehicle.Metro);
        root.WhenEnded(arrival.m_transform).Sounds(Sounds.Station.Doors).Does(train.Opening.Execute).TurnsOn(isHere);
        root.WhenStarted(departure.curves).Sounds(Sounds.Station.Departure).TurnsOff(isHere);
        root.AfterLoad().TurnsOff(isHere).CallsTrain(metro, SECONDS_TO_CALLED_TRAIN);
        root.WhenEnded(departure.curves).CallsTrain(metro, SECONDS_BETWEEN_TRAINS);
    }

    /// <summary>Makes the sign count down to a train that then comes.</summary>
    private static void CallsTrain(this Moment moment, MetroHandler metro, int seconds)
    {
        int countdown = seconds * COUNTS_PER_SECOND;
        moment.Event.WireCall(() => metro.SetTimer(countdown, decrementOne: false, goToStation: true));
    }
}
