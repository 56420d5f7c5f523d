using Content.Cooking;
using static Content.Pictures.Station;

namespace Content.Shops;

/// <summary>
/// A machine with three rows of snacks. For each coin, the child can choose one: the button of a row shows what is in it.
/// <see cref="VendingMachine"/> gives the snacks.
/// </summary>
public static class SnackMachines
{
    // Pixels from the machine's foot.
    private const float FIRST_SNACK_X = -92;
    private const float SNACK_SPACING = 50;
    private const float TRAY_X = 66; // snacks are pushed to here, and then fall
    private const float TRAY_Y = -30;
    private const float BUTTON_X = 111;

    private const float BUTTON_HEIGHT = 22; // pixels from a row's shelf up to the middle of its button
    private const int SNACKS_IN_ROW = 3;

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
        Piece furniture = room.AddFurniture("Snack machine", x, y, shadowRadius: 145).Layers(SnackMachineBody);
        furniture.AddShelf(left: -124, right: 124, y: -394);
        VendingMachine machine = furniture.Add<VendingMachine>();
        for (int row = 0; row < _snacks.Length; row++) machine.machineItems.Add(furniture.AddRow(_snacks[row], _refills[row]));
        machine.itemFallEndPosition = furniture.Transform.ToWorld(Board.Offset(TRAY_X, TRAY_Y));
        machine.coinEndPosition = furniture.Transform.ToWorld(Board.Offset(BUTTON_X, -32)); // behind the slot's lip
        machine.itemsAnimationDuration = 0.7f;
        machine.coinAnimationDuration = 0.4f;
        machine.pushItemAudioControl = furniture.AddSoundPlayer(Sounds.Vending.Push);
        machine.deniedAudioControl = furniture.AddSoundPlayer(Sounds.Vending.Empty);

        Holder tray = new Holder(furniture.AddGroup("Tray", TRAY_X, TRAY_Y), Board.Box(0, -25, width: 90, height: 80), _goods)
            .DropsOldestWhenFull();
        Holder coinSlot = furniture.AddNarrowCoinSlot(BUTTON_X, -52);
        machine.endSocket = tray.Socket;
        machine.coinSocket = coinSlot.Socket;

        // These pictures cover the snacks, the coin and the tray.
        Piece slotLip = furniture.Put(SnackMachineCoinLip);
        Piece lights = furniture.Put(SnackMachineLights).Glowing().Hidden();
        furniture.Put(SnackMachineGlass);
        Piece shutFlap = furniture.Put(SnackMachineFlapClosed);
        Piece openFlap = furniture.Put(SnackMachineFlapOpen);
        tray.HasFlap(furniture.AddSwitch().Opens(shutFlap, openFlap, DoorSounds.Lid));

        var shownWhilePaid = new List<GameObject> { lights.GameObject };
        for (int row = 0; row < _snacks.Length; row++) shownWhilePaid.Add(furniture.AddButton(_snacks[row], machine.machineItems[row]));
        machine.gameObjectsToEnableWhenOn = [.. shownWhilePaid];

        // When the machine is touched, its coin slot hops to show that it wants a coin.
        furniture.Pressed().Wobbles().Sounds(Sounds.Tap.Metal).Hops(slotLip, height: 8);
    }

    /// <summary>Adds a row of snacks on their shelf. Fingers can't reach them.</summary>
    /// <param name="refill">The template of the snacks that replace those which were bought.</param>
    private static VendingMachine.MachineItems AddRow(this Piece furniture, Snack snack, Asset<GameObject> refill)
    {
        Piece shelf = furniture.AddGroup($"{snack.Name} row", FIRST_SNACK_X, snack.Y);
        Holder row = new Holder(shelf, Board.Box(SNACK_SPACING, -30, width: 150, height: 60), _goods)
            .Snapping(Snap.None, Snap.None).Capacity(SNACKS_IN_ROW).ClosedToFingers();
        var snacks = new List<Transform>();
        for (int i = 0; i < SNACKS_IN_ROW; i++) snacks.Add(row.AddToy(snack.New(), i * SNACK_SPACING).Transform);
        snacks.Reverse(); // the machine gives the first one of the list, and the rightmost snack is nearest to the tray
        return new()
        {
            itemName = snack.Name,
            items = snacks,
            itemPrefab = refill,
            socket = row.Socket,
            dropSound = Sounds.Vending.Drop,
        };
    }

    /// <summary>Adds the button of a row. It takes no touches until a coin is paid.</summary>
    /// <returns>The picture of the lit button, which the machine shows while a coin is paid.</returns>
    private static GameObject AddButton(this Piece furniture, Snack snack, VendingMachine.MachineItems row)
    {
        Piece button = furniture.AddGroup($"{snack.Name} button", BUTTON_X, snack.Y - BUTTON_HEIGHT).Layers(snack.ButtonOff);
        Piece lit = button.Put(snack.ButtonOn).Glowing().Hidden();
        row.buttonClickable = button.TouchArea(0, 0, width: 84, height: 82).Clickable;
        button.Pressed().Wobbles().Sounds(Sounds.Switch.Button).CountsAsTap();
        row.buttonClickable.clickableCollider.IsEnabled = false;
        return lit.GameObject;
    }

    /// <summary>The snacks of one row.</summary>
    /// <param name="Y">The y of their shelf.</param>
    private sealed record Snack(string Name, float Y, Picture ButtonOff, Picture ButtonOn, ToyKind Kind)
    {
        public Toy New() => Kind.New().FitsInto(_goods).NeverComesBack();
    }
}
