using static Content.Pictures.Ballroom;
using static Framework.Extensions.DanceMove;

namespace Content.Castle;

/// <summary>A floor on which everybody waltzes at the touch of a button. Another button lets fly whatever can.</summary>
public static class BallFloors
{
    // Two moves a bar.
    private const int PLACES = 6;
    private const int MOVES = 8;
    private const float APART = 124;
    private const float STEP_BACK = 4;
    private const float A_MOVE = (float)Sounds.Ball.BEAT * 3 / 2;
    private const string BALL = "Ball floor";
    private const string DANCING = "Ball/Dancing";
    private const string DANCE_BUTTON = "Dance button";

    private static readonly int[] _fillsUp = [1, 3, 5, 4, 2, 0]; // three have room for their arms

    private static readonly Fitting _ball = Fitting.Of<CorvelleThreeBallroomDance>(BALL, (ball, props) =>
    {
        ball.CharacterSockets = [.. _fillsUp.Select(place => props.Find<Socket>(Place(place)))];
        ball.chairSockets = [.. PlacesForPeople(props).Except(ball.CharacterSockets)];
        ball.StartDanceMachineAction = [props.Find<ActionGameObjectActivator>(DANCING)];
        props.Find<Clickable>(DANCE_BUTTON).onPointerDown += _ => ball.StartDance();
        BallFlights.Fit(ball, props);
        Sounds.Ball.Waltz.Value.Prepare(); // or they would dance the first bars in silence
    });

    /// <summary>Adds it by its middle, and gives what is on while they dance, and their places.</summary>
    public static (Switch Dancing, Holder[] Places) AddBallFloor(this Stage room, float x, float y)
    {
        Piece floor = room.Thing(BALL, x, y).Marked(BALL);
        floor.Put(FloorRosette).Scaled(0.88f, 1);
        floor.TouchArea(0, 0, 800, 90).Pressed().SoundsInTurn(Sounds.Play.PianoKeys).Puffs(Puff.Notes, 0, -20);
        Switch dancing = floor.Switch().Loops(Sounds.Ball.Waltz).Streams(Puff.Sparkles, 0, -420, perSecond: 1);
        Fittings.Mark(dancing.State, DANCING);
        dancing.TurnedOff.Sounds(Sounds.Body.Clap).Puffs(Puff.Confetti, 0, -380);

        // Each hides a little of only one neighbour, who stands behind the arm that hangs down.
        Holder[] places = [.. Enumerable.Range(0, PLACES).Select(place =>
            room.AddPlace(dancing, Place(place), x + (place - (PLACES - 1) / 2f) * APART, y + (PLACES - place) * STEP_BACK))];
        floor.LeadsThrough(dancing, places);
        room.AddBallButton(DANCE_BUTTON, x - 430, y + 26, dancing, DanceButton, DanceButtonPressed, DanceButtonLit);
        return (dancing, places);
    }

    /// <summary>Adds a button on a stand, which shines while that is on.</summary>
    internal static void AddBallButton(
        this Stage room, string name, float x, float y, Switch machine, Picture up, Picture down, Picture lit)
    {
        Piece stand = room.Stand("Button stand", x, y, shadow: 60).Layers(ButtonStand);
        Piece button = stand.Thing(name, 0, -150).Marked(name).Layers(up);
        Piece shining = button.Put(lit).Glowing();
        button.Pressed().Wobbles().Flashes(button.Put(down), seconds: 0.25f).Sounds(Sounds.Switch.Button);
        machine.Shows(shining);
    }

    private static string Place(int place) => $"Ball/Place {place + 1}";

    /// <summary>All seats and standing places, also on clouds and behind tables.</summary>
    private static List<Socket> PlacesForPeople(Fittings props)
    {
        SocketTag?[] tags = [SocketTagValues.AREA_CHARACTER_SITTING, SocketTagValues.AREA_CHARACTER_STANDING];
        List<Socket> places = [];
        props.ForEach<Socket>(socket =>
        {
            if (socket.HasTag(tags)) places.Add(socket);
        });
        return places;
    }

    private static Holder AddPlace(this Stage room, Switch dancing, string mark, float x, float y)
    {
        Piece star = room.Thing("Dance place", x, y).Layers(DancePlace);
        Piece lit = star.Put(DancePlaceLit);
        Piece dancer = room.Stand("Dancer", x, y);
        dancing.Rocks(dancer, degrees: 4, (float)Sounds.Ball.BEAT); // dolls have no steps of their own

        // Lower than others: whoever is held by the head over a cloud is meant for that.
        Holder place = new Holder(dancer.Thing("Standing place"), Board.Box(0, -45, 170, 210))
            .Taking(SocketTagValues.AREA_CHARACTER_STANDING, SocketTagValues.AREA_PET_SITTING).Choosy().ByTheFoot();
        place.Marked(mark);
        place.Works(star.Switch().Shows(lit));
        return place;
    }

    /// <summary>Everybody makes the moves of a waltz, neighbours in turn, and at last all spin round.</summary>
    private static void LeadsThrough(this Piece floor, Switch dancing, Holder[] places)
    {
        CharacterDanceMoves[] dancers = [.. places.Select(place => place.Add<CharacterDanceMoves>())];
        foreach ((int i, CharacterDanceMoves dancer) in dancers.Index())
        {
            dancer.characterSocket = places[i].Socket;
            dancer.moveCoolDown = 0;
            dancer.maxDistanceToDanceOnX = 0.2f;
            dancer.danceMovesArray =
            [
                Move(RightHandMove.Middle, SocketMove.MoveLeftRight),
                Move(RightHandMove.Up, SocketMove.BodyShake),
                Move(RightHandMove.Middle, SocketMove.MoveLeftRight),
                Move(RightHandMove.Down, SocketMove.BodyShake),
            ];
            dancing.TurnedOn.Does(dancer.StartDancing);
            dancing.TurnedOff.Does(dancer.StopDancing);
        }

        EventSequencer waltz = floor.Add<EventSequencer>();
        waltz.endBehaviour = EventSequencer.EndBehaviour.RewindAndPlay;
        for (int step = 0; step < MOVES; step++)
        {
            Moment next = floor.When(waltz.AddStep(endDelay: A_MOVE));
            foreach ((int i, CharacterDanceMoves dancer) in dancers.Index())
            {
                int move = (step + 2 * (i % 2)) % dancer.danceMovesArray.Length;
                next.Event.WireCall(() => dancer.PlayMoveByIndex(move));
            }
            if (step != MOVES - 1) continue;
            foreach (Holder place in places) next.Flaps(place);
        }
        dancing.TurnedOn.Does(waltz.RewindAndPlay);
        dancing.TurnedOff.Does(waltz.RewindAndStop);
    }

    private static DanceMove Move(RightHandMove hand, SocketMove body) =>
        new() { danceMovesDuration = A_MOVE, rightHandMove = hand, leftHandMove = LeftHandMove.Down, socketMove = body };
}
