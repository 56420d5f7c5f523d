using Content.Household;
using Content.Lights;
using Content.Plants;
using Content.Toys;
using static Content.Pictures.Bedroom;

namespace Content;

/// <summary>What hangs on walls and ceiling: the two windows, the shelves of cuddly toys, and the lamp.</summary>
internal static class BedroomWalls
{
    private const float LEFT = 890;
    private const float RIGHT = 3420;
    private const float SILL = 326;
    private const float ROD = -272;

    public static void AddBedroomViews(this Backdrop scenery)
    {
        scenery.WindowView(Pictures.Views.Arch, LEFT, SILL);
        scenery.WindowView(Pictures.Views.Arch, RIGHT, SILL);
    }

    public static void AddBedroomWindows(this Stage room)
    {
        room.AddWindow("Left window", LEFT); // behind the bed's head
        Surface right = room.AddWindow("Right window", RIGHT, areCurtainsDrawn: true);
        right.Toy(Flowers.PottedPlant, -56);
        right.Toy(CuddlyToys.Owl, 56);
    }

    public static Switch AddPendant(this Stage room, float x)
    {
        Piece pendant = room.Thing("Pendant", x, -60);
        return pendant.Lamp(Pictures.LivingRoom.PendantOff, Pictures.LivingRoom.PendantOn, 0, 200, glow: 0.8f)
            .Shows(pendant.RoomLight(0.7f));
    }

    public static void AddToyShelves(this Stage room)
    {
        Surface overCot = room.AddShelf("Baby's shelf", 2140, 290);
        overCot.Toy(CuddlyToys.TeddyBear, -66);
        overCot.AddNightLight(0);
        overCot.Toy(CuddlyToys.Elephant, 66);

        Surface overBed = room.AddShelf("Book shelf", 2510, 180);
        overBed.Toy(Icons.AlarmClock, Stuff.Metal, -64, high: 52).Says(Sounds.Clock.Alarm).Tapped.Shakes();
        overBed.Toy(Reading.Books, 4);
        overBed.Toy(SunflowerPot, Stuff.Plant, 72);

        Surface overChest = room.AddShelf("Toy shelf", 3780, 330);
        overChest.AddNightLight(-70);
        overChest.Toy(CuddlyToys.Unicorn, -6, high: 56);
        overChest.Toy(Playthings.Locomotive, 66);
    }

    private static Surface AddShelf(this Stage room, string name, float x, float y) =>
        room.Thing(name, x, y).Layers(Shelf).Answers(Sounds.Tap.Wood).Shelf(-106, 106, -4);

    private static Surface AddWindow(this Stage room, string name, float x, bool areCurtainsDrawn = false)
    {
        Piece window = room.Thing(name, x, SILL).Pane(WindowFrame);
        Surface sill = window.Shelf(-118, 118, -12);
        Piece rod = window.Thing("Rod", 0, ROD);
        Switch drawn = rod.Curtains([CurtainLeft, CurtainRight], [CurtainsClosed], areCurtainsDrawn);
        if (!areCurtainsDrawn) drawn.Shows(window.RoomLight(-0.3f)); // the last window to let the light in
        drawn.PulledBy(rod.Put(CurtainRod));
        return sill;
    }
}
