using Content.Beauty;
using Content.Cooking;
using Content.Games;
using Content.Household;
using Content.Music;
using Content.Water;
using static Content.Pictures.Harbour;

namespace Content;

/// <summary>
/// The beach, with its fish stall and a sunbather. Between x = 600 and 1050 it is free for the soap bubble that takes people to the
/// <see cref="Hub"/>.
/// </summary>
/// <remarks>
/// Positions are pixels from the upper left corner of the harbour; those of parts count from the foot of their furniture.
/// </remarks>
internal static class HarbourBeach
{
    private static readonly Asset<GameObject> _iceCream = Toy.FoodTemplate("Ice cream of the gull", IceCreamStrawberry);
    private static readonly Asset<GameObject> _plaice = Toy.FoodTemplate("Plaice of the stall", FishPlaice);
    private static readonly Asset<GameObject> _rosefish = Toy.FoodTemplate("Rosefish of the stall", FishRosefish);

    public static void AddBeach(this Stage room)
    {
        room.AddFishStall(412, 612);
        AddSandCastle(room, 284, 712);
        AddPicnic(room, 568, 704);
        room.AddSunbathing(1468);
        room.AddIceCreamThief(1300, 166);
        room.AddPerson(HarbourPeople.IceCreamBoy, 1254, 650).Holds(Toy.NewFood(IceCreamVanilla), Side.Right);
        AddThingsByTheWater(room, 1626, 748);
    }

    /// <summary>Adds a stall whose seller gives out a fish for each coin, with more fish on the counter.</summary>
    private static void AddFishStall(this Stage room, float x, float y)
    {
        const float COUNTER_Y = -124;
        const float SELLER_X = 30;

        Piece stall = room.AddFurniture("Fish stall", x, y, shadowRadius: 170).IgnoredByLamps().Layers(FishStallBack);
        Surface backShelf = stall.AddShelf(left: -130, right: 130, y: -176);
        backShelf.AddToy(Foods.Lobster, -100);
        backShelf.AddToy(Foods.Lemon, -52);

        Holder seller = stall.AddStandingPlace(SELLER_X, -120);
        seller.AddPerson(HarbourPeople.FishSeller);
        stall.Sells(SELLER_X, COUNTER_Y, width: 130, _plaice, _rosefish).Hops(seller, height: 20);
        stall.AddLampInside(y: -340);

        stall.Put(FishStallFront);
        stall.AddSnowOnEdge(left: -160, right: -46, y: -468).AddSnowOnEdge(left: 46, right: 168, y: -468);
        stall.AddGroup("Counter", 0, -46).TouchArea(0, 0, width: 336, height: 92).Pressed().Wobbles(stall).Sounds(Sounds.Tap.Wood);

        Surface ice = stall.AddShelf(left: -150, right: 150, y: COUNTER_Y);
        ice.AddFood(FishSardine, -122, height: 34).SoundsWhenTapped(Sounds.Animal.Fish);
        ice.AddFood(FishPlaice, -58, height: 40).SoundsWhenTapped(Sounds.Animal.Fish);
        ice.AddToy(Foods.Shrimp, 0);
        ice.AddFood(FishRosefish, 58, height: 40).SoundsWhenTapped(Sounds.Animal.Fish);
        ice.AddToy(Foods.Squid, 118);

        stall.AddGroup("Bell", 0, -558).TouchArea(0, 0, width: 84, height: 84).Pressed().Sounds(Sounds.Bell.Shop).Puffs(Puff.Bubbles)
            .Wobbles(stall);
    }

