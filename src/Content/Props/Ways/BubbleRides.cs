using static Content.Pictures.FairyDoors;
using static Content.Pictures.Vehicles;

namespace Content.Ways;

/// <summary>Soap bubbles with places to sit in. They rise with whoever sits there, and burst in a dream or over an island.</summary>
public static class BubbleRides
{
    private const float SEAT_X = 72;
    private const float SEAT_Y = -132;
    private const float MIDDLE = -206;
    private const float ARROW_Y = -424;
    private const float ARRIVAL_HEIGHT = 70;
    private const float LIFTS_OFF = 0.5f; // seconds
    private const float SETTLES = 0.6f; // seconds

    private static readonly Puff _blown =
        new("Blown bubbles", new(BubbleSmall1, BubbleSmall2, BubbleSmall3) { Count = 5, Size = 0.4f, Speed = 1.1f, Seconds = 2 });

    private static readonly Puff _burst = new("Burst bubble", new(BubblePop1, BubblePop2, BubblePop3)
    {
        Count = 1,
        Size = 3.4f,
        Speed = 0,
        Seconds = 0.4f,
        Sizes = [(0, 0.9f), (1, 1.1f)],
    });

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

    private static readonly Asset<AnimatorController> _rise = new("Animations/Bubble over a flower", () =>
    {
        var controller = new AnimatorController();
        controller.AddState(new AnimationClip("Waiting") { Loops = true }
            .Position("Ride", (0, Vector2.Zero), (1.8f, Board.Offset(0, -10), Ease.InOutSine), (3.6f, Vector2.Zero, Ease.InOutSine))
            .Active("Way on/Circle", (0, true)));
        controller.AddState(new AnimationClip("Start")
            .Position("Ride", (0, Vector2.Zero), (LIFTS_OFF, Board.Offset(0, 12)), (4, Board.Offset(60, -900), Ease.InQuad))
            .Active("Way on/Circle", (0, true), (LIFTS_OFF, false)));
        controller.AddState(new AnimationClip("Stop").Position("Ride", (0, Vector2.Zero), (SETTLES, Vector2.Zero))
            .Active("Way on/Circle", (0, true))).LeadsTo(controller.States[0]);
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
        Holder[] places = [ride.Seat(-SEAT_X, SEAT_Y), ride.Seat(SEAT_X, SEAT_Y), ride.Container(0, SEAT_Y + 14, width: 220)];
        Piece resting = ride.Thing("Resting").Layers(BubbleRestingFront);
        ride.Thing("Flying").Layers(BubbleFlyingFront).Hidden();
        ride.Thing("Skin").TouchArea(0, MIDDLE - 130, 300, 90).Pressed().Wobbles().Sounds(Sounds.Water.Bubbles).Puffs(Puff.Bubbles);

        NavigatorWithAnimation way = bubble.Voyages(_flight, places, ARROW_Y, here, x, to, arrivalX);
        Piece star = ride.Thing($"To {to.Name}", 0, -56).TouchArea(0, 0, 150, 100);
        star.Pressed().Wobbles(resting).Sounds(Sounds.Water.Bubbles).Puffs(Puff.Bubbles);
        star.Tapped().Does(way.Navigate); // as good as the arrow
        return bubble;
    }

    /// <summary>Adds a flower that has blown a bubble with a soft bench in it, for two.</summary>
    /// <param name="arrivalX">Where on that place's board the view then is.</param>
    /// <param name="view">What is seen in it of that place.</param>
    public static void AddBubbleFlower(
        this Stage room, PlaceDefinition here, PlaceDefinition to, float arrivalX, Picture view, float x, float y)
    {
        const float MIDDLE = -330;
        const float BENCH = 70;
        const float SIZE = 0.8f;
        const float BENCH_SEAT_X = 78;
        const float BENCH_SEAT_Y = 50;

        Piece flower = room.Stand("Bubble flower", x, y, shadow: 120).Glowing(0.4f).Layers(BubbleFlowerBack);
        flower.AddArrivalFrom(to, -230);
        Piece petals = flower.Thing("Petals").Layers(BubbleFlowerFront);
        Piece blowing = petals.Put(BubbleFlowerFrontBlowing);
        petals.TouchArea(0, -64, 190, 110).Pressed().Flashes(blowing, seconds: 0.8f).Wobbles()
            .Sounds(Sounds.Water.Bubbles).Puffs(_blown, 0, -110);

        Piece ride = flower.Thing("Ride");
        Piece bubble = ride.Thing("Bubble", 0, MIDDLE).Scaled(SIZE).Layers(BubbleBack);
        bubble.Put(view, 0, -50);
        bubble.Put(BubbleSeatBack, 0, BENCH);
        float[] places = [-BENCH_SEAT_X, BENCH_SEAT_X];
        Holder[] seats = [.. from place in places select bubble.Seat(place, BENCH_SEAT_Y).Roomy().EndsBelow(36)];
        Holder things = bubble.Container(0, BENCH_SEAT_Y, width: 240);
        bubble.Put(BubbleSeatFront, 0, BENCH);
        bubble.Put(BubbleFront);
        flower.Voyages(_rise, [.. seats, things], MIDDLE - 220, here, x, to, arrivalX);
    }

    /// <summary>Adds a bubble that floats there, with its middle at that point, and has room for one who stands in it.</summary>
    /// <param name="arrival">How far to its right whoever comes from there falls down.</param>
    /// <param name="arrivalX">Where on that place's board the view then is.</param>
    /// <returns>The way there.</returns>
    public static NavigatorWithAnimation AddFloatingBubble(
        this Stage room, PlaceDefinition here, PlaceDefinition to, float arrivalX, float x, float y, float arrival)
    {
        const float FEET = 124;
        const float ARROW = 186;

        Piece floating = room.Thing("Floating bubble", x, y).AtDepth(Board.HEIGHT - 60).Glowing(0.4f);
        floating.AddArrivalFrom(to, arrival);
        Piece ride = floating.Thing("Ride").Layers(Pictures.Campsite.BubbleBack);
        Holder place = ride.Footing(0, FEET).Roomy(-60, width: 250);
        ride.Put(Pictures.Campsite.BubbleFront);
        ride.Thing("Skin").TouchArea(0, -130, 200, 70).Pressed().Wobbles(ride).Sounds(Sounds.Water.Bubbles).Puffs(Puff.Bubbles);
        return floating.Voyages(_rise, [place], ARROW, here, x, to, arrivalX);
    }

    /// <summary>Adds the bubble that leads back to where the ride began.</summary>
    /// <param name="look">What is seen in it, by day and by night.</param>
    /// <param name="arrival">How far to its right whoever comes from there falls down.</param>
    public static void AddWayBack(
        this Stage room, PlaceDefinition to, float arrivalX, (Picture Day, Picture Night) look, float x, float y, float arrival)
    {
        Piece bubble = room.Stand("Way back", x, y, shadow: 110).Glowing(0.4f).Layers(look.Day).ShowsAtNight(look.Night);
        bubble.AddArrivalFrom(to, arrival);
        bubble.Thing($"To {to.Name}", 0, -370).Glowing().TouchArea(0, 170, 220, 420).LeadsTo(to, arrivalX);
    }

    // In the air it has another skin, and leaves its shadow and its arrow behind.
    private static AnimationClip OnTheGround(this AnimationClip clip, float? until = null)
    {
        foreach (string part in (ReadOnlySpan<string>)["shadow", "Way on/Circle", "Ride/Resting"]) clip.Active(part, Keys(true));
        return clip.Active("Ride/Flying", Keys(false));

        Key<bool>[] Keys(bool first) => until is { } end ? [(0, first), (end, !first)] : [(0, first)];
    }

    private static void AddArrivalFrom(this Piece way, PlaceDefinition from, float x) =>
        way.AddArrival(from, x, -ARRIVAL_HEIGHT).Wire(_burst.AddTo(way.Thing("Burst", x, -2 * ARRIVAL_HEIGHT)).Play);
}
