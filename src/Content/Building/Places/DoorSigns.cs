namespace Content;

/// <summary>
/// Adds the icon behind a door's round window, which tells a child what is behind the door. At night, the icon is as bright or dark as the
/// child left the other room.
/// </summary>
internal static class DoorSigns
{
    private const float HEIGHT_ABOVE_THRESHOLD = 272; // pixels up to the middle of the round window

    /// <summary>Adds a sign. It is no part of the scenery, since it has the light of the place behind the door.</summary>
    /// <param name="here">The place in which the sign is seen.</param>
    /// <param name="to">The place behind the door.</param>
    /// <param name="x">The middle of the door.</param>
    /// <param name="doorFootY">The y by which the door is sorted among other things on the floor.</param>
    public static void Add(Picture sign, Place here, PlaceDefinition to, float x, float thresholdY, float doorFootY)
    {
        Piece view = Piece.Place($"View of {to.Name}");
        view.Transform.X = here.LeftEnd;
        Piece window = view.AddGroup("Window", x, thresholdY - HEIGHT_ABOVE_THRESHOLD);
        window.DrawnAsIfAtY(doorFootY + 1); // just in front of the door
        Put(sign, window.AddGroup("By day"));

        Piece atNight = window.AddGroup("By night");
        Piece[] picturesAtNight = Put(sign, atNight);
        window.AtNightInScenery().Shows(atNight);

        // By day, a room is light though all lamps are off. So only the pictures for the night take the light of the other room.
        FlatLightRoomAmbientOverider light = window.Add<FlatLightRoomAmbientOverider>();
        light.roomName = to.Name;
        light.renderersToChange = [.. picturesAtNight.Select(picture => picture.Renderer)];
    }

    private static Piece[] Put(Picture sign, Piece window) =>
        [window.Put(Pictures.LivingRoom.DoorPane), window.Put(sign, 0, 28).ScaledToWidth(62)];
}
