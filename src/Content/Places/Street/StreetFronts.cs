using Content.Plants;
using static Content.Pictures.Street;

namespace Content;

/// <summary>
/// The fronts of the houses, and the gates between them. Their windows light up at night, snow settles on them, and what is in a window
/// or on a roof answers a touch.
/// </summary>
internal static class StreetFronts
{
    // The x of the middle of each way in.
    public const float COTTAGE_X = 136;
    public const float TOY_SHOP_X = 580;
    public const float GARDEN_X = 1240;
    public const float BAKERY_X = 1870;
    public const float FIRE_STATION_X = 2344;
    public const float PLAYGROUND_X = 3070;
    public const float HOSPITAL_X = 3690;
    public const float GARAGE_X = 4790;
    public const float TOWN_HOUSE_X = 5420;
    public const float SCHOOL_X = 6170;
    public const float METRO_X = 6930;
    public const float HARBOUR_X = 7780;

    /// <summary>How high a thing in a shop window can hop without leaving it.</summary>
    public const float WINDOW_HOP_HEIGHT = 18;

    private static readonly Asset<GameObject> _tyre =
        Toy.Template("Tyre", () => Toy.Loose(GarageTyre, Stuff.Ball, height: 72).Says(Sounds.Tap.Boing).Bouncy());

    public static void AddFronts(this Backdrop scenery)
    {
        scenery.Vista(GardenGateView, GardenGateViewSnow, GARDEN_X, Street.FRONT_Y)
            .Vista(PlaygroundGateView, PlaygroundGateViewSnow, PLAYGROUND_X, Street.FRONT_Y);
        scenery.Front(GARDEN_X, GardenGate, GardenGateDoorOpen).Knocks(Sounds.Tap.Rustle).AsGardenGate();
        scenery.Front(PLAYGROUND_X, PlaygroundGate, PlaygroundGateDoorOpen).Knocks(Sounds.Door.Gate).SnowCap(left: -46, right: 46, y: -386);

        scenery.Front(COTTAGE_X, Cottage, CottageDoorClosed).AsHome();
        scenery.Front(TOY_SHOP_X, ToyShop, ToyShopDoorClosed).Knocks(Sounds.Door.Knock).AsToyShop();
        scenery.Front(BAKERY_X, Bakery, CafeView, BakeryDoorOpen).Knocks(Sounds.Door.Knock).AsBakery();
        scenery.Front(FIRE_STATION_X, FireStation).Knocks(Sounds.Door.Knock).AsFireStation();
        scenery.Front(HOSPITAL_X, Hospital).Knocks(Sounds.Door.Knock).AsHospital();
        scenery.Front(GARAGE_X, Pictures.Street.Garage).Knocks(Sounds.Door.Knock).AsGarage();
        scenery.AddTownHouse();
        scenery.AddSchool();
        scenery.AddHarbour();
        scenery.AddHedge(7210);
        scenery.AddMetro(METRO_X);
        scenery.AddSeaside();
    }

    /// <summary>Adds a house or a gate to the row along the street.</summary>
    public static Piece Front(this Backdrop scenery, float x, params ReadOnlySpan<Picture> pictures) =>
        scenery.Thing(pictures[0].Value.Name, x, Street.FRONT_Y).Layers(pictures).IgnoredByLamps();

    /// <summary>
    /// Finishes the family's cottage, in the street or seen from the garden. It is lit at night while its living room is.
    /// </summary>
    public static void AsHome(this Piece cottage)
    {
        cottage.Knocks(Sounds.Door.Knock).LitAtNight(CottageLights, behind: LivingRoom.Definition);
        cottage.AsCottage(Icons.Cat, Sounds.Animal.Cat);
    }

    /// <summary>Finishes a cottage: with snow on the roof, smoke over the chimney, and a pet at the window.</summary>
    public static void AsCottage(this Piece cottage, Picture pet, SoundAsset voice)
    {
        cottage.SnowCap(left: 141, right: 205, y: -553).SnowOnRoof(left: -130, right: 268, eavesY: -394, ridgeY: -546);
        cottage.Ornament(pet, 173, -168, height: 70).Pressed().Hops(height: 30).Sounds(voice).Puffs(Puff.Hearts, 0, -80);
        cottage.Put(CottageWindow);

        Piece chimney = cottage.Thing("Chimney", 173, -556);
        chimney.Always().Streams(Puff.Steam);
        chimney.Add<FlatLightPSEntity>();
    }

