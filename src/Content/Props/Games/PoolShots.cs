using static Content.Games.PoolRun;

namespace Content.Games;

/// <summary>
/// The shots of the pool table, each a few strokes that clear it. Where the white ball falls in as well, a mouse brings it back,
/// or keeps it if it was the last.
/// </summary>
internal static class PoolShots
{
    public const string MOUSE = "Mouse";
    public const int BALL_COUNT = 7; // with the white one, which comes first

    private const string RACKED = "Racked";
    private const float CUE_GAP = 20; // pixels between the white ball's middle and the cue
    private const float LEAST_BETWEEN_KNOCKS = 0.07f; // seconds
    private const float FALLS_FOR = 0.12f;
    private const float VANISHES_IN = 0.1f;
    private const float SORTS_EVERY = 0.1f;
    private const float MOUSE_COMES_AFTER = 0.4f;
    private const float MOUSE_GROWS_IN = 0.25f;
    private const float MOUSE_STAYS_FOR = 1.2f;
    private const float THROW = 0.6f;
    private const float THROW_HEIGHT = 70;
    private const float LOOK_AT_EMPTY_TABLE = 0.8f;

    /// <summary>What each stroke aims at, and how hard: tried out until all balls fall.</summary>
    private static readonly (Vector2 Aim, float Speed)[][] _strokes =
    [
        [(new(97, 63), 600), (new(18, 31), 550), (new(181, 42), 550)],
        [(new(86, 44), 650), (new(259, 31), 550), (new(318, 39), 550)],
        [(new(96, 64), 700), (new(48, 31), 450), (new(187, 18), 550)],
    ];

    // On the screen, from the table's foot.
    private static readonly Vector2[] _pockets =
        [new(-173, -248), new(173, -248), new(0, -252), new(-193, -117), new(193, -117), new(0, -113)];

    private static readonly Vector2[] _rack =
        [new(258, 60), new(96, 56), new(71, 41), new(71, 71), new(46, 26), new(46, 56), new(46, 86)];

    public static readonly Asset<AnimatorController> Controller = new("Animations/Pool", () =>
    {
        var controller = new AnimatorController();
        AnimatorState racked = controller.AddState(LayOut());
        foreach ((int shot, PoolRun[] runs) in Runs.Index())
        {
            for (int stroke = 0; stroke < runs.Length; stroke++)
            {
                AnimatorState state = controller.AddTriggeredState(Film(TriggerOf(shot, stroke), runs, stroke));
                if (stroke == runs.Length - 1) state.LeadsTo(racked).AtEnd();
            }
        }
        return controller;
    });

    private static PoolRun[][] Runs => field ??= [.. _strokes.Select(Play)];

    public static Vector2 StartOf(int ball) => OnScreen(_rack[ball]);

    public static int OrderAtStart(int ball) => OrderAt(_rack[ball]);

    /// <summary>How the cue lies for each stroke, its tip before the white ball.</summary>
    public static PoolTable.PoolAnimation[] DescribeShots() => [.. Runs.Select((runs, shot) =>
    {
        var shown = new PoolTable.PoolAnimation { animationTriggers = [.. runs.Select((_, stroke) => TriggerOf(shot, stroke))] };
        foreach ((int stroke, PoolRun run) in runs.Index())
        {
            Vector2 white = OnScreen(run.Ways[WHITE_BALL][0].Place);
            Vector2 way = Vector2.Normalize(white - OnScreen(_strokes[shot][stroke].Aim));
            Vector2 tip = white + way * CUE_GAP;
            shown.cueRodPositions = [.. shown.cueRodPositions, Board.Offset(tip.X, tip.Y)];
            shown.cueRodRotations = [.. shown.cueRodRotations, float.RadiansToDegrees(MathF.Atan2(-way.Y, way.X))];
        }
        return shown;
    })];

    private static string TriggerOf(int shot, int stroke) => $"Shot {shot + 1}, stroke {stroke + 1}";

    private static string NameOf(int ball) => $"Ball {ball}";

    private static PoolRun[] Play((Vector2 Aim, float Speed)[] strokes)
    {
        List<PoolRun> runs = [];
        Vector2?[] balls = [.. _rack];
        foreach ((Vector2 aim, float speed) in strokes)
        {
            runs.Add(new PoolRun(balls, aim, speed));
            balls = runs[^1].Left;
            balls[WHITE_BALL] ??= _rack[WHITE_BALL];
        }
        return [.. runs];
    }

    /// <summary>The far edge of the table is narrower, and all lies flatter than it is.</summary>
    private static Vector2 OnScreen(Vector2 place)
    {
        const float FAR_Y = -228;
        const float NEAR_Y = -136;
        const float FAR_HALF = 158;
        const float NEAR_HALF = 174;

        float nearness = place.Y / HEIGHT;
        return new Vector2((place.X / WIDTH * 2 - 1) * float.Lerp(FAR_HALF, NEAR_HALF, nearness), float.Lerp(FAR_Y, NEAR_Y, nearness));
    }

    private static int OrderAt(Vector2 place) => Math.Max((int)(place.Y / RADIUS), 0);

    private static Key<Vector2> At(float time, Vector2 pixels) => new(time, Board.Offset(pixels.X, pixels.Y), Ease.Linear);

    private static AnimationClip LayOut()
    {
        AnimationClip clip = new AnimationClip(RACKED).Active(MOUSE, (0, false)).Calls(0, nameof(PoolTable.SetDefaultBallSorting));
        for (int ball = 0; ball < BALL_COUNT; ball++) clip.Position(NameOf(ball), At(0, StartOf(ball))).Scale(NameOf(ball), (0, 1));
        return clip;
    }

