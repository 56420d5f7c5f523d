using static Content.Pictures.Ballroom;
using static Framework.Extensions.DanceMove;

namespace Content.Castle;

/// <summary>
/// The dance floor of a ball. One button lets everybody waltz there for a while, and another starts <see cref="BallFlights"/>. The
/// component <see cref="CorvelleThreeBallroomDance"/> runs the ball.
/// </summary>
public static class BallFloors
{
    private const float PLACE_SPACING = 124; // pixels
    private const float PLACE_STEP = 4; // pixels: each place is lower than the one to its right, so that a dancer hides only one neighbour

    private const float BEAT_SECONDS = (float)Sounds.Ballroom.BEAT_SECONDS;
    private const float MOVE_SECONDS = 1.5f * BEAT_SECONDS; // half a bar of the waltz, which has three beats
    private const int MOVE_COUNT = 8; // of a waltz, which begins anew until the dance is over

    // The names by which ConnectBall finds the parts. PlaceMark returns those of the places. Saved places contain them, so they can't be
    // changed.
    private const string BALL = "Ball floor";
    private const string DANCING = "Ball/Dancing"; // the switch that is on during a dance
    private const string DANCE_BUTTON = "Dance button";

    /// <summary>
    /// The indices of all places, which are counted from the left, in the order in which they fill up: every second one first, so that the
    /// dancers have room for their arms.
    /// </summary>
    private static readonly int[] _fillingOrder = [1, 3, 5, 4, 2, 0];

    // The component that runs the ball isn't saved. The game finds this field by its type, and adds the component at each visit.
    private static readonly Fitting _ball = Fitting.AtEachVisit<CorvelleThreeBallroomDance>(BALL, ConnectBall);

    /// <summary>Adds the floor, and the button that starts the dance.</summary>
    /// <returns>A switch that is on while people dance, and their places from the left.</returns>
    public static (Switch Dancing, Holder[] Places) AddBallFloor(this Stage room, float x, float y)
    {
        Piece floor = room.AddGroup(BALL, x, y).FindableAs(BALL);
        floor.Put(FloorRosette).Scaled(0.88f, 1);
        floor.TouchArea(0, 0, width: 800, height: 90).Pressed().PlaysNextSound(Sounds.ToyMusic.PianoKeys).Puffs(Puff.Notes, 0, -20);
        Switch dancing = floor.AddSwitch().Loops(Sounds.Ballroom.Waltz).Streams(Puff.Sparkles, 0, -420, perSecond: 1);
        FindableObjects.MakeFindable(dancing.State, DANCING);
        dancing.TurnedOff.Sounds(Sounds.Body.Applause).Puffs(Puff.Confetti, 0, -380);

        Holder[] places = room.AddPlaces(dancing, x, y);
        floor.AddWaltz(dancing, places);
        room.AddBallButton(DANCE_BUTTON, x - 430, y + 26, dancing, DanceButton, DanceButtonPressed, DanceButtonLit);
        return (dancing, places);
    }

    /// <summary>Adds a button on a stand.</summary>
    /// <param name="running">Is on during the dance or the flight that the button starts. The button shines meanwhile.</param>
    internal static void AddBallButton(
        this Stage room, string name, float x, float y, Switch running, Picture up, Picture down, Picture lit)
    {
        Piece stand = room.AddFurniture("Button stand", x, y, shadowRadius: 60).Layers(ButtonStand);
        Piece button = stand.AddGroup(name, 0, -150).FindableAs(name).Layers(up);
        Piece shining = button.Put(lit).Glowing();
        button.Pressed().Wobbles().ShowsBriefly(button.Put(down), seconds: 0.25f).Sounds(Sounds.Switch.Button);
        running.Shows(shining);
    }

    private static void ConnectBall(CorvelleThreeBallroomDance ball, FindableObjects props)
    {
        // People from all other places of the room come to the places on the floor.
        ball.CharacterSockets = [.. _fillingOrder.Select(place => props.Find<Socket>(PlaceMark(place)))];
        ball.chairSockets = [.. PlacesForPeople(props).Except(ball.CharacterSockets)];
        ball.StartDanceMachineAction = [props.Find<ActionGameObjectActivator>(DANCING)];
        props.Find<Clickable>(DANCE_BUTTON).onPointerDown += _ => ball.StartDance();
        BallFlights.Fit(ball, props);
        Sounds.Ballroom.Waltz.Value.Prepare(); // otherwise the first bars would be silent
    }

    /// <summary>Returns the name by which a place on the floor is found.</summary>
    private static string PlaceMark(int index) => $"Ball/Place {index + 1}";

    /// <summary>Finds all seats and standing places of the room, also those on clouds and behind tables.</summary>
    private static List<Socket> PlacesForPeople(FindableObjects props)
    {
        SocketTag?[] tags = [SocketTagValues.AREA_CHARACTER_SITTING, SocketTagValues.AREA_CHARACTER_STANDING];
        List<Socket> places = [];
        props.ForEach<Socket>(socket =>
        {
            if (socket.HasTag(tags)) places.Add(socket);
        });
        return places;
    }

