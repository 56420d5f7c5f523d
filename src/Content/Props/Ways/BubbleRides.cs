using static Content.Pictures.FairyDoors;
using static Content.Pictures.Vehicles;

namespace Content.Ways;

/// <summary>
/// Soap bubbles that take people to another place. People sit or stand in the bubble, and it rises with them out of view. In the other
/// place a bubble bursts above the ground, and they fall out of it.
/// </summary>
public static class BubbleRides
{
    private const float ARRIVAL_HEIGHT = 70; // pixels above the ground: where people fall out of the burst bubble
    private const float LIFTOFF_SECONDS = 0.5f; // from the touch until the bubble leaves the ground
    private const float FLIGHT_SECONDS = NavigatorWithAnimation.TravelDurationConstant; // until the bubble is out of view
    private const float OUT_OF_VIEW_Y = -900; // pixels from where the bubble waits
    private const float LANDING_SECONDS = 0.6f; // for which a bubble that is back stays still, before it floats up and down again

    private static readonly Puff _blownBubbles =
        new("Blown bubbles", new(BubbleSmall1, BubbleSmall2, BubbleSmall3) { Count = 5, Size = 0.4f, Speed = 1.1f, Seconds = 2 });

    private static readonly Puff _burst = new("Burst bubble", new(BubblePop1, BubblePop2, BubblePop3)
    {
        Count = 1,
        Size = 3.4f,
        Speed = 0,
        Seconds = 0.4f,
        Sizes = [(0, 0.9f), (1, 1.1f)],
    });

    // The flight of a bubble that rests on the ground. The animations find the parts of a bubble by their names, such as "Ride".
    private static readonly Asset<AnimatorController> _flightFromGround = new("Animations/Bubble ride", () =>
    {
        var controller = new AnimatorController();
        controller.AddState(new AnimationClip("Waiting") { Loops = true }
            .Position("Ride", (0, Vector2.Zero), (1.6f, Board.Offset(0, -8), Ease.InOutSine), (3.2f, Vector2.Zero, Ease.InOutSine))
            .Angle("Ride", (0, 0)).ShowsPartsOnGround());
        controller.AddState(new AnimationClip(NavigatorWithAnimation.DEPARTURE_STATE)
            .Position("Ride", (0, Vector2.Zero), (LIFTOFF_SECONDS, Board.Offset(-10, 6)),
                (FLIGHT_SECONDS, Board.Offset(420, OUT_OF_VIEW_Y), Ease.InQuad))
            .Angle("Ride", (0, 0), (0.8f, 5)).ShowsPartsOnGround(until: LIFTOFF_SECONDS));
        controller.AddState(new AnimationClip(NavigatorWithAnimation.BACK_STATE)
            .Position("Ride", (0, Vector2.Zero), (LANDING_SECONDS, Vector2.Zero))
            .Angle("Ride", (0, 0)).ShowsPartsOnGround())
            .LeadsTo(controller.States[0]);
        return controller;
    });

    // The flight of a bubble that floats in the air, also over a flower.
    private static readonly Asset<AnimatorController> _flightFromAir = new("Animations/Bubble over a flower", () =>
    {
        var controller = new AnimatorController();
        controller.AddState(new AnimationClip("Waiting") { Loops = true }
            .Position("Ride", (0, Vector2.Zero), (1.8f, Board.Offset(0, -10), Ease.InOutSine), (3.6f, Vector2.Zero, Ease.InOutSine))
            .Active(Vessels.ARROW_PATH, (0, true)));
        controller.AddState(new AnimationClip(NavigatorWithAnimation.DEPARTURE_STATE)
            .Position("Ride", (0, Vector2.Zero), (LIFTOFF_SECONDS, Board.Offset(0, 12)),
                (FLIGHT_SECONDS, Board.Offset(60, OUT_OF_VIEW_Y), Ease.InQuad))
            .Active(Vessels.ARROW_PATH, (0, true), (LIFTOFF_SECONDS, false)));
        controller.AddState(new AnimationClip(NavigatorWithAnimation.BACK_STATE)
            .Position("Ride", (0, Vector2.Zero), (LANDING_SECONDS, Vector2.Zero))
            .Active(Vessels.ARROW_PATH, (0, true))).LeadsTo(controller.States[0]);
        return controller;
    });

