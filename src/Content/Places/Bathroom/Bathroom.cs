using Content.Household;
using Content.Toys;
using Content.Ways;
using static Content.Pictures.Bathroom;

namespace Content;

/// <summary>The bathroom behind the bedroom: shower, bath, toilet and basin, and the laundry at the right end.</summary>
/// <remarks>Positions are pixels: of the foot of what stands on the floor, and of the middle of what hangs on the wall.</remarks>
public sealed class Bathroom : Place
{
    public static readonly PlaceDefinition Definition = new Bathroom().Define();

    private const float BATH_X = 840;
    private const float BASIN_X = 1490;
    private const float LAUNDRY_BASKET_X = 1980;
    private const float PARCEL_CHUTE_X = 2560; // through which parcels fall from the kitchen
    private const float PORTHOLE_X = 1200;
    private const float PORTHOLE_Y = 176;

    public override float Width => 2720;

    public override float FirstViewX => 680;

    public override Asset<ColliderMaterial> GroundMaterial => Grounds.Tiles;

    public override (SoundAsset Day, SoundAsset Night) BackgroundSounds => (Sounds.Ambience.BathroomDay, Sounds.Ambience.BathroomNight);

    public override Doorway[] Doorways => [Doorway.Indoors(Bedroom.Definition, 124, sign: Icons.Bed)];

    protected override Asset<Texture2D>[] LoadingTips => [Tips.Tap, Tips.Dress, Tips.Door];

    protected override void Paint(Backdrop scenery)
    {
        scenery.AddFullWidthStrips(Wall, Floor);
        scenery.AddWindowView(Pictures.Views.Porthole, PORTHOLE_X, PORTHOLE_Y).Layers(Pictures.Views.PortholeFrame);
        scenery.ChuteFrom(Kitchen.Definition, Pictures.LivingRoom.WayKitchen, PARCEL_CHUTE_X, 350);
    }

    protected override void Furnish(Stage room)
    {
        room.AddDolphin(PORTHOLE_X, PORTHOLE_Y);
        room.AddShower(440, 606).AddPerson(Cast.Kofi with { Wears = [] });
        room.AddBathWithHattie(BATH_X, 636);
        room.AddBathMat(BATH_X);
        room.AddBathShelf(900, 236);
        room.AddToiletWithPaper(1190, 604);
        room.AddPotty(1260, 712).AddToy(CuddlyToys.TeddyBear);

        room.AddSteamyMirror(BASIN_X, 300);
        room.AddBasin(BASIN_X, 606);
        room.AddStep(BASIN_X - 50, 690);
        room.AddMuddyDuckAndSponge(1636, 728);
        room.AddMirrorCabinets(leftX: 1720, rightX: 1990, y: 310);

        room.AddDryingLine(1880, 30).AddWashing();
        room.AddWashingMachine(1790, 606).AddTowels();
        room.AddToy(WashingMachines.Soap, 1690, 706);
        room.AddToy(WashingMachines.Cloth, 1560, 744);
        room.AddLaundryBasket(LAUNDRY_BASKET_X, 612);
        room.AddPeopleBesideLaundry(LAUNDRY_BASKET_X + 164, 716);
        room.AddLaundryHatch(Cellar.Definition, CellarLaundry.CHUTE_X, x: 2176, y: 352);
        room.AddTowelRail(2376, 320);
        room.AddScales(2340, 624);
        room.AddParcelBasket(PARCEL_CHUTE_X, 616);
        room.AddBathroomLamps(660, BASIN_X, 2290);
    }
}
