using static Content.Games.PoolRun;

namespace Content.Games;

/// <summary>
/// The shots of the pool table, as animations. Each shot is three strokes that clear the table. If the white ball falls into a pocket as
/// well, a mouse comes out of the pocket and throws it back, or keeps it after the last stroke.
/// </summary>
/// <remarks>
/// <see cref="PoolRun"/> works out how the balls roll on a table that is seen from above. Here, positions on the screen are pixels from the
/// foot of the table.
/// </remarks>
internal static class PoolShots
{
    public const string MOUSE = "Mouse";
    public const int BALL_COUNT = 7; // with the white one, which comes first

    private const string RACKED = "Racked";
    private const float CUE_GAP = 20; // pixels between the middle of the white ball and the cue
    private const float KNOCK_SOUND_SPACING = 0.07f; // the least seconds between two sounds
    private const float SORTING_SPACING = 0.1f; // the least seconds between two changes of a ball's sorting order
    private const float SECONDS_TO_FALL = 0.12f;
    private const float SECONDS_TO_VANISH = 0.1f; // after the fall
    private const float SECONDS_WITH_EMPTY_TABLE = 0.8f;

    private const float SECONDS_UNTIL_MOUSE = 0.4f; // after all balls lie still
    private const float SECONDS_WITH_MOUSE = 1.2f;
    private const float SECONDS_TO_GROW = 0.25f; // for the mouse to appear, or to vanish
    private const float THROW_SECONDS = 0.6f;
    private const float THROW_HEIGHT = 70; // pixels

    /// <summary>
    /// For each shot, what its strokes aim at, and how fast they send the white ball. Found by trying until all balls fell.
    /// </summary>
    private static readonly Stroke[][] _shots =
    [
        [new(new(97, 63), Speed: 600), new(new(18, 31), Speed: 550), new(new(181, 42), Speed: 550)],
        [new(new(86, 44), Speed: 650), new(new(259, 31), Speed: 550), new(new(318, 39), Speed: 550)],
        [new(new(96, 64), Speed: 700), new(new(48, 31), Speed: 450), new(new(187, 18), Speed: 550)],
    ];

    /// <summary>Where the pockets are on the screen, in the order of <see cref="Fall.Pocket"/>.</summary>
    private static readonly Vector2[] _pockets =
        [new(-173, -248), new(173, -248), new(0, -252), new(-193, -117), new(193, -117), new(0, -113)];

    /// <summary>Where the balls lie before the first stroke, on a table that is seen from above.</summary>
    private static readonly Vector2[] _rack =
        [new(258, 60), new(96, 56), new(71, 41), new(71, 71), new(46, 26), new(46, 56), new(46, 86)];

    /// <summary>Plays each stroke when its trigger is set, and lays out the balls again after the last stroke of a shot.</summary>
    public static readonly Asset<AnimatorController> Controller = new("Animations/Pool", () =>
    {
        var controller = new AnimatorController();
        AnimatorState racked = controller.AddState(NewRackedClip());
        foreach ((int shot, PoolRun[] runs) in Runs.Index())
        {
            for (int stroke = 0; stroke < runs.Length; stroke++)
            {
                bool isLast = stroke == runs.Length - 1;
                AnimatorState state = controller.AddTriggeredState(NewStrokeClip(TriggerOf(shot, stroke), runs[stroke], isLast));
                if (isLast) state.LeadsTo(racked).AtEnd();
            }
        }
        return controller;
    });

    /// <summary>How the balls roll after each stroke of each shot.</summary>
    private static PoolRun[][] Runs => field ??= Array.ConvertAll(_shots, WorkOut);

    /// <summary>Where a ball lies on the screen before the first stroke.</summary>
    public static Vector2 StartOf(int ball) => OnScreen(_rack[ball]);

    public static int OrderAtStart(int ball) => OrderAt(_rack[ball]);

    /// <summary>The name of a ball's object, by which the animations find it.</summary>
    public static string NameOf(int ball) => $"Ball {ball}";

    /// <summary>Describes to the table how the cue lies at each stroke, and which trigger rolls the balls then.</summary>
    public static PoolTable.PoolAnimation[] DescribeShots()
    {
        var shots = new PoolTable.PoolAnimation[_shots.Length];
        for (int shot = 0; shot < shots.Length; shot++) shots[shot] = DescribeShot(shot);
        return shots;
    }

    private static PoolTable.PoolAnimation DescribeShot(int shot)
    {
        Stroke[] strokes = _shots[shot];
        var described = new PoolTable.PoolAnimation
        {
            cueRodPositions = new Vector2[strokes.Length],
            cueRodRotations = new float[strokes.Length],
            animationTriggers = new string[strokes.Length],
        };
        for (int i = 0; i < strokes.Length; i++)
        {
            Vector2 whiteBall = OnScreen(Runs[shot][i].Ways[WHITE_BALL][0].Position);
            Vector2 backwards = Vector2.Normalize(whiteBall - OnScreen(strokes[i].Aim));
            Vector2 tip = whiteBall + backwards * CUE_GAP;
            described.cueRodPositions[i] = Board.Offset(tip.X, tip.Y);
            described.cueRodRotations[i] = float.RadiansToDegrees(MathF.Atan2(-backwards.Y, backwards.X));
            described.animationTriggers[i] = TriggerOf(shot, i);
        }
        return described;
    }

