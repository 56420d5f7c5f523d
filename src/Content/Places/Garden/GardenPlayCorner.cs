using Content.Cooking;
using Content.Lights;
using Content.Rides;
using static Content.Pictures.Garden;

namespace Content;

/// <summary>
/// What is by the kitchen door: the back of the house, the path, the table under its parasol, and the swing in the old tree.
/// </summary>
internal static class GardenPlayCorner
{
    // The path. Its pictures begin a little beyond the left end of the garden.
    private const float PATH_PICTURES_X = -70;
    private const float PATH_TILE_WIDTH = 480;
    private const int PATH_TILES = 2;
    private const float PATH_END_X = PATH_PICTURES_X + PATH_TILES * PATH_TILE_WIDTH;
    private const float PATH_TOP_Y = 646;

    public static void AddBackOfTheHouse(this Backdrop scenery, float x, float y) =>
        scenery.AddGroup("House", x, y).Layers(Pictures.Street.Cottage).IgnoredByLamps().DecorateFamilysCottage();

    public static void AddPath(this Backdrop scenery)
    {
        for (int i = 0; i < PATH_TILES; i++) scenery.Put(Pictures.Garden.Path, PATH_PICTURES_X + i * PATH_TILE_WIDTH, PATH_TOP_Y);
        scenery.Put(PathEnd, PATH_END_X, PATH_TOP_Y).Mirrored();
    }

    /// <summary>Makes the ground on the path one of sand.</summary>
    public static void AddSandOfPath(this Stage room) =>
        room.AddGroundPatch("Path", PATH_END_X / 2, PATH_TOP_Y + 40, width: PATH_END_X, height: 76, Grounds.Sand);

    /// <summary>Adds a table with breakfast, and a parasol that a touch opens and closes.</summary>
    public static void AddGardenTable(this Stage room, float x, float y)
    {
        room.AddGroup("Parasol", x, y).DrawnAsIfAtY(y - 1) // just behind the table, so that it seems to stand in its foot
            .AddToggle(ParasolClosed, ParasolOpen, isOn: true, sound: Sounds.Door.CurtainOpen);

        Piece table = room.AddFurniture("Garden table", x, y, shadowRadius: 110).Layers(GardenTable).WobblesWhenPressed(Sounds.Tap.Wood);
        Surface top = table.AddTopOfGardenTable();
        top.AddToy(Foods.Pancakes, -84);
        top.AddToy(Beverages.Teapot, 34);
        top.AddToy(Candles.Candle, -26);
        top.AddToy(Glassware.Mug, 82);
    }

    /// <summary>Adds the board on which things stand, to a piece that shows the garden table.</summary>
    public static Surface AddTopOfGardenTable(this Piece table) => table.AddShelf(left: -118, right: 118, y: -102);

    /// <summary>Adds the old tree, with a swing on its branch and a squirrel that looks out of its crown.</summary>
    public static void AddSwingTree(this Stage room, float x, float y)
    {
        Piece tree = room.AddFurniture("Old tree", x, y, shadowRadius: 66).IgnoredByLamps();
        Piece squirrel = tree.Put(Icons.Chipmunk, 84, -400).ScaledToHeight(70);
        tree.Layers(SwingTree).SnowCovers(SwingTreeSnow1, SwingTreeSnow2, SwingTreeSnow3)
            .TouchArea(0, -150, width: 100, height: 300).WobblesWhenPressed(Sounds.Tap.Wood);
        tree.AddShelf(left: -70, right: 70, y: -522).MadeOf(Grounds.Grass);
        tree.AddGroup("Crown", 0, -420).TouchArea(0, 10, width: 400, height: 220).Pressed()
            .Sounds(Sounds.Tap.Rustle).Sounds(Sounds.Animal.Mouse).Puffs(Puff.Leaves).Peeks(squirrel, 0, -92);

        tree.AddSwing("Swing", 178, -308, SwingRope, ropeDistance: 96, board => board.Layers(SwingBoard).AddSeat(0, -4, width: 160))
            .AddPerson(Cast.Lotte);
    }
}
