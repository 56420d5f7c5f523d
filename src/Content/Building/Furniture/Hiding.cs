namespace Content;

/// <summary>Adds hiding places to furniture. Everything that is big enough has one, because children love to hide.</summary>
public static class Hiding
{
    private const int IN_FRONT_OF_THINGS = 100; // a sorting order above those of the things in any holder

    /// <summary>
    /// Adds a seat inside a fridge, a chest or a basket, in which a person, a pet or a doll can hide. They hop and giggle when the door
    /// opens. They sit in front of the pictures that were added before, and behind those that are added later, such as the front. The
    /// position is that of their hips.
    /// </summary>
    /// <param name="inside">The part that is shown only while the door is open, or furniture without a door.</param>
    /// <param name="bottom">The y below which their legs are hidden.</param>
    public static Holder AddHidingPlace(this Piece inside, float x, float y, float width = 150, float bottom = 0)
    {
        Holder place = inside.AddSeat(x, y, width).HidesBelow(bottom - y);
        place.GivenByFinger.Sounds(Sounds.Voice.Baby.Giggle);

        ActionConditions found = place.Add<ActionConditions>();
        ActionTransformPunch hop = Motions.Hop(place, Board.Offset(0, -16), seconds: 0.45f);
        ActionAudioControl giggle = place.AddSoundPlayer(Sounds.Voice.Girl.Giggle);
        found.If(When.SocketCount.OfSource.Above(0), hop.Execute, giggle.Execute);

        // The door shows the part with the hiding place when it opens, which enables the place.
        FrameworkEvent doorOpened = place.GetOrAdd<MonoBehaviourEvents>().onEnable;
        place.When(doorOpened).Does(found.Execute);
        return place;
    }

    /// <summary>
    /// Adds a hiding place in a hole that is lower than a child, such as a kennel. People crouch in there, so that their face is seen. The
    /// position is the middle of the hole's floor.
    /// </summary>
    public static Holder AddLowHidingPlace(this Piece hole, float x, float y, float width = 150)
    {
        const float HIPS_BELOW_FLOOR = 30; // pixels
        return hole.AddHidingPlace(x, y + HIPS_BELOW_FLOOR, width, bottom: y).ForChildren()
            .TakesOnly(SocketTagValues.AREA_CHARACTER_SITTING, SocketTagValues.AREA_CHARACTER_SITTING_BABY);
    }

    /// <summary>
    /// Adds a hiding place among the things in a holder, such as a basket of washing. People in there are drawn in front of all the things.
    /// The position is that of their hips.
    /// </summary>
    /// <param name="width">Width of the zone in which somebody may be let go. By default, the zone covers that of the holder.</param>
    /// <param name="bottom">The y below which their legs are hidden.</param>
    public static Holder AddHidingPlaceAmongThings(this Holder heap, float x, float y, float? width = null, float bottom = 0)
    {
        Holder place = heap.AddHidingPlace(x, y, width ?? WidthToCover(heap, x), bottom);
        SortingGroup group = place.GetOrAdd<SortingGroup>();
        group.SetInteractiveSortingLayer(); // in which the things are
        group.SortingOrder = IN_FRONT_OF_THINGS;
        return place;
    }

    /// <summary>Returns how wide a zone must be to cover that of a holder, if its middle is at this x of the holder.</summary>
    private static float WidthToCover(Holder heap, float x)
    {
        float heapWidth = Board.Pixels(((BoxCollider2D)heap.Zone.zoneCollider).Size.X);
        return heapWidth + 2 * MathF.Abs(x);
    }
}
