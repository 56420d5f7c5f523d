using static Content.Pictures.Ballroom;

namespace Content.Castle;

/// <summary>
/// What flies at a ball: three clouds that carry people round the chandelier, and a flock of winged guests that comes down from the
/// ceiling. A button starts and stops both.
/// </summary>
public static class BallFlights
{
    private const int CLOUD_COUNT = 3;
    private const float CLOUD_WIDTH = 130; // pixels that a cloud flies to either side
    private const float CLOUD_RISE = 80; // pixels that a cloud flies up
    private const float GUEST_WIDTH = 56; // pixels that a guest of the flock flies to either side
    private const float GUEST_RISE = 26; // pixels that a guest flies up
    private const float CEILING_HEIGHT = 430; // pixels that the flock comes down by
    private const float ROUND_SECONDS = 9; // of a cloud
    private const float GUEST_ROUND_SECONDS = ROUND_SECONDS / 2; // guests fly smaller rounds
    private const float RETURN_SHARE = 0.2f; // a flier that is called back gets home in this share of a round

    // The names by which the ball finds what it starts and stops. Saved places contain them, so they can't be changed.
    private const string FLYING = "Ball/Flying";
    private const string FLOCK = "Ball/Flock";
    private const string FLY_BUTTON = "Fly button";

    // How far a flier has gone at each time of a round: across from -1 to 1, and up from 0 to 1. Together, the two make a circle that
    // begins at its lowest point.
    private static readonly AnimationCurve _sideways = RoundCurve(angle => MathF.Sin(angle));
    private static readonly AnimationCurve _upAndDown = RoundCurve(angle => (1 - MathF.Cos(angle)) / 2);

    /// <summary>How much of its way home a flier that is called back has behind it, at each time of a round.</summary>
    private static readonly AnimationCurve _wayHome = AnimationCurve.Through((0, 0), (RETURN_SHARE, 1), (1, 1));

    /// <summary>Adds the flock, the clouds round <paramref name="x"/>, and the button.</summary>
    /// <returns>The seats on the clouds, from the left.</returns>
    public static Holder[] AddBallFlights(this Stage room, float x, float buttonX, float buttonY)
    {
        Switch flying = room.AddFlock(x);
        room.AddBallButton(FLY_BUTTON, buttonX, buttonY, flying, FlyButton, FlyButtonPressed, FlyButtonLit);
        return [room.AddCloud(0, x - 270, 370), room.AddCloud(1, x, 378), room.AddCloud(2, x + 270, 370)];
    }

    /// <summary>
    /// Lets the ball start and stop the flock and the clouds. <see cref="BallFloors"/> calls this at each visit, because the ball is never
    /// saved.
    /// </summary>
    internal static void Fit(CorvelleThreeBallroomDance ball, FindableObjects props)
    {
        ball.FlyElementsHolder = props.Find<ActionTransform>(FLOCK);
        ball.FlyActionMovement =
            [.. Enumerable.Range(0, CLOUD_COUNT).Select(index => props.Find<ActionTransformCurves>(CloudMark(index)))];
        ActionGameObjectActivator flying = props.Find<ActionGameObjectActivator>(FLYING);
        ball.OnStartFly.Wire(flying.Execute);
        ball.OnStopFly.Wire(flying.Revert);
        props.Find<Clickable>(FLY_BUTTON).onPointerDown += _ => ball.ToggleCharactersFly();
    }

    /// <summary>The name by which the ball finds a cloud.</summary>
    private static string CloudMark(int index) => $"Ball/Cloud {index + 1}";

