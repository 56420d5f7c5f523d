using Content.Toys;
using static Content.Pictures.Station;

namespace Content.Shops;

/// <summary>A machine that sells toys for banknotes and coins. Whatever the child can have by now has a green button.</summary>
public static class NoteMachines
{
    private const string CREDIT = "Note machine/Credit";
    private const float FIRST = -88; // pixels
    private const float APART = 59; // pixels
    private const float SHELF = -200; // pixels
    private const float TRAY = -32; // pixels
    private const float SLOT = -324; // pixels
    private const float SLOT_WAY = 20; // pixels
    private const int WORTH = 10; // of a banknote, and of a coin on a price tag

    private static readonly Asset<SocketTag> _goods = SocketTagValues.DefineTag("NOTE_MACHINE");

    private static readonly Picture[] _prices = [Price1, Price2, Price3, Price4];

    private static readonly Fitting _credit = Fitting.AtEachVisit<VendingCreditDisplay>(CREDIT, (_, _) => { });

    /// <summary>A room has one.</summary>
    public static void AddNoteMachine(this Stage room, float x, float y)
    {
        Piece furniture = room.Stand("Note machine", x, y, shadow: 140).Layers(NoteMachineBody);
        furniture.Shelf(-116, 116, -394);
        furniture.Pressed().Wobbles().Sounds(Sounds.Tap.Metal);
        Toy[] samples =
        [
            furniture.AddSample(0, CuddlyToys.TeddyBear.New(54)),
            furniture.AddSample(1, Playthings.YoYo.New()),
            furniture.AddSample(2, Playthings.Robot.New(54)),
            furniture.AddSample(3, Playthings.Kite.New(54)),
        ];
        furniture.Put(NoteMachineGlass);
        Piece tray = furniture.Thing("Tray", 0, TRAY);
        Holder bought = new Holder(tray, Board.Box(0, -25, 236, 80), _goods).Snapping(Snap.InsideCollider, Snap.PivotToSocket)
            .Capacity(samples.Length).Swapping();
        furniture.Put(NoteMachinePanel);

        VendingMachineNew machine = furniture.Add<VendingMachineNew>();
        machine.items = [.. samples.Select(furniture.AddProduct)];
        machine.itemSocket = bought.Socket;
        machine.moneySocket = furniture.AddSlot().Socket;
        machine.moneyValue = WORTH;
        machine.workingSound = Sounds.Vending.Push;
        machine.dropItemEase = Ease.InQuad;
        furniture.Add<AudioSource>().PlayOnStart = false;
        Piece.Wrap(furniture.Digits("0", -43, -352, size: 44).GameObject).FindableAs(CREDIT);

        Piece shut = furniture.Put(NoteMachineFlapClosed);
        Piece open = furniture.Put(NoteMachineFlapOpen);
        bought.HasFlap(furniture.Switch().Opens(shut, open, DoorSounds.Lid));
    }

    /// <summary>What is sold is a copy of it, so it stays where it is.</summary>
    private static Toy AddSample(this Piece furniture, int column, Toy sample)
    {
        Piece spot = furniture.Thing("Sample", FIRST + column * APART, SHELF);
        Holder place = new Holder(spot, Board.Box(0, -27, APART, 54), _goods).ClosedToFingers();
        place.Socket.disableElements = true;
        return place.Take(sample.MadeOnce());
    }

    private static VendingItem AddProduct(this Piece furniture, Toy sample, int column)
    {
        float x = FIRST + column * APART;
        furniture.Put(_prices[column], x, -158).Scaled(0.86f);
        Piece button = furniture.Thing("Buy button", x, -119).Layers(BuyButtonNo);
        Piece lit = button.Put(BuyButtonYes).Glowing().Hidden();
        Piece soldOut = furniture.Put(SoldOut, x, SHELF - 6).Hidden();
        Clickable press = button.TouchArea(0, -14, APART, 98).Clickable;
        button.Pressed().Wobbles().Sounds(Sounds.Switch.Button).CountsAsTap();

        var product = new VendingItem
        {
            itemSample = sample.GameObject,
            clickable = press,
            cost = WORTH * (column + 1),
            dropSound = Sounds.Vending.Drop,
        };
        button.When(product.onCanBuyItem).Shows(lit);
        button.When(product.onCantBuyItem).Hides(lit);
        button.When(product.onOutOfItems).Shows(soldOut);
        button.When(product.onItemRefill).Hides(soldOut);
        return product;
    }

    /// <summary>It draws a note in behind its lip.</summary>
    private static Holder AddSlot(this Piece furniture)
    {
        Piece end = furniture.Thing("Note slot", 81, SLOT);
        Holder slot = new Holder(end.Thing("Note", 0, -SLOT_WAY), Board.Box(0, -10, 130, 120), Banknotes.Slot)
            .Sounding(Sounds.Tap.Rustle);
        end.Put(NoteMachineNoteLip, -81, -SLOT);
        return slot;
    }
}
