using Content.Railway;
using static Content.Pictures.Station;

namespace Content.Shops;

/// <summary>
/// A machine that prints metro tickets. Two arrows choose how many, and a green button prints them: see <see cref="TicketDispenser"/>. A
/// coin adds one to the number, too.
/// </summary>
public static class TicketDispensers
{
    // Pixels from the machine's foot.
    private const float NUMBER_Y = -252;
    private const float PRINT_BUTTON_Y = -180;
    private const float SLOT_Y = -114; // where the tickets come out

    private static readonly Asset<SocketTag> _ticket = SocketTagValues.DefineTag("TICKET_DISPENSER");

    private static readonly Asset<GameObject>[] _tickets =
        [Template("pink", MetroTickets.Pink), Template("blue", MetroTickets.Blue), Template("green", MetroTickets.Green)];

    public static void AddTicketDispenser(this Stage room, float x, float y)
    {
        Piece furniture = room.AddFurniture("Ticket dispenser", x, y, shadowRadius: 52).Layers(TicketDispenserStand);
        furniture.AddShelf(left: -60, right: 60, y: -307);
        furniture.WobblesWhenPressed(Sounds.Tap.Metal);
        Holder[] slots = [furniture.AddSlot(-14), furniture.AddSlot(0), furniture.AddSlot(14)]; // side by side, so that each ticket is seen
        furniture.Put(Pictures.Station.TicketDispenser);

        TicketDispenser machine = furniture.Add<TicketDispenser>();
        machine.textMesh = furniture.AddDigits("0", 0, NUMBER_Y, size: 64);
        machine.leftClickable = furniture.AddButton(DispenserDown, -55, NUMBER_Y, width: 72, height: 84);
        machine.rightClickable = furniture.AddButton(DispenserUp, 55, NUMBER_Y, width: 72, height: 84);
        machine.spawnerClickable = furniture.AddButton(DispenserPrintOn, 0, PRINT_BUTTON_Y, width: 120, height: 68);
        furniture.AddMoneyPlace(0, PRINT_BUTTON_Y).GivenByFinger.Does(machine.IncrementCounter);

        // The number is 0 when a visit begins and when all tickets are printed. By these two lines, a child who only presses the green
        // button gets a ticket all the same, and another one after taking the first.
        furniture.AfterLoad().Does(machine.IncrementCounter);
        foreach (Holder slot in slots) slot.ThingLeft.Does(machine.IncrementCounter);

        machine.disabledCheckButtonSpriteRender = furniture.Put(DispenserPrintOff, 0, PRINT_BUTTON_Y).Renderer; // shown during the printing
        machine.holdingSimpleSpawner = furniture.AddPrinter(slots);
    }

    /// <summary>Adds the component that makes the tickets, each in a random colour and a random slot.</summary>
    private static HoldingSimpleSpawner AddPrinter(this Piece furniture, Holder[] slots)
    {
        HoldingSimpleSpawner printer = furniture.Add<HoldingSimpleSpawner>();
        printer.items = [.. _tickets.Select(ticket => ticket.Value)];
        printer.spawnTransforms = [.. slots.Select(slot => slot.Transform)];
        printer.spawnTimeLimit = 0; // the machine decides how fast it prints
        printer.onlySpawnInEmptyTransforms = false;
        printer.beginFallAfter = false; // tickets stay in their slots
        printer.doNotDestroy = true; // tickets never vanish by themselves
        printer.spawnAudio = Sounds.Vending.Ticket;
        return printer;
    }

    /// <summary>Adds a slot that holds any number of tickets. Fingers can only take them out.</summary>
    private static Holder AddSlot(this Piece furniture, float x) =>
        new Holder(furniture.AddGroup("Tickets", x, SLOT_Y), Board.Box(0, 0, width: 80, height: 60), _ticket)
            .Capacity(SocketBase.UNLIMITED).ClosedToFingers();

    private static Clickable AddButton(this Piece furniture, Picture face, float x, float y, float width, float height)
    {
        Piece button = furniture.AddGroup(face.Value.Name, x, y).Layers(face).TouchArea(0, 0, width, height);
        button.Pressed().Wobbles().Sounds(Sounds.Switch.Button).CountsAsTap();
        return button.Clickable;
    }

    private static Asset<GameObject> Template(string name, ToyKind kind) =>
        Toy.Template($"Ticket {name}", () => kind.New().FitsInto(_ticket));
}