    /// <summary>Finishes a shop that has toy blocks on its roof and a large window.</summary>
    /// <param name="badge">An icon that tells a child what is sold.</param>
    /// <param name="fillWindow">Adds the wares. There are two boards for them, at y = -217 and y = -115, both from x = 144 to 296.</param>
    public static void AsShopOfBlocks(this Piece shop, Picture badge, Action<Piece> fillWindow)
    {
        shop.SnowCap(left: -118, right: 394, y: -496);
        shop.AddBlock(ToyShopBlockStar, -52, note: 0);
        shop.AddBlock(ToyShopBlockBall, 14, note: 2);
        shop.AddBlock(ToyShopBlockPeak, 318, note: 4);
        shop.Badge(badge, 218, -403, height: 66).Pressed().Spins().Sounds(Sounds.Toy.Squeak).Puffs(Puff.Hearts);
        Piece window = shop.LitAtNight(ToyShopLights).Thing("Window").Glowing(0.9f);
        fillWindow(window);
        window.Put(ToyShopGlass);
        shop.Eaves(left: 60, right: 380, y: -471);
    }

    /// <summary>Finishes a shop that has a sugar roof. Its wares play a scale, a note for each.</summary>
    /// <param name="treat">What stands in the middle of the window.</param>
    /// <param name="wares">Two large ones for the lower board and five small ones for the upper one, each with its height.</param>
    public static void AsShopOfTreats(this Piece shop, Picture badge, Picture treat, params (Picture Look, float High)[] wares)
    {
        const int LARGE_WARES = 2;

        Piece window = shop.LitAtNight(BakeryLights).Thing("Window").Glowing(0.9f);
        foreach ((int i, (Picture look, float high)) in wares.Index())
        {
            bool isLarge = i < LARGE_WARES;
            float x = isLarge ? -308 + 158 * i : -318 + 45.5f * (i - LARGE_WARES);
            float y = isLarge ? -129 : -214;
            window.Ware(look, x, y, high).Hops(height: WINDOW_HOP_HEIGHT).Sounds(Sounds.Play.XylophoneKeys[i]);
        }
        window.Ware(treat, -228, -129, height: 66).Sounds(Sounds.Toy.PartyHorn).Puffs(Puff.Sparkles, 0, -60);
        window.Put(BakeryGlass);

        shop.Eaves(left: -376, right: -80, y: -304).SnowCap(left: -384, right: 102, y: -522);
        shop.Badge(badge, -228, -424, height: 58).Pressed().Spins().Sounds(Sounds.Kitchen.Ding);
        shop.Ornament(BakeryCherry, -140, -514).Pressed().Wobbles().Swings(degrees: 30).Sounds(Sounds.Magic.Surprise)
            .Puffs(Puff.Confetti, 0, -20);
    }

    private static void AsGardenGate(this Piece gate)
    {
        gate.SnowCap(left: -258, right: -112, y: -186).SnowCap(left: 112, right: 258, y: -186).SnowCap(left: -46, right: 46, y: -380);
        gate.Thing("Hedge rabbit", -190, -250).TouchArea(0, 0, width: 80, height: 120).Pressed().Sounds(Sounds.Tap.Boing)
            .Puffs(Puff.Leaves);
    }

    private static void AsToyShop(this Piece shop) => shop.AsShopOfBlocks(Icons.TeddyBear, window =>
    {
        window.Ware(Icons.Robot, 146, -217, height: 58).Shakes().Sounds(Sounds.Toy.Robot);
        window.Ware(Icons.NestingDolls, 196, -217, height: 54).Swings(degrees: 20).Sounds(Sounds.Tap.Rattle);
        window.Ware(Icons.Rocket, 244, -217, height: 64).Hops(height: 36, sideways: 20, seconds: 0.9f).Sounds(Sounds.Toy.Rocket);
        window.Ware(Icons.SoccerBall, 296, -217, height: 44).Hops().Sounds(Sounds.Tap.Boing);
        window.Ware(Icons.TeddyBear, 144, -115, height: 74).Hops(height: WINDOW_HOP_HEIGHT).Sounds(Sounds.Toy.Squeak);
        window.Ware(Icons.Locomotive, 222, -115, height: 60).Shakes(degrees: 6).Sounds(Sounds.Toy.Train).Puffs(Puff.Dust, -18, -56);
        window.Ware(Icons.Kite, 294, -115, height: 66).Swings().Sounds(Sounds.Weather.Gust);
    });

