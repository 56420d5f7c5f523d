using Content.Toys;
using static Content.Pictures.Station;

namespace Content.Shops;

/// <summary>
/// A machine that sells four toys for banknotes and coins. A display shows how much is paid, and the button of each toy that the child can
/// buy for that is green. <see cref="VendingMachineNew"/> sells the toys.
/// </summary>
public static class NoteMachines
{
    private const string CREDIT = "Note machine/Credit"; // the name by which the display is found

    // Pixels from the machine's foot.
    private const float FIRST_COLUMN_X = -88;
    private const float COLUMN_WIDTH = 59;
    private const float SAMPLE_Y = -200;
    private const float TRAY_Y = -32;
    private const float SLOT_Y = -324;

    private const float SLOT_SLIDE = 20; // pixels that a banknote is drawn into the slot
    private const int MONEY_VALUE = 10; // what each banknote and each coin is worth

    private static readonly Asset<SocketTag> _goods = SocketTagValues.DefineTag("NOTE_MACHINE");

    // The toy in the first column costs one banknote, that in the second column two, and so on.
    private static readonly Picture[] _prices = [Price1, Price2, Price3, Price4];

    // Adds the component that writes what is paid on the display. It isn't saved, so each visit adds it anew. It has no fields to set.
    private static readonly Fitting _creditDisplay = Fitting.AtEachVisit<VendingCreditDisplay>(CREDIT, (_, _) => { });

    /// <summary>
    /// Adds a machine with its foot at this position. A room can have only one, because the display of what is paid is found by its name.
    /// </summary>
    public static void AddNoteMachine(this Stage room, float x, float y)
    {
        Piece furniture = room.AddFurniture("Note machine", x, y, shadowRadius: 140).Layers(NoteMachineBody);
        furniture.AddShelf(left: -116, right: 116, y: -394);
        furniture.Pressed().Wobbles().Sounds(Sounds.Tap.Metal);
        Toy[] samples =
        [
            furniture.AddSample(0, CuddlyToys.TeddyBear.New(height: 54)),
            furniture.AddSample(1, Playthings.YoYo.New()),
            furniture.AddSample(2, Playthings.Robot.New(height: 54)),
            furniture.AddSample(3, Playthings.Kite.New(height: 54)),
        ];
        furniture.Put(NoteMachineGlass);
        Holder tray = furniture.AddTray(capacity: samples.Length);
        furniture.Put(NoteMachinePanel);
        furniture.AddSelling(samples, tray);

        Piece shutFlap = furniture.Put(NoteMachineFlapClosed);
        Piece openFlap = furniture.Put(NoteMachineFlapOpen);
        tray.HasFlap(furniture.AddSwitch().Opens(shutFlap, openFlap, DoorSounds.Lid));
    }

    /// <summary>Adds the tray into which bought toys fall.</summary>
    private static Holder AddTray(this Piece furniture, int capacity)
    {
        Piece tray = furniture.AddGroup("Tray", 0, TRAY_Y);
        return new Holder(tray, Board.Box(0, -25, width: 236, height: 80), _goods)
            .Snapping(Snap.InsideCollider, Snap.PivotToSocket)
            .Capacity(capacity).DropsOldestWhenFull();
    }

    /// <summary>Adds the component that sells the toys, with their buttons, the slot for money and the display.</summary>
    private static void AddSelling(this Piece furniture, Toy[] samples, Holder tray)
    {
        VendingMachineNew machine = furniture.Add<VendingMachineNew>();
        machine.items = new VendingItem[samples.Length];
        for (int column = 0; column < samples.Length; column++) machine.items[column] = furniture.AddProduct(column, samples[column]);
        machine.itemSocket = tray.Socket;
        machine.moneySocket = furniture.AddNoteSlot().Socket;
        machine.moneyValue = MONEY_VALUE;
        machine.workingSound = Sounds.Vending.Push;
        machine.dropItemEase = Ease.InQuad;
        furniture.Add<AudioSource>().PlayOnStart = false; // plays the sounds of the machine

        TextMesh display = furniture.AddDigits("0", -43, -352, size: 44);
        FindableObjects.MakeFindable(display.GameObject, CREDIT);
    }

    /// <summary>Adds the toy on show in one column. It stays there, because the child gets a copy.</summary>
    private static Toy AddSample(this Piece furniture, int column, Toy sample)
    {
        Piece spot = furniture.AddGroup("Sample", FIRST_COLUMN_X + column * COLUMN_WIDTH, SAMPLE_Y);
        Holder place = new Holder(spot, Board.Box(0, -27, COLUMN_WIDTH, height: 54), _goods).ClosedToFingers();
        place.Socket.disableElements = true;
        return place.AddToy(sample.NeverComesBack());
    }

    /// <summary>Adds the price tag, the button and the "sold out" sign of one column.</summary>
    private static VendingItem AddProduct(this Piece furniture, int column, Toy sample)
    {
        float x = FIRST_COLUMN_X + column * COLUMN_WIDTH;
        furniture.Put(_prices[column], x, -158).Scaled(0.86f);
        Piece button = furniture.AddGroup("Buy button", x, -119).Layers(BuyButtonNo);
        Piece green = button.Put(BuyButtonYes).Glowing().Hidden();
        Piece soldOut = furniture.Put(SoldOut, x, SAMPLE_Y - 6).Hidden();
        Clickable clickable = button.TouchArea(0, -14, COLUMN_WIDTH, height: 98).Clickable;
        button.Pressed().Wobbles().Sounds(Sounds.Switch.Button).CountsAsTap();

        var product = new VendingItem
        {
            itemSample = sample.GameObject,
            clickable = clickable,
            cost = MONEY_VALUE * (column + 1),
            dropSound = Sounds.Vending.Drop,
        };
        button.When(product.onCanBuyItem).Shows(green);
        button.When(product.onCantBuyItem).Hides(green);
        button.When(product.onOutOfItems).Shows(soldOut);
        button.When(product.onItemRefill).Hides(soldOut);
        return product;
    }

    /// <summary>Adds the slot, which draws money in behind its lip.</summary>
    private static Holder AddNoteSlot(this Piece furniture)
    {
        const float SLOT_X = 81;

        // Money snaps to a point a little higher. The machine then draws it down to the pivot of its parent, behind the lip.
        Piece end = furniture.AddGroup("Note slot", SLOT_X, SLOT_Y);
        Holder slot = new Holder(end.AddGroup("Note", 0, -SLOT_SLIDE), Board.Box(0, -10, width: 130, height: 120), Banknotes.Slot)
            .ReceivesWithSound(Sounds.Tap.Rustle);
        end.Put(NoteMachineNoteLip, -SLOT_X, -SLOT_Y); // this picture's pivot is the machine's foot
        return slot;
    }
}
