using static Content.Pictures.Cellar;
using static Content.Pictures.Home;

namespace Content.Household;

/// <summary>A hatch upstairs for the washing, and the chute in the cellar out of which that falls into a trolley.</summary>
public static class LaundryChutes
{
    private const string ARRIVALS = "Laundry chute/Arrivals";
    // Pixels from their pivots.
    private const float SHOWS_AT = -22;
    private const float TROLLEY_BOTTOM = -120;
    private const float SWING_FRAME = 0.08f; // seconds
    private const float STAYS_OPEN = 1.4f; // seconds
    private const float FALLS_SHUT_AFTER = 1; // seconds

    /// <summary>Adds the hatch, by its lower edge. What is put in slides down, and the child comes after it.</summary>
    /// <param name="to">The place with the chute.</param>
    /// <param name="chuteX">Where that is there.</param>
    public static void AddLaundryHatch(this Stage room, PlaceDefinition to, float chuteX, float x, float y)
    {
        Piece hatch = room.Thing("Laundry hatch", x, y).Layers(LaundryHatchBack);
        Holder slide = hatch.Container(0, -64, width: 130, reach: 120).WithoutPreview();
        Piece front = hatch.Layers(LaundryHatchFront).Put(LaundryHatchFlapClosed);
        Piece raised = hatch.Put(LaundryHatchFlapOpen);

        Switch open = hatch.Switch().FlippedBy(hatch).Opens(front, raised, DoorSounds.Cupboard);
        slide.Entered.TurnsOn(open);
        slide.When(slide.Socket.draggableExit).After(FALLS_SHUT_AFTER).TurnsOff(open);
        slide.Given.Sounds(Sounds.Toy.WhistleDown);

        DraggableTransferIn way = slide.Add<DraggableTransferIn>();
        way.socket = slide.Socket;
        way.goToRoom = to.Name;
        way.roomPosition = chuteX / to.Place.Width;
        way.moveOffset = Board.Offset(0, 56);
    }

    /// <summary>Adds the point where what was put into a hatch in that place comes out. It belongs to the scenery.</summary>
    public static void LaundryArrivesFrom(this Backdrop scenery, PlaceDefinition from, float x, float y)
    {
        Piece arrivals = scenery.Thing("Laundry chute").Marked(ARRIVALS);
        arrivals.Thing("From above", x, y + SHOWS_AT).Add<RoomSpawnPoint>().originalRoom = from;
    }

    /// <summary>Adds the lower end of the chute, by the middle of its sill.</summary>
    /// <param name="trolley">Takes what falls out.</param>
    public static void AddLaundryChute(this Stage room, float x, float y, Holder trolley)
    {
        Piece chute = room.Thing("Laundry chute", x, y).Layers(ChuteInside);
        Holder washing = chute.Container(0, SHOWS_AT, width: 140).WithoutPreview();
        washing.Zone.IsEnabled = false; // no finger puts anything in from below
        chute.Put(Chute).TouchArea(0, -250, 110, 130).Answers(Sounds.Tap.Metal);

        Piece door = chute.Thing("Door");
        Piece leaf = door.Put(ChuteDoor1);
        ActionSpriteAnimator swing = door.Film(leaf, SWING_FRAME, ChuteDoor1, ChuteDoor2, ChuteDoor3, ChuteDoor4);
        door.TouchArea(0, -89, 154, 140).Pressed().Does(swing.Execute).Sounds(Sounds.Door.CupboardOpen);
        door.When(swing.animationExecuteEnd!).After(STAYS_OPEN).Does(swing.Revert).Sounds(Sounds.Door.CupboardClose);
        washing.Received.Sounds(Sounds.Tap.Rattle).Wobbles(door);

        DraggableTransferOut way = chute.Add<DraggableTransferOut>();
        way.roomSpawnPointReference = Fittings.ReferenceTo(ARRIVALS);
        way.behindDoorSocket = washing.Socket;
        way.trolleySocket = trolley.Socket;
        way.actionSpriteAnimator = swing;
    }

    /// <summary>Adds a trolley for washing, in which somebody can hide. What lands on its rim slips in.</summary>
    /// <returns>Its inside.</returns>
    public static Holder AddLaundryTrolley(this Stage room, float x, float y)
    {
        Piece trolley = room.Stand("Laundry trolley", x, y, shadow: 104).Layers(TrolleyBack);
        Holder washing = trolley.Container(0, TROLLEY_BOTTOM, width: 190, reach: 90);
        washing.Socket.receiveData.snapDuration = 0.45f; // it is seen to fall
        trolley.HidingPlace(0, -76, bottom: -26);
        Piece front = trolley.Thing("Front").Layers(TrolleyFront);
        Piece[] wheels = [front.Put(TrolleyWheel, -72, -16), front.Put(TrolleyWheel, 72, -16)];
        Moment pushed = front.Pressed().Hops(trolley, height: 4, sideways: 26, seconds: 0.7f).Sounds(Sounds.Tap.Rattle);
        foreach (Piece wheel in wheels) pushed.Spins(wheel);

        ColliderGoToSocket rim = trolley.Shelf(-104, 104, -134).Add<ColliderGoToSocket>();
        rim.socketToGoTo = washing.Socket;
        return washing;
    }
}
