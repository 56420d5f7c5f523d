using Content.Cooking;
using Content.Household;
using Content.Toys;
using static Content.Pictures.Kitchen;

namespace Content;

/// <summary>The fitted kitchen: sink, worktop and wall cupboards, with what is in and on them.</summary>
/// <remarks>
/// Positions are pixels from the upper left corner of the kitchen; those of parts count from the foot of their furniture.
/// </remarks>
internal static class KitchenUnits
{
    internal const float TOP_Y = -158; // on which things stand
    private const float HALF_UNIT = 80; // half the width of a cupboard or of a chest of drawers

    /// <summary>From the middle of a cupboard to where one toy stands behind its left or right door.</summary>
    internal const float BOARD_X = 37;

    // The middles of four units side by side, from the left.
    internal const float FIRST_UNIT_X = -3 * HALF_UNIT;
    internal const float SECOND_UNIT_X = -HALF_UNIT;
    internal const float THIRD_UNIT_X = HALF_UNIT;
    internal const float FOURTH_UNIT_X = 3 * HALF_UNIT;

    /// <summary>Adds the sink between a cupboard and drawers, with a kettle and fruit beside it.</summary>
    public static void AddSinkUnits(this Stage room, float x, float y)
    {
        const float SIDE_UNIT_X = 185; // from the sink to the unit on either side

        Piece units = room.AddFurniture("Sink units", x, y, shadowRadius: 282)
            .AddUnits((-SIDE_UNIT_X, UnitCupboard), (SIDE_UNIT_X, UnitDrawers));
        (Holder basin, Surface under) = units.AddSink();
        basin.AddPlate(-34, isDirty: true);
        under.AddToy(Buckets.Bucket, 20);

        units.AddCupboard(-SIDE_UNIT_X, left => left.AddToy(Foods.CannedFood, -BOARD_X),
            right => right.AddToy(Foods.HoneyPot, BOARD_X).Drips());
        units.AddDrawers(SIDE_UNIT_X, upper => upper.AddToy(Crockery.Spoon),
            lower => lower.AddToy(Foods.ChocolateBar));

        Surface besideSink = units.AddShelf(left: -280, right: -96, y: TOP_Y);
        besideSink.AddToy(Kettles.Kettle, -222).Holds(Drinks.Water, level: 0.8f);
        besideSink.AddToy(Sponges.Sponge, -124);
        units.AddShelf(left: 96, right: 280, y: TOP_Y).AddFruitBowl(SIDE_UNIT_X);
    }

    /// <summary>Adds a row of four units, with a plate rack, a toaster and a hot plate on top.</summary>
    public static void AddWorktop(this Stage room, float x, float y)
    {
        Piece worktop = room.AddFurniture("Worktop", x, y, shadowRadius: 336).AddUnits(
            (FIRST_UNIT_X, UnitCupboard), (SECOND_UNIT_X, UnitCupboard), (THIRD_UNIT_X, UnitDrawers), (FOURTH_UNIT_X, UnitCupboard));
        worktop.AddCupboard(FIRST_UNIT_X, left => left.AddToy(Foods.Potato, -BOARD_X), right => right.AddToy(Foods.Onion, BOARD_X));
        worktop.AddCupboard(SECOND_UNIT_X, left => left.AddToy(Foods.Bread, -BOARD_X), right =>
            right.AddToy(CuddlyToys.Hedgehog, BOARD_X).SoundsWhenTapped(Sounds.Body.Hiccup));
        worktop.AddDrawers(THIRD_UNIT_X, upper => upper.AddToy(Foods.Candy, height: 54),
            lower => lower.AddToy(Foods.Lollipop));
        worktop.AddCupboard(FOURTH_UNIT_X, left => left.AddToy(Crockery.Salt, -BOARD_X), right =>
            right.AddToy(Glassware.BabyBottle, 30).Holds(Drinks.Milk));

        worktop.AddPlateRack(-136, TOP_Y, filled: [0, 1, 2, 4, 5]);
        worktop.AddToaster(132, TOP_Y);
        worktop.AddHotPlate(268, TOP_Y);

        // Toys stand a little further down than the appliances, and so in front of them.
        worktop.AddShelf(left: -334, right: 334, y: TOP_Y + 4).AddToy(Sauces.NewKetchup().Drips(), 6);
    }