    private static AnimationClip Film(string name, PoolRun[] runs, int stroke)
    {
        var clip = new AnimationClip(name);
        PoolRun run = runs[stroke];
        for (int ball = WHITE_BALL + 1; ball < BALL_COUNT; ball++) clip.Roll(run, ball);
        clip.Sound(run).Sort(run);

        bool isLast = stroke == runs.Length - 1;
        float end = clip.RollWhite(run, isLast);
        return isLast
            ? clip.Calls(end + LOOK_AT_EMPTY_TABLE, nameof(PoolTable.CurrentAnimationEnded))
            : clip.Calls(end, nameof(PoolTable.SetColliderEnabled));
    }

    private static AnimationClip Roll(this AnimationClip clip, PoolRun run, int ball)
    {
        (List<Key<Vector2>> places, List<Key<float>> sizes) = Follow(run, ball);
        return clip.Position(NameOf(ball), [.. places]).Scale(NameOf(ball), [.. sizes]);
    }

    private static (List<Key<Vector2>> Places, List<Key<float>> Sizes) Follow(PoolRun run, int ball)
    {
        List<Key<Vector2>> places = [.. run.Ways[ball].Select(key => At(key.Time, OnScreen(key.Place)))];
        if (places.Count == 0) return ([At(0, _pockets[0])], [(0, 0)]);
        List<Key<float>> sizes = [(0, 1)];
        foreach ((float time, _, int pocket) in run.Falls.Where(fall => fall.Ball == ball))
        {
            places.Add(At(time + FALLS_FOR, _pockets[pocket]));
            sizes.AddRange([(time, 1), (time + FALLS_FOR, 0.7f), (time + FALLS_FOR + VANISHES_IN, 0)]);
        }
        return (places, sizes);
    }

    /// <summary>Gives the time when all is over.</summary>
    private static float RollWhite(this AnimationClip clip, PoolRun run, bool isLast)
    {
        (List<Key<Vector2>> places, List<Key<float>> sizes) = Follow(run, WHITE_BALL);
        float end = run.Seconds;
        if (run.Falls.Find(fall => fall.Ball == WHITE_BALL) is { Time: > 0 } fall)
        {
            float comes = end + MOUSE_COMES_AFTER;
            float goes = comes + MOUSE_STAYS_FOR;
            clip.Position(MOUSE, At(0, _pockets[fall.Pocket])).Active(MOUSE, (0, false), (comes, true), (goes + MOUSE_GROWS_IN, false))
                .Scale(MOUSE, (comes, 0f), new(comes + MOUSE_GROWS_IN, 1, Ease.OutBack), (goes, 1f), (goes + MOUSE_GROWS_IN, 0f));
            end = goes + MOUSE_GROWS_IN;
            if (isLast) Keep(clip, places, sizes, _pockets[fall.Pocket], comes, goes);
            else ThrowBack(clip, places, sizes, _pockets[fall.Pocket], comes + MOUSE_GROWS_IN);
        }
        else
        {
            clip.Active(MOUSE, (0, false));
        }
        clip.Position(NameOf(WHITE_BALL), [.. places]).Scale(NameOf(WHITE_BALL), [.. sizes]);
        return end;
    }

    private static void Keep(
        AnimationClip clip, List<Key<Vector2>> places, List<Key<float>> sizes, Vector2 mouse, float comes, float goes)
    {
        places.Add(At(comes, mouse + new Vector2(4, -18)));
        sizes.AddRange([(comes, 0), (comes + MOUSE_GROWS_IN, 0.8f), (goes, 0.8f), (goes + MOUSE_GROWS_IN, 0)]);
        clip.Calls(comes, nameof(PoolTable.PlayMouseNotThrowBackSound));
    }

    private static void ThrowBack(AnimationClip clip, List<Key<Vector2>> places, List<Key<float>> sizes, Vector2 from, float time)
    {
        Vector2 to = OnScreen(_rack[WHITE_BALL]);
        Vector2 top = (from + to) / 2 - new Vector2(0, THROW_HEIGHT);
        places.AddRange([At(time, from), At(time + THROW / 2, top), At(time + THROW, to)]);
        sizes.AddRange([(time, 0), (time + VANISHES_IN, 1)]);
        clip.Calls(time, nameof(PoolTable.PlayMouseThrowBackSound));
    }

    private static AnimationClip Sound(this AnimationClip clip, PoolRun run)
    {
        float last = float.NegativeInfinity;
        foreach (float time in run.Knocks.Where(time => time - last >= LEAST_BETWEEN_KNOCKS))
        {
            bool breaksRack = float.IsNegativeInfinity(last) && run.Ways.All(way => way.Count > 0);
            clip.Calls(last = time, breaksRack ? nameof(PoolTable.PlayBreakBallsSound) : nameof(PoolTable.PlayBallsHitSound));
        }
        foreach ((float time, _, _) in run.Falls) clip.Calls(time, nameof(PoolTable.PlayBallInPocketSound));
        return clip;
    }

    /// <summary>Nearer balls are drawn in front.</summary>
    private static void Sort(this AnimationClip clip, PoolRun run)
    {
        foreach ((int ball, List<(float Time, Vector2 Place)> way) in run.Ways.Index())
        {
            int order = -1;
            float sorted = float.NegativeInfinity;
            foreach ((float time, Vector2 place) in way)
            {
                if (OrderAt(place) == order || time - sorted < SORTS_EVERY) continue;
                order = OrderAt(place);
                sorted = time;
                clip.Call(time, nameof(PoolEventTransmitter.SetSorting), order)
                    .Call(time, nameof(PoolEventTransmitter.SetSortingBall), ball);
            }
        }
    }

    private static AnimationClip Calls(this AnimationClip clip, float time, string method) =>
        clip.Call(time, nameof(PoolEventTransmitter.CallMethod), method);
}
