using static Content.Pictures.Home;

namespace Content.Shops;

/// <summary>
/// A cash machine that looks like a piggy bank as large as a child. A tap on its screen wakes it, four more are the secret number, and then
/// it hands out money. See <see cref="AtmBehaviour"/>.
/// </summary>
public static class CashMachines
{
    private const string STARS = "Cash machine/Stars"; // the name by which the machine finds the text on its screen
    private const float FRAME_SECONDS = 0.5f; // for each picture of the screen
    private const float NOTE_SLIDE = 24; // pixels that a banknote slides out
    private const float NOTE_SLIDE_SECONDS = 0.5f;

    private static readonly Asset<GameObject> _receipt = Toy.Template(
        "Cash machine/Receipt", () => Toy.FromPicture(Pictures.Shop.Receipt, Stuff.Paper, height: 44));

    private static readonly Asset<GameObject> _note = Banknotes.Green.Template("Cash machine/Banknote");

    /// <summary>
    /// Adds a cash machine with its foot at this position. A room can have only one, because the text on its screen is found by name.
    /// </summary>
    public static void AddCashMachine(this Stage room, float x, float y)
    {
        Piece machine = room.AddFurniture("Cash machine", x, y, shadowRadius: 110);
        Piece body = machine.Put(BankBody).WobblesWhenPressed(Sounds.Animal.Pig);
        machine.AddShelf(left: -48, right: 48, y: -306);

        Piece screen = machine.AddGroup("Screen", 0, -214).Glowing(amount: 0.7f);
        AtmBehaviour bank = screen.AddBank();
        screen.TouchArea(0, 20, width: 200, height: 170).Pressed().Wobbles(body).Sounds(Sounds.Switch.Beep).CountsAsTap();

        bank.receiptSpawner = machine.AddSlot("Receipts", _receipt, Sounds.Shop.Receipt, (52, -84));
        bank.moneySpawner = machine.AddSlot("Money", _note, Sounds.Shop.Coins, (-26, -76), (0, -74), (26, -76));
        machine.Put(BankFlap); // hides the upper part of what comes out of the slots
        machine.AddMoneyPlace(50, -112); // the slot beside the pig's snout, into which the child can put money
        SlideNotesOut(bank.moneySpawner);
    }

    /// <summary>Adds the component that runs the machine, and the pictures that it shows on the screen.</summary>
    private static AtmBehaviour AddBank(this Piece screen)
    {
        AtmBehaviour bank = screen.Add<AtmBehaviour>();
        bank.sleepAnimator = screen.AddAnimatedPicture(FRAME_SECONDS, BankScreenSleep1, BankScreenSleep2, BankScreenSleep3);
        bank.sleepAnimator.endBehaviour = ActionBaseAnimator.AnimCompleteActions.Loop;
        bank.turnOnAnimator = screen.AddAnimatedPicture(FRAME_SECONDS, BankScreenOn1, BankScreenOn2, BankScreenOn3);
        bank.turnOffAnimator = screen.AddAnimatedPicture(FRAME_SECONDS, BankScreenOff1, BankScreenOff2, BankScreenOff3);
        bank.pinSr = screen.Put(BankScreenPin).Renderer;

        TextMesh stars = screen.AddLettering("", -44, 18, size: 67); // in this size, each star fills one of the boxes in the picture
        stars.Anchor = TextAnchor.MiddleLeft;
        stars.Alignment = TextAlignment.Left;
        stars.Color = Color.Hex(0xf8705c);
        FindableObjects.MakeFindable(stars.GameObject, STARS);
        bank.textGuid = FindableObjects.ReferenceTo(STARS);
        return bank;
    }

    /// <summary>Adds a slot out of which papers come. They stay there until a finger takes them.</summary>
    /// <param name="places">Where papers come out. There can be one in each place at a time.</param>
    private static SimpleSpawner AddSlot(
        this Piece machine, string name, Asset<GameObject> paper, SoundAsset sound, params (float X, float Y)[] places)
    {
        Piece slot = machine.AddGroup(name);
        SimpleSpawner spawner = slot.Add<SimpleSpawner>();
        spawner.items = [paper.Value];
        spawner.spawnTransforms = [.. places.Select(place => slot.AddGroup("Place", place.X, place.Y).Transform)];
        spawner.spawnTimeLimit = 0.5f; // the least seconds between two papers
        spawner.beginFallAfter = false;
        spawner.destroyAfterSeconds = Supplies.COPY_LIFETIME_SECONDS;
        spawner.spawnAudio = sound;
        return spawner;
    }

    /// <summary>Makes each banknote slide out of its slot.</summary>
    private static void SlideNotesOut(SimpleSpawner notes)
    {
        Piece slot = Piece.Wrap(notes.GameObject);
        ActionTransform slideOut = Motions.Slide(slot, Board.Offset(0, NOTE_SLIDE), NOTE_SLIDE_SECONDS);
        notes.ItemSpawned.WireCall(note => slideOut.SetTarget(note)).Wire(slideOut.Execute);

        // A note that a finger has pulled out must not slide on, away from the finger. Nor must one that lies somewhere else at the next
        // visit.
        notes.LastSpawnedRemoved.WireCall(() => slideOut.Halt(finish: false));
        slot.BeforeSave().Event.WireCall(() => slideOut.Halt(finish: false));
    }
}
