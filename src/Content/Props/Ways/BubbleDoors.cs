using static Content.Pictures.Hub;

namespace Content.Ways;

/// <summary>
/// Soap bubbles that lead into the games of the family. The bubble of a game that can be played shines and has an arrow. If a grown-up has
/// to install the game first, the bubble has a green button instead. If the game is not published yet, the bubble is asleep.
/// </summary>
public static class BubbleDoors
{
    // Pixels, from the bubble's middle.
    internal const float RADIUS = 100;
    private const float ARROW_Y = -96;
    private const float BUTTON_Y = 112;
    private const float HALF_TOUCH_HEIGHT = RADIUS + 40; // half of the arrow or the button is outside the bubble

    // Size of the part in which a thing that is held for a while goes through. It is small, because tall people who are carried past touch
    // the bubble with their heads.
    private const float DOOR_SIZE = 60;

    /// <summary>
    /// Adds a bubble that leads into a game, together with the child and whatever is held in it. The position is the bubble's middle.
    /// </summary>
    /// <param name="place">A part of the scenery, because the bubble has to be built anew at each visit.</param>
    /// <param name="view">What is seen in the bubble.</param>
    public static Piece AddBubbleDoor(this Piece place, int gameId, Picture view, float x, float y)
    {
        Piece bubble = place.AddGroup("Bubble door", x, y).Glowing();
        AppNavigationController door = bubble.Add<AppNavigationController>();
        door.appInfoData = App.Family;
        door.currentSelectedIndex = App.IndexInFamily(gameId);
        (PlaceDefinition to, float startLocation) = App.ArrivalIn(gameId);

        // When the room starts, the door shows one of these four states: the game is the one that runs, it is another that is installed, it
        // isn't installed, or it isn't published.
        RoomNavigator toRoom = bubble.AddOpenState("Way")
            .NavigatesBy<RoomNavigator>(circle => circle.Layers(DoorGlow).AddSkinAround(view), ARROW_Y);
        toRoom.goToRoom = to;
        toRoom.startLocation = startLocation;

        AppNavigator toOtherGame = bubble.AddOpenState("Way to the game")
            .NavigatesBy<AppNavigator>(circle => circle.Layers(DoorGlow).AddSkinAround(view), ARROW_Y);
        toOtherGame.goToApp = door;
        toOtherGame.goToRoomName = to.Name;
        toOtherGame.startLocation = startLocation;

        Piece notInstalled = bubble.AddState("Not installed").AddSkinAround(view);
        notInstalled.Put(Pictures.Promo.ButtonGet, 0, BUTTON_Y);
        notInstalled.Tapped().Wobbles().Sounds(Sounds.Magic.Sparkle).Does(door.DisplayStoreWindow);

        Piece notPublished = bubble.AddState("Yet to come").AddSkinAround(view, DoorVeil);
        notPublished.Pressed().Wobbles().Sounds(Sounds.Voice.Baby.Snore);

        door.roomNavigator = toRoom;
        door.appNavigator = toOtherGame;
        door.goToStoreGameObject = notInstalled.GameObject;
        door.comingSoonGameObject = notPublished.GameObject;
        return bubble;
    }

    /// <summary>Adds a state in which the bubble leads into the game.</summary>
    private static Piece AddOpenState(this Piece bubble, string name)
    {
        Piece state = bubble.AddState(name);
        state.GameObject.AddTrigger(Board.Box(0, 0, DOOR_SIZE, DOOR_SIZE));
        return state;
    }

    private static Piece AddState(this Piece bubble, string name) =>
        bubble.AddGroup(name).Glowing().TouchArea(0, 0, 2 * RADIUS, 2 * HALF_TOUCH_HEIGHT).Hidden();

    /// <summary>Adds the pictures of a bubble.</summary>
    /// <param name="veils">Further pictures between the view and the front of the bubble.</param>
    private static Piece AddSkinAround(this Piece bubble, Picture view, params ReadOnlySpan<Picture> veils) =>
        bubble.Layers(DoorBack, view).Layers(veils).Layers(DoorFront);
}