    private static string TriggerOf(int shot, int stroke) => $"Shot {shot + 1}, stroke {stroke + 1}";

    /// <summary>Works out how the balls roll in a shot. Each stroke begins with the balls that the one before has left.</summary>
    private static PoolRun[] WorkOut(Stroke[] strokes)
    {
        var runs = new PoolRun[strokes.Length];
        Vector2?[] balls = [.. _rack];
        for (int i = 0; i < strokes.Length; i++)
        {
            runs[i] = new PoolRun(balls, strokes[i].Aim, strokes[i].Speed);
            balls = runs[i].GetBallsLeft();
            balls[WHITE_BALL] ??= _rack[WHITE_BALL]; // the mouse throws it back there
        }
        return runs;
    }

    /// <summary>Turns a position on the table seen from above into one on the screen, where the far edge of the table is shorter.</summary>
    private static Vector2 OnScreen(Vector2 position)
    {
        const float FAR_Y = -228;
        const float NEAR_Y = -136;
        const float FAR_HALF_WIDTH = 158;
        const float NEAR_HALF_WIDTH = 174;

        float nearness = position.Y / HEIGHT; // 0 at the far edge, 1 at the near one
        float side = position.X / WIDTH * 2 - 1; // -1 at the left edge, 1 at the right one
        return new Vector2(side * float.Lerp(FAR_HALF_WIDTH, NEAR_HALF_WIDTH, nearness), float.Lerp(FAR_Y, NEAR_Y, nearness));
    }

    /// <summary>The sorting order of a ball: nearer balls are drawn in front.</summary>
    private static int OrderAt(Vector2 position) => Math.Max((int)(position.Y / BALL_RADIUS), 0);

    private static Key<Vector2> At(float time, Vector2 pixels) => new(time, Board.Offset(pixels.X, pixels.Y), Ease.Linear);

    /// <summary>Makes the animation in which all balls lie where they do before the first stroke.</summary>
    private static AnimationClip NewRackedClip()
    {
        AnimationClip clip = new AnimationClip(RACKED).Active(MOUSE, (0, false)).Calls(0, nameof(PoolTable.SetDefaultBallSorting));
        for (int ball = 0; ball < BALL_COUNT; ball++) clip.Position(NameOf(ball), At(0, StartOf(ball))).Scale(NameOf(ball), (0, 1));
        return clip;
    }

    /// <summary>
    /// Makes the animation of one stroke. In the end, it tells the table that the next stroke may come, or that the shot is over.
    /// </summary>
    private static AnimationClip NewStrokeClip(string name, PoolRun run, bool isLast)
    {
        var clip = new AnimationClip(name);
        for (int ball = WHITE_BALL + 1; ball < BALL_COUNT; ball++) clip.Moves(ball, new BallTrack(run, ball));
        clip.AddSounds(run);
        clip.SortBalls(run);

        float end = clip.AddWhiteBall(run, isLast);
        return isLast
            ? clip.Calls(end + SECONDS_WITH_EMPTY_TABLE, nameof(PoolTable.CurrentAnimationEnded))
            : clip.Calls(end, nameof(PoolTable.SetColliderEnabled));
    }

    private static void Moves(this AnimationClip clip, int ball, BallTrack track) =>
        clip.Position(NameOf(ball), [.. track.Positions]).Scale(NameOf(ball), [.. track.Sizes]);

    /// <summary>Moves the white ball, and shows the mouse if the ball falls into a pocket.</summary>
    /// <returns>The time at which the ball lies still and the mouse is gone.</returns>
    private static float AddWhiteBall(this AnimationClip clip, PoolRun run, bool isLast)
    {
        var track = new BallTrack(run, WHITE_BALL);
        float end = run.Seconds;
        if (run.Falls.Find(fall => fall.Ball == WHITE_BALL) is { } ownFall)
        {
            Vector2 pocket = _pockets[ownFall.Pocket];
            float mouseComes = run.Seconds + SECONDS_UNTIL_MOUSE;
            float mouseGoes = mouseComes + SECONDS_WITH_MOUSE;
            end = mouseGoes + SECONDS_TO_GROW;
            clip.ShowMouse(pocket, mouseComes, mouseGoes);
            if (isLast) clip.KeepBall(track, pocket, mouseComes, mouseGoes);
            else clip.ThrowBallBack(track, pocket, mouseComes + SECONDS_TO_GROW);
        }
        else
        {
            clip.Active(MOUSE, (0, false));
        }
        clip.Moves(WHITE_BALL, track);
        return end;
    }

