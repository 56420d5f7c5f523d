using Content.Art;
using static Content.Pictures.Home;

namespace Content.Shops;

/// <summary>
/// A stall that sells three wares, other ones each day: new looks for furniture, and toys. A tap on a ware opens a cheque. Once the child
/// has signed the cheque, a truck brings the ware. See <see cref="DailySkinChanger"/>.
/// </summary>
/// <remarks>
/// That component calls a look a skin, the three wares of a day a set, and a single ware a <see cref="DailySkinChanger.DailySkinSet"/>.
/// </remarks>
public static class LookShops
{
    private const string CHEQUE = "Cheque"; // the name by which the stall finds the cheque
    private const float CHEQUE_SCALE = 2;
    private const float CHEQUE_DELAY = 0.1f; // seconds: if the cheque opened at once, the tap would already write on it

    // Pixels from the stall's foot.
    private const float WARE_SPACING = 190;
    private const float COUNTER_Y = -72;
    private const float TAG_Y = -62;

    // Three wares for each day. What the child has bought is sold out from then on, so no ware is offered on two days.
    private static readonly Ware[][] _waresOfDays =
    [
        [NewLook(Looks.DottedFridge, Kitchen.Definition, price: 25, scale: 0.6f),
            NewLook(Looks.HeartArmchair, LivingRoom.Definition, price: 40, scale: 0.7f), NewToy(ToysToOrder.Rocket)],
        [NewToy(ToysToOrder.Dragon), NewLook(Looks.WavySofa, LivingRoom.Definition, price: 50, scale: 0.4f),
            NewToy(ToysToOrder.Helicopter)],
        [NewToy(ToysToOrder.Koala), NewToy(ToysToOrder.Saucer), NewToy(ToysToOrder.Saxophone)],
        [NewToy(ToysToOrder.FireEngine), NewToy(ToysToOrder.Flamingo), NewToy(ToysToOrder.CrystalBall)],
        [NewToy(ToysToOrder.Kangaroo), NewToy(ToysToOrder.CarouselHorse), NewToy(ToysToOrder.Ferry)],
        [NewToy(ToysToOrder.CircusTent), NewToy(ToysToOrder.Tiger), NewToy(ToysToOrder.Skateboard)],
        [NewToy(ToysToOrder.Tractor), NewToy(ToysToOrder.WishingStar), NewToy(ToysToOrder.Sloth)],
    ];

    /// <summary>Adds the cheque that the stall opens. It covers the whole screen, and shows a picture of the ware and its price.</summary>
    public static void AddCheque(this Backdrop scenery)
    {
        Piece cheque = scenery.AddPivot(CHEQUE).FindableAs(CHEQUE);
        (Piece sheet, CheckSignature signature) = cheque.AddSheetToSign("Cheque to sign", tableColor: 0x2fb3ae, view =>
        {
            Widget paper = view.Put(ChequeLarge).Scaled(CHEQUE_SCALE);
            paper.AddPart("Picture icon", -150, -4).Sized(120, 120).Add<Image>().PreservesAspect = true;
            paper.AddPart("Price", 100, -53).Sized(170, 50).AsText(size: 40, Palette.Plum);
            paper.Put(Pen, 254, 108);
        });
        signature.drawSound = cheque.AddGroup("Scratch").AddSoundPlayer(Sounds.Studio.Pen);
        sheet.Hidden();

        FrameworkEvent paid = new();
        signature.OnFinished += () => paid.Invoke();
        cheque.When(paid).Sounds(Sounds.Shop.Till);
    }

    /// <summary>Adds the stall with its foot at this position. The place needs a <see cref="AddCheque">cheque</see> as well.</summary>
    public static void AddLookShop(this Stage room, float x, float y)
    {
        Piece stall = room.AddFurniture("Look shop", x, y, shadowRadius: 306);
        stall.Put(SkinStand);
        stall.TouchArea(0, -460, width: 620, height: 80).Pressed().Sounds(Sounds.Tap.Cushion);
        stall.AddShelf(left: -300, right: 300, y: -499);
        stall.Add<DraggableBuyHandler>(); // notes which toys were bought, for the truck
        DailySkinChanger shop = stall.Add<DailySkinChanger>();
        shop.chequeObject = stall.Add<DynamicGetReference>();
        shop.androidBundle = App.SEA; // everything is sold out unless this game is installed
        shop.chequeObject.crossSceneReference = FindableObjects.ReferenceTo(CHEQUE);
        shop.chequeObject.serializableType = typeof(Transform);

        Piece days = stall.AddGroup("Days");
        Piece[] sets = [.. _waresOfDays.Select((_, day) => days.AddGroup($"Day {day + 1}"))];
        shop.sets = [.. sets.Select(set => set.Transform)];
        var waresOfAllDays = new List<DailySkinChanger.DailySkinSet>();
        foreach ((Piece set, Ware[] wares) in sets.Zip(_waresOfDays))
        {
            waresOfAllDays.Add(shop.AddWare(set, wares[0], -WARE_SPACING));
            waresOfAllDays.Add(shop.AddWare(set, wares[1], 0));
            waresOfAllDays.Add(shop.AddWare(set, wares[2], WARE_SPACING));
        }
        shop.skins = [.. waresOfAllDays];
        foreach (Piece set in sets) set.AddShelf(left: -274, right: 274, COUNTER_Y);
    }