    private static void AsBakery(this Piece bakery) => bakery.AsShopOfTreats(Icons.Croissant, Icons.BirthdayCake,
        (Icons.Bread, 52), (Icons.Shortcake, 50),
        (Icons.Croissant, 34), (Icons.Cupcake, 46), (Icons.Doughnut, 38), (Icons.Cupcake, 46), (Icons.Pretzel, 32));

    private static void AsFireStation(this Piece station)
    {
        station.LitAtNight(FireStationLights);
        station.SnowCap(left: -336, right: -140, y: -434).SnowCap(left: 140, right: 336, y: -434).SnowCap(left: -56, right: 56, y: -522);
        station.SnowOnRoof(left: 290, right: 454, eavesY: -540, ridgeY: -598);
        station.Badge(Icons.RescueWorkersHelmet, 0, -466, height: 44).Pressed().Spins().Sounds(Sounds.Tap.Metal);

        Piece bell = station.Thing("Tower bell", 372, -486);
        bell.Put(Icons.Bell, 0, 58).High(58);
        bell.Pulled().Swings(degrees: 22, seconds: 2).Sounds(Sounds.Bell.Tower).Puffs(Puff.Notes, 0, 20);
    }

    private static void AsHospital(this Piece hospital)
    {
        hospital.LitAtNight(HospitalLights).Eaves(left: -200, right: 200, y: -355);
        hospital.SnowCap(left: -310, right: -108, y: -466).SnowCap(left: 108, right: 310, y: -466).SnowCap(left: -212, right: 212, y: -398);
        hospital.Ornament(HospitalHeart, 0, -483).Pressed().Wobbles().Swings().Sounds(Sounds.Body.Kiss)
            .Puffs(Puff.Hearts, 0, -50);
        hospital.Ware(Icons.Balloon, 276, -52, height: 72).Hops(height: 16, seconds: 1.2f).Sounds(Sounds.Toy.Squeak);
        hospital.Ware(Icons.Giraffe, 257, -206, height: 88).Hops(height: 44).Sounds(Sounds.Body.Sneeze)
            .Puffs(Puff.Sparkles, -20, -80);
        hospital.Layers(HospitalWindowLeft, HospitalWindowRight);
    }

    private static void AsGarage(this Piece garage)
    {
        garage.LitAtNight(GarageLights).Eaves(left: -270, right: 386, y: -430).SnowCap(left: -280, right: 396, y: -468);
        garage.Ornament(Icons.Automobile, 0, -480, height: 92).Pressed().Hops(height: 16).Shakes(degrees: 5)
            .Sounds(Sounds.Vehicle.Honk).Puffs(Puff.Dust, 70, -20);
        garage.Ornament(GarageSpanner, 308, -384).Pressed().Spins().Sounds(Sounds.Clock.WindUp);
        garage.Ware(Icons.Cactus, 310, -221, height: 64).Hops(height: 28).Sounds(Sounds.Magic.Oops);
        garage.AddTyre(288, -40, height: 80);
        garage.AddTyre(344, -33, height: 66);
        garage.AddTyre(312, -104, height: 72);
    }

    private static void AddTyre(this Piece garage, float x, float y, float height) =>
        garage.Ornament(GarageTyre, x, y, height).Dispenses(_tyre).Wobbles().Sounds(Sounds.Tap.Boing);

    private static void AddBlock(this Piece shop, Picture block, float x, int note) =>
        shop.Ornament(block, x, -495).SnowCap(left: -32, right: 32, y: -64).Pressed().Hops(height: 34).Wobbles()
            .Sounds(Sounds.Play.XylophoneKeys[note]).Puffs(Puff.Notes, 0, -40);

    /// <summary>Adds a thing in a window that wobbles at a touch, and gives the moment of that touch.</summary>
    public static Moment Ware(this Piece window, Picture picture, float x, float y, float height) =>
        window.Ornament(picture, x, y, height).Pressed().Wobbles();

    /// <summary>Adds the icon on a round sign. Its pivot is its middle, so that it can spin.</summary>
    private static Piece Badge(this Piece front, Picture icon, float x, float y, float height)
    {
        Piece badge = front.Thing("Badge", x, y);
        badge.Put(icon, 0, height / 2).High(height);
        return badge;
    }
}
