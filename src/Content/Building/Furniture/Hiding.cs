namespace Content;

/// <summary>Whatever is big enough takes somebody, as children love to hide.</summary>
public static class Hiding
{
    /// <summary>
    /// Adds a place in a fridge, a chest or a basket where a person, a pet or a doll hides, by the point of the hips. Add it
    /// before what else is in there, which then stays in front of them and in reach. When the door opens they hop and giggle.
    /// </summary>
    /// <param name="inside">The part that is there only while the door is open; or what has no door.</param>
    public static Holder HidingPlace(this Piece inside, float x, float y, float width = 150)
    {
        Holder place = inside.Seat(x, y, width);
        place.Given.Sounds(Sounds.Voice.Baby.Giggle);

        ActionConditions search = place.Add<ActionConditions>();
        search.AddCase(When.SocketCount.OfSource.Above(0)).executeEvents!.Wire(
            Motions.Hop(place, Board.Offset(0, -16), seconds: 0.45f).Execute, place.Player(Sounds.Voice.Girl.Giggle).Execute);
        place.When(place.Own<MonoBehaviourEvents>().onEnable).Does(search.Execute);
        return place;
    }
}