    /// <summary>Adds a sunbather on her lounger, and an umbrella that a touch opens and closes.</summary>
    private static void AddSunbathing(this Stage room, float x)
    {
        Piece umbrella = room.AddFurniture("Umbrella", x + 40, 638, shadowRadius: 40);
        Piece closed = umbrella.Put(UmbrellaClosed);
        Piece open = umbrella.Put(UmbrellaOpen);
        Switch shade = umbrella.AddSwitch(isOn: true).Hides(closed).Shows(open);
        umbrella.TouchArea(0, -286, width: 280, height: 112).Pressed().Flips(shade).Sounds(Sounds.Toy.Inflate).Wobbles();

        room.AddSunLounger(x, 706).AddPerson(HarbourPeople.Sunbather).Holds(Beverages.TropicalDrink);

        // Her things lie beside her.
        room.AddToy(Towels.Rolled(TowelSunRolled), x - 270, 736);
        room.AddClothing(Clothes.StrawHat, x - 158, 742);
        room.AddToy(Cosmetics.Lotion, x - 322, 744);
        room.AddClothing(Clothes.Sandals, x + 4, 750);
    }

    /// <summary>Adds a gull that has stolen an ice cream. Each touch on the ice cream takes one, and the gull never runs out.</summary>
    private static void AddIceCreamThief(this Stage room, float x, float y)
    {
        Piece gull = room.AddGroup("Ice cream thief", x, y).DrawnAsIfAtY(Board.HEIGHT); // in front of everybody
        Piece body = gull.AddGroup("Body");
        Piece wings = body.Put(GullUp);
        gull.Always().Animates(wings, secondsEach: 0.22f, GullUp, GullDown).Sways(body, degrees: 5, seconds: 3);
        body.Eats();
        gull.Pressed().Hops(body, height: 60, sideways: -50, seconds: 1).Sounds(Sounds.Animal.Gull);

        Piece iceCream = gull.AddGroup("Loot", 52, 60);
        iceCream.Put(IceCreamStrawberry).Turned(degrees: -8);
        iceCream.TouchArea(0, -34, width: 80, height: 96).Dispenses(_iceCream)
            .Hops(body, height: 50, seconds: 0.6f).Sounds(Sounds.Animal.Gull);
    }

    private static void AddSandCastle(Stage room, float x, float y)
    {
        room.AddToy(Sandpits.Castle, x, y, height: 148);
        room.AddToy(Sandpits.Spade, x - 84, y + 28).Leaning(degrees: -16);
        room.AddPerson(HarbourPeople.CastleBuilder, x + 122, y + 12);
        Toy fullBucket = room.AddToy(Buckets.SandBucket, x + 42, y + 38).SoundsWhenTapped(Sounds.Playground.Dig);
        fullBucket.Inside.Put(SandBucketSand, 0, 26);
        fullBucket.Tapped.Puffs(Puff.Sand, 0, -50);
    }

    private static void AddPicnic(Stage room, float x, float y)
    {
        room.AddPicnicBlanket(TowelHeart, x, y, places: 1);
        Holder coolBox = room.AddToy(CoolBoxClosed, Stuff.Plastic, x + 30, y + 10).Named("Cool box")
            .BecomesBag(CoolBoxOpenBack, CoolBoxOpenFront, bottom: -30).Inside;
        coolBox.AddFood(IceCreamVanilla, -22);
        coolBox.AddFood(IceCreamMint, 20);
        coolBox.AddToy(Beverages.BeverageBox);
        room.AddToy(ToyInstruments.Radio, x - 46, y + 2);
        room.AddToy(Foods.Watermelon, x - 8, y + 30);
        room.AddToy(Balls.BeachBall, x + 62, y + 46);
    }

    /// <summary>Adds a crab, and what the sea has washed ashore: shells, and a bottle with a letter.</summary>
    private static void AddThingsByTheWater(Stage room, float x, float y)
    {
        room.AddToy(Crab1, Stuff.Plush, x - 24, y - 36).SoundsWhenTapped(Sounds.House.Snip).BehavesLikeAnimal()
            .Tapped.Hops(height: 14, sideways: -90, seconds: 0.9f);
        room.AddToy(SeaFinds.BottleLetter, x, y, height: 76); // the letter is a map of the treasure below the crane
        room.AddToy(SeaFinds.CreamShell, x - 46, y + 4);
        room.AddToy(SeaFinds.CoralStarfish, x + 44, y + 2);
    }
}
