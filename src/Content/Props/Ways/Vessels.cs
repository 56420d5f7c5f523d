namespace Content.Ways;

/// <summary>The way that a vessel takes from one place to another.</summary>
/// <param name="From">The place where the vessel waits.</param>
/// <param name="DepartureX">Where the vessel waits, in pixels from the left end of that place.</param>
/// <param name="To">The place where the voyage ends.</param>
/// <param name="ArrivalX">Where the view begins in that place, in pixels from its left end.</param>
internal sealed record VesselRoute(PlaceDefinition From, float DepartureX, PlaceDefinition To, float ArrivalX);

/// <summary>What soap bubbles and diving bells have in common: they take everybody who sits in them to another place.</summary>
internal static class Vessels
{
    /// <summary>
    /// The path of a vessel's arrow, for the vessel's animation, which hides the arrow during a voyage. "Circle" is the part that
    /// <see cref="Arrows.NavigatesBy"/> adds to a button.
    /// </summary>
    public const string ARROW_PATH = $"{ARROW_BUTTON}/Circle";

    private const string ARROW_BUTTON = "Way on";

    /// <summary>Adds an arrow to a vessel, and makes the vessel set off when the arrow is touched.</summary>
    /// <param name="animation">Has the states of <see cref="NavigatorWithAnimation"/>.</param>
    /// <param name="seats">Everybody and everything in these comes along.</param>
    /// <param name="arrowAngle">Degrees by which the arrow is turned clockwise from pointing right. By default, it points up.</param>
    public static NavigatorWithAnimation AddVoyage(
        this Piece vessel, Asset<AnimatorController> animation, Holder[] seats, float arrowY, VesselRoute route, float arrowAngle = -90)
    {
        Animator animator = vessel.Add<Animator>();
        animator.Controller = animation;
        Piece button = vessel.AddGroup(ARROW_BUTTON, 0, arrowY).Glowing().TouchArea(0, 0, width: 110, height: 110);
        NavigatorWithAnimation navigator = button.NavigatesBy<NavigatorWithAnimation>(turned: arrowAngle, heldToysToo: false);
        navigator.roomName = route.To.Name;
        navigator.roomPosition = route.ArrivalX / route.To.Place.Width; // as a share of the place's width
        navigator.travelAnimator = animator;
        navigator.transferingSockets = [.. seats.Select(seat => seat.Socket)];

        // During the voyage, the view stays where the vessel was.
        navigator.animationCameraPosition = route.From.Place.Point(route.DepartureX, Board.HEIGHT / 2);
        return navigator;
    }

    /// <summary>
    /// Gives a seat a high zone, so that people can be let go anywhere in the vessel, whether a finger holds them by the head or by the
    /// feet.
    /// </summary>
    /// <param name="middleY">The middle of the zone, in pixels below the seat.</param>
    public static Holder WithHighZone(this Holder seat, float middleY = 50, float width = 120)
    {
        const float HEIGHT = 400; // more than a grown-up's

        var zone = (BoxCollider2D)seat.Zone.zoneCollider;
        Rect box = Board.Box(0, middleY, width, HEIGHT);
        zone.Offset = box.Center;
        zone.Size = box.Size;
        return seat;
    }

    /// <summary>Adds the point from which everybody and everything that comes from another place falls.</summary>
    /// <returns>The event that is raised at each arrival.</returns>
    public static FrameworkEventTransform AddArrival(this Piece parent, PlaceDefinition from, float x, float y)
    {
        RoomSpawnPoint point = parent.AddGroup("Arrival", x, y).Add<RoomSpawnPoint>();
        point.originalRoom = from;
        point.ItemSpawned = new();
        return point.ItemSpawned;
    }
}
