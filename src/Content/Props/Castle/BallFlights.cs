using static Content.Pictures.Ballroom;

namespace Content.Castle;

/// <summary>Clouds with wings, which take people for a flight round the chandelier, and a flock that comes down to them.</summary>
public static class BallFlights
{
    private const int CLOUDS = 3;
    private const float A_ROUND = 9; // seconds
    private const float LANDS_IN = 0.2f; // of a round
    private const float CEILING = 430; // pixels
    private const float WIDTH = 56; // pixels
    private const float HEIGHT = 26; // pixels
    private const float HIGHEST = 80; // pixels
    private const string FLYING = "Ball/Flying";
    private const string FLOCK = "Ball/Flock";
    private const string FLY_BUTTON = "Fly button";

    private static readonly AnimationCurve _toAndFro = AnimationCurve.Through([.. Round(turn => MathF.Sin(turn))]);
    private static readonly AnimationCurve _upAndDown = AnimationCurve.Through([.. Round(turn => (1 - MathF.Cos(turn)) / 2)]);
    private static readonly AnimationCurve _home = AnimationCurve.Through((0, 0), (LANDS_IN, 1), (1, 1));

    /// <summary>Adds the clouds by the point above which they hover, and the button.</summary>
    public static Holder[] AddBallFlights(this Stage room, float x, float buttonX, float buttonY)
    {
        Piece air = room.Thing("Flock", x, -CEILING).Marked(FLOCK);
        Piece flock = air.Thing("Guests").Hidden();
        Switch flying = air.Switch();
        Fittings.Mark(flying.State, FLYING);
        flying.TurnedOn.Shows(flock).Sounds(Sounds.Animal.Wings);
        ActionTransform comingDown = Motions.Slide(air, Board.Offset(0, CEILING), seconds: 1.4f);
        air.When(comingDown.m_transform.RevertEnded ??= new()).Hides(flock);

        flock.AddGuest(flying, -370, 230, Sounds.Toy.WhistleUp, FlyRibbon);
        flock.AddGuest(flying, -290, 246, Sounds.Animal.Bird, FlyDove1, FlyDove2);
        flock.AddGuest(flying, -150, 300, Sounds.Magic.Sparkle, FlyHeart1, FlyHeart2);
        flock.AddGuest(flying, 110, 268, Sounds.Bell.Jingle, FlyButterfly1, FlyButterfly2);
        flock.AddGuest(flying, 270, 210, Sounds.Play.Triangle, FlyNote1, FlyNote2);
        flock.AddGuest(flying, -260, 100, Sounds.Magic.Sparkle, FlyStar);
        flock.AddGuest(flying, 400, 290, Sounds.Animal.Bird, FlyDove1, FlyDove2);

        room.AddBallButton(FLY_BUTTON, buttonX, buttonY, flying, FlyButton, FlyButtonPressed, FlyButtonLit);
        return [room.AddCloud(0, x - 270, 370, 130), room.AddCloud(1, x, 378, 130), room.AddCloud(2, x + 270, 370, 130)];
    }

    internal static void Fit(CorvelleThreeBallroomDance ball, Fittings props)
    {
        ball.FlyElementsHolder = props.Find<ActionTransform>(FLOCK);
        ball.FlyActionMovement = [.. Enumerable.Range(0, CLOUDS).Select(cloud => props.Find<ActionTransformCurves>(Cloud(cloud)))];
        ActionGameObjectActivator flying = props.Find<ActionGameObjectActivator>(FLYING);
        ball.OnStartFly.Wire(flying.Execute);
        ball.OnStopFly.Wire(flying.Revert);
        props.Find<Clickable>(FLY_BUTTON).onPointerDown += _ => ball.ToggleCharactersFly();
    }

    private static string Cloud(int cloud) => $"Ball/Cloud {cloud + 1}";

    private static IEnumerable<(float Time, float Value)> Round(Func<float, float> height)
    {
        const int POINTS = 16;
        for (int i = 0; i <= POINTS; i++) yield return ((float)i / POINTS, height(i % POINTS * 2 * MathF.PI / POINTS));
    }

    private static void AddGuest(this Piece flock, Switch flying, float x, float y, SoundAsset says, params Picture[] beats)
    {
        Piece guest = flock.Thing(beats[0].Value.Name, x, y);
        Piece picture = guest.Put(beats[0]);
        guest.Pulled().Wobbles().Sounds(says).Puffs(Puff.Sparkles);
        flying.Runs(guest.FliesRound(x > 0 ? WIDTH : -WIDTH, HEIGHT, A_ROUND / 2));
        if (beats.Length > 1) flying.Flickers(picture, secondsEach: 0.2f, beats);
    }

    private static Holder AddCloud(this Stage room, int number, float x, float y, float width)
    {
        Piece cloud = room.Thing($"Cloud {number + 1}", x, y).AtDepth(Board.FLOOR_LINE + 20);
        Piece flight = cloud.Joint("Flight").Marked(Cloud(number));
        flight.FliesRound(width, HIGHEST, A_ROUND);
        Piece body = flight.Thing("Body").Layers(FlyCloudBack);
        Holder seat = body.Seat(0, -18, width: 190).EndsBelow(46);
        body.Layers(FlyCloudFront).Answers(Sounds.Tap.Cushion);
        return seat;
    }

    /// <summary>Round after round, until it is told to come home.</summary>
    private static ActionTransformCurves FliesRound(this Piece flier, float width, float height, float seconds)
    {
        ActionTransformCurves round = Motions.Travel(flier, Board.Offset(width, -height), seconds, _toAndFro, _upAndDown);
        ActionModuleTransformCurves.Module way = round.GetModule(AnimationType.LocalPosition)!;
        way.separateSets = true;
        way.curveRevert = new() { curveX = _home, curveY = _home };
        (round.curves.ExecuteEnded ??= new()).Wire(round.Execute);
        return round;
    }
}
