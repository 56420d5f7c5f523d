using Content.Cooking;
using Content.Household;
using Content.Toys;
using static Content.Pictures.Kitchen;

namespace Content;

/// <summary>The fitted kitchen: sink, worktop and wall cupboards, with what is in and on them.</summary>
/// <remarks>
/// Positions are pixels to the right and down, from the upper left corner of the place. On furniture, they count from where that stands or
/// hangs, and parts that are added later are drawn in front.
/// </remarks>
internal static class KitchenUnits
{
    internal const float TOP_Y = -158; // on which things stand
    private const float HALF_UNIT = 80;

    public static void AddSinkUnits(this Stage room, float x, float y)
    {
        Piece units = room.Stand("Sink units", x, y, shadow: 282).AddUnits((-185, UnitCupboard), (185, UnitDrawers));
        (Holder basin, Surface under) = units.AddSink();
        basin.Plate(-34, isDirty: true);
        under.Toy(Buckets.Bucket, 20);

        units.AddCupboard(-185, left => left.Toy(Foods.CannedFood, -37),
            right => right.Toy(Foods.HoneyPot, 37).Drips());
        units.AddDrawers(185, upper => upper.Toy(Crockery.Spoon),
            lower => lower.Toy(Foods.ChocolateBar));

        Surface besideSink = units.Shelf(left: -280, right: -96, y: TOP_Y);
        besideSink.Toy(Kettles.Kettle, -222).Holds(Drinks.Water, level: 0.8f);
        besideSink.Toy(Sponges.Sponge, -124);
        units.Shelf(left: 96, right: 280, y: TOP_Y).AddFruitBowl(185);
    }

    public static void AddWorktop(this Stage room, float x, float y)
    {
        Piece worktop = room.Stand("Worktop", x, y, shadow: 336)
            .AddUnits((-240, UnitCupboard), (-80, UnitCupboard), (80, UnitDrawers), (240, UnitCupboard));
        worktop.AddCupboard(-240, left => left.Toy(Foods.Potato, -37), right => right.Toy(Foods.Onion, 37));
        worktop.AddCupboard(-80, left => left.Toy(Foods.Bread, -37), right =>
            right.Toy(CuddlyToys.Hedgehog, 37).Says(Sounds.Body.Hiccup));
        worktop.AddDrawers(80, upper => upper.Toy(Foods.Candy, height: 54),
            lower => lower.Toy(Foods.Lollipop));
        worktop.AddCupboard(240, left => left.Toy(Crockery.Salt, -37), right =>
            right.Toy(Glassware.BabyBottle, 30).Holds(Drinks.Milk));

        worktop.PlateRack(-136, TOP_Y, filled: [0, 1, 2, 4, 5]);
        worktop.AddToaster(132, TOP_Y);
        worktop.AddHotPlate(268, TOP_Y);
        worktop.Shelf(left: -334, right: 334, y: TOP_Y + 4).Take(Sauces.NewKetchup().Drips(), 6);
    }

    public static void AddWallCupboards(this Stage room, float x)
    {
        Piece wall = room.Thing("Wall cupboards", x, 222);
        wall.Put(WallCupboard, -86);
        wall.Put(WallCupboard, 86);
        Piece left = wall.Thing("Cupboard", -86);
        Piece right = wall.Thing("Cupboard", 86);
        left.Door(WallCupboardRightClosed, WallCupboardRightOpen, inside =>
            inside.AddTwoBoards(37, height => height.Toy(Foods.Dumpling, 37), low => low.Toy(Foods.Cupcake, 37)));
        right.Door(WallCupboardLeftClosed, WallCupboardLeftOpen, inside =>
            inside.AddTwoBoards(-37, height => height.Toy(Foods.Pretzel, -37), low => low.Toy(Foods.Waffle, -37)));
        left.Door(WallCupboardLeftClosed, WallCupboardLeftOpen, isOpen: true, inside: inside =>
            inside.AddTwoBoards(-37, height => height.Toy(Foods.Croissant, -37), low => low.Cup(CupCoral, -42)));
        right.Door(WallCupboardRightClosed, WallCupboardRightOpen, isOpen: true, inside: inside =>
            inside.AddTwoBoards(37, height => height.Toy(Foods.Jar, 37), low => low.Cup(CupBlue, 30)));

        room.CupHooks(x, 272, CupCoral, CupBlue, CupYellow, CupGreen);
    }

