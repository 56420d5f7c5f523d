using Content.Household;
using Content.Lights;
using Content.Puzzles;
using Content.Shops;
using static Content.Pictures.Shop;

namespace Content;

/// <summary>The shop in the street. From left to right there are food, the checkout, toys, and clothes to try on.</summary>
public sealed class Shop : Place
{
    public static readonly PlaceDefinition Definition = new Shop().Define();

    public override float Width => 6520;

    public override Asset<ColliderMaterial> GroundMaterial => Grounds.Tiles;

    public override (SoundAsset Day, SoundAsset Night) BackgroundSounds => (Sounds.Ambience.ShopDay, Sounds.Ambience.ShopNight);

    public override Doorway[] Doorways =>
        [new(Street.Definition, 250, 550, ShopFittings.AddSlidingDoors) { ArrowHeight = 398, View = Pictures.Views.ShopDoor }];

    protected override Asset<Texture2D>[] LoadingTips => [Tips.Hand, Tips.Open, Tips.Tap];

    protected override void Paint(Backdrop scenery)
    {
        scenery.AddFullWidthStrips(Wall, Floor);
        scenery.AddCheque();
    }

    protected override void Furnish(Stage room)
    {
        room.AddSigns();
        room.AddCeilingLamps([976, 2646, 4450, 5990], switchX: 2210, switchY: 330);
        room.AddAlarmGate(636, 690, cameraX: 790, cameraY: 90);

        room.AddFoodShelf(976, 604);
        room.AddFullChiller(1330, 610);
        room.AddFruitStand(1660, 608);
        room.AddCakeCase(2030, 604);
        room.AddCustomers();
        room.AddSweetShelf(2410, 300);
        room.AddCheckoutWithShopkeeper(2646, 690);

        room.AddCashMachine(3240, 604);
        room.AddLookShop(3700, 606);
        room.AddChildrenWithSavings(3700);
        room.AddToyMachine(4160, 602);
        room.AddGiftCounter(4450, 628);

        room.AddMannequins(4710);
        room.AddHatShelves(4880);
        room.AddClothesRail(5130, 604);
        room.AddClothesShelf(5470, 602);
        room.AddCubicle(5750, 600).AddPerson(Cast.Rosa);
        room.AddFunnyMirror(Pictures.Shop.MirrorGlass, 5990, 604);
        room.AddCoatRack(6280, 216);
        room.AddShoeShelf(6280, 604);
        room.HideKey(HiddenKeys.Green, 4280, 610);

        // What these hold is for sale. Each name is that of furniture which was added above; a name that no furniture has is ignored.
        room.Sells("Chiller", "Cake case", "Wall shelf", "Mannequin", "Clothes rail", "Clothes shelf", "Coat rack", "Shoe shelf");
    }
}