    /// <summary>
    /// Adds a bubble with two seats that rests on the ground. The position is that of its foot. People who come back from the other place
    /// fall down beside it.
    /// </summary>
    /// <param name="arrivalX">The x in the other place that the child sees first.</param>
    public static Piece AddBubbleRide(this Stage room, PlaceDefinition here, PlaceDefinition to, float arrivalX, float x, float y)
    {
        const float SEAT_X = 72;
        const float SEAT_Y = -132;
        const float SKIN_Y = -336; // above people's heads
        const float ARROW_Y = -424;

        Piece bubble = room.AddFurniture("Bubble", x, y, shadowRadius: 150).Glowing(amount: 0.4f);
        bubble.AddArrivalFrom(to, x: 240);
        Piece ride = bubble.AddGroup("Ride");
        ride.AddGroup("Back").Layers(BubbleRestingBack);
        Holder leftSeat = ride.AddSeat(-SEAT_X, SEAT_Y);
        Holder rightSeat = ride.AddSeat(SEAT_X, SEAT_Y);
        Holder things = ride.AddContainer(0, SEAT_Y + 14, width: 220);
        Piece resting = ride.AddGroup("Resting").Layers(BubbleRestingFront);
        ride.AddGroup("Flying").Layers(BubbleFlyingFront).Hidden();
        ride.AddGroup("Skin").TouchArea(0, SKIN_Y, width: 300, height: 90).Pressed().Wobbles().Sounds(Sounds.Water.Bubbles)
            .Puffs(Puff.Bubbles);

        // A tap on the star below the seats does the same as one on the arrow.
        NavigatorWithAnimation navigator =
            bubble.AddVoyage(_flightFromGround, [leftSeat, rightSeat, things], ARROW_Y, new VesselRoute(here, x, to, arrivalX));
        Piece star = ride.AddGroup($"To {to.Name}", 0, -56).TouchArea(0, 0, width: 150, height: 100);
        star.Pressed().Wobbles(resting).Sounds(Sounds.Water.Bubbles).Puffs(Puff.Bubbles);
        star.Tapped().Does(navigator.Navigate);
        return bubble;
    }

    /// <summary>Adds a flower that has blown a bubble, in which there is a bench for two. The position is the flower's foot.</summary>
    /// <param name="arrivalX">The x in the other place that the child sees first.</param>
    /// <param name="view">A picture of the other place, which is seen in the bubble.</param>
    public static void AddBubbleFlower(
        this Stage room, PlaceDefinition here, PlaceDefinition to, float arrivalX, Picture view, float x, float y)
    {
        const float BUBBLE_Y = -330;
        const float BUBBLE_SCALE = 0.8f;
        const float ARROW_Y = BUBBLE_Y - 220;

        // Pixels from the bubble's middle.
        const float BENCH_Y = 70;
        const float SEAT_X = 78;
        const float SEAT_Y = 50;

        Piece flower = room.AddFurniture("Bubble flower", x, y, shadowRadius: 120).Glowing(amount: 0.4f).Layers(BubbleFlowerBack);
        flower.AddArrivalFrom(to, x: -230);
        Piece petals = flower.AddGroup("Petals").Layers(BubbleFlowerFront);
        Piece blowing = petals.Put(BubbleFlowerFrontBlowing);
        petals.TouchArea(0, -64, width: 190, height: 110).Pressed().ShowsBriefly(blowing, seconds: 0.8f).Wobbles()
            .Sounds(Sounds.Water.Bubbles).Puffs(_blownBubbles, 0, -110);

        Piece ride = flower.AddGroup("Ride");
        Piece bubble = ride.AddGroup("Bubble", 0, BUBBLE_Y).Scaled(BUBBLE_SCALE).Layers(BubbleBack);
        bubble.Put(view, 0, -50);
        bubble.Put(BubbleSeatBack, 0, BENCH_Y);
        Holder leftSeat = bubble.AddSeat(-SEAT_X, SEAT_Y).WithHighZone().HidesBelow(36);
        Holder rightSeat = bubble.AddSeat(SEAT_X, SEAT_Y).WithHighZone().HidesBelow(36);
        Holder things = bubble.AddContainer(0, SEAT_Y, width: 240);
        bubble.Put(BubbleSeatFront, 0, BENCH_Y);
        bubble.Put(BubbleFront);
        flower.AddVoyage(_flightFromAir, [leftSeat, rightSeat, things], ARROW_Y, new VesselRoute(here, x, to, arrivalX));
    }