    private static void ShowMouse(this AnimationClip clip, Vector2 pocket, float comes, float goes)
    {
        float gone = goes + SECONDS_TO_GROW;
        clip.Position(MOUSE, At(0, pocket)).Active(MOUSE, (0, false), (comes, true), (gone, false))
            .Scale(MOUSE, (comes, 0f), new(comes + SECONDS_TO_GROW, 1, Ease.OutBack), (goes, 1f), (gone, 0f));
    }

    /// <summary>Lets the mouse hold the ball for as long as it is there.</summary>
    private static void KeepBall(this AnimationClip clip, BallTrack ball, Vector2 mouse, float comes, float goes)
    {
        const float SIZE = 0.8f; // of the ball's usual size

        ball.Positions.Add(At(comes, mouse + new Vector2(4, -18)));
        ball.Sizes.AddRange([(comes, 0), (comes + SECONDS_TO_GROW, SIZE), (goes, SIZE), (goes + SECONDS_TO_GROW, 0)]);
        clip.Calls(comes, nameof(PoolTable.PlayMouseNotThrowBackSound));
    }

    /// <summary>Lets the mouse throw the ball in an arc to where it lies before the first stroke.</summary>
    private static void ThrowBallBack(this AnimationClip clip, BallTrack ball, Vector2 from, float time)
    {
        Vector2 to = OnScreen(_rack[WHITE_BALL]);
        Vector2 top = (from + to) / 2 - new Vector2(0, THROW_HEIGHT);
        ball.Positions.AddRange([At(time, from), At(time + THROW_SECONDS / 2, top), At(time + THROW_SECONDS, to)]);
        ball.Sizes.AddRange([(time, 0), (time + SECONDS_TO_VANISH, 1)]);
        clip.Calls(time, nameof(PoolTable.PlayMouseThrowBackSound));
    }

    private static void AddSounds(this AnimationClip clip, PoolRun run)
    {
        bool isFullTable = run.Ways.All(way => way.Count > 0);
        float lastSound = float.NegativeInfinity;
        foreach (float time in run.Knocks)
        {
            if (time - lastSound < KNOCK_SOUND_SPACING) continue;
            bool isBreak = isFullTable && float.IsNegativeInfinity(lastSound); // the first knock of a shot
            clip.Calls(time, isBreak ? nameof(PoolTable.PlayBreakBallsSound) : nameof(PoolTable.PlayBallsHitSound));
            lastSound = time;
        }
        foreach (Fall fall in run.Falls) clip.Calls(fall.Time, nameof(PoolTable.PlayBallInPocketSound));
    }

    /// <summary>Changes the sorting orders of balls that roll nearer or further away.</summary>
    private static void SortBalls(this AnimationClip clip, PoolRun run)
    {
        for (int ball = 0; ball < BALL_COUNT; ball++)
        {
            int order = -1;
            float lastChange = float.NegativeInfinity;
            foreach (Waypoint waypoint in run.Ways[ball])
            {
                int newOrder = OrderAt(waypoint.Position);
                if (newOrder == order || waypoint.Time - lastChange < SORTING_SPACING) continue;
                order = newOrder;
                lastChange = waypoint.Time;
                clip.Call(waypoint.Time, nameof(PoolEventTransmitter.SetSorting), order)
                    .Call(waypoint.Time, nameof(PoolEventTransmitter.SetSortingBall), ball);
            }
        }
    }

    /// <summary>Lets the animation call a method of the table, which has no parameters.</summary>
    private static AnimationClip Calls(this AnimationClip clip, float time, string method) =>
        clip.Call(time, nameof(PoolEventTransmitter.CallMethod), method);

    /// <param name="Aim">The point towards which the white ball is sent, on a table that is seen from above.</param>
    /// <param name="Speed">Of the white ball, in pixels a second.</param>
    private sealed record Stroke(Vector2 Aim, float Speed);

    /// <summary>Where a ball is on the screen, and how large, during an animation.</summary>
    private sealed class BallTrack
    {
        public BallTrack(PoolRun run, int ball)
        {
            if (run.Ways[ball].Count == 0)
            {
                // The ball has fallen into a pocket before this stroke, and isn't seen.
                Positions.Add(At(0, _pockets[0]));
                Sizes.Add((0, 0));
                return;
            }
            foreach (Waypoint waypoint in run.Ways[ball]) Positions.Add(At(waypoint.Time, OnScreen(waypoint.Position)));
            Sizes.Add((0, 1));
            if (run.Falls.Find(fall => fall.Ball == ball) is { } ownFall) FallIntoPocket(ownFall);
        }

        public List<Key<Vector2>> Positions { get; } = [];

        public List<Key<float>> Sizes { get; } = []; // 1 is the whole ball

        private void FallIntoPocket(Fall fall)
        {
            float fallen = fall.Time + SECONDS_TO_FALL;
            Positions.Add(At(fallen, _pockets[fall.Pocket]));
            Sizes.AddRange([(fall.Time, 1), (fallen, 0.7f), (fallen + SECONDS_TO_VANISH, 0)]);
        }
    }
}
