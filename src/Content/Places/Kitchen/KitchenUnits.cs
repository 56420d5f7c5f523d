using Content.Cooking;
using Content.Household;
using Content.Toys;
using static Content.FittedKitchens;
using static Content.Pictures.Kitchen;

namespace Content;

/// <summary>The fitted kitchen: sink, worktop and wall cupboards, with what is in and on them.</summary>
/// <remarks>
/// Positions are pixels from the upper left corner of the kitchen; those of parts count from the foot of their furniture.
/// </remarks>
internal static class KitchenUnits
{
    /// <summary>Adds the sink between a cupboard and drawers, with a kettle and fruit beside it.</summary>
    public static void AddSinkUnits(this Stage room, float x, float y)
    {
        const float SIDE_UNIT_X = 185; // from the sink to the unit on either side

        Piece units = room.AddFurniture("Sink units", x, y, shadowRadius: 282)
            .AddUnits((-SIDE_UNIT_X, UnitCupboard), (SIDE_UNIT_X, UnitDrawers));
        (Holder basin, Surface under) = units.AddSink();
        basin.AddPlate(-34, isDirty: true);
        under.AddToy(Buckets.Bucket, 20);

        units.AddCupboard(-SIDE_UNIT_X, left => left.AddToy(Foods.CannedFood, -DOOR_X),
            right => right.AddToy(Foods.HoneyPot, DOOR_X).Drips());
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
        worktop.AddCupboard(FIRST_UNIT_X, left => left.AddToy(Foods.Potato, -DOOR_X), right => right.AddToy(Foods.Onion, DOOR_X));
        worktop.AddCupboard(SECOND_UNIT_X, left => left.AddToy(Foods.Bread, -DOOR_X), right =>
            right.AddToy(CuddlyToys.Hedgehog, DOOR_X).SoundsWhenTapped(Sounds.Body.Hiccup));
        worktop.AddDrawers(THIRD_UNIT_X, upper => upper.AddToy(Foods.Candy, height: 54),
            lower => lower.AddToy(Foods.Lollipop));
        worktop.AddCupboard(FOURTH_UNIT_X, left => left.AddToy(Crockery.Salt, -DOOR_X), right =>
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
        left.AddRightDoor(isOpen: false, upper => upper.AddToy(Foods.Dumpling, DOOR_X), lower => lower.AddToy(Foods.Cupcake, DOOR_X));
        right.AddLeftDoor(isOpen: false, upper => upper.AddToy(Foods.Pretzel, -DOOR_X), lower => lower.AddToy(Foods.Waffle, -DOOR_X));
        left.AddLeftDoor(isOpen: true, upper => upper.AddToy(Foods.Croissant, -DOOR_X), lower => lower.AddCup(CupCoral, -42));
        right.AddRightDoor(isOpen: true, upper => upper.AddToy(Foods.Jar, DOOR_X), lower => lower.AddCup(CupBlue, 30));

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
            AddTwoBoards(inside, -DOOR_X, fillUpper, fillLower));

    /// <summary>Adds the right door of a wall cupboard, and two boards behind it.</summary>
    private static void AddRightDoor(this Piece cupboard, bool isOpen, Action<Surface> fillUpper, Action<Surface> fillLower) =>
        cupboard.AddDoor(WallCupboardRightClosed, WallCupboardRightOpen, isOpen: isOpen, inside: inside =>
            AddTwoBoards(inside, DOOR_X, fillUpper, fillLower));

    private static void AddTwoBoards(Piece inside, float middleX, Action<Surface> fillUpper, Action<Surface> fillLower)
    {
        const float HALF_WIDTH = 35;

        fillUpper(inside.AddShelf(left: middleX - HALF_WIDTH, right: middleX + HALF_WIDTH, y: -82));
        fillLower(inside.AddShelf(left: middleX - HALF_WIDTH, right: middleX + HALF_WIDTH, y: -14));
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
