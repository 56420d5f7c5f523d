namespace Content;

/// <summary>The room that is made from a <see cref="Content.Place"/>.</summary>
public sealed class PlaceDefinition(Place place, Func<Room> settings, Action scenery, Action things)
    : RoomDefinition(place.Name, settings, scenery, things)
{
    public Place Place => place;

    public override string Folder => place.Folder;
}
