using static Content.Pictures.Fairground;

namespace Content.Castle;

/// <summary>
/// A tower with a slide that winds round it. People and toys ride down it on a mat, once behind the tower. For a ticket it leaves
/// with whoever waits on it, or alone.
/// </summary>
public static class HelterSkelters
{
    private const float WAITS = 0.4f; // seconds
    private const float DOWN = 3.2f; // seconds
    // Of the tower, or its rails would cross the riders' faces.
    private const int BEHIND = -1;
    private const int IN_FRONT = 20;

    // In pixels from the tower's foot, and when it gets there, as a share of the ride.
    private static readonly (float Time, float X, float Y)[] _way =
    [
        (0, -96, -184), (0.16f, 0, -166), (0.3f, 112, -138),
        (0.55f, -134, -70), (0.73f, 0, -44), (0.92f, 176, -38), (1, 250, -14),
    ];

    /// <returns>Where people stand at the top, and the seat on the mat.</returns>
    public static (Surface Top, Holder Mat) AddHelterSkelter(this Stage room, float x, float y)
    {
        Piece tower = room.Stand("Helter-skelter", x, y, shadow: 150).BeyondLamps().Layers(HelterBack);
        Surface top = tower.Shelf(-84, 84, -244);
        tower.LampInside(-380);
        (Holder mat, ActionConditions leaves) = tower.Layers(HelterSlideBack, HelterSlideFront, HelterFront)
            .SnowOnRoof(-112, 112, eavesY: -500, ridgeY: -580).AddMat();
        tower.TakesTickets().Sounds(Sounds.Play.Trumpet).Does(leaves.Execute);
        tower.Thing("Tower", 0, -100).TouchArea(0, 0, 120, 110).Pressed().Wobbles(tower).Sounds(Sounds.Playground.Slide);
        tower.Thing("Roof", 0, -540).TouchArea(0, 0, 200, 120).Pressed().Sounds(Sounds.Play.Trumpet).Puffs(Puff.Confetti);
        return (top, mat);
    }

    /// <returns>Its seat, and what sends it off if it is at the top.</returns>
    private static (Holder Seat, ActionConditions Leaves) AddMat(this Piece tower)
    {
        (_, float startX, float startY) = _way[0];
        (_, float endX, float endY) = _way[^1];
        Piece mat = tower.Thing("Mat", startX, startY).Layers(SlideMat);
        SortingGroup depth = mat.Own<SortingGroup>();
        depth.SortingOrder = IN_FRONT;
        Piece point = mat.Thing("Rider", 0, -8);
        Holder rider = new Holder(point, Board.Box(0, -50, 150, 240), [.. Tags.Sitting, SocketTagValues.SHELF]).Choosy()
            .Sounding(Sounds.Handle.Sit);

        ActionTransformCurves ride = Motions.Travel(mat, Board.Offset(endX - startX, endY - startY), DOWN,
            across: AnimationCurve.Through([.. _way.Select(at => (at.Time, (at.X - startX) / (endX - startX)))]),
            up: AnimationCurve.Through([.. _way.Select(at => (at.Time, (at.Y - startY) / (endY - startY)))]));
        ActionTransform home = Motions.Slide(mat, Vector2.Zero, seconds: 0.05f);

        // Nobody gets on while it is on its way.
        Socket seat = rider.Socket;
        Collider2D zone = rider.Zone.zoneCollider;
        Switch away = mat.Switch();
        ActionConditions leaves = away.OnlyChanges();
        rider.Given.Does(leaves.Execute);
        Moment off = away.TurnedOn.After(WAITS).Does(ride.Execute).Sounds(Sounds.Playground.Slide);
        off.Event.WireSet(() => zone.IsEnabled, false);
        off.After(DOWN * _way[2].Time).Event.WireSet(() => depth.SortingOrder, BEHIND);
        off.After(DOWN * _way[3].Time).Event.WireSet(() => depth.SortingOrder, IN_FRONT);
        Moment down = mat.When(ride.curves.ExecuteEnded ??= new());
        down.Event.WireCall(() => seat.TryToRemoveAll(drop: true, supressErrors: true)).WireSet(() => zone.IsEnabled, true);
        down.Does(home.Execute).TurnsOff(away);
        return (rider, leaves);
    }
}