    /// <summary>Adds what hangs over the worktop: a second plate rack, and a rail for spoons and other things with handles.</summary>
    public static void AddUtensilWall(this Stage room, float x)
    {
        room.Thing("Rack shelf", x, 130).Layers(Pictures.LivingRoom.ShelfLong).Answers(Sounds.Tap.Wood).PlateRack(0, -3, filled: [2, 3]);

        Piece rail = room.Thing("Utensil rail", x, 200);
        rail.Put(Pictures.LivingRoom.HookRail).Scaled(0.94f, 1).Answers(Sounds.Bell.WindChimes);
        rail.ToolHook(-105, 20).Toy(Spoon, Stuff.Wood, height: 96).Named("Wooden spoon").Hangs().GrippedAt(0, -81)
            .Says(Sounds.Kitchen.Stir).Stirs();
        rail.ToolHook(-49, 20).Toy(Foods.HotPepper).Hangs().Says(Sounds.Body.Hiccup)
            .Tapped.Puffs(Puff.Steam, 0, -30);
        rail.ToolHook(8, 20).Toy(Ladle, Stuff.LightMetal, height: 104).Hangs().GrippedAt(0, -89).Stirs();
        rail.ToolHook(64, 20).Toy(Icons.Cooking, Stuff.Metal, height: 76).Turned(-135).Named("Little pan").Hangs().GrippedAt(-27, -13);
        rail.ToolHook(120, 20);
    }

    /// <summary>Adds the two boards behind one door of a wall cupboard, and fills them.</summary>
    private static void AddTwoBoards(this Piece half, float x, Action<Surface> height, Action<Surface> low)
    {
        height(half.Shelf(left: x - 35, right: x + 35, y: -82));
        low(half.Shelf(left: x - 35, right: x + 35, y: -14));
    }

    /// <summary>Adds the bodies of a row of units, from left to right.</summary>
    /// <remarks>Add all of them before the first door: an open door is drawn over the neighbouring unit.</remarks>
    internal static Piece AddUnits(this Piece row, params (float X, Picture Picture)[] units)
    {
        row.Put(UnitEndLeft, units[0].X - HALF_UNIT);
        foreach ((float x, Picture picture) in units) row.Put(picture, x);
        row.Put(UnitEndRight, units[^1].X + HALF_UNIT);
        return row.Answers(Sounds.Tap.Wood);
    }

    internal static void AddCupboard(this Piece row, float x, Action<Surface> left, Action<Surface> right)
    {
        Piece cupboard = row.Thing("Cupboard", x);
        cupboard.Door(UnitLeftDoorClosed, UnitLeftDoorOpen, inside => left(inside.Shelf(left: -70, right: -2, y: -24)));
        cupboard.Door(UnitRightDoorClosed, UnitRightDoorOpen, inside => right(inside.Shelf(left: 2, right: 70, y: -24)));
    }

    internal static void AddDrawers(this Piece row, float x, Action<Holder> upper, Action<Holder> lower)
    {
        Switch below = row.Drawer(UnitLowerDrawerClosed, UnitLowerDrawerOpenBack, UnitLowerDrawerOpenFront, lower, x: x);
        row.Drawer(UnitUpperDrawerClosed, UnitUpperDrawerOpenBack, UnitUpperDrawerOpenFront, upper, x: x).TakesTurnsWith(below);
    }

    private static void AddFruitBowl(this Surface top, float x)
    {
        Holder fruit = top.Toy(FruitBowlBack, Stuff.China, x).Named("Fruit bowl")
            .Carries(FruitBowlFront, bottom: -30, capacity: 6).StandingOn(44).Inside;
        fruit.Toy(Foods.Grapes, -36);
        fruit.Toy(Foods.Pear, 38);
        fruit.Toy(Foods.RedApple, 2);
        fruit.GivenByFinger.Swings(degrees: 7, seconds: 0.6f);
        fruit.Emptied.Swings(degrees: -7, seconds: 0.6f);
    }
}
