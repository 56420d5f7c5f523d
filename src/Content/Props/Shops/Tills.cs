using static Content.Pictures.Home;

namespace Content.Shops;

/// <summary>A till with its scanner: what is drawn over that beeps, and is seen on the screen with its price.</summary>
internal static class Tills
{
    private const string PRICE = "Till/Price";
    private const float SCREEN = -172;

    // A till that rests hides its price, and nobody finds by its mark what is hidden.
    private static readonly Fitting _price =
        new(PRICE, props => props.Find<TextMesh>(PRICE).GameObject.IsActiveSelf = true);

    private static readonly Asset<GameObject> _receipt = Toy.Template(
        "Shop/Receipt", () => Toy.Loose(Pictures.Shop.Receipt, Stuff.Paper).Says(Sounds.Shop.Receipt));

    /// <summary>A room has one.</summary>
    /// <param name="scannerX">Of the plate that goods are drawn over.</param>
    public static void AddTill(this Piece counter, float x, float y, float scannerX)
    {
        Piece till = counter.Thing("Till", x, y).Layers(RegisterBody, RegisterDrawerClosed);
        Piece drawer = till.Thing("Drawer").Layers(RegisterBody, RegisterDrawerOpen);
        Piece screens = till.Thing("Screens").Glowing(0.6f);
        screens.Thing("At rest").Layers(RegisterScreenIdle);
        Piece selling = screens.Thing("Selling").Layers(RegisterScreenScan);
        Piece sold = selling.Thing("Sold", -34, SCREEN);
        TextMesh price = till.Digits("", 32, SCREEN, size: 22);
        Piece.Wrap(price.GameObject).FindableAs(PRICE);
        Piece keys = till.Put(RegisterKeysLit);
        till.TouchArea(0, -105, 170, 200).Pressed().Wobbles().Sounds(Sounds.Switch.Button);
        till.MoneyPlace(0, -60).GivenByFinger.Sounds(Sounds.Shop.Till).Flashes(till.Thing("Paid").Layers(RegisterBody, RegisterDrawerOpen), 1);

        Piece scanner = counter.Thing("Scanner", scannerX, y).Layers(RegisterScanner);
        scanner.Scaled(0.75f).Pressed().Sounds(Sounds.Shop.Scan).Flashes(scanner.Put(RegisterScannerBeam).IgnoredByFingers(), 0.4f);

        CashRegister register = till.Add<CashRegister>();
        register.screens = screens.Transform;
        register.transformParent = sold.Transform;
        register.drawerGo = drawer.Hidden().GameObject;
        register.keyboardLightGo = keys.Hidden().GameObject;
        register.zone = Holder.AddZone<Zone>(scanner.Thing("Plate", 0, -90), Board.Box(0, 0, 190, 220));
        register.keyTag = Wares.Kind;
        register.priceTextGUID = Fittings.ReferenceTo(PRICE);
        register.beepSound = scanner.Player(Sounds.Shop.Scan);
        register.drawerSound = till.Player(Sounds.Shop.Till);
        register.lightReceiver = sold.GetOrAdd<FlatLightReceiver>();
        register.psEntity = Puff.Sparkles.AddTo(scanner.Thing("Sparkles", 0, -40));
        register.spawner = till.AddReceipts(82, -46);
    }

    // The next one is printed once this one is taken.
    private static SimpleSpawner AddReceipts(this Piece till, float x, float y)
    {
        Piece slot = till.Thing("Receipts", x, y);
        SimpleSpawner printer = slot.Add<SimpleSpawner>();
        printer.items = [_receipt.Value];
        printer.spawnTransform = slot.Transform;
        printer.spawnTimeLimit = 0.5f;
        printer.beginFallAfter = false;
        printer.destroyAfterSeconds = Supplies.COPIES_LAST;
        printer.spawnAudio = Sounds.Shop.Receipt;
        return printer;
    }
}
