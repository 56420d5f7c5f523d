using Content.Plants;
using static Content.Pictures.Street;

namespace Content;

/// <summary>
/// The houses and gates. Their windows light up at night, snow settles on them, and what they show answers a touch.
/// </summary>
internal static class StreetFronts
{
    // The middle of each way in.
    public const float COTTAGE = 136;
    public const float TOY_SHOP = 580;
    public const float GARDEN = 1240;
    public const float BAKERY = 1870;
    public const float FIRE_STATION = 2344;
    public const float PLAYGROUND = 3070;
    public const float HOSPITAL = 3690;
    public const float GARAGE = 4790;
    public const float TOWN_HOUSE = 5420;
    public const float SCHOOL = 6170;
    public const float METRO = 6930;
    public const float HARBOUR = 7780;

    public const float BEHIND_GLASS = 18; // pixels that a thing in a window can hop

    private static readonly Asset<GameObject> _tyre =
        Toy.Template("Tyre", () => Toy.Loose(GarageTyre, Stuff.Ball, high: 72).Says(Sounds.Tap.Boing).Bouncy());

    public static void AddFronts(this Backdrop scenery)
    {
        scenery.Vista(GardenGateView, GardenGateViewSnow, GARDEN, Street.FRONTS)
            .Vista(PlaygroundGateView, PlaygroundGateViewSnow, PLAYGROUND, Street.FRONTS);
        scenery.Front(GARDEN, GardenGate, GardenGateDoorOpen).Knocks(Sounds.Tap.Rustle)
            .SnowCap(-258, -112, -186).SnowCap(112, 258, -186).SnowCap(-46, 46, -380)
            .Thing("Hedge rabbit", -190, -250).TouchArea(0, 0, 80, 120).Pressed().Sounds(Sounds.Tap.Boing).Puffs(Puff.Leaves);
        scenery.Front(PLAYGROUND, PlaygroundGate, PlaygroundGateDoorOpen).Knocks(Sounds.Door.Gate).SnowCap(-46, 46, -386);

        scenery.Front(COTTAGE, Cottage, CottageDoorClosed).AsHome();
        scenery.Front(TOY_SHOP, ToyShop, ToyShopDoorClosed).Knocks(Sounds.Door.Knock).AsToyShop();
        scenery.Front(BAKERY, Bakery, CafeView, BakeryDoorOpen).Knocks(Sounds.Door.Knock).AsBakery();
        scenery.Front(FIRE_STATION, FireStation).Knocks(Sounds.Door.Knock).AsFireStation();
        scenery.Front(HOSPITAL, Hospital).Knocks(Sounds.Door.Knock).AsHospital();
        scenery.Front(GARAGE, Pictures.Street.Garage).Knocks(Sounds.Door.Knock).AsGarage();
        scenery.AddTownHouse();
        scenery.AddSchool();
        scenery.AddHarbour();
        scenery.AddHedge(7210);
        scenery.AddMetro(METRO);
        scenery.AddSeaside();
    }

    /// <summary>Adds what stands in the row of the houses.</summary>
    public static Piece Front(this Backdrop scenery, float x, params ReadOnlySpan<Picture> pictures) =>
        scenery.Thing(pictures[0].Value.Name, x, Street.FRONTS).Layers(pictures).BeyondLamps();

    /// <summary>The family's cottage, from either side: it is lit while the living room is.</summary>
    public static void AsHome(this Piece cottage)
    {
        cottage.Knocks(Sounds.Door.Knock).LitAtNight(CottageLights, behind: LivingRoom.Definition);
        cottage.AsCottage(Icons.Cat, Sounds.Animal.Cat);
    }

    /// <summary>Snow on its roof, smoke over its chimney, and somebody at its window.</summary>
    public static void AsCottage(this Piece cottage, Picture pet, SoundAsset voice)
    {
        cottage.SnowCap(141, 205, -553).SnowOnRoof(-130, 268, eavesY: -394, ridgeY: -546);
        cottage.Ornament(pet, 173, -168, high: 70).Pressed().Hops(height: 30).Sounds(voice).Puffs(Puff.Hearts, 0, -80);
        cottage.Put(CottageWindow);

        Piece chimney = cottage.Thing("Chimney", 173, -556);
        chimney.Always().Streams(Puff.Steam);
        chimney.Add<FlatLightPSEntity>();
    }

