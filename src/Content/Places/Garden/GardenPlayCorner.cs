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
    public static void AddBackOfTheHouse(this Backdrop scenery, float x, float y) =>
        scenery.AddGroup("House", x, y).Layers(Pictures.Street.Cottage).IgnoredByLamps().DecorateHome();

    public static void AddPath(this Backdrop scenery, float to)
    {
        const float TILE_WIDTH = 480;

        for (float x = -70; x < to; x += TILE_WIDTH) scenery.Put(Pictures.Garden.Path, x, 646);
        scenery.Put(PathEnd, to, 646).Mirrored();
    }

    /// <summary>Adds a table with breakfast, and a parasol that a touch opens and closes.</summary>
    public static void AddGardenTable(this Stage room, float x, float y)
    {
        room.AddGroup("Parasol", x, y).DrawnAsIfAtY(y - 1) // just behind the table, so that it seems to stand in its foot
            .AddToggle(ParasolClosed, ParasolOpen, isOn: true, sound: Sounds.Door.CurtainOpen);

        Piece table = room.AddFurniture("Garden table", x, y, shadowRadius: 110).Layers(GardenTable).WobblesWhenPressed(Sounds.Tap.Wood);
        Surface top = table.AddShelf(left: -118, right: 118, y: -102);
        top.AddToy(Foods.Pancakes, -84);
        top.AddToy(Beverages.Teapot, 34);
        top.AddToy(Candles.Candle, -26);
        top.AddToy(Glassware.Mug, 82);
    }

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
