using static Content.Pictures.Hub;

namespace Content.Ways;

/// <summary>
/// Soap bubbles that lead into the family's games. A child sees in each what is there, and whether it can go: a game that is
/// installed shines and has an arrow, one that a grown-up must fetch first has a green button, and one to come is asleep.
/// </summary>
public static class BubbleDoors
{
    private const float RADIUS = 100, ARROW_Y = -96, BUTTON_Y = 112;

    /// <summary>Adds the way into a game by the bubble's middle. It is made anew at each visit, so put it into the scenery.</summary>
    /// <param name="view">What is seen in it.</param>
    /// <param name="to">The place of that game in which the child arrives, with what it holds.</param>
    /// <param name="arrivalX">Where on that place's board the view then is.</param>
    public static Piece AddBubbleDoor(
        this Piece place, int gameId, Picture view, PlaceDefinition to, float arrivalX, float x, float y)
    {
        Piece bubble = place.Thing("Bubble door", x, y).Glowing();
        AppNavigationController door = bubble.Add<AppNavigationController>();
        (door.appInfoData, door.currentSelectedIndex) = (App.Family, App.PlaceInFamily(gameId));
        float start = arrivalX / to.Place.Width;

        RoomNavigator way = bubble.Face("Way").LeadsOn<RoomNavigator>(circle => circle.Layers(DoorGlow).Blow(view), ARROW_Y);
        (way.goToRoom, way.startLocation) = (to, start);

        AppNavigator wayOut = bubble.Face("Way to the game").LeadsOn<AppNavigator>(circle => circle.Layers(DoorGlow).Blow(view), ARROW_Y);
        (wayOut.goToApp, wayOut.goToRoomName, wayOut.startLocation) = (door, to.Name, start);

        Piece missing = bubble.Face("Not installed").Blow(view);
        missing.Put(Pictures.Promo.ButtonGet, 0, BUTTON_Y);
        missing.Tapped().Wobbles().Sounds(Sounds.Magic.Sparkle).Does(door.DisplayStoreWindow);

        Piece asleep = bubble.Face("Yet to come").Blow(view, DoorVeil);
        asleep.Pressed().Wobbles().Sounds(Sounds.Voice.Baby.Snore);

        (door.roomNavigator, door.appNavigator) = (way, wayOut);
        (door.goToStoreGameObject, door.comingSoonGameObject) = (missing.GameObject, asleep.GameObject);
        return bubble;
    }

    // Hidden until the door knows which one it shows.
    private static Piece Face(this Piece bubble, string name) =>
        bubble.Thing(name).Glowing().TouchArea(0, 0, 2 * RADIUS, 2 * RADIUS).Hidden();

    private static Piece Blow(this Piece bubble, Picture view, params ReadOnlySpan<Picture> veil) =>
        bubble.Layers(DoorBack, view).Layers(veil).Layers(DoorFront);
}
