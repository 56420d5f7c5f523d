using Content.Railway;
using static Content.Pictures.Station;

namespace Content.Shops;

/// <summary>
/// Two arrows choose a number, and each coin is worth one more. The green button lets as many tickets out below. There is always one
/// to be had: the number begins with 1, and counts what is taken.
/// </summary>
public static class TicketDispensers
{
    private const float NUMBER = -252; // pixels
    private const float PRINT = -180; // pixels
    private const float TICKETS = -114; // pixels

    private static readonly Asset<SocketTag> _ticket = SocketTagValues.DefineTag("TICKET_DISPENSER");

    private static readonly Asset<GameObject>[] _tickets =
        [Ticket("pink", MetroTickets.Pink), Ticket("blue", MetroTickets.Blue), Ticket("green", MetroTickets.Green)];

    public static void AddTicketDispenser(this Stage room, float x, float y)
    {
        Piece furniture = room.Stand("Ticket dispenser", x, y, shadow: 52).Layers(TicketDispenserStand);
        furniture.Shelf(-60, 60, -307);
        furniture.Answers(Sounds.Tap.Metal);
        Holder[] mouths = [.. (new float[] { -14, 0, 14 }).Select(furniture.AddMouth)]; // side by side: one sees how many hang there
        furniture.Put(Pictures.Station.TicketDispenser);

        TicketDispenser machine = furniture.Add<TicketDispenser>();
        machine.textMesh = furniture.Digits("0", 0, NUMBER, size: 64);
        machine.leftClickable = furniture.AddButton(DispenserDown, -55, NUMBER, 72, 84);
        machine.rightClickable = furniture.AddButton(DispenserUp, 55, NUMBER, 72, 84);
        machine.spawnerClickable = furniture.AddButton(DispenserPrintOn, 0, PRINT, 120, 68);
        furniture.MoneyPlace(0, PRINT).GivenByFinger.Does(machine.IncrementCounter);
        furniture.AfterLoad().Does(machine.IncrementCounter);
        foreach (Holder mouth in mouths) mouth.Emptied.Does(machine.IncrementCounter);
        machine.disabledCheckButtonSpriteRender = furniture.Put(DispenserPrintOff, 0, PRINT).Renderer;

        HoldingSimpleSpawner printer = furniture.Add<HoldingSimpleSpawner>();
        printer.items = [.. _tickets.Select(ticket => ticket.Value)];
        printer.spawnTransforms = [.. mouths.Select(mouth => mouth.Transform)];
        printer.spawnTimeLimit = 0;
        printer.onlySpawnInEmptyTransforms = false;
        printer.beginFallAfter = false;
        printer.doNotDestroy = true;
        printer.spawnAudio = Sounds.Vending.Ticket;
        machine.holdingSimpleSpawner = printer;
    }

    private static Holder AddMouth(this Piece furniture, float x) =>
        new Holder(furniture.Thing("Tickets", x, TICKETS), Board.Box(0, 0, 80, 60), _ticket).Capacity(SocketBase.UNLIMITED).ClosedToFingers();

    private static Clickable AddButton(this Piece furniture, Picture face, float x, float y, float width, float height)
    {
        Piece button = furniture.Thing(face.Value.Name, x, y).Layers(face).TouchArea(0, 0, width, height);
        button.Pressed().Wobbles().Sounds(Sounds.Switch.Button).CountsAsTap();
        return button.Clickable;
    }

    private static Asset<GameObject> Ticket(string name, ToyKind kind) =>
        Toy.Template($"Ticket {name}", () => kind.New().Tagged(_ticket));
}
