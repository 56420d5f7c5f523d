namespace Content;

/// <summary>Whatever is big enough takes somebody, as children love to hide.</summary>
public static class Hiding
{
    private const int BEFORE_THE_HEAP = 100; // more than anything holds

    /// <summary>
    /// Adds a place in a fridge, a chest or a basket where a person, a pet or a doll hides, by the point of the hips. Add it
    /// after what else is in there, which they sit before, and before the front. When the door opens they hop and giggle.
    /// </summary>
    /// <param name="inside">The part that is there only while the door is open; or what has no door.</param>
    /// <param name="bottom">The y below which nothing of them is seen, from the pivot of that part.</param>
    public static Holder HidingPlace(this Piece inside, float x, float y, float width = 150, float bottom = 0)
    {
        Holder place = inside.Seat(x, y, width).EndsBelow(bottom - y);
        place.Given.Sounds(Sounds.Voice.Baby.Giggle);

        ActionConditions search = place.Add<ActionConditions>();
        search.AddCase(When.SocketCount.OfSource.Above(0)).executeEvents!.Wire(
            Motions.Hop(place, Board.Offset(0, -16), seconds: 0.45f).Execute, place.Player(Sounds.Voice.Girl.Giggle).Execute);
        place.When(place.Own<MonoBehaviourEvents>().onEnable).Does(search.Execute);
        return place;
    }

    /// <summary>
    /// The same in a hole that is lower than a child is, by the middle of its floor: they crouch, so that their face is in it.
    /// </summary>
    public static Holder LowHidingPlace(this Piece hole, float x, float y, float width = 150)
    {
        const float CROUCHES_BY = 30;
        return hole.HidingPlace(x, y + CROUCHES_BY, width, bottom: y).ForChildren()
            .Taking(SocketTagValues.AREA_CHARACTER_SITTING, SocketTagValues.AREA_CHARACTER_SITTING_BABY);
    }

    /// <summary>
    /// The same among the things that the holder takes, and before them all: whoever is let go there is seen.
    /// </summary>
    /// <param name="width">That of the holder, if 0.</param>
    public static Holder HidingPlace(this Holder heap, float x, float y, float width = 0, float bottom = 0)
    {
        if (width == 0) width = Board.Pixels(((BoxCollider2D)heap.Zone.zoneCollider).Size.X) + 2 * MathF.Abs(x);
        Holder place = ((Piece)heap).HidingPlace(x, y, width, bottom);
        SortingGroup group = place.Own<SortingGroup>();
        group.SetInteractiveSortingLayer(); // in which the things are
        group.SortingOrder = BEFORE_THE_HEAP;
        return place;
    }
}
