using static Content.Games.PoolRun;

namespace Content.Games;

/// <summary>
/// The shots of the pool table. Each shot is three strokes that clear the table. <see cref="PoolRun"/> works out how the balls roll after a
/// stroke, and <see cref="PoolClips"/> turns this into an animation.
/// </summary>
/// <remarks>Positions are those of <see cref="PoolRun"/>, on a table that is seen from above.</remarks>
internal static class PoolShots
{
    private const float CUE_GAP = 20; // pixels on the screen between the middle of the white ball and the cue

    /// <summary>
    /// For each shot, what its strokes aim at, and how fast they send the white ball. These were found by trying until all balls fell.
    /// After a change in <see cref="PoolRun"/>, they have to be found anew: <c>PoolTableTests</c> fails if a ball is left.
    /// </summary>
    private static readonly Stroke[][] _shots =
    [
        [new(new(97, 63), Speed: 600), new(new(18, 31), Speed: 550), new(new(181, 42), Speed: 550)],
        [new(new(86, 44), Speed: 650), new(new(259, 31), Speed: 550), new(new(318, 39), Speed: 550)],
        [new(new(96, 64), Speed: 700), new(new(48, 31), Speed: 450), new(new(187, 18), Speed: 550)],
    ];

    /// <summary>Where the balls lie before the first stroke, the white one first.</summary>
    private static readonly Vector2[] _rack =
        [new(258, 60), new(96, 56), new(71, 41), new(71, 71), new(46, 26), new(46, 56), new(46, 86)];

    /// <summary>Plays each stroke when its trigger is set, and lays out the balls again after the last stroke of a shot.</summary>
    public static readonly Asset<AnimatorController> Controller = new("Animations/Pool", () =>
    {
        var controller = new AnimatorController();
        AnimatorState racked = controller.AddState(PoolClips.NewRackedClip(_rack));
        foreach ((int shot, PoolRun[] runs) in Runs.Index())
        {
            for (int stroke = 0; stroke < runs.Length; stroke++)
            {
                bool isLast = stroke == runs.Length - 1;
                AnimationClip clip = PoolClips.NewStrokeClip(TriggerOf(shot, stroke), runs[stroke], isLast, _rack[WHITE_BALL]);
                AnimatorState state = controller.AddTriggeredState(clip);
                if (isLast) state.LeadsTo(racked).AtEnd();
            }
        }
        return controller;
    });

    /// <summary>How the balls roll after each stroke of each shot.</summary>
    private static PoolRun[][] Runs => field ??= Array.ConvertAll(_shots, WorkOut);

    /// <summary>Returns where a ball lies on the screen before the first stroke.</summary>
    public static Vector2 StartOf(int ball) => PoolScreen.PositionOf(_rack[ball]);

    /// <summary>Returns the sorting order of a ball before the first stroke.</summary>
    public static int OrderAtStart(int ball) => PoolScreen.OrderOf(_rack[ball]);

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
            Vector2 whiteBallOnScreen = PoolScreen.PositionOf(Runs[shot][i].Ways[WHITE_BALL][0].Position);
            Vector2 backwards = Vector2.Normalize(whiteBallOnScreen - PoolScreen.PositionOf(strokes[i].Aim));
            Vector2 tip = whiteBallOnScreen + backwards * CUE_GAP;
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

    /// <param name="Aim">The point towards which the white ball is sent.</param>
    /// <param name="Speed">Of the white ball, in pixels a second on the table seen from above.</param>
    private sealed record Stroke(Vector2 Aim, float Speed);
}