    /// <summary>Adds a bubble that floats in the air, in which one person can stand. The position is its middle.</summary>
    /// <param name="arrivalOffset">How far to the right of the bubble people who come from the other place fall down, in pixels.</param>
    /// <param name="arrivalX">The x in the other place that the child sees first.</param>
    /// <returns>The component that leads to the other place.</returns>
    public static NavigatorWithAnimation AddFloatingBubble(
        this Stage room, PlaceDefinition here, PlaceDefinition to, float arrivalX, float x, float y, float arrivalOffset)
    {
        const float FEET_Y = 124;
        const float ARROW_Y = 186;

        Piece floating = room.AddGroup("Floating bubble", x, y).DrawnAsIfAtY(Board.HEIGHT - 60).Glowing(amount: 0.4f);
        floating.AddArrivalFrom(to, arrivalOffset);
        Piece ride = floating.AddGroup("Ride").Layers(Pictures.Campsite.BubbleBack);
        Holder place = ride.AddFoothold(0, FEET_Y).WithHighZone(middleY: -60, width: 250);
        ride.Put(Pictures.Campsite.BubbleFront);
        ride.AddGroup("Skin").TouchArea(0, -130, width: 200, height: 70).Pressed().Wobbles(ride).Sounds(Sounds.Water.Bubbles)
            .Puffs(Puff.Bubbles);
        return floating.AddVoyage(_flightFromAir, [place], ARROW_Y, new VesselRoute(here, x, to, arrivalX));
    }

    /// <summary>Adds a bubble that leads back to the place where a ride began. It leads there at once, without a flight.</summary>
    /// <param name="arrivalX">The x in the other place that the child sees first.</param>
    /// <param name="look">What is seen in the bubble by day and by night.</param>
    /// <param name="arrivalOffset">How far to the right of the bubble people who come from the other place fall down, in pixels.</param>
    public static void AddWayBack(
        this Stage room, PlaceDefinition to, float arrivalX, (Picture Day, Picture Night) look, float x, float y, float arrivalOffset)
    {
        Piece bubble = room.AddFurniture("Way back", x, y, shadowRadius: 110).Glowing(amount: 0.4f).Layers(look.Day)
            .ShowsAtNight(look.Night);
        bubble.AddArrivalFrom(to, arrivalOffset);
        bubble.AddGroup($"To {to.Name}", 0, -370).Glowing().TouchArea(0, 170, width: 220, height: 420).LeadsTo(to, arrivalX);
    }

    /// <summary>
    /// Shows a bubble's shadow, its arrow, and the skin that it has on the ground, until the bubble leaves the ground. From then on, it has
    /// another skin and neither shadow nor arrow.
    /// </summary>
    /// <param name="until">When the bubble leaves the ground, in seconds; null if it stays there.</param>
    private static AnimationClip ShowsPartsOnGround(this AnimationClip clip, float? until = null)
    {
        clip.Active(Pictures.Common.Shadow.Value.Name, KeysFor(isOnGround: true));
        clip.Active(Vessels.ARROW_PATH, KeysFor(isOnGround: true));
        clip.Active("Ride/Resting", KeysFor(isOnGround: true));
        return clip.Active("Ride/Flying", KeysFor(isOnGround: false));

        Key<bool>[] KeysFor(bool isOnGround) => until is { } end ? [(0, isOnGround), (end, !isOnGround)] : [(0, isOnGround)];
    }

    /// <summary>Adds the point where people from another place fall out of a burst bubble.</summary>
    private static void AddArrivalFrom(this Piece way, PlaceDefinition from, float x)
    {
        FrameworkEventTransform arrived = way.AddArrival(from, x, -ARRIVAL_HEIGHT);
        arrived.Wire(_burst.AddTo(way.AddGroup("Burst", x, -2 * ARRIVAL_HEIGHT)).Play);
    }
}
