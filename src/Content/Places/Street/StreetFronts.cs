using Framework.Actions;
using Framework.Extensions;
using static Content.Pictures.Street;

namespace Content;

/// <summary>
/// The houses and gates. Their windows light up at night, snow settles on them, and what they show answers a touch.
/// </summary>
internal static class StreetFronts
{
    // The middle of each way in.
    public const float COTTAGE = 136, TOY_SHOP = 580, GARDEN = 1240, BAKERY = 1870, FIRE_STATION = 2344, PLAYGROUND = 3070;
    public const float HOSPITAL = 3690, GARAGE = 4790;

    public static void AddFronts(this Backdrop scenery)
    {
        Piece garden = scenery.Front(GARDEN, GardenGate, GardenGateDoorOpen).SnowCap(-258, -112, -186).SnowCap(112, 258, -186)
            .SnowCap(-46, 46, -380);
        garden.Detail("Hedge rabbit", -190, -250, 80, 120).Sounds(Sounds.Tap.Boing).Puffs(Puff.Leaves);
        scenery.Front(PLAYGROUND, PlaygroundGate, PlaygroundGateDoorOpen).SnowCap(-46, 46, -386);

        scenery.Front(COTTAGE, Cottage, CottageDoorClosed).AsHome();

        Piece shop = scenery.Front(TOY_SHOP, ToyShop, ToyShopDoorClosed).LitAtNight(ToyShopLights).Eaves(60, 380, -471)
            .SnowCap(-118, 394, -496).SnowCap(-86, 48, -544).SnowCap(284, 352, -544);
        shop.Detail("Toy shop window", 200, -250, 190, 170)
            .SoundsInTurn(Sounds.Toy.Train, Sounds.Toy.Robot, Sounds.Toy.Rocket, Sounds.Toy.Squeak).Puffs(Puff.Sparkles);
        shop.Detail("Bear sign", 218, -404, 100, 100).Sounds(Sounds.Toy.Squeak).Puffs(Puff.Hearts);
        shop.Detail("Blocks", -20, -520, 134, 60).SoundsInTurn(Sounds.Play.XylophoneKeys).Puffs(Puff.Notes);

        Piece bakery = scenery.Front(BAKERY, Bakery).LitAtNight(BakeryLights).Eaves(-376, -80, -304).SnowCap(-384, 102, -522);
        bakery.Detail("Cakes", -228, -220, 190, 130).Sounds(Sounds.Kitchen.Ding).Puffs(Puff.Hearts);
        bakery.Detail("Cherry", -140, -540, 70, 70).Sounds(Sounds.Magic.Surprise).Puffs(Puff.Confetti);

        Piece station = scenery.Front(FIRE_STATION, FireStation).LitAtNight(FireStationLights)
            .SnowCap(-336, -140, -434).SnowCap(140, 336, -434).SnowCap(-56, 56, -522)
            .SnowOnRoof(290, 454, eavesY: -540, ridgeY: -598);
        station.Detail("Tower bell", 372, -460, 84, 100).Sounds(Sounds.Bell.Tower).Puffs(Puff.Notes);

        Piece hospital = scenery.Front(HOSPITAL, Hospital).LitAtNight(HospitalLights).Eaves(-200, 200, -355)
            .SnowCap(-310, -108, -466).SnowCap(108, 310, -466).SnowCap(-212, 212, -398);
        hospital.Detail("Heart", 0, -533, 130, 110).Sounds(Sounds.Body.Kiss).Puffs(Puff.Hearts);
        hospital.Detail("Giraffe", 258, -280, 90, 150).Sounds(Sounds.Body.Sneeze).Puffs(Puff.Sparkles);
        hospital.Detail("Balloon", -236, -280, 70, 150).Sounds(Sounds.Toy.Squeak).Puffs(Puff.Confetti);

        Piece garage = scenery.Front(GARAGE, Garage).LitAtNight(GarageLights).Eaves(-270, 386, -430).SnowCap(-280, 396, -468);
        garage.Detail("Old car", 0, -520, 130, 90).Sounds(Sounds.Vehicle.Honk).Puffs(Puff.Dust, 60, 20);
        garage.Detail("Tyres", 312, -84, 120, 110).Sounds(Sounds.Tap.Boing).Puffs(Puff.Dust);
        garage.Detail("Cactus", 312, -270, 100, 120).Sounds(Sounds.Magic.Oops).Puffs(Puff.Sparkles);
    }

    /// <summary>The family's cottage, from either side: it is lit while the living room is.</summary>
    public static void AsHome(this Piece cottage)
    {
        cottage.LitAtNight(CottageLights, behind: LivingRoom.Definition)
            .SnowCap(141, 205, -553).SnowOnRoof(-130, 268, eavesY: -394, ridgeY: -546);
        cottage.Detail("Cat at the window", 174, -226, 92, 116).Sounds(Sounds.Animal.Cat).Puffs(Puff.Hearts, 0, -30);
        cottage.AddChimneySmoke(173, -556);
    }

