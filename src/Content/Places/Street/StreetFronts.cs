using Content.Plants;
using static Content.Pictures.Street;

namespace Content;

/// <summary>
/// The row of houses and gates along the street. Their windows light up at night, snow settles on them, and what is in a window or on a
/// roof answers a touch. Shops and larger houses have a file of their own.
/// </summary>
/// <remarks>
/// Positions on a front are pixels to the right and down, from the middle of its foot. They follow the front's picture, and parts are drawn
/// in the order in which they are added.
/// </remarks>
internal static class StreetFronts
{
    // The x of the middle of each way in. The doorways of Street lie there, too.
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

    private static readonly Asset<GameObject> _tyre =
        Toy.Template("Tyre", () => Toy.FromPicture(GarageTyre, Stuff.Ball, height: 72).SoundsWhenTapped(Sounds.Tap.Boing).Bouncy());

    /// <summary>Adds all houses and gates. Where two overlap, the later one hides the earlier one.</summary>
    public static void AddFronts(this Backdrop scenery)
    {
        // What is seen through the two gates.
        scenery.AddVista(GardenGateView, GardenGateViewSnow, GARDEN_X, Street.FRONT_Y)
            .AddVista(PlaygroundGateView, PlaygroundGateViewSnow, PLAYGROUND_X, Street.FRONT_Y);

        scenery.AddFront(GARDEN_X, GardenGate, GardenGateDoorOpen).WobblesWhenTapped(Sounds.Tap.Rustle).DecorateGardenGate();
        Piece playgroundGate = scenery.AddFront(PLAYGROUND_X, PlaygroundGate, PlaygroundGateDoorOpen);
        playgroundGate.WobblesWhenTapped(Sounds.Door.Gate).AddSnowOnEdge(left: -46, right: 46, y: -386);

        scenery.AddFront(COTTAGE_X, Cottage, CottageDoorClosed).DecorateFamilysCottage();
        scenery.AddFront(TOY_SHOP_X, ToyShop, ToyShopDoorClosed).WobblesWhenTapped(Sounds.Door.Knock).DecorateToyShop();
        scenery.AddFront(BAKERY_X, Bakery, CafeView, BakeryDoorOpen).WobblesWhenTapped(Sounds.Door.Knock).DecorateBakery();
        scenery.AddFront(FIRE_STATION_X, FireStation).WobblesWhenTapped(Sounds.Door.Knock).DecorateFireStation();
        scenery.AddFront(HOSPITAL_X, Hospital).WobblesWhenTapped(Sounds.Door.Knock).DecorateHospital();
        scenery.AddFront(GARAGE_X, Pictures.Street.Garage).WobblesWhenTapped(Sounds.Door.Knock).DecorateGarage();
        scenery.AddTownHouse();
        scenery.AddSchool();
        scenery.AddHarbour();
        scenery.AddHedge(7210);
        scenery.AddMetro(METRO_X);
        scenery.AddSeaside();
    }

    /// <summary>Adds a house or a gate to the row along the street.</summary>
    /// <param name="x">The middle of its way in.</param>
    /// <param name="pictures">Its pictures from back to front, such as the house and its door.</param>
    public static Piece AddFront(this Backdrop scenery, float x, params ReadOnlySpan<Picture> pictures) =>
        scenery.AddGroup(pictures[0].Value.Name, x, Street.FRONT_Y).Layers(pictures).IgnoredByLamps();

    /// <summary>Adds a thing in a window, which wobbles at a touch.</summary>
    /// <returns>The moment of the touch.</returns>
    public static Moment AddWare(this Piece window, Picture picture, float x, float y, float height) =>
        window.AddOrnament(picture, x, y, height).Pressed().Wobbles();

    /// <summary>Adds an icon to the round sign of a house. The position is the icon's middle, about which it can spin.</summary>
    public static Piece AddBadge(this Piece front, Picture icon, float x, float y, float height)
    {
        Piece badge = front.AddGroup("Badge", x, y);
        badge.Put(icon, 0, height / 2).ScaledToHeight(height);
        return badge;
    }

    /// <summary>
    /// Adds the details of the family's cottage, in the street or seen from the garden. It is lit at night while its living room is.
    /// </summary>
    public static void DecorateFamilysCottage(this Piece cottage)
    {
        cottage.WobblesWhenTapped(Sounds.Door.Knock).LitAtNight(CottageLights, behind: LivingRoom.Definition);
        cottage.DecorateCottage(Icons.Cat, Sounds.Animal.Cat);
    }