    /// <summary>Adds the flock above the ceiling, out of sight.</summary>
    /// <returns>A switch that is on while the flock is down in the room.</returns>
    private static Switch AddFlock(this Stage room, float x)
    {
        // The guests are shown when the ball turns the switch on, and hidden when the flock is back above the ceiling.
        Piece flock = room.AddGroup("Flock", x, -CEILING_HEIGHT).FindableAs(FLOCK);
        Piece guests = flock.AddGroup("Guests").Hidden();
        Switch flying = flock.AddSwitch();
        FindableObjects.MakeFindable(flying.State, FLYING);
        flying.TurnedOn.Shows(guests).Sounds(Sounds.Animal.Wings);

        // The ball executes this to bring the flock down, and reverts it to send the flock back up. It takes the first ActionTransform that
        // the flock's object has, so this must be the first.
        ActionTransform comingDown = Motions.Slide(flock, Board.Offset(0, CEILING_HEIGHT), seconds: 1.4f);
        flock.WhenRevertEnded(comingDown.m_transform).Hides(guests);

        // Pixels from the middle of the flock.
        guests.AddGuest(flying, -370, 230, Sounds.Toy.WhistleUp, FlyRibbon);
        guests.AddGuest(flying, -290, 246, Sounds.Animal.Bird, FlyDove1, FlyDove2);
        guests.AddGuest(flying, -150, 300, Sounds.Magic.Sparkle, FlyHeart1, FlyHeart2);
        guests.AddGuest(flying, 110, 268, Sounds.Bell.Jingle, FlyButterfly1, FlyButterfly2);
        guests.AddGuest(flying, 270, 210, Sounds.ToyMusic.Triangle, FlyNote1, FlyNote2);
        guests.AddGuest(flying, -260, 100, Sounds.Magic.Sparkle, FlyStar);
        guests.AddGuest(flying, 400, 290, Sounds.Animal.Bird, FlyDove1, FlyDove2);
        return flying;
    }

    /// <summary>Adds a guest of the flock, which flies round and round while the switch is on.</summary>
    /// <param name="frames">The pictures of the guest, which take turns while it flies.</param>
    private static void AddGuest(this Piece guests, Switch flying, float x, float y, SoundAsset voice, params Picture[] frames)
    {
        Piece guest = guests.AddGroup(frames[0].Value.Name, x, y);
        Piece picture = guest.Put(frames[0]);
        guest.Pulled().Wobbles().Sounds(voice).Puffs(Puff.Sparkles);
        float firstToTheSide = x > 0 ? GUEST_WIDTH : -GUEST_WIDTH; // away from the middle of the flock
        flying.Runs(guest.FliesRound(firstToTheSide, GUEST_RISE, GUEST_ROUND_SECONDS));
        if (frames.Length > 1) flying.Animates(picture, secondsEach: 0.2f, frames);
    }

    /// <summary>Adds a cloud, which the ball lets fly.</summary>
    /// <returns>The seat on the cloud.</returns>
    private static Holder AddCloud(this Stage room, int index, float x, float y)
    {
        Piece cloud = room.AddGroup($"Cloud {index + 1}", x, y).DrawnAsIfAtY(Board.FLOOR_Y + 20); // in front of the dancers
        Piece flight = cloud.AddPivot("Flight").FindableAs(CloudMark(index));
        flight.FliesRound(CLOUD_WIDTH, CLOUD_RISE, ROUND_SECONDS);
        Piece body = flight.AddGroup("Body").Layers(FlyCloudBack);
        Holder seat = body.AddSeat(0, -18, width: 190).HidesBelow(46);
        body.Layers(FlyCloudFront).WobblesWhenPressed(Sounds.Tap.Cushion);
        return seat;
    }

    /// <summary>Gives a piece an action that flies it round and round until the action is reverted, and then home.</summary>
    /// <param name="width">How many pixels the piece flies to either side. It begins to the left if this is negative.</param>
    /// <param name="rise">How many pixels it flies up.</param>
    private static ActionTransformCurves FliesRound(this Piece flier, float width, float rise, float seconds)
    {
        ActionTransformCurves round = Motions.Travel(flier, Board.Offset(width, -rise), seconds, across: _sideways, up: _upAndDown);
        ActionModuleTransformCurves.Module path = round.GetModule(AnimationType.LocalPosition)!;
        path.separateSets = true; // the way home has a curve of its own, the same for both directions, and so is straight
        path.curveRevert = new() { curveX = _wayHome, curveY = _wayHome };

        flier.WhenEnded(round.curves).Does(round.Execute); // the end of each round begins the next
        return round;
    }

    /// <summary>A curve over one round, from the value that each angle of the circle has, in radians.</summary>
    private static AnimationCurve RoundCurve(Func<float, float> valueAt)
    {
        const int POINTS = 16;
        var points = new (float Time, float Value)[POINTS + 1];
        for (int i = 0; i <= POINTS; i++)
        {
            float angle = i % POINTS * 2 * MathF.PI / POINTS; // the last point is exactly the first
            points[i] = ((float)i / POINTS, valueAt(angle));
        }
        return AnimationCurve.Through(points);
    }
}
