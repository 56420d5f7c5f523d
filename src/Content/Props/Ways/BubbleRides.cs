using Framework.Extensions;
using static Content.Pictures.Vehicles;

namespace Content.Ways;

/// <summary>A soap bubble with two shells to sit in. It rises with whoever sits there, and bursts in a dream.</summary>
public static class BubbleRides
{
    private const float SEAT_X = 72, SEAT_Y = -132, MIDDLE = -206, ARROW_Y = -424, ARRIVAL_HEIGHT = 70, ARRIVE_APART = 125;
    private const float LIFTS_OFF = 0.5f, SETTLES = 0.6f; // seconds

    private static readonly Asset<AnimatorController> _flight = new("Animations/Bubble ride", () =>
    {
        var controller = new AnimatorController();
        controller.AddState(new AnimationClip("Waiting") { Loops = true }
            .Position("Ride", (0, Vector2.Zero), (1.6f, Board.Offset(0, -8), Ease.InOutSine), (3.2f, Vector2.Zero, Ease.InOutSine))
            .Angle("Ride", (0, 0)).OnTheGround());
        controller.AddState(new AnimationClip("Start")
            .Position("Ride", (0, Vector2.Zero), (LIFTS_OFF, Board.Offset(-10, 6)), (4, Board.Offset(420, -900), Ease.InQuad))
            .Angle("Ride", (0, 0), (0.8f, 5)).OnTheGround(until: LIFTS_OFF));
        controller.AddState(new AnimationClip("Stop").Position("Ride", (0, Vector2.Zero), (SETTLES, Vector2.Zero))
            .Angle("Ride", (0, 0)).OnTheGround())
            .LeadsTo(controller.States[0]);
        return controller;
    });

    /// <summary>Adds it with its foot there. What comes back from that place falls down beside it.</summary>
    /// <param name="arrivalX">Where on that place's board the view then is.</param>
    public static Piece AddBubbleRide(this Stage room, PlaceDefinition here, PlaceDefinition to, float arrivalX, float x, float y)
    {
        Piece bubble = room.Stand("Bubble", x, y, shadow: 150).Glowing(0.4f);
        bubble.AddArrivalFrom(to, 240);
        Piece ride = bubble.Thing("Ride");
        ride.Thing("Back").Layers(BubbleRestingBack);
        Holder[] seats = [ride.Seat(-SEAT_X, SEAT_Y), ride.Seat(SEAT_X, SEAT_Y)];
        ride.Thing("Resting").Layers(BubbleRestingFront);
        ride.Thing("Flying").Layers(BubbleFlyingFront).Hidden();
        ride.Thing("Skin").TouchArea(0, MIDDLE - 130, 300, 90).Pressed().Wobbles().Sounds(Sounds.Water.Bubbles).Puffs(Puff.Bubbles);

        Animator flight = bubble.Add<Animator>();
        flight.Controller = _flight;
        Piece button = bubble.Thing("Way on", 0, ARROW_Y).Glowing().TouchArea(0, 0, 110, 110);
        NavigatorWithAnimation way = button.LeadsOn<NavigatorWithAnimation>(turned: -90, heldToysToo: false);
        (way.roomName, way.roomPosition) = (to.Name, arrivalX / to.Place.Width);
        (way.travelAnimator, way.transferingSockets) = (flight, [.. seats.Select(seat => seat.Socket)]);
        way.animationCameraPosition = here.Place.Point(x, Board.HEIGHT / 2);
        return bubble;
    }

    /// <summary>Adds the bubble that leads back to where the ride began.</summary>
    /// <param name="look">What is seen in it.</param>
    /// <param name="arrival">How far to its right whoever comes from there falls down.</param>
    public static void AddWayBack(this Stage room, PlaceDefinition to, float arrivalX, Picture look, float x, float y, float arrival)
    {
        Piece bubble = room.Stand("Way back", x, y, shadow: 110).Glowing(0.4f).Layers(look);
        bubble.AddArrivalFrom(to, arrival);
        Piece button = bubble.Thing($"To {to.Name}", 0, -370).Glowing().TouchArea(0, 170, 220, 420);
        RoomNavigatorWithPosition way = button.LeadsOn<RoomNavigatorWithPosition>();
        (way.goToRoom, way.startLocationXPosition) = (to, to.Place.Point(arrivalX, 0).X);
    }

    // In the air it has another skin, and leaves its shadow and its arrow behind.
    private static AnimationClip OnTheGround(this AnimationClip clip, float? until = null)
    {
        foreach (string part in (ReadOnlySpan<string>)["shadow", "Way on/Circle", "Ride/Resting"]) clip.Active(part, Keys(true));
        return clip.Active("Ride/Flying", Keys(false));

        Key<bool>[] Keys(bool first) => until is { } end ? [(0, first), (end, !first)] : [(0, first)];
    }

    // It steps aside and back with each arrival, so that two who come together stand beside each other.
    private static void AddArrivalFrom(this Piece way, PlaceDefinition from, float x)
    {
        Piece arrival = way.Thing("Arrival", x, -ARRIVAL_HEIGHT);
        RoomSpawnPoint point = arrival.Add<RoomSpawnPoint>();
        (point.originalRoom, point.ItemSpawned) = (from, new());
        point.ItemSpawned.Wire(Motions.Slide(arrival, Board.Offset(ARRIVE_APART, 0), seconds: 0).ExecuteRevert);
    }
}
