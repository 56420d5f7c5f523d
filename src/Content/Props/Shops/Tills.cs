using static Content.Pictures.Home;

namespace Content.Shops;

/// <summary>
/// A till with a scanner beside it. When a child carries <see cref="Wares"/> over the scanner, they are paid for, and the till shows their
/// picture and price: see <see cref="CashRegister"/>.
/// </summary>
internal static class Tills
{
    private const string PRICE = "Till/Price"; // the name by which the till finds the text of its price
    private const float SCREEN_Y = -172;

    // A till at rest hides its price, and a hidden object can't be found by its name. So the price is shown again when a visit begins, just
    // before the till looks for it. Nothing reads this field: the game finds it by itself.
    private static readonly Fitting _price =
        new(PRICE, props => props.Find<TextMesh>(PRICE).GameObject.IsActiveSelf = true);

    private static readonly Asset<GameObject> _receipt = Toy.Template(
        "Shop/Receipt", () => Toy.FromPicture(Pictures.Shop.Receipt, Stuff.Paper).SoundsWhenTapped(Sounds.Shop.Receipt));

    /// <summary>Adds a till and a scanner to a counter. A room can have only one till, because its price is found by name.</summary>
    /// <param name="y">The height of the counter's top.</param>
    /// <param name="scannerX">The middle of the scanner.</param>
    public static void AddTill(this Piece counter, float x, float y, float scannerX)
    {
        Piece till = counter.AddGroup("Till", x, y).Layers(RegisterBody, RegisterDrawerClosed);
        Piece openDrawer = till.AddGroup("Drawer").Layers(RegisterBody, RegisterDrawerOpen); // the body once more, to cover the shut drawer
        Piece screens = till.AddGroup("Screens").Glowing(amount: 0.6f);
        screens.AddGroup("At rest").Layers(RegisterScreenIdle);
        Piece selling = screens.AddGroup("Selling").Layers(RegisterScreenScan);
        Piece soldThing = selling.AddGroup("Sold", -34, SCREEN_Y);
        TextMesh price = till.AddDigits("", 32, SCREEN_Y, size: 22);
        FindableObjects.MakeFindable(price.GameObject, PRICE);
        Piece litKeys = till.Put(RegisterKeysLit);
        till.TouchArea(0, -105, width: 170, height: 200).Pressed().Wobbles().Sounds(Sounds.Switch.Button);
        till.TakesMoney();

        Piece scanner = counter.AddScanner(scannerX, y);
        CashRegister register = till.Add<CashRegister>();
        register.screens = screens.Transform;
        register.transformParent = soldThing.Transform; // gets a picture of the sold thing
        register.drawerGo = openDrawer.Hidden().GameObject;
        register.keyboardLightGo = litKeys.Hidden().GameObject;
        register.zone = Holder.AddZone<Zone>(scanner.AddGroup("Plate", 0, -90), Board.Box(0, 0, width: 190, height: 220));
        register.keyTag = Wares.Kind;
        register.priceTextGUID = FindableObjects.ReferenceTo(PRICE);
        register.beepSound = scanner.AddSoundPlayer(Sounds.Shop.Scan);
        register.drawerSound = till.AddSoundPlayer(Sounds.Shop.Till);
        register.lightReceiver = soldThing.GetOrAdd<FlatLightReceiver>(); // lights that picture
        register.psEntity = Puff.Sparkles.AddTo(scanner.AddGroup("Sparkles", 0, -40));
        register.spawner = till.AddReceiptPrinter(82, -46);
    }

    /// <summary>
    /// Makes the drawer open for a second when the till gets a coin or a banknote. This is another picture than that for sales, which
    /// <see cref="CashRegister"/> hides when the sale is over.
    /// </summary>
    private static void TakesMoney(this Piece till)
    {
        Holder money = till.AddMoneyPlace(0, -60);
        Moment paid = money.GivenByFinger.Sounds(Sounds.Shop.Till);
        paid.ShowsBriefly(till.AddGroup("Paid").Layers(RegisterBody, RegisterDrawerOpen), seconds: 1);
    }

    /// <summary>Adds a scanner, which shows its beam for a moment at a touch.</summary>
    private static Piece AddScanner(this Piece counter, float x, float y)
    {
        Piece scanner = counter.AddGroup("Scanner", x, y).Layers(RegisterScanner);
        scanner.Scaled(0.75f).Pressed().Sounds(Sounds.Shop.Scan)
            .ShowsBriefly(scanner.Put(RegisterScannerBeam).IgnoredByFingers(), seconds: 0.4f);
        return scanner;
    }

    private static SimpleSpawner AddReceiptPrinter(this Piece till, float x, float y)
    {
        Piece slot = till.AddGroup("Receipts", x, y);
        SimpleSpawner printer = slot.Add<SimpleSpawner>();
        printer.items = [_receipt.Value];
        printer.spawnTransform = slot.Transform;
        printer.spawnTimeLimit = 0.5f; // the least seconds between two receipts
        printer.beginFallAfter = false; // the receipt stays in the slot, and no other one is printed until it is taken
        printer.destroyAfterSeconds = Supplies.COPY_LIFETIME_SECONDS;
        printer.spawnAudio = Sounds.Shop.Receipt;
        return printer;
    }
}
