using Content.Cooking;
using Content.Household;
using Content.Toys;
using Content.Water;
using Content.Ways;
using static Content.Pictures.Harbour;

namespace Content;

/// <summary>What one walks on above the water, and the beach that leads into the sea.</summary>
internal static class HarbourPier
{
    // That is how far from the pier's end the pirate ship lies.
    private const float TILE = 300;
    private const float SHIP = 570;

    // The beach dips into the sea: what is let go right of these points, and above them, comes to rest on the sand below.
    private static readonly (float X, float Y)[] _slope = [(60, 570), (120, 620)];

    public static void AddShallows(this Stage room)
    {
        foreach ((float x, float y) in _slope)
            room.Ground.MakeRoom(Rect.FromCorners(room.Local(Harbour.SHORE + x, y), room.Local(HarbourSea.DEEP_ENOUGH, 0)));
    }

    /// <summary>Gives what people walk on.</summary>
    public static Surface AddPier(this Stage room)
    {
        Surface planks = room.AddPlanks("Pier", Harbour.PIER_LEFT, Harbour.PIER_RIGHT, 1730, 2020, 2330);
        planks.Person(HarbourPeople.CraneDriver, Harbour.CRANE + 68 - Harbour.PIER_LEFT); // clear of whoever hangs from the hook
        room.AddSteps(Harbour.SHORE - 30, 612);
        room.AddPierLamp(1690);
        room.AddCrane(Harbour.CRANE, Harbour.PIER + 1).Person(HarbourPeople.Dangler);
        return planks;
    }

    /// <summary>A second piece of pier, where a ship can lie.</summary>
    public static void AddShipsLanding(this Stage room)
    {
        room.AddDecks(Harbour.LANDING_RIGHT + SHIP);
        Surface planks = room.AddPlanks("Ship's landing", Harbour.LANDING_LEFT, Harbour.LANDING_RIGHT, 2720, 3220);
        Holder crate = planks.Toy(Baskets.FishCrate, 204).Named("Fruit crate").Inside;
        crate.Toy(Foods.Pineapple, -20, high: 60);
        crate.Toy(Foods.Coconut, 20);
        planks.Toy(CuddlyToys.SeaTurtle, 294);
        planks.Person(HarbourPeople.Sailor, 104).Holds(CuddlyToys.Parrot);
    }

    /// <summary>The pirate ship, and its gangway, which begins at the end of that pier.</summary>
    public static void AddPirateShip(this Backdrop scenery, float pierEnd)
    {
        Piece ship = scenery.Thing("Pirate ship", pierEnd + SHIP, Harbour.WATERLINE).Layers(Pictures.ShipDeck.Ship)
            .LitAtNight(Pictures.ShipDeck.ShipLights);
        ship.Tapped().Wobbles().Sounds(Sounds.Vehicle.ShipHorn);
        scenery.Put(Pictures.ShipDeck.ShipGangway, pierEnd - 8, Harbour.PIER - 2);
    }

    /// <summary>What one stands on aboard: the roof of her cabin, and the rail from there to the bow.</summary>
    private static void AddDecks(this Stage room, float x)
    {
        Piece ship = room.Stand("Aboard", x, Harbour.WATERLINE);
        (float Left, float Right, float Y)[] decks = [(-444, -244, -282), (-244, 240, -160), (240, 370, -190)];
        foreach ((float left, float right, float y) in decks) ship.Shelf(left, right, y).MadeOf(Grounds.Wood);
    }

    private static void AddSteps(this Stage room, float x, float y)
    {
        const float WIDTH = 46;
        const float HEIGHT = 35;

        Piece steps = room.Stand("Pier steps", x, y, shadow: 92).Layers(PierSteps);
        steps.Answers(Sounds.Tap.Wood);
        for (int i = 0; i < 4; i++) steps.Shelf(-92 + i * WIDTH, -92 + (i + 1) * WIDTH, -37 - i * HEIGHT).MadeOf(Grounds.Wood);
    }

    private static void AddPierLamp(this Stage room, float x)
    {
        Piece post = room.Stand("Pier lamp", x, Harbour.PIER + 1);
        Piece pole = post.Put(PierLamp);
        Piece light = post.Light(28, -246);
        Switch lit = post.Switch().FlippedBy(pole).Shows(light);
        pole.Pressed().Wobbles().Sounds(Sounds.Switch.Lamp);
        post.AtNight().Works(lit);
        post.Hook(-4, -150).Toy(SwimRings.Buoy, high: 62);
    }

    private static Surface AddPlanks(this Stage room, string name, float left, float right, params float[] posts)
    {
        Piece pier = room.Stand(name, left, Harbour.PIER);
        foreach (float x in posts) pier.Put(PierPost, x - left, 22);
        pier.Strip(Pier, 0, right - left).Put(PierEnd, right - left);
        for (float x = 0; x < right - left; x += TILE) pier.SnowCap(x, x + TILE, 0);
        return room.Stand($"On the {name}", left, Harbour.PIER + 2).AtDepth(Harbour.PIER + 6).Shelf(0, right - left, 0)
            .MadeOf(Grounds.Wood); // before crane, lamps and gate, which would let nobody land there
    }
}