    /// <summary>A shop window with two boards, the upper one at -217 and the lower one at -115, from 144 to 296.</summary>
    /// <param name="badge">An icon that tells a child what is sold.</param>
    public static void AsShopOfBlocks(this Piece shop, Picture badge, Action<Piece> fillWindow)
    {
        shop.SnowCap(-118, 394, -496);
        shop.AddBlock(ToyShopBlockStar, -52, note: 0);
        shop.AddBlock(ToyShopBlockBall, 14, note: 2);
        shop.AddBlock(ToyShopBlockPeak, 318, note: 4);
        shop.Badge(badge, 218, -403, high: 66).Pressed().Spins().Sounds(Sounds.Toy.Squeak).Puffs(Puff.Hearts);
        Piece window = shop.LitAtNight(ToyShopLights).Thing("Window").Glowing(0.9f);
        fillWindow(window);
        window.Put(ToyShopGlass);
        shop.Eaves(60, 380, -471);
    }

    /// <summary>A shop with a sugar roof, and a scale to play on what is in its window.</summary>
    /// <param name="wares">Two large ones, then five small ones, each with its height.</param>
    /// <param name="treat">It stands in the middle.</param>
    public static void AsShopOfTreats(this Piece shop, Picture badge, Picture treat, params (Picture Look, float High)[] wares)
    {
        Piece window = shop.LitAtNight(BakeryLights).Thing("Window").Glowing(0.9f);
        Vector2[] places = [new(-308, -129), new(-150, -129), .. Enumerable.Range(0, 5).Select(i => new Vector2(-318 + 45.5f * i, -214))];
        foreach ((int note, ((Picture look, float high), Vector2 at)) in wares.Zip(places).Index())
            window.Ware(look, at.X, at.Y, high).Hops(height: BEHIND_GLASS).Sounds(Sounds.Play.XylophoneKeys[note]);
        window.Ware(treat, -228, -129, high: 66).Sounds(Sounds.Toy.PartyHorn).Puffs(Puff.Sparkles, 0, -60);
        window.Put(BakeryGlass);

        shop.Eaves(-376, -80, -304).SnowCap(-384, 102, -522);
        shop.Badge(badge, -228, -424, high: 58).Pressed().Spins().Sounds(Sounds.Kitchen.Ding);
        shop.Ornament(BakeryCherry, -140, -514).Pressed().Wobbles().Swings(degrees: 30).Sounds(Sounds.Magic.Surprise)
            .Puffs(Puff.Confetti, 0, -20);
    }

    private static void AsToyShop(this Piece shop) => shop.AsShopOfBlocks(Icons.TeddyBear, window =>
    {
        window.Ware(Icons.Robot, 146, -217, high: 58).Shakes().Sounds(Sounds.Toy.Robot);
        window.Ware(Icons.NestingDolls, 196, -217, high: 54).Swings(degrees: 20).Sounds(Sounds.Tap.Rattle);
        window.Ware(Icons.Rocket, 244, -217, high: 64).Hops(height: 36, sideways: 20, seconds: 0.9f).Sounds(Sounds.Toy.Rocket);
        window.Ware(Icons.SoccerBall, 296, -217, high: 44).Hops().Sounds(Sounds.Tap.Boing);
        window.Ware(Icons.TeddyBear, 144, -115, high: 74).Hops(height: BEHIND_GLASS).Sounds(Sounds.Toy.Squeak);
        window.Ware(Icons.Locomotive, 222, -115, high: 60).Shakes(degrees: 6).Sounds(Sounds.Toy.Train).Puffs(Puff.Dust, -18, -56);
        window.Ware(Icons.Kite, 294, -115, high: 66).Swings().Sounds(Sounds.Weather.Gust);
    });