    /// <summary>Adds a row of places for dancers, whose middle is at this position.</summary>
    private static Holder[] AddPlaces(this Stage room, Switch dancing, float x, float y)
    {
        var places = new Holder[_fillingOrder.Length];
        float firstX = x - (places.Length - 1) / 2f * PLACE_SPACING;
        for (int i = 0; i < places.Length; i++)
        {
            float placeY = y + (places.Length - i) * PLACE_STEP; // y counts downwards
            places[i] = room.AddPlace(dancing, PlaceMark(i), firstX + i * PLACE_SPACING, placeY);
        }
        return places;
    }

    private static Holder AddPlace(this Stage room, Switch dancing, string mark, float x, float y)
    {
        Piece star = room.AddGroup("Dance place", x, y).Layers(DancePlace);
        Piece litStar = star.Put(DancePlaceLit);
        Piece dancer = room.AddFurniture("Dancer", x, y);
        dancing.Rocks(dancer, degrees: 4, BEAT_SECONDS); // also for dolls, which have no dance moves as people do

        // The zone is less high than that of other places: whoever is held over a cloud by the head is meant for the cloud.
        Holder place = new Holder(dancer.AddGroup("Standing place"), Board.Box(0, -45, width: 170, height: 210))
            .TakesOnly(SocketTagValues.AREA_CHARACTER_STANDING, SocketTagValues.AREA_PET_SITTING).RequiresExactAim().HoldsByTheFoot();
        place.FindableAs(mark);
        place.TurnsOnWhileFull(star.AddSwitch().Shows(litStar));
        return place;
    }

    /// <summary>
    /// Lets everybody on the places waltz while the switch is on. With the last move, all of them spin about, and the waltz begins anew.
    /// </summary>
    private static void AddWaltz(this Piece floor, Switch dancing, Holder[] places)
    {
        var dancers = new CharacterDanceMoves[places.Length];
        for (int i = 0; i < places.Length; i++) dancers[i] = places[i].AddDancer(dancing);

        EventSequencer waltz = floor.Add<EventSequencer>();
        waltz.endBehaviour = EventSequencer.EndBehaviour.RewindAndPlay;
        for (int move = 0; move < MOVE_COUNT; move++)
        {
            Moment moveBegins = floor.When(waltz.AddStep(endDelay: MOVE_SECONDS));
            for (int i = 0; i < dancers.Length; i++) LetMove(dancers[i], isSecondOfPair: i % 2 == 1, move, moveBegins);
            bool isLast = move == MOVE_COUNT - 1;
            if (isLast) SpinAll(places, moveBegins);
        }

        dancing.TurnedOn.Does(waltz.RewindAndPlay);
        dancing.TurnedOff.Does(waltz.RewindAndStop);
    }

    /// <summary>Makes all dancers grow narrow and wide again, which looks as if they spun about.</summary>
    private static void SpinAll(Holder[] places, Moment spinBegins)
    {
        foreach (Holder place in places) spinBegins.Flaps(place);
    }

    /// <summary>Lets whoever is on this place dance while the switch is on.</summary>
    private static CharacterDanceMoves AddDancer(this Holder place, Switch dancing)
    {
        CharacterDanceMoves dancer = place.Add<CharacterDanceMoves>();
        dancer.characterSocket = place.Socket;
        dancer.moveCoolDown = 0; // the waltz itself sets the time between two moves
        dancer.maxDistanceToDanceOnX = 0.2f; // units to either side, so that neighbours don't collide

        // The raised hand is two moves away from the lowered one, on which LetMove relies.
        dancer.danceMovesArray =
        [
            NewMove(RightHandMove.Middle, SocketMove.MoveLeftRight),
            NewMove(RightHandMove.Up, SocketMove.BodyShake),
            NewMove(RightHandMove.Middle, SocketMove.MoveLeftRight),
            NewMove(RightHandMove.Down, SocketMove.BodyShake),
        ];
        dancing.TurnedOn.Does(dancer.StartDancing);
        dancing.TurnedOff.Does(dancer.StopDancing);
        return dancer;
    }

    /// <summary>
    /// Lets a dancer make the next of their moves. Neighbours are two moves apart, so that one's hand is up while the other's is down.
    /// </summary>
    /// <param name="move">The index of the move in the waltz, which is longer than the list of moves.</param>
    private static void LetMove(CharacterDanceMoves dancer, bool isSecondOfPair, int move, Moment moveBegins)
    {
        int movesAhead = isSecondOfPair ? 2 : 0;
        int index = (move + movesAhead) % dancer.danceMovesArray.Length;
        moveBegins.Event.WireCall(() => dancer.PlayMoveByIndex(index));
    }

    private static DanceMove NewMove(RightHandMove hand, SocketMove body) =>
        new() { danceMovesDuration = MOVE_SECONDS, rightHandMove = hand, leftHandMove = LeftHandMove.Down, socketMove = body };
}
