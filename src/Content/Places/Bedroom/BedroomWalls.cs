using Content.Household;
using Content.Lights;
using Content.Plants;
using Content.Toys;
using static Content.Pictures.Bedroom;

namespace Content;

/// <summary>The two windows, the shelves with cuddly toys on the walls, and the ceiling lamp.</summary>
internal static class BedroomWalls
{
    public const float LEFT_WINDOW_X = 890;
    public const float RIGHT_WINDOW_X = 3420;

    private const float SILL_Y = 326;
    private const float CURTAIN_ROD_Y = -272; // from the sill

    public static void AddBedroomViews(this Backdrop scenery)
    {
        scenery.AddWindowView(Pictures.Views.Arch, LEFT_WINDOW_X, SILL_Y);
        scenery.AddWindowView(Pictures.Views.Arch, RIGHT_WINDOW_X, SILL_Y);
    }

    public static void AddBedroomWindows(this Stage room)
    {
        // The curtains on the right are drawn from the start. Once those on the left are drawn too, the room is darker.
        room.AddWindow("Left window", LEFT_WINDOW_X, areCurtainsDrawn: false, theyDarkenRoom: true); // the bed's head hides the empty sill
        Surface rightSill = room.AddWindow("Right window", RIGHT_WINDOW_X, areCurtainsDrawn: true, theyDarkenRoom: false);
        rightSill.AddToy(Flowers.PottedPlant, -56);
        rightSill.AddToy(CuddlyToys.Owl, 56);
    }

    /// <returns>The switch of the ceiling lamp.</returns>
    public static Switch AddPendant(this Stage room, float x)
    {
        Piece pendant = room.AddGroup("Pendant", x, -60);
        return pendant.AddLamp(Pictures.LivingRoom.PendantOff, Pictures.LivingRoom.PendantOn, lightX: 0, lightY: 200, lightSize: 0.8f)
            .Shows(pendant.AddRoomLight(amount: 0.7f));
    }

    public static void AddToyShelves(this Stage room)
    {
        Surface overCot = room.AddShelf("Baby's shelf", Bedroom.COT_X, 290);
        overCot.AddToy(CuddlyToys.TeddyBear, -66);
        overCot.AddNightLight(0);
        overCot.AddToy(CuddlyToys.Elephant, 66);

        Surface overBed = room.AddShelf("Book shelf", Bedroom.GROWN_UPS_BED_X, 180);
        overBed.AddToy(Icons.AlarmClock, Stuff.Metal, -64, height: 52).SoundsWhenTapped(Sounds.Clock.Alarm).Tapped.Shakes();
        overBed.AddToy(Reading.Books, 4);
        overBed.AddToy(SunflowerPot, Stuff.Plant, 72);

        Surface overChest = room.AddShelf("Toy shelf", Bedroom.TOY_CHEST_X, 330);
        overChest.AddNightLight(-70);
        overChest.AddToy(CuddlyToys.Unicorn, -6, height: 56);
        overChest.AddToy(Playthings.Locomotive, 66);
    }

    private static Surface AddShelf(this Stage room, string name, float x, float y) =>
        room.AddGroup(name, x, y).Layers(Shelf).WobblesWhenPressed(Sounds.Tap.Wood).AddShelf(left: -106, right: 106, y: -4);

    /// <summary>Adds a window with curtains.</summary>
    /// <returns>Its sill.</returns>
    private static Surface AddWindow(this Stage room, string name, float x, bool areCurtainsDrawn, bool theyDarkenRoom)
    {
        Piece window = room.AddGroup(name, x, SILL_Y).WithWindowFrame(WindowFrame);
        Surface sill = window.AddShelf(left: -118, right: 118, y: -12);
        Piece rod = window.AddGroup("Rod", 0, CURTAIN_ROD_Y);
        Switch drawn = rod.AddCurtains([CurtainLeft, CurtainRight], [CurtainsClosed], areCurtainsDrawn);
        if (theyDarkenRoom) drawn.Shows(window.AddRoomLight(amount: -0.3f));
        drawn.PulledBy(rod.Put(CurtainRod));
        return sill;
    }
}
