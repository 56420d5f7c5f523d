using static Content.Pictures.Home;

namespace Content.Shops;

/// <summary>A piggy bank as large as a child: a tap wakes it, four more are its secret number, and it hands out money.</summary>
public static class CashMachines
{
    private const string STARS = "Cash machine/Stars";
    private const float FRAME = 0.5f; // seconds
    private const float SLIDES = 24; // pixels

    private static readonly Asset<GameObject> _receipt = Toy.Template(
        "Cash machine/Receipt", () => Toy.Loose(Pictures.Shop.Receipt, Stuff.Paper, height: 44));

    private static readonly Asset<GameObject> _note =
        Banknotes.Green.Template("Cash machine/Banknote");

    /// <summary>It is 218 wide and 337 high. A room has one.</summary>
    public static void AddCashMachine(this Stage room, float x, float y)
    {
        Piece machine = room.Stand("Cash machine", x, y, shadow: 110);
        Piece body = machine.Put(BankBody).Answers(Sounds.Animal.Pig);
        machine.Shelf(-48, 48, -306);

        Piece screen = machine.Thing("Screen", 0, -214).Glowing(0.7f);
        AtmBehaviour bank = screen.Add<AtmBehaviour>();
        bank.sleepAnimator = screen.AddFilm(FRAME, BankScreenSleep1, BankScreenSleep2, BankScreenSleep3);
        bank.sleepAnimator.endBehaviour = ActionBaseAnimator.AnimCompleteActions.Loop;
        bank.turnOnAnimator = screen.AddFilm(FRAME, BankScreenOn1, BankScreenOn2, BankScreenOn3);
        bank.turnOffAnimator = screen.AddFilm(FRAME, BankScreenOff1, BankScreenOff2, BankScreenOff3);
        bank.pinSr = screen.Put(BankScreenPin).Renderer;
        TextMesh stars = screen.Lettering("", -44, 18, size: 67); // each as wide as a box of the picture
        stars.Anchor = TextAnchor.MiddleLeft;
        stars.Alignment = TextAlignment.Left;
        stars.Color = Color.Hex(0xf8705c);
        Piece.Wrap(stars.GameObject).FindableAs(STARS);
        bank.textGuid = Fittings.ReferenceTo(STARS);
        screen.TouchArea(0, 20, 200, 170).Pressed().Wobbles(body).Sounds(Sounds.Switch.Beep)
            .CountsAsTap();

        bank.receiptSpawner = machine.AddSlot("Receipts", _receipt, Sounds.Shop.Receipt, (52, -84));
        bank.moneySpawner = machine.AddSlot("Money", _note, Sounds.Shop.Coins, (-26, -76), (0, -74), (26, -76));
        machine.Put(BankFlap);
        machine.MoneyPlace(50, -112); // the slot beside its snout

        Piece money = Piece.Wrap(bank.moneySpawner.GameObject);
        ActionTransform slideOut = Motions.Slide(money, Board.Offset(0, SLIDES), seconds: 0.5f);
        bank.moneySpawner.ItemSpawned.WireCall(note => slideOut.SetTarget(note)).Wire(slideOut.Execute);

        // A finger that has it would lose it.
        bank.moneySpawner.LastSpawnedRemoved.WireCall(() => slideOut.Halt(finish: false));
        money.BeforeSave().Event.WireCall(() => slideOut.Halt(finish: false));
    }

    private static SimpleSpawner AddSlot(
        this Piece machine, string name, Asset<GameObject> paper, SoundAsset sound, params (float X, float Y)[] places)
    {
        Piece slot = machine.Thing(name);
        SimpleSpawner spawner = slot.Add<SimpleSpawner>();
        spawner.items = [paper.Value];
        spawner.spawnTransforms = [.. places.Select(place => slot.Thing("Place", place.X, place.Y).Transform)];
        spawner.spawnTimeLimit = 0.5f;
        spawner.beginFallAfter = false;
        spawner.destroyAfterSeconds = Supplies.COPIES_LAST;
        spawner.spawnAudio = sound;
        return spawner;
    }
}