    public static void AddTrees(this Backdrop scenery)
    {
        scenery.AddTree(TreeBirch, 430, Sounds.Animal.Bird);
        scenery.AddTree(TreeBlossom, 1490, Sounds.Animal.Chick);
        scenery.Put(TreeApple, 2010, Street.FRONTS);
        scenery.AddTree(TreeBirch, 3290, Sounds.Animal.Owl);
        scenery.AddTree(TreeBlossom, 4130, Sounds.Animal.Bird);
        scenery.AddTree(TreeApple, 4400, Sounds.Animal.Hen);
        scenery.Front(4130, Hedge).SnowCap(-92, 92, -112);
        scenery.Front(4400, Hedge).SnowCap(-92, 92, -112);
    }

    /// <summary>At night they chirp now and then, louder the nearer the child is.</summary>
    public static void AddCrickets(this Backdrop scenery, float x)
    {
        Piece hiding = scenery.Thing("Crickets", x, Street.FRONTS);
        var chirping = hiding.Add<ActionRandomIntervalAudioPlay>();
        (chirping.audioClip, chirping.target, chirping.module.playSoundInterval) =
            (Sounds.Animal.Cricket, hiding.Transform, 2.5f);
        hiding.AtNight().Runs(chirping);
    }

    /// <summary>A mouse lives under it.</summary>
    public static void AddManhole(this Backdrop scenery, float x, float y)
    {
        Piece manhole = scenery.Thing("Manhole", x, y), hole = manhole.Put(Manhole).Tinted(Palette.Plum);
        Piece mouse = manhole.Put(Icons.MouseFace, 0, 4).High(52), lid = manhole.Put(Manhole);
        manhole.TouchArea(0, -6, 100, 56).Pressed().Sounds(Sounds.Tap.Metal).Sounds(Sounds.Animal.Mouse)
            .Hops(lid, height: 110, seconds: 1).Flashes(mouse, seconds: 0.85f).Wobbles(hole);
    }

    public static void AddBunting(this Backdrop scenery, float from, float to, float y)
    {
        const int PENNANTS = 9;
        const float SAG = 56;

        Color[] colors = [Palette.Coral, Color.Hex(0xffc94d), Color.Hex(0x5fb7e0), Color.Hex(0xb493e6)];
        Vector2[] knots = [.. Enumerable.Range(0, PENNANTS + 2).Select(i => i / (PENNANTS + 1f))
            .Select(along => new Vector2((to - from) * along, 4 * SAG * along * (1 - along)))];

        Piece bunting = scenery.Thing("Bunting", from, y);
        var cord = bunting.Thing("Cord").Add<LineRenderer>();
        (cord.UsesWorldSpace, cord.WidthMultiplier, cord.StartColor, cord.EndColor) =
            (false, 0.04f, Palette.Cream, Palette.Cream);
        cord.SetPoints([.. knots.Select(knot => Board.Offset(knot.X, knot.Y).WithZ(0))]);
        bunting.Add<FlatLightLine>();

        Piece[] pennants =
            [.. knots[1..^1].Select((knot, i) => bunting.Put(Pennant, knot.X, knot.Y).Tinted(colors[i % colors.Length]))];
        Moment touched = bunting.Pressed().Sounds(Sounds.Animal.Wings);
        foreach (Piece pennant in pennants) touched.Swings(pennant, degrees: 30);
    }

    private static Piece Front(this Backdrop scenery, float x, params ReadOnlySpan<Picture> pictures) =>
        scenery.Thing(pictures[0].Value.Name, x, Street.FRONTS).Layers(pictures).BeyondLamps();

    /// <summary>A touch on a box of a front's picture.</summary>
    private static Moment Detail(this Piece front, string name, float x, float y, float width, float height) =>
        front.Thing(name, x, y).TouchArea(0, 0, width, height).Pressed();

    private static void AddChimneySmoke(this Piece house, float x, float y)
    {
        Piece chimney = house.Thing("Chimney", x, y);
        chimney.Always().Streams(Puff.Steam, perSecond: 1.5f);
        chimney.Add<FlatLightPSEntity>();
    }

    /// <summary>A tree that rustles at a touch, which wakes whoever lives in it.</summary>
    public static void AddTree(this Backdrop scenery, Picture picture, float x, SoundAsset dweller, float? y = null)
    {
        float top = -Board.Pixels(picture.DrawnArea.Max.Y);
        Piece tree = scenery.Thing("Tree", x, y ?? scenery.Location.GroundLine).Layers(picture).BeyondLamps()
            .SnowCap(-44, 44, top + 14);
        tree.TouchArea(0, top + 70, 150, 130).Pressed().Swings(degrees: 2).Sounds(Sounds.Tap.Rustle).Sounds(dweller)
            .Puffs(Puff.Leaves, 0, top + 60);
    }
}
