using static Content.Pictures.Fairground;

namespace Content.Castle;

/// <summary>
/// A tower with a slide that winds round it. A mat carries people and toys down the slide. It sets off when somebody gets on, or when the
/// tower is given a ticket.
/// </summary>
public static class HelterSkelters
{
    private const float WAIT_SECONDS = 0.4f; // from the start of a ride until the mat moves
    private const float RIDE_SECONDS = 3.2f;

    // Shares of the ride, between which the mat passes behind the tower.
    private const float BEHIND_FROM = 0.3f;
    private const float BEHIND_UNTIL = 0.55f;

    // Sorting orders of the mat. In front of the tower it is also in front of the rails, which would cross the riders' faces.
    private const int BEHIND_TOWER = -1;
    private const int BEFORE_TOWER = 20;

    /// <summary>The way of the mat: the share of the ride at which it reaches each point, in pixels from the tower's foot.</summary>
    private static readonly (float Share, float X, float Y)[] _path =
    [
        (0, -96, -184), (0.16f, 0, -166), (BEHIND_FROM, 112, -138), (BEHIND_UNTIL, -134, -70), (0.73f, 0, -44), (0.92f, 176, -38),
        (1, 250, -14),
    ];

    /// <returns>The platform at the top, on which people stand, and the seat on the mat.</returns>
    public static (Surface Top, Holder Mat) AddHelterSkelter(this Stage room, float x, float y)
    {
        Piece tower = room.Stand("Helter-skelter", x, y, shadow: 150).IgnoredByLamps().Layers(HelterBack);
        Surface top = tower.Shelf(-84, 84, -244);
        tower.LampInside(-380);
        tower.Layers(HelterSlideBack, HelterSlideFront, HelterFront).SnowOnRoof(-112, 112, eavesY: -500, ridgeY: -580);
        (Holder mat, ActionConditions start) = tower.AddMat();
        tower.TakesTickets().Sounds(Sounds.Play.Trumpet).Does(start.Execute);
        tower.Thing("Tower", 0, -100).TouchArea(0, 0, width: 120, height: 110)
            .Pressed().Wobbles(tower).Sounds(Sounds.Playground.Slide);
        tower.Thing("Roof", 0, -540).TouchArea(0, 0, width: 200, height: 120)
            .Pressed().Sounds(Sounds.Play.Trumpet).Puffs(Puff.Confetti);
        return (top, mat);
    }

    /// <returns>The seat on the mat, and the action that starts a ride if the mat is at the top.</returns>
    private static (Holder Seat, ActionConditions Start) AddMat(this Piece tower)
    {
        (_, float startX, float startY) = _path[0];
        Piece mat = tower.Thing("Mat", startX, startY).Layers(SlideMat);
        SortingGroup depth = mat.GetOrAdd<SortingGroup>();
        depth.SortingOrder = BEFORE_TOWER;
        Holder seat = new Holder(
            mat.Thing("Rider", 0, -8), Board.Box(0, -50, width: 150, height: 240), [.. Tags.Sitting, SocketTagValues.SHELF])
            .TakesByPivot().Sounding(Sounds.Handle.Sit);
        ActionTransformCurves slidingDown = mat.AddSlide();
        ActionTransform backToTop = Motions.Slide(mat, Vector2.Zero, seconds: 0.05f);

        Switch riding = mat.Switch();
        ActionConditions start = riding.OnlyChanges();
        seat.GivenByFinger.Does(start.Execute);
        Moment leaves = riding.TurnedOn.After(WAIT_SECONDS).Does(slidingDown.Execute).Sounds(Sounds.Playground.Slide);
        Socket socket = seat.Socket;
        Collider2D zone = seat.Zone.zoneCollider;
        leaves.Event.WireSet(() => zone.IsEnabled, false); // nobody gets on during a ride
        leaves.After(RIDE_SECONDS * BEHIND_FROM).Event.WireSet(() => depth.SortingOrder, BEHIND_TOWER);
        leaves.After(RIDE_SECONDS * BEHIND_UNTIL).Event.WireSet(() => depth.SortingOrder, BEFORE_TOWER);

        Moment arrives = mat.When(slidingDown.curves.ExecuteEnded ??= new());
        arrives.Event.WireCall(() => socket.TryToRemoveAll(drop: true, supressErrors: true)).WireSet(() => zone.IsEnabled, true);
        arrives.Does(backToTop.Execute).TurnsOff(riding);
        return (seat, start);
    }

    /// <summary>Adds the movement of the mat along its path.</summary>
    private static ActionTransformCurves AddSlide(this Piece mat)
    {
        (_, float startX, float startY) = _path[0];
        (_, float endX, float endY) = _path[^1];
        float width = endX - startX;
        float height = endY - startY;
        return Motions.Travel(mat, Board.Offset(width, height), RIDE_SECONDS,
            across: AnimationCurve.Through([.. _path.Select(point => (point.Share, (point.X - startX) / width))]),
            up: AnimationCurve.Through([.. _path.Select(point => (point.Share, (point.Y - startY) / height))]));
    }
}
