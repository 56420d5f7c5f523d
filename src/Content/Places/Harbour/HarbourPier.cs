using Content.Cooking;
using Content.Household;
using Content.Toys;
using Content.Water;
using Content.Ways;
using static Content.Pictures.Harbour;

namespace Content;

/// <summary>The pier with its crane, the landing at which the pirate ship lies, and the beach that slopes into the sea.</summary>
internal static class HarbourPier
{
    private const float PLANKS_WIDTH = 300; // of one picture
    private const float SHIP_X = Harbour.LANDING_RIGHT_X + 570; // the middle of the ship

    /// <summary>Turns an x of the place into one on the pier, where the x of things counts from its left end.</summary>
    internal static float OnPier(float x) => x - Harbour.PIER_LEFT_X;

    /// <summary>
    /// Lowers the ground in two steps where the beach slopes into the sea. What is let go above a step falls down to the sand there.
    /// </summary>
    public static void AddShallows(this Stage room)
    {
        LowerGround(room, Harbour.SHORE_X + 60, 570);
        LowerGround(room, Harbour.SHORE_X + 120, 620);
    }

    /// <summary>Takes away the ground above <paramref name="y"/>, from <paramref name="x"/> to the deep water.</summary>
    private static void LowerGround(Stage room, float x, float y) =>
        room.Ground.LeaveGap(Rect.FromCorners(room.ToLocalUnits(x, y), room.ToLocalUnits(HarbourSea.DEEP_WATER_X, 0)));

    /// <returns>The planks, on which people walk.</returns>
    public static Surface AddPier(this Stage room)
    {
        Surface planks = room.AddPlanks("Pier", Harbour.PIER_LEFT_X, Harbour.PIER_RIGHT_X, postXs: [1730, 2020, 2330]);
        planks.AddPerson(HarbourPeople.CraneDriver, OnPier(Harbour.CRANE_X + 68)); // not behind whoever hangs from the hook
        room.AddSteps(Harbour.SHORE_X - 30, 612);
        room.AddPierLamp(1690);
        room.AddCrane(Harbour.CRANE_X, Harbour.PIER_Y + 1).AddPerson(HarbourPeople.CranePassenger);
        return planks;
    }

    /// <summary>Adds the part of the pier at which the pirate ship lies.</summary>
    public static void AddShipsLanding(this Stage room)
    {
        room.AddShipDecks();
        Surface planks = room.AddPlanks("Ship's landing", Harbour.LANDING_LEFT_X, Harbour.LANDING_RIGHT_X, postXs: [2720, 3220]);
        Holder crate = planks.AddToy(Baskets.FishCrate, 204).Named("Fruit crate").Inside; // filled with fruit instead
        crate.AddToy(Foods.Pineapple, -20, height: 60);
        crate.AddToy(Foods.Coconut, 20);
        planks.AddToy(CuddlyToys.SeaTurtle, 294);
        planks.AddPerson(HarbourPeople.Sailor, 104).Holds(CuddlyToys.Parrot);
    }

    /// <summary>
    /// Adds the picture of the pirate ship, and the gangway from the end of the landing to the ship. What people stand on aboard is added
    /// by <see cref="AddShipDecks"/>.
    /// </summary>
    public static void AddPirateShip(this Backdrop scenery)
    {
        Piece ship = scenery.AddGroup("Pirate ship", SHIP_X, Harbour.WATERLINE_Y).Layers(Pictures.ShipDeck.Ship)
            .LitAtNight(Pictures.ShipDeck.ShipLights);
        ship.Tapped().Wobbles().Sounds(Sounds.Vehicle.ShipHorn);
        scenery.Put(Pictures.ShipDeck.ShipGangway, Harbour.LANDING_RIGHT_X - 8, Harbour.PIER_Y - 2);
    }

    /// <summary>
    /// Adds what people and things stand on aboard the ship: the roof of the cabin, and the rail from there to the bow. These have to match
    /// the picture that <see cref="AddPirateShip"/> shows.
    /// </summary>
    private static void AddShipDecks(this Stage room)
    {
        Piece ship = room.AddFurniture("Aboard", SHIP_X, Harbour.WATERLINE_Y);
        ship.AddShelf(left: -444, right: -244, y: -282).MadeOf(Grounds.Wood); // the roof of the cabin
        ship.AddShelf(left: -244, right: 240, y: -160).MadeOf(Grounds.Wood); // the rail
        ship.AddShelf(left: 240, right: 370, y: -190).MadeOf(Grounds.Wood); // the rail at the bow, which is higher
    }

    /// <summary>Adds the steps from the beach up to the pier.</summary>
    private static void AddSteps(this Stage room, float x, float y)
    {
        const int STEPS = 4;
        const float LEFT = -92;
        const float STEP_WIDTH = 46;
        const float STEP_HEIGHT = 35;
        const float LOWEST_STEP_Y = -37;

        Piece steps = room.AddFurniture("Pier steps", x, y, shadowRadius: 92).Layers(PierSteps);
        steps.WobblesWhenPressed(Sounds.Tap.Wood);
        for (int i = 0; i < STEPS; i++)
        {
            float left = LEFT + i * STEP_WIDTH;
            steps.AddShelf(left, right: left + STEP_WIDTH, y: LOWEST_STEP_Y - i * STEP_HEIGHT).MadeOf(Grounds.Wood);
        }
    }

    private static void AddPierLamp(this Stage room, float x)
    {
        Piece post = room.AddFurniture("Pier lamp", x, Harbour.PIER_Y + 1);
        Piece pole = post.Put(PierLamp);
        Piece light = post.AddLight(28, -246);
        Switch lit = post.AddSwitch().FlippedBy(pole).Shows(light);
        pole.Pressed().Wobbles().Sounds(Sounds.Switch.Lamp);
        post.AtNight().AlsoSwitches(lit);
        post.AddHook(-4, -150).AddToy(SwimRings.Buoy, height: 62);
    }

    /// <summary>Adds a stretch of the pier on its posts.</summary>
    /// <returns>What people and things stand on.</returns>
    private static Surface AddPlanks(this Stage room, string name, float left, float right, float[] postXs)
    {
        const float POST_Y = 22; // the upper end of a post, below the planks

        float width = right - left;
        Piece pier = room.AddFurniture(name, left, Harbour.PIER_Y);
        foreach (float x in postXs) pier.Put(PierPost, x - left, POST_Y);
        pier.AddTileStrip(Pier, y: 0, width).Put(PierEnd, width);
        for (float x = 0; x < width; x += PLANKS_WIDTH) pier.AddSnowOnEdge(left: x, right: x + PLANKS_WIDTH, y: 0);

        // People are drawn in front of the crane, the lamps and the gate, which stand at PIER_Y + 1 and PIER_Y + 2. Behind those, nobody
        // could be put down.
        return room.AddFurniture($"On the {name}", left, Harbour.PIER_Y + 2).DrawnAsIfAtY(Harbour.PIER_Y + 6)
            .AddShelf(left: 0, right: width, y: 0)
            .MadeOf(Grounds.Wood);
    }
}
