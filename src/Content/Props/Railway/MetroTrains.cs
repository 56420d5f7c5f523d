using static Content.Pictures.Station;

namespace Content.Railway;

/// <summary>
/// The train of a <see cref="Metros">metro</see>, with its driver, its passengers, and the people who live on it. Between its visits, the
/// train is hidden behind the walls beside the platform.
/// </summary>
internal static class MetroTrains
{
    public const float HALF_LENGTH = 650; // pixels

    // Names by which the game finds parts of the train at each visit.
    private const string PASSENGERS = "Metro passengers";
    private const string TRAVELLERS = "Metro travellers";

    private const int BEHIND_THE_WALLS = -100; // sorting order

    // Positions on the train, in pixels from the middle of its lower edge.
    private const float DOOR_X = -136;
    private const float DOORSTEP_Y = -8;
    private const float SEAT_Y = -80;
    private const float ROOF_Y = -380;

    private const float RESTING_X = -1300; // pixels: where the middle of the train is between its visits, left of the room
    private const float DOOR_SLIDE = 82; // pixels by which each half of the door moves
    private const float DOOR_SECONDS = 0.7f;
    private const float ARRIVAL_SECONDS = 3;
    private const float DEPARTURE_SECONDS = 5;

    // The x of each seat, and of each place for luggage on the floor.
    private static readonly float[] _seats = [-541, -411, 139, 269];
    private static readonly float[] _luggagePlaces = [-176, -98];

    private static readonly Asset<ShareableRoomTag> _passengers =
        new("Metro/Passengers", () => new ShareableRoomTag { Name = PASSENGERS });

    // The game finds these two fields by itself.
    private static readonly Fitting _spareSeats = Fitting.FillWhenEmpty(PASSENGERS, AddSeats); // see AddPassengers
    private static readonly Fitting _travellers =
        Fitting.AtEachVisit<MetroTravellers>(TRAVELLERS, (_, _) => { }); // brings the travellers, and needs no settings

    /// <summary>Adds the train where it waits out of sight.</summary>
    public static MetroTrain AddTrain(this Stage room, CastMember[] travellers)
    {
        Piece root = room.AddGroup("Metro train", RESTING_X, Board.FLOOR_Y).IgnoredByLamps();
        root.GetOrAdd<SortingGroup>().SortingOrder = BEHIND_THE_WALLS;
        root.Put(TrainBeam, 600, -66).IgnoredByFingers().MadeOfLight(strength: 0.7f); // of the headlight, near the right end

        // The parts of the carriage are drawn in this order, from back to front. Before a ride to another game, that game gets a picture of
        // them.
        Piece carriage = root.AddGroup("Carriage");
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
        return new MetroTrain(root, doorway, opening, passengers, driver, body);
    }

    /// <summary>Adds the movement of the train to the platform.</summary>
    /// <param name="stop">The x at which the middle of the train stops.</param>
    public static ActionTransform AddArrival(this Piece train, float stop) =>
        Motions.Slide(train, Board.Offset(stop - RESTING_X, 0), ARRIVAL_SECONDS, EaseType.EaseOut);

    /// <summary>
    /// Adds the departure. The train leaves to the right, behind the wall. Then it passes through the station once more from the left, so
    /// that the child sees who sits in it.
    /// </summary>
    /// <param name="stop">The x at which the middle of the train has stopped.</param>
    /// <param name="tunnelEnds">The x of the two walls between which the rails can be seen.</param>
    public static ActionTransformCurves AddDeparture(this Piece train, float stop, (float Left, float Right) tunnelEnds)
    {
        // Shares of the departure's time: when the train has disappeared, and when it comes back from the left.
        const float GONE_AT = 0.42f;
        const float PASSES_FROM = 0.54f;

        const float JUMP = float.PositiveInfinity; // a slope that keeps the value until the next key

        // Where the middle of the train is when the train is hidden behind either wall.
        float hiddenLeftX = tunnelEnds.Left - HALF_LENGTH;
        float hiddenRightX = tunnelEnds.Right + HALF_LENGTH;

        // The curve tells where the train is at each time: 0 is where it begins to move, which is its stop, and 1 is behind the right wall.
        float behindLeftWall = (hiddenLeftX - stop) / (hiddenRightX - stop);
        float passSpeed = (1 - behindLeftWall) / (1 - PASSES_FROM);
        float finalSpeed = 2 / GONE_AT; // of a train that starts from rest and speeds up evenly
        var starts = new Keyframe(0, 0);
        var isGone = new Keyframe(GONE_AT, 1, finalSpeed, JUMP);
        var comesBack = new Keyframe(PASSES_FROM, behindLeftWall, 0, passSpeed);
        var isGoneAgain = new Keyframe(1, 1, passSpeed, 0);
        var path = new AnimationCurve(starts, isGone, comesBack, isGoneAgain);

        // The end of the way is given from where the train is now, while the place is built. That isn't at the stop.
        return Motions.Travel(train, Board.Offset(hiddenRightX - RESTING_X, 0), DEPARTURE_SECONDS, path);
    }

    /// <summary>
    /// Adds the part with the seats. All stations share the seats and whoever is in them. They have a file of their own, which each station
    /// loads when the child comes there. Until then, and for good if the file is lost, the train has new seats.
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

    /// <summary>
    /// Adds the action that opens the door, and shuts it on a revert. <see cref="MetroHandler"/> expects a single action on the doorway. So
    /// that one moves the left half, and the right half follows it.
    /// </summary>
    private static ActionTransform SlidesApart(this Piece doorway, Piece left, Piece right)
    {
        ActionTransform rightHalf = Motions.Slide(right, Board.Offset(DOOR_SLIDE, 0), DOOR_SECONDS, EaseType.EaseInOut);
        ActionTransform opening = Motions.Slide(doorway, Board.Offset(-DOOR_SLIDE, 0), DOOR_SECONDS, EaseType.EaseInOut);
        opening.target = left.Transform;
        doorway.WhenStarted(opening.m_transform).Does(rightHalf.Execute);
        doorway.WhenRevertStarted(opening.m_transform).Does(rightHalf.Revert).Sounds(Sounds.Door.Sliding);
        doorway.AfterLoad().Does(rightHalf.Revert); // after a load, MetroHandler shuts the left half without raising these events
        return opening;
    }
}

/// <summary>The parts of the train that other parts of the station need.</summary>
/// <param name="Root">The whole train, which moves in and out.</param>
/// <param name="Doorway">Takes touches on the door.</param>
/// <param name="Opening">Opens the door, and shuts it on a revert.</param>
/// <param name="Passengers">The part with the shared seats.</param>
/// <param name="Driver">Takes touches on the driver.</param>
/// <param name="Body">Takes touches on the train itself.</param>
internal sealed record MetroTrain(Piece Root, Piece Doorway, ActionTransform Opening, Piece Passengers, Piece Driver, Piece Body);