    private static void AsBakery(this Piece bakery) => bakery.AsShopOfTreats(Icons.Croissant, Icons.BirthdayCake,
        (Icons.Bread, 52), (Icons.Shortcake, 50),
        (Icons.Croissant, 34), (Icons.Cupcake, 46), (Icons.Doughnut, 38), (Icons.Cupcake, 46), (Icons.Pretzel, 32));

    private static void AsFireStation(this Piece station)
    {
        station.LitAtNight(FireStationLights).SnowCap(-336, -140, -434).SnowCap(140, 336, -434).SnowCap(-56, 56, -522)
            .SnowOnRoof(290, 454, eavesY: -540, ridgeY: -598);
        station.Badge(Icons.RescueWorkersHelmet, 0, -466, high: 44).Pressed().Spins().Sounds(Sounds.Tap.Metal);

        Piece bell = station.Thing("Tower bell", 372, -486);
        bell.Put(Icons.Bell, 0, 58).High(58);
        bell.Pulled().Swings(degrees: 22, seconds: 2).Sounds(Sounds.Bell.Tower).Puffs(Puff.Notes, 0, 20);
    }

    private static void AsHospital(this Piece hospital)
    {
        hospital.LitAtNight(HospitalLights).Eaves(-200, 200, -355)
            .SnowCap(-310, -108, -466).SnowCap(108, 310, -466).SnowCap(-212, 212, -398);
        hospital.Ornament(HospitalHeart, 0, -483).Pressed().Wobbles().Swings().Sounds(Sounds.Body.Kiss)
            .Puffs(Puff.Hearts, 0, -50);
        hospital.Ware(Icons.Balloon, 276, -52, high: 72).Hops(height: 16, seconds: 1.2f).Sounds(Sounds.Toy.Squeak);
        hospital.Ware(Icons.Giraffe, 257, -206, high: 88).Hops(height: 44).Sounds(Sounds.Body.Sneeze)
            .Puffs(Puff.Sparkles, -20, -80);
        hospital.Layers(HospitalWindowLeft, HospitalWindowRight);
    }

    private static void AsGarage(this Piece garage)
    {
        garage.LitAtNight(GarageLights).Eaves(-270, 386, -430).SnowCap(-280, 396, -468);
        garage.Ornament(Icons.Automobile, 0, -480, high: 92).Pressed().Hops(height: 16).Shakes(degrees: 5)
            .Sounds(Sounds.Vehicle.Honk).Puffs(Puff.Dust, 70, -20);
        garage.Ornament(GarageSpanner, 308, -384).Pressed().Spins().Sounds(Sounds.Clock.WindUp);
        garage.Ware(Icons.Cactus, 310, -221, high: 64).Hops(height: 28).Sounds(Sounds.Magic.Oops);
        garage.AddTyre(288, -40, high: 80);
        garage.AddTyre(344, -33, high: 66);
        garage.AddTyre(312, -104, high: 72);
    }

    private static void AddTyre(this Piece garage, float x, float y, float high) =>
        garage.Ornament(GarageTyre, x, y, high).Dispenses(_tyre).Wobbles().Sounds(Sounds.Tap.Boing);

    private static void AddBlock(this Piece shop, Picture block, float x, int note) =>
        shop.Ornament(block, x, -495).SnowCap(-32, 32, -64).Pressed().Hops(height: 34).Wobbles()
            .Sounds(Sounds.Play.XylophoneKeys[note]).Puffs(Puff.Notes, 0, -40);

    /// <summary>A touch on a thing in a window, which wobbles at it.</summary>
    public static Moment Ware(this Piece window, Picture picture, float x, float y, float high) =>
        window.Ornament(picture, x, y, high).Pressed().Wobbles();

    /// <summary>The icon of a round sign, with its pivot in the middle.</summary>
    private static Piece Badge(this Piece front, Picture icon, float x, float y, float high)
    {
        Piece badge = front.Thing("Badge", x, y);
        badge.Put(icon, 0, high / 2).High(high);
        return badge;
    }
}