    /// <summary>Adds one ware to the set of a day. A tap on it opens the cheque.</summary>
    private static DailySkinChanger.DailySkinSet AddWare(this DailySkinChanger shop, Piece set, Ware ware, float x)
    {
        Piece button = set.AddGroup(ware.Name, x); // takes touches, and contains the ware and its tag
        Piece shown = button.AddGroup("On show", 0, COUNTER_Y);
        ware.AddPictures(shown);
        Piece price = button.AddTag(ware.Price);

        Transform wanted = button.Transform; // by which the shop knows the ware
        foreach (Piece touched in new Piece[] { button, price }) // the price lies in front of the button, and gets the touches there
        {
            touched.Pressed().Wobbles(shown).Sounds(Sounds.Tap.Rustle);
            touched.Tapped().After(CHEQUE_DELAY).Event.WireCall(() => shop.BuyItem(wanted));
        }
        return new()
        {
            price = ware.Price,
            icon = ware.Icon,
            item = shown.Transform,
            buybutton = button.Clickable,
            skintag = ware.Skin?.Value,
            keyTag = ware.Toy?.Value,
            roomname = ware.Room.Name,
            isDraggable = ware.Toy is not null,
        };
    }

    /// <summary>
    /// Adds the tag of a ware. It has three faces, of which the shop shows one: the price, that the ware is on its way, or that it is sold.
    /// The shop finds the first face by its name, and all three by their order.
    /// </summary>
    /// <returns>The face with the price.</returns>
    private static Piece AddTag(this Piece ware, int price)
    {
        Piece tag = ware.AddGroup("Tag", 0, TAG_Y);
        Piece priceFace = tag.AddGroup(DailySkinChanger.PRICE_TAG_TRANFORM_NAME).Layers(PriceFacePrice);
        priceFace.AddLettering($"{price}", 0, 55, size: 26);
        tag.AddGroup("On its way").Layers(PriceFaceWaiting).WobblesWhenPressed(Sounds.Vehicle.TruckHorn);
        tag.AddGroup("Sold").Layers(PriceFaceSold).WobblesWhenPressed(Sounds.Tap.Pop);
        return priceFace;
    }

    /// <summary>Makes a ware of a new look for some furniture.</summary>
    /// <param name="room">The place with the furniture.</param>
    /// <param name="scale">Size of the furniture on show, compared with that in its place.</param>
    private static Ware NewLook(Look look, PlaceDefinition room, int price, float scale)
    {
        // The first three pictures show the furniture shut. Only a fridge has more: those of its open doors.
        Picture[] shut = [.. look.Parts.Take(3)];
        return new(look.Preview, room, price, shown => shown.Layers(shut).Scaled(scale)) { Skin = look };
    }

    /// <summary>Makes a ware of a toy, which the truck brings into the street.</summary>
    private static Ware NewToy(ToyToOrder toy) =>
        new(toy.Picture, Street.Definition, toy.Price, shown => shown.Put(toy.Picture).ScaledToHeight(110)) { Toy = toy.Kind };

    /// <summary>Something that the stall sells: either a skin or a toy.</summary>
    /// <param name="Icon">The picture on the cheque.</param>
    /// <param name="Room">The place to which it is delivered.</param>
    /// <param name="AddPictures">Adds what is seen on the stall.</param>
    private sealed record Ware(Picture Icon, PlaceDefinition Room, int Price, Action<Piece> AddPictures)
    {
        public Look? Skin { get; init; }

        public Asset<KeyTag>? Toy { get; init; }

        public string Name => Skin?.Value.Name ?? Toy!.Value.Name;
    }
}