    /// <summary>Adds two cupboards on the wall, each half open, and a rail of cups below them.</summary>
    public static void AddWallCupboards(this Stage room, float x)
    {
        const float CUPBOARD_X = 86; // from the middle of the pair

        Piece wall = room.AddGroup("Wall cupboards", x, 222);
        wall.Put(WallCupboard, -CUPBOARD_X);
        wall.Put(WallCupboard, CUPBOARD_X);
        Piece left = wall.AddGroup("Cupboard", -CUPBOARD_X);
        Piece right = wall.AddGroup("Cupboard", CUPBOARD_X);

        // The doors that are open at first come last, since an open door covers what is beside it.
        left.AddRightDoor(isOpen: false, upper => upper.AddToy(Foods.Dumpling, BOARD_X), lower => lower.AddToy(Foods.Cupcake, BOARD_X));
        right.AddLeftDoor(isOpen: false, upper => upper.AddToy(Foods.Pretzel, -BOARD_X), lower => lower.AddToy(Foods.Waffle, -BOARD_X));
        left.AddLeftDoor(isOpen: true, upper => upper.AddToy(Foods.Croissant, -BOARD_X), lower => lower.AddCup(CupCoral, -42));
        right.AddRightDoor(isOpen: true, upper => upper.AddToy(Foods.Jar, BOARD_X), lower => lower.AddCup(CupBlue, 30));

        room.AddCupHooks(x, 272, CupCoral, CupBlue, CupYellow, CupGreen);
    }

    /// <summary>Adds what hangs over the worktop: a second plate rack, and a rail for spoons and other things with handles.</summary>
    public static void AddUtensilWall(this Stage room, float x)
    {
        const float HOOK_Y = 20;

        Piece shelf = room.AddGroup("Rack shelf", x, 130).Layers(Pictures.LivingRoom.ShelfLong).WobblesWhenPressed(Sounds.Tap.Wood);
        shelf.AddPlateRack(0, -3, filled: [2, 3]);

        Piece rail = room.AddGroup("Utensil rail", x, 200);
        rail.Put(Pictures.LivingRoom.HookRail).Scaled(0.94f, 1).WobblesWhenPressed(Sounds.Bell.WindChimes);
        Toy spoon = rail.AddToolHook(-105, HOOK_Y).AddToy(Spoon, Stuff.Wood, height: 96).Named("Wooden spoon");
        spoon.HangsOnHooks().GrippedAt(0, -81).SoundsWhenTapped(Sounds.Kitchen.Stir).Stirs();
        Toy pepper = rail.AddToolHook(-49, HOOK_Y).AddToy(Foods.HotPepper);
        pepper.HangsOnHooks().SoundsWhenTapped(Sounds.Body.Hiccup).Tapped.Puffs(Puff.Steam, 0, -30);
        Toy ladle = rail.AddToolHook(8, HOOK_Y).AddToy(Ladle, Stuff.LightMetal, height: 104);
        ladle.HangsOnHooks().GrippedAt(0, -89).Stirs();
        Toy pan = rail.AddToolHook(64, HOOK_Y).AddToy(Icons.Cooking, Stuff.Metal, height: 76).Turned(degrees: -135).Named("Little pan");
        pan.HangsOnHooks().GrippedAt(-27, -13);
        rail.AddToolHook(120, HOOK_Y); // free
    }

    /// <summary>Adds the left door of a wall cupboard, and two boards behind it.</summary>
    private static void AddLeftDoor(this Piece cupboard, bool isOpen, Action<Surface> fillUpper, Action<Surface> fillLower) =>
        cupboard.AddDoor(WallCupboardLeftClosed, WallCupboardLeftOpen, isOpen: isOpen, inside: inside =>
            AddTwoBoards(inside, -BOARD_X, fillUpper, fillLower));

