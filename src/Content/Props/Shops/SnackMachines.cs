using Content.Cooking;
using static Content.Pictures.Station;

namespace Content.Shops;

/// <summary>A machine that gives a snack for a coin: each button is the snack that its row has.</summary>
public static class SnackMachines
{
    private const float FIRST = -92; // pixels
    private const float APART = 50; // pixels
    private const float PUSHED_TO = 66; // pixels
    private const float TRAY = -30; // pixels
    private const float BUTTONS = 111;
    private const float ABOVE_BUTTON = -22;
    private const int IN_A_ROW = 3;

    private static readonly Asset<SocketTag> _goods = SocketTagValues.DefineTag("SNACK_MACHINE");

    private static readonly Snack[] _snacks =
    [
        new("Apple", -268, SnackButtonAppleOff, SnackButtonAppleOn, Foods.RedApple),
        new("Cookie", -186, SnackButtonCookieOff, SnackButtonCookieOn, Foods.Cookie),
        new("Juice", -104, SnackButtonJuiceOff, SnackButtonJuiceOn, Beverages.BeverageBox),
    ];

    private static readonly Asset<GameObject>[] _refills =
        [.. _snacks.Select(snack => Toy.Template($"Snack machine/{snack.Name}", snack.New))];

    public static void AddSnackMachine(this Stage room, float x, float y)
    {
        Piece furniture = room.Stand("Snack machine", x, y, shadow: 145).Layers(SnackMachineBody);
        furniture.Shelf(-124, 124, -394);
        VendingMachine machine = furniture.Add<VendingMachine>();
        machine.machineItems = [.. _snacks.Zip(_refills, furniture.AddRow)];
        machine.itemFallEndPosition = furniture.Transform.ToWorld(Board.Offset(PUSHED_TO, TRAY));
        machine.coinEndPosition = furniture.Transform.ToWorld(Board.Offset(BUTTONS, -32));
        machine.itemsAnimationDuration = 0.7f;
        machine.coinAnimationDuration = 0.4f;
        machine.pushItemAudioControl = furniture.Player(Sounds.Vending.Push);
        machine.deniedAudioControl = furniture.Player(Sounds.Vending.Empty);

        Holder tray = new Holder(furniture.Thing("Tray", PUSHED_TO, TRAY), Board.Box(0, -25, 90, 80), _goods).Swapping();
        Holder slot = furniture.NarrowCoinSlot(BUTTONS, -52);
        machine.endSocket = tray.Socket;
        machine.coinSocket = slot.Socket;
        Piece lip = furniture.Put(SnackMachineCoinLip);
        Piece lights = furniture.Put(SnackMachineLights).Glowing().Hidden();
        furniture.Put(SnackMachineGlass);
        Piece shut = furniture.Put(SnackMachineFlapClosed);
        Piece open = furniture.Put(SnackMachineFlapOpen);
        tray.HasFlap(furniture.Switch().Opens(shut, open, DoorSounds.Lid));

        machine.gameObjectsToEnableWhenOn = [lights.GameObject, .. _snacks.Zip(machine.machineItems, furniture.AddButton)];
        furniture.Pressed().Wobbles().Sounds(Sounds.Tap.Metal).Hops(lip, height: 8); // that is where it wants a coin
    }

    private static VendingMachine.MachineItems AddRow(this Piece furniture, Snack snack, Asset<GameObject> refill)
    {
        Piece shelf = furniture.Thing($"{snack.Name} row", FIRST, snack.Y);
        Holder row = new Holder(shelf, Board.Box(APART, -30, 150, 60), _goods)
            .Snapping(Snap.None, Snap.None).Capacity(IN_A_ROW).ClosedToFingers();
        Transform[] goods = [.. Enumerable.Range(0, IN_A_ROW).Select(place => row.Take(snack.New(), place * APART).Transform)];
        return new()
        {
            itemName = snack.Name,
            items = [.. goods.Reverse()],
            itemPrefab = refill,
            socket = row.Socket,
            dropSound = Sounds.Vending.Drop,
        };
    }

    /// <summary>It sleeps until somebody has paid.</summary>
    /// <returns>What is lit then.</returns>
    private static GameObject AddButton(this Piece furniture, Snack snack, VendingMachine.MachineItems row)
    {
        Piece button = furniture.Thing($"{snack.Name} button", BUTTONS, snack.Y + ABOVE_BUTTON).Layers(snack.Off);
        Piece lit = button.Put(snack.On).Glowing().Hidden();
        row.buttonClickable = button.TouchArea(0, 0, 84, 82).Clickable;
        button.Pressed().Wobbles().Sounds(Sounds.Switch.Button).CountsAsTap();
        row.buttonClickable.clickableCollider.IsEnabled = false;
        return lit.GameObject;
    }

    private sealed record Snack(string Name, float Y, Picture Off, Picture On, ToyKind Kind)
    {
        public Toy New() => Kind.New().Tagged(_goods).MadeOnce();
    }
}
