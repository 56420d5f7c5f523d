using Content.Art;
using static Content.Pictures.Home;

namespace Content.Shops;

/// <summary>
/// A stall with something else each day: looks for the furniture, and toys. A tap opens a cheque; once that is signed, a truck
/// brings what was bought to the street.
/// </summary>
public static class LookShops
{
    private const string CHEQUE = "Cheque";
    private const float APART = 190;
    private const float ON_TOP = -72;
    private const float TAG = -62;
    private const float CHEQUE_SIZE = 2;
    private const float OPENS_AFTER = 0.1f; // seconds, or the tap would sign

    // Each is sold once, so there is enough for a week of large shopping.
    private static readonly Ware[][] _days =
    [
        [Look(Looks.DottedFridge, Kitchen.Definition, 25, 0.6f), Look(Looks.HeartArmchair, LivingRoom.Definition, 40, 0.7f),
            Toy(ToysToOrder.Rocket)],
        [Toy(ToysToOrder.Dragon), Look(Looks.WavySofa, LivingRoom.Definition, 50, 0.4f), Toy(ToysToOrder.Helicopter)],
        [Toy(ToysToOrder.Koala), Toy(ToysToOrder.Saucer), Toy(ToysToOrder.Saxophone)],
        [Toy(ToysToOrder.FireEngine), Toy(ToysToOrder.Flamingo), Toy(ToysToOrder.CrystalBall)],
        [Toy(ToysToOrder.Kangaroo), Toy(ToysToOrder.CarouselHorse), Toy(ToysToOrder.Ferry)],
        [Toy(ToysToOrder.CircusTent), Toy(ToysToOrder.Tiger), Toy(ToysToOrder.Skateboard)],
        [Toy(ToysToOrder.Tractor), Toy(ToysToOrder.WishingStar), Toy(ToysToOrder.Sloth)],
    ];

    /// <summary>It belongs to the stall, and is the same for all that stand there.</summary>
    public static void AddCheque(this Backdrop scenery)
    {
        Piece cheque = scenery.Joint(CHEQUE).FindableAs(CHEQUE);
        (Piece sheet, CheckSignature signature) = cheque.AddSheetToSign("Cheque to sign", 0x2fb3ae, view =>
        {
            Widget paper = view.Put(ChequeLarge).Scaled(CHEQUE_SIZE);
            paper.Part("Picture icon", -150, -4).Sized(120, 120).Add<Image>().PreservesAspect = true;
            paper.Part("Price", 100, -53).Sized(170, 50).Write(40, Palette.Plum);
            paper.Put(Pen, 254, 108);
        });
        signature.drawSound = cheque.Thing("Scratch").Player(Sounds.Studio.Pen);
        sheet.Hidden();

        FrameworkEvent paid = new();
        signature.OnFinished += () => paid.Invoke();
        cheque.When(paid).Sounds(Sounds.Shop.Till);
    }

    /// <summary>It is 640 wide and 504 high; the place needs a cheque as well.</summary>
    public static void AddLookShop(this Stage room, float x, float y)
    {
        Piece stall = room.Stand("Look shop", x, y, shadow: 306);
        stall.Put(SkinStand);
        stall.TouchArea(0, -460, 620, 80).Pressed().Sounds(Sounds.Tap.Cushion);
        stall.Shelf(-300, 300, -499);
        stall.Add<DraggableBuyHandler>();
        DailySkinChanger shop = stall.Add<DailySkinChanger>();
        shop.chequeObject = stall.Add<DynamicGetReference>();
        shop.androidBundle = App.SEA;
        shop.chequeObject.crossSceneReference = Fittings.ReferenceTo(CHEQUE);
        shop.chequeObject.serializableType = typeof(Transform);

        Piece days = stall.Thing("Days");
        Piece[] sets = [.. _days.Select((_, day) => days.Thing($"Day {day + 1}"))];
        shop.sets = [.. sets.Select(set => set.Transform)];
        shop.skins = [.. from day in _days.Index() from ware in day.Item.Index()
            select shop.Offer(sets[day.Index], ware.Item, (ware.Index - 1) * APART)];
        foreach (Piece set in sets) set.Shelf(-274, 274, ON_TOP);
    }

    private static DailySkinChanger.DailySkinSet Offer(this DailySkinChanger shop, Piece set, Ware ware, float x)
    {
        Piece good = set.Thing(ware.Name, x);
        Piece shown = good.Thing("On show", 0, ON_TOP);
        ware.Show(shown);
        Piece faces = good.Thing("Tag", 0, TAG);
        Piece price = faces.Thing("pricetag").Layers(PriceFacePrice);
        price.Lettering($"{ware.Price}", 0, 55, size: 26);
        faces.Thing("On its way").Layers(PriceFaceWaiting).Answers(Sounds.Vehicle.TruckHorn);
        faces.Thing("Sold").Layers(PriceFaceSold).Answers(Sounds.Tap.Pop);

        Transform button = good.Transform;
        foreach (Piece touched in new Piece[] { good, price })
        {
            touched.Pressed().Wobbles(shown).Sounds(Sounds.Tap.Rustle);
            touched.Tapped().After(OPENS_AFTER).Event.WireCall(() => shop.BuyItem(button));
        }
        return new()
        {
            price = ware.Price,
            icon = ware.Icon,
            item = shown.Transform,
            buybutton = good.Clickable,
            skintag = ware.Skin?.Value,
            keyTag = ware.Kind?.Value,
            roomname = ware.Room.Name,
            isDraggable = ware.Kind is not null,
        };
    }

    // Shut, a fridge has three pictures, and all else has two.
    private static Ware Look(Look look, PlaceDefinition room, int price, float size) =>
        new(look.Preview, room, price, shown => shown.Layers([.. look.Parts.Take(3)]).Scaled(size)) { Skin = look };

    private static Ware Toy(ToyToOrder toy) =>
        new(toy.Look, Street.Definition, toy.Price, shown => shown.Put(toy.Look).High(110)) { Kind = toy.Kind };

    private sealed record Ware(Picture Icon, PlaceDefinition Room, int Price, Action<Piece> Show)
    {
        public Look? Skin { get; init; }

        public Asset<KeyTag>? Kind { get; init; }

        public string Name => Skin?.Value.Name ?? Kind!.Value.Name;
    }
}
