using static Content.Pictures.Hub;

namespace Content.Ways;

/// <summary>
/// Soap bubbles that lead into the family's games. A child sees in each what is there, and whether it can go: a game that is
/// installed shines and has an arrow, one that a grown-up must fetch first has a green button, and one to come is asleep.
/// </summary>
public static class BubbleDoors
{
    private const float RADIUS = 100;
    private const float HEART = 60;
    private const float ARROW_Y = -96;
    private const float BUTTON_Y = 112;
    private const float BEYOND_THE_RIM = 40; // pixels, for the upper half of the arrow and the lower one of the button

    /// <summary>
    /// Adds the way into a game, for the child and what it holds there, by the bubble's middle. It is made anew at each visit, so put it
    /// into the scenery.
    /// </summary>
    /// <param name="view">What is seen in it.</param>
    public static Piece AddBubbleDoor(this Piece place, int gameId, Picture view, float x, float y)
    {
        Piece bubble = place.Thing("Bubble door", x, y).Glowing();
        AppNavigationController door = bubble.Add<AppNavigationController>();
        door.appInfoData = App.Family;
        door.currentSelectedIndex = App.PlaceInFamily(gameId);
        (PlaceDefinition to, float start) = App.ArrivalIn(gameId);

        RoomNavigator way = bubble.WayIn("Way").LeadsOn<RoomNavigator>(circle => circle.Layers(DoorGlow).Blow(view), ARROW_Y);
        way.goToRoom = to;
        way.startLocation = start;

        AppNavigator wayOut = bubble.WayIn("Way to the game").LeadsOn<AppNavigator>(circle => circle.Layers(DoorGlow).Blow(view), ARROW_Y);
        wayOut.goToApp = door;
        wayOut.goToRoomName = to.Name;
        wayOut.startLocation = start;

        Piece missing = bubble.Face("Not installed").Blow(view);
        missing.Put(Pictures.Promo.ButtonGet, 0, BUTTON_Y);
        missing.Tapped().Wobbles().Sounds(Sounds.Magic.Sparkle).Does(door.DisplayStoreWindow);

        Piece asleep = bubble.Face("Yet to come").Blow(view, DoorVeil);
        asleep.Pressed().Wobbles().Sounds(Sounds.Voice.Baby.Snore);

        door.roomNavigator = way;
        door.appNavigator = wayOut;
        door.goToStoreGameObject = missing.GameObject;
        door.comingSoonGameObject = asleep.GameObject;
        return bubble;
    }

    // What is held there for a while goes in at its heart: a tall head that only touches it from below is on its way elsewhere.
    private static Piece WayIn(this Piece bubble, string name)
    {
        Piece face = bubble.Face(name);
        face.GameObject.AddTrigger(Board.Box(0, 0, HEART, HEART));
        return face;
    }

    // Hidden until the door knows which one it shows.
    private static Piece Face(this Piece bubble, string name) =>
        bubble.Thing(name).Glowing().TouchArea(0, 0, 2 * RADIUS, 2 * (RADIUS + BEYOND_THE_RIM)).Hidden();

    private static Piece Blow(this Piece bubble, Picture view, params ReadOnlySpan<Picture> veil) =>
        bubble.Layers(DoorBack, view).Layers(veil).Layers(DoorFront);
}
