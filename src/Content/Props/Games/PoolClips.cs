using static Content.Games.PoolBallTrack;
using static Content.Games.PoolRun;

namespace Content.Games;

/// <summary>
/// Makes the animations of the pool table: one for each stroke, and one in which the balls are laid out. If the white ball falls into a
/// pocket, a mouse comes out of the pocket and throws it back, or keeps it after the last stroke of a shot.
/// </summary>
internal static class PoolClips
{
    public const string MOUSE = "Mouse"; // the name by which the animations find the mouse

    private const float KNOCK_SOUND_SPACING = 0.07f; // the least seconds between two sounds
    private const float SORTING_SPACING = 0.1f; // the least seconds between two changes of a ball's sorting order
    private const float SECONDS_WITH_EMPTY_TABLE = 0.8f;

    private const float SECONDS_UNTIL_MOUSE = 0.4f; // after all balls lie still
    private const float SECONDS_WITH_MOUSE = 1.2f;
    private const float SECONDS_TO_GROW = 0.25f; // for the mouse to appear, or to vanish
    private const float THROW_SECONDS = 0.6f;
    private const float THROW_HEIGHT = 70; // pixels

    private static readonly Vector2 _ballInPaws = new(4, -18); // pixels from the mouse's foot

    /// <summary>Returns the name of a ball's object, by which the animations find it.</summary>
    public static string NameOf(int ball) => $"Ball {ball}";

    /// <summary>Makes the animation in which all balls lie where they do before the first stroke.</summary>
    /// <param name="rack">Where each ball lies then, on a table that is seen from above.</param>
    public static AnimationClip NewRackedClip(Vector2[] rack)
    {
        var clip = new AnimationClip("Racked");
        clip.Active(MOUSE, (0, false));
        clip.CallTable(0, nameof(PoolTable.SetDefaultBallSorting));
        foreach ((int ball, Vector2 position) in rack.Index())
            clip.Position(NameOf(ball), At(0, PoolScreen.PositionOf(position))).Scale(NameOf(ball), (0, 1));
        return clip;
    }

    /// <summary>
    /// Makes the animation of one stroke. In the end, it tells the table that the next stroke may come, or that the shot is over.
    /// </summary>
    /// <param name="isLast">Whether this is the last stroke of a shot.</param>
    /// <param name="whiteStart">Where the white ball lies before the first stroke of a shot, on a table that is seen from above.</param>
    public static AnimationClip NewStrokeClip(string name, PoolRun run, bool isLast, Vector2 whiteStart)
    {
        var clip = new AnimationClip(name);
        for (int ball = WHITE_BALL + 1; ball < run.Ways.Length; ball++) clip.MoveBall(ball, new PoolBallTrack(run, ball));
        clip.AddSounds(run);
        clip.SortBalls(run);

        float end = clip.MoveWhiteBall(run, isLast, whiteStart);
        if (isLast) clip.CallTable(end + SECONDS_WITH_EMPTY_TABLE, nameof(PoolTable.CurrentAnimationEnded));
        else clip.CallTable(end, nameof(PoolTable.SetColliderEnabled));
        return clip;
    }

    private static void MoveBall(this AnimationClip clip, int ball, PoolBallTrack track) =>
        clip.Position(NameOf(ball), [.. track.Positions]).Scale(NameOf(ball), [.. track.Sizes]);

    /// <summary>Moves the white ball, and shows the mouse if the ball falls into a pocket.</summary>
    /// <returns>The time at which the ball lies still and the mouse is gone.</returns>
    private static float MoveWhiteBall(this AnimationClip clip, PoolRun run, bool isLast, Vector2 start)
    {
        var track = new PoolBallTrack(run, WHITE_BALL);
        if (run.Falls.Find(fall => fall.Ball == WHITE_BALL) is not { } ownFall)
        {
            clip.Active(MOUSE, (0, false));
            clip.MoveBall(WHITE_BALL, track);
            return run.Seconds;
        }

        Vector2 pocket = PoolScreen.Pockets[ownFall.Pocket];
        float mouseComes = run.Seconds + SECONDS_UNTIL_MOUSE;
        float mouseGoes = mouseComes + SECONDS_WITH_MOUSE;
        clip.ShowMouse(pocket, mouseComes, mouseGoes);
        if (isLast) clip.KeepBall(track, pocket, mouseComes, mouseGoes);
        else clip.ThrowBallBack(track, pocket, PoolScreen.PositionOf(start), mouseComes + SECONDS_TO_GROW);
        clip.MoveBall(WHITE_BALL, track);
        return mouseGoes + SECONDS_TO_GROW;
    }

