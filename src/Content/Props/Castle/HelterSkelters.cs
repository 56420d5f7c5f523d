using static Content.Pictures.Fairground;

namespace Content.Castle;

/// <summary>
/// A tower with a slide that winds round it. A mat carries people and toys down the slide. It sets off when somebody gets on, or when the
/// tower is given a ticket.
/// </summary>
public static class HelterSkelters
{
    private const float WAIT_SECONDS = 0.4f; // from the start of a ride until the mat moves
    private const float SLIDE_SECONDS = 3.2f; // from the top to the end of the slide
    private const float RETURN_SECONDS = 0.05f; // from the end of the slide back to the top, which looks like a jump

    // The mat slides behind the tower between these shares of its way.
    private const float GOES_BEHIND = 0.3f;
    private const float COMES_OUT = 0.55f;

    // Sorting orders of the mat. In front of the tower it is also in front of the rails, which would cross the riders' faces.
    private const int BEHIND_TOWER = -1;
    private const int IN_FRONT_OF_TOWER = 20;

    /// <summary>
    /// The way of the mat, in pixels from the tower's foot, to the right and down. Each point is reached after a share of the time.
    /// </summary>
    private static readonly (float TimeShare, float X, float Y)[] _path =
    [
        (0, -96, -184),
        (0.16f, 0, -166),
        (GOES_BEHIND, 112, -138),
        (COMES_OUT, -134, -70),
        (0.73f, 0, -44),
        (0.92f, 176, -38),
        (1, 250, -14),
    ];

    /// <summary>Adds the tower with its foot at this position.</summary>
    /// <returns>The platform at the top, on which people stand, and the seat on the mat.</returns>
    public static (Surface Top, Holder Mat) AddHelterSkelter(this Stage room, float x, float y)
    {
        Piece tower = room.AddFurniture("Helter-skelter", x, y, shadowRadius: 150).IgnoredByLamps().Layers(HelterBack);
        Surface top = tower.AddShelf(left: -84, right: 84, y: -244);
        tower.AddLampInside(y: -380);
        tower.Layers(HelterSlideBack, HelterSlideFront, HelterFront).AddSnowOnRoof(left: -112, right: 112, eavesY: -500, ridgeY: -580);

        Piece mat = tower.AddGroup("Mat", _path[0].X, _path[0].Y).Layers(SlideMat);
        mat.GetOrAdd<SortingGroup>().SortingOrder = IN_FRONT_OF_TOWER;
        Holder seat = mat.AddMatSeat();
        ActionConditions startRide = mat.AddRide(seat);
        tower.TakesTickets().Sounds(Sounds.ToyMusic.Trumpet).Does(startRide.Execute);

        // The wall below the platform answers touches, and so does the roof.
        tower.AddGroup("Tower", 0, -100).TouchArea(0, 0, width: 120, height: 110)
            .Pressed().Wobbles(tower).Sounds(Sounds.Playground.Slide);
        tower.AddGroup("Roof", 0, -540).TouchArea(0, 0, width: 200, height: 120)
            .Pressed().Sounds(Sounds.ToyMusic.Trumpet).Puffs(Puff.Confetti);
        return (top, seat);
    }

    /// <summary>Adds the seat on the mat, which takes a person or a toy.</summary>
    private static Holder AddMatSeat(this Piece mat)
    {
        Rect zone = Board.Box(0, -50, width: 150, height: 240);
        return new Holder(mat.AddGroup("Rider", 0, -8), zone, [.. Tags.Sitting, SocketTagValues.SHELF])
            .RequiresExactAim().ReceivesWithSound(Sounds.Handling.Sit);
    }

    /// <summary>
    /// Lets the mat slide down when somebody gets on. At the end of the slide it drops them, and is back at the top at once.
    /// </summary>
    /// <returns>The action that starts a ride. It does nothing during a ride.</returns>
    private static ActionConditions AddRide(this Piece mat, Holder seat)
    {
        ActionTransformCurves slideDown = mat.AddSlide();
        ActionTransform goBackToTop = Motions.SlideHome(mat, RETURN_SECONDS);

        Switch riding = mat.AddSwitch();
        ActionConditions startRide = riding.AddIdempotentAction();
        seat.GivenByFinger.Does(startRide.Execute);
        Moment leaves = riding.TurnedOn.After(WAIT_SECONDS).Does(slideDown.Execute).Sounds(Sounds.Playground.Slide);
        Moment arrives = mat.WhenEnded(slideDown.curves);

        Socket rider = seat.Socket;
        Collider2D entrance = seat.Zone.zoneCollider; // shut during a ride, so that nobody gets on
        leaves.Event.WireSet(() => entrance.IsEnabled, false);
        mat.PassesBehindTower(leaves);

        // The mat must be empty before it goes back, or it would take its riders along.
        arrives.Event.WireCall(() => rider.TryToRemoveAll(drop: true, supressWarnings: true));
        arrives.Event.WireSet(() => entrance.IsEnabled, true);
        arrives.Does(goBackToTop.Execute).TurnsOff(riding);
        return startRide;
    }

    /// <summary>Draws the mat behind the tower for a part of each ride.</summary>
    private static void PassesBehindTower(this Piece mat, Moment leaves)
    {
        SortingGroup depth = mat.GetOrAdd<SortingGroup>();
        leaves.After(SLIDE_SECONDS * GOES_BEHIND).Event.WireSet(() => depth.SortingOrder, BEHIND_TOWER);
        leaves.After(SLIDE_SECONDS * COMES_OUT).Event.WireSet(() => depth.SortingOrder, IN_FRONT_OF_TOWER);
    }

    /// <summary>Adds the movement of the mat along its path.</summary>
    private static ActionTransformCurves AddSlide(this Piece mat)
    {
        (_, float startX, float startY) = _path[0];
        (_, float endX, float endY) = _path[^1];
        float width = endX - startX;
        float height = endY - startY;

        // The curves tell which share of the whole width and height the mat has gone at each time. The share of the width is negative where
        // the mat is further to the left than at the start.
        AnimationCurve across = AnimationCurve.Through([.. _path.Select(point => (point.TimeShare, (point.X - startX) / width))]);
        AnimationCurve up = AnimationCurve.Through([.. _path.Select(point => (point.TimeShare, (point.Y - startY) / height))]);
        return Motions.Travel(mat, Board.Offset(width, height), SLIDE_SECONDS, across, up);
    }
}