    /// <summary>Adds the right door of a wall cupboard, and two boards behind it.</summary>
    private static void AddRightDoor(this Piece cupboard, bool isOpen, Action<Surface> fillUpper, Action<Surface> fillLower) =>
        cupboard.AddDoor(WallCupboardRightClosed, WallCupboardRightOpen, isOpen: isOpen, inside: inside =>
            AddTwoBoards(inside, BOARD_X, fillUpper, fillLower));

    private static void AddTwoBoards(Piece inside, float middleX, Action<Surface> fillUpper, Action<Surface> fillLower)
    {
        const float HALF_WIDTH = 35;

        fillUpper(inside.AddShelf(left: middleX - HALF_WIDTH, right: middleX + HALF_WIDTH, y: -82));
        fillLower(inside.AddShelf(left: middleX - HALF_WIDTH, right: middleX + HALF_WIDTH, y: -14));
    }

    /// <summary>
    /// Adds the bodies of a row of units, from left to right. Call this before adding their doors and drawers, since an open door covers a
    /// part of the neighbouring unit.
    /// </summary>
    internal static Piece AddUnits(this Piece row, params (float X, Picture Picture)[] units)
    {
        row.Put(UnitEndLeft, units[0].X - HALF_UNIT);
        foreach ((float x, Picture picture) in units) row.Put(picture, x);
        row.Put(UnitEndRight, units[^1].X + HALF_UNIT);
        return row.WobblesWhenPressed(Sounds.Tap.Wood);
    }

    /// <summary>Adds the two doors of a unit, with a board behind each.</summary>
    /// <param name="x">The middle of the unit. The x of toys on the boards counts from there.</param>
    /// <param name="left">Fills the board behind the left door.</param>
    /// <param name="right">Fills the board behind the right door.</param>
    internal static void AddCupboard(this Piece row, float x, Action<Surface> left, Action<Surface> right)
    {
        Piece cupboard = row.AddGroup("Cupboard", x);
        cupboard.AddDoor(UnitLeftDoorClosed, UnitLeftDoorOpen, inside => left(inside.AddShelf(left: -70, right: -2, y: -24)));
        cupboard.AddDoor(UnitRightDoorClosed, UnitRightDoorOpen, inside => right(inside.AddShelf(left: 2, right: 70, y: -24)));
    }

    /// <summary>Adds the two drawers of a unit. When one opens, the other shuts.</summary>
    /// <param name="x">The middle of the unit.</param>
    /// <param name="upper">Fills the upper drawer.</param>
    /// <param name="lower">Fills the lower drawer.</param>
    internal static void AddDrawers(this Piece row, float x, Action<Holder> upper, Action<Holder> lower)
    {
        Switch below = row.AddDrawer(UnitLowerDrawerClosed, UnitLowerDrawerOpenBack, UnitLowerDrawerOpenFront, lower, x: x);
        row.AddDrawer(UnitUpperDrawerClosed, UnitUpperDrawerOpenBack, UnitUpperDrawerOpenFront, upper, x: x).NeverOpenTogetherWith(below);
    }

    /// <summary>Adds a bowl of fruit.</summary>
    private static void AddFruitBowl(this Surface top, float x)
    {
        Holder fruit = top.AddToy(FruitBowlBack, Stuff.China, x).Named("Fruit bowl")
            .Carries(FruitBowlFront, bottom: -30, capacity: 6).WithShadowRadius(radius: 44).Inside;
        fruit.AddToy(Foods.Grapes, -36);
        fruit.AddToy(Foods.Pear, 38);
        fruit.AddToy(Foods.RedApple, 2);

        // The bowl rocks when somebody puts fruit into it or takes some out.
        fruit.GivenByFinger.Swings(degrees: 7, seconds: 0.6f);
        fruit.ThingLeft.Swings(degrees: -7, seconds: 0.6f);
    }
}