    private static void ShowMouse(this AnimationClip clip, Vector2 pocket, float comes, float goes)
    {
        float gone = goes + SECONDS_TO_GROW;
        clip.Position(MOUSE, At(0, pocket)).Active(MOUSE, (0, false), (comes, true), (gone, false))
            .Scale(MOUSE, (comes, 0f), new(comes + SECONDS_TO_GROW, 1, Ease.OutBack), (goes, 1f), (gone, 0f));
    }

    /// <summary>Lets the mouse hold the ball for as long as it is there.</summary>
    private static void KeepBall(this AnimationClip clip, PoolBallTrack ball, Vector2 mouse, float comes, float goes)
    {
        const float SIZE = 0.8f; // of the ball's usual size

        ball.Positions.Add(At(comes, mouse + _ballInPaws));
        ball.Sizes.AddRange([(comes, 0), (comes + SECONDS_TO_GROW, SIZE), (goes, SIZE), (goes + SECONDS_TO_GROW, 0)]);
        clip.CallTable(comes, nameof(PoolTable.PlayMouseNotThrowBackSound));
    }

    /// <summary>Lets the mouse throw the ball in an arc from one point of the screen to another.</summary>
    private static void ThrowBallBack(this AnimationClip clip, PoolBallTrack ball, Vector2 from, Vector2 to, float time)
    {
        Vector2 top = (from + to) / 2 - new Vector2(0, THROW_HEIGHT);
        ball.Positions.AddRange([At(time, from), At(time + THROW_SECONDS / 2, top), At(time + THROW_SECONDS, to)]);
        ball.Sizes.AddRange([(time, 0), (time + SECONDS_TO_VANISH, 1)]);
        clip.CallTable(time, nameof(PoolTable.PlayMouseThrowBackSound));
    }

    private static void AddSounds(this AnimationClip clip, PoolRun run)
    {
        bool isFirstStroke = run.Ways.All(way => way.Count > 0); // no ball is gone yet
        float? lastSound = null;
        foreach (float time in run.Knocks)
        {
            bool isTooSoon = time - lastSound < KNOCK_SOUND_SPACING;
            if (isTooSoon) continue;
            bool isBreak = isFirstStroke && lastSound is null;
            clip.CallTable(time, isBreak ? nameof(PoolTable.PlayBreakBallsSound) : nameof(PoolTable.PlayBallsHitSound));
            lastSound = time;
        }
        foreach (Fall fall in run.Falls) clip.CallTable(fall.Time, nameof(PoolTable.PlayBallInPocketSound));
    }

    /// <summary>Changes the sorting orders of balls that roll nearer or further away.</summary>
    private static void SortBalls(this AnimationClip clip, PoolRun run)
    {
        for (int ball = 0; ball < run.Ways.Length; ball++)
        {
            int? order = null;
            float? lastChange = null;
            foreach (Waypoint waypoint in run.Ways[ball])
            {
                int newOrder = PoolScreen.OrderOf(waypoint.Position);
                bool isTooSoon = waypoint.Time - lastChange < SORTING_SPACING;
                if (newOrder == order || isTooSoon) continue;
                order = newOrder;
                lastChange = waypoint.Time;

                // The first call keeps the order for the ball that the second one names.
                clip.Call(waypoint.Time, nameof(PoolEventTransmitter.SetSorting), newOrder);
                clip.Call(waypoint.Time, nameof(PoolEventTransmitter.SetSortingBall), ball);
            }
        }
    }

    /// <summary>Lets the animation call a method of the table, which has no parameters.</summary>
    private static void CallTable(this AnimationClip clip, float time, string method) =>
        clip.Call(time, nameof(PoolEventTransmitter.CallMethod), method);
}