    /// <summary>Adds the details of any cottage: snow on the roof, smoke over the chimney, and a pet at the window.</summary>
    public static void DecorateCottage(this Piece cottage, Picture pet, SoundAsset voice)
    {
        cottage.AddSnowOnEdge(left: 141, right: 205, y: -553).AddSnowOnRoof(left: -130, right: 268, eavesY: -394, ridgeY: -546);
        cottage.AddOrnament(pet, 173, -168, height: 70).Pressed().Hops(height: 30).Sounds(voice).Puffs(Puff.Hearts, 0, -80);
        cottage.Put(CottageWindow);
        Piece chimney = cottage.AddGroup("Chimney", 173, -556);
        chimney.Always().Streams(Puff.Steam);
        chimney.Add<FlatLightPSEntity>(); // makes the steam darker at night, and brighter near a lamp
    }

    private static void DecorateGardenGate(this Piece gate)
    {
        gate.AddSnowOnEdge(left: -258, right: -112, y: -186).AddSnowOnEdge(left: 112, right: 258, y: -186);
        gate.AddSnowOnEdge(left: -46, right: 46, y: -380);
        Piece rabbit = gate.AddGroup("Hedge rabbit", -190, -250).TouchArea(0, 0, width: 80, height: 120); // a part of the hedge's picture
        rabbit.Pressed().Sounds(Sounds.Tap.Boing).Puffs(Puff.Leaves);
    }

    private static void DecorateFireStation(this Piece station)
    {
        station.LitAtNight(FireStationLights);
        station.AddSnowOnEdge(left: -336, right: -140, y: -434).AddSnowOnEdge(left: 140, right: 336, y: -434);
        station.AddSnowOnEdge(left: -56, right: 56, y: -522);
        station.AddSnowOnRoof(left: 290, right: 454, eavesY: -540, ridgeY: -598);
        station.AddBadge(Icons.RescueWorkersHelmet, 0, -466, height: 44).Pressed().Spins().Sounds(Sounds.Tap.Metal);

        Piece bell = station.AddGroup("Tower bell", 372, -486);
        bell.Put(Icons.Bell, 0, 58).ScaledToHeight(58);
        bell.Pulled().Swings(degrees: 22, seconds: 2).Sounds(Sounds.Bell.Tower).Puffs(Puff.Notes, 0, 20);
    }

    private static void DecorateHospital(this Piece hospital)
    {
        hospital.LitAtNight(HospitalLights).AddEaves(left: -200, right: 200, y: -355);
        hospital.AddSnowOnEdge(left: -310, right: -108, y: -466).AddSnowOnEdge(left: 108, right: 310, y: -466);
        hospital.AddSnowOnEdge(left: -212, right: 212, y: -398);
        hospital.AddOrnament(HospitalHeart, 0, -483).Pressed().Wobbles().Swings().Sounds(Sounds.Body.Kiss).Puffs(Puff.Hearts, 0, -50);

        // A balloon and a toy giraffe behind the windows.
        hospital.AddWare(Icons.Balloon, 276, -52, height: 72).Hops(height: 16, seconds: 1.2f).Sounds(Sounds.Toy.Squeak);
        hospital.AddWare(Icons.Giraffe, 257, -206, height: 88).Hops(height: 44).Sounds(Sounds.Body.Sneeze).Puffs(Puff.Sparkles, -20, -80);
        hospital.Layers(HospitalWindowLeft, HospitalWindowRight);
    }

    private static void DecorateGarage(this Piece garage)
    {
        garage.LitAtNight(GarageLights).AddEaves(left: -270, right: 386, y: -430).AddSnowOnEdge(left: -280, right: 396, y: -468);

        // A car and a spanner on the roof, a cactus in the window, and a heap of tyres that a child can take.
        Piece car = garage.AddOrnament(Icons.Automobile, 0, -480, height: 92);
        car.Pressed().Hops(height: 16).Shakes(degrees: 5).Sounds(Sounds.Vehicle.Honk).Puffs(Puff.Dust, 70, -20);
        garage.AddOrnament(GarageSpanner, 308, -384).Pressed().Spins().Sounds(Sounds.Clock.WindUp);
        garage.AddWare(Icons.Cactus, 310, -221, height: 64).Hops(height: 28).Sounds(Sounds.Magic.Oops);
        garage.AddTyre(288, -40, height: 80);
        garage.AddTyre(344, -33, height: 66);
        garage.AddTyre(312, -104, height: 72);
    }

    private static void AddTyre(this Piece garage, float x, float y, float height) =>
        garage.AddOrnament(GarageTyre, x, y, height).Dispenses(_tyre).Wobbles().Sounds(Sounds.Tap.Boing);
}
