using Content.Household;
using Content.Lights;
using Content.Puzzles;
using Content.Shops;
using static Content.Pictures.Shop;

namespace Content;

/// <summary>The shop: food and the checkout by the door, toys and clothes further in.</summary>
public sealed class Shop : Place
{
    public static readonly PlaceDefinition Definition = new Shop().Define();

    public override float Width => 5440;

    public override Asset<ColliderMaterial> Underfoot => Grounds.Tiles;

    public override (SoundAsset Day, SoundAsset Night) QuietSound => (Sounds.Ambience.ShopDay, Sounds.Ambience.ShopNight);

    public override Doorway[] Doorways =>
        [new(Street.Definition, 250, 550, ShopFittings.AddSlidingDoors) { ArrowHeight = 398, View = Outlook.ShopDoor }];

    protected override Asset<Texture2D>[] LoadingTips => [Tips.Hand, Tips.Open, Tips.Tap];

    protected override void Paint(Backdrop scenery) => scenery.Along(Wall, Floor);

    protected override void Furnish(Stage room)
    {
        room.AddSigns();
        room.AddCeilingLamps([706, 2376, 3370, 4910], switchX: 1940, switchY: 330);

        room.AddFoodShelf(706, 604);
        room.AddFullChiller(1060, 610);
        room.AddFruitStand(1390, 608);
        room.AddCakeCase(1760, 604);
        room.AddCustomers();
        room.AddSweetShelf(2140, 300);
        room.AddCheckoutWithShopkeeper(2376, 690);

        room.AddOrderStand(2750, 600);
        room.AddToyMachine(3080, 602);
        room.AddGiftCounter(3370, 628);

        room.AddMannequins(3630);
        room.AddHatShelves(3800);
        room.AddClothesRail(4050, 604);
        room.AddClothesShelf(4390, 602);
        room.AddCubicle(4670, 600).Person(Cast.Rosa);
        room.AddFunnyMirror(4910, 604);
        room.AddCoatRack(5200, 216);
        room.AddShoeShelf(5200, 604);
        room.HideKey(HiddenKeys.Green, 3200, 610);
    }
}
