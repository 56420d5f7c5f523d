using static Content.Games.PoolRun;

namespace Content.Games;

/// <summary>Where a ball of the pool table is on the screen, and how large, during the animation of one stroke.</summary>
internal sealed class PoolBallTrack
{
    public const float SECONDS_TO_VANISH = 0.1f; // after the fall into a pocket

    private const float SECONDS_TO_FALL = 0.12f;

    /// <summary>Makes the track of a ball that rolls, and may fall into a pocket.</summary>
    public PoolBallTrack(PoolRun run, int ball)
    {
        List<Waypoint> way = run.Ways[ball];
        bool wasGoneBefore = way.Count == 0;
        if (wasGoneBefore)
        {
            Positions.Add(At(0, PoolScreen.Pockets[0])); // any place will do, since the ball isn't seen
            Sizes.Add((0, 0));
            return;
        }
        foreach (Waypoint waypoint in way) Positions.Add(At(waypoint.Time, PoolScreen.PositionOf(waypoint.Position)));
        Sizes.Add((0, 1));
        if (run.Falls.Find(fall => fall.Ball == ball) is { } ownFall) FallIntoPocket(ownFall);
    }

    public List<Key<Vector2>> Positions { get; } = [];

    /// <summary>The sizes of the ball: 1 is its usual one.</summary>
    public List<Key<float>> Sizes { get; } = [];

    /// <summary>Makes the key of an animation that moves something evenly to a position on the screen.</summary>
    public static Key<Vector2> At(float time, Vector2 onScreen) => new(time, Board.Offset(onScreen.X, onScreen.Y), Ease.Linear);

    private void FallIntoPocket(Fall fall)
    {
        float fallen = fall.Time + SECONDS_TO_FALL;
        Positions.Add(At(fallen, PoolScreen.Pockets[fall.Pocket]));
        Sizes.AddRange([(fall.Time, 1), (fallen, 0.7f), (fallen + SECONDS_TO_VANISH, 0)]);
    }
}
