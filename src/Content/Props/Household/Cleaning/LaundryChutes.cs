using static Content.Pictures.Cellar;
using static Content.Pictures.Home;

namespace Content.Household;

/// <summary>
/// A hatch for washing upstairs, and a chute in the cellar below. Whatever a child puts into the hatch slides down, and falls out of the
/// chute into a trolley.
/// </summary>
/// <remarks>
/// The upper place needs <see cref="AddLaundryHatch"/>. The lower one needs <see cref="LaundryArrivesFrom"/> in its scenery, and
/// <see cref="AddLaundryTrolley"/> and <see cref="AddLaundryChute"/> among its things. The position of the chute has to be the same in all
/// of these calls.
/// </remarks>
public static class LaundryChutes
{
    private const string ARRIVALS = "Laundry chute/Arrivals"; // the name by which the chute finds the point where things arrive

    private const float ARRIVAL_Y = -22; // pixels from the chute's sill
    private const float TROLLEY_BOTTOM_Y = -120; // pixels from the trolley's foot

    private const float DOOR_FRAME_SECONDS = 0.08f; // for which each picture of the swinging door is shown
    private const float DOOR_OPEN_SECONDS = 1.4f;
    private const float HATCH_OPEN_SECONDS = 1; // after nothing is held over the hatch any more

    /// <summary>
    /// Adds the hatch, with its lower edge at this position. What is put in goes to the chute in another place, and the child follows it
    /// there.
    /// </summary>
    /// <param name="to">The place with the chute.</param>
    /// <param name="chuteX">Where the chute is in that place.</param>
    public static void AddLaundryHatch(this Stage room, PlaceDefinition to, float chuteX, float x, float y)
    {
        Piece hatch = room.AddGroup("Laundry hatch", x, y).Layers(LaundryHatchBack);
        Holder slide = hatch.AddContainer(0, -64, width: 130, reachAbove: 120).WithoutPreview();
        Piece shutFlap = hatch.Layers(LaundryHatchFront).Put(LaundryHatchFlapClosed);
        Piece openFlap = hatch.Put(LaundryHatchFlapOpen);

        Switch open = hatch.AddSwitch().FlippedBy(hatch).Opens(shutFlap, openFlap, DoorSounds.Cupboard);
        slide.HeldOver.TurnsOn(open);
        slide.When(slide.Socket.draggableExit).After(HATCH_OPEN_SECONDS).TurnsOff(open);
        slide.GivenByFinger.Sounds(Sounds.Toy.WhistleDown);

        DraggableTransferIn transfer = slide.Add<DraggableTransferIn>();
        transfer.socket = slide.Socket;
        transfer.goToRoom = to.Name;
        transfer.roomPosition = chuteX / to.Place.Width; // where the view is then: 0 at the left end of the place, 1 at the right one
        transfer.moveOffset = Board.Offset(0, 56); // how far the thing is seen to slide down
    }

    /// <summary>
    /// Adds the point where things from a hatch in another place come out. It belongs to the scenery, and is at the sill of the chute.
    /// </summary>
    /// <param name="from">The place with the hatch.</param>
    public static void LaundryArrivesFrom(this Backdrop scenery, PlaceDefinition from, float x, float y)
    {
        Piece arrivals = scenery.AddGroup("Laundry chute").FindableAs(ARRIVALS);
        arrivals.AddGroup("From above", x, y + ARRIVAL_Y).Add<RoomSpawnPoint>().originalRoom = from;
    }

    /// <summary>Adds the lower end of the chute, with the middle of its sill at this position.</summary>
    /// <param name="trolley">Takes what falls out.</param>
    public static void AddLaundryChute(this Stage room, float x, float y, Holder trolley)
    {
        Piece chute = room.AddGroup("Laundry chute", x, y).Layers(ChuteInside);
        Holder washing = chute.AddContainer(0, ARRIVAL_Y, width: 140).WithoutPreview();
        washing.Zone.IsEnabled = false; // the chute only gives things out, and takes none from a finger
        chute.Put(Chute).TouchArea(0, -250, width: 110, height: 130).WobblesWhenPressed(Sounds.Tap.Metal);

        Piece door = chute.AddGroup("Door");
        Piece leaf = door.Put(ChuteDoor1);
        ActionSpriteAnimator swing = door.AddFrameAnimation(leaf, DOOR_FRAME_SECONDS, ChuteDoor1, ChuteDoor2, ChuteDoor3, ChuteDoor4);
        door.TouchArea(0, -89, width: 154, height: 140).Pressed().Does(swing.Execute).Sounds(Sounds.Door.CupboardOpen);
        door.When(swing.animationExecuteEnd).After(DOOR_OPEN_SECONDS).Does(swing.Revert).Sounds(Sounds.Door.CupboardClose);
        washing.Received.Sounds(Sounds.Tap.Rattle).Wobbles(door);

        // This component puts arriving things behind the door, and lets them fall into the trolley when a finger has opened it.
        DraggableTransferOut transfer = chute.Add<DraggableTransferOut>();
        transfer.roomSpawnPointReference = FindableObjects.ReferenceTo(ARRIVALS);
        transfer.behindDoorSocket = washing.Socket;
        transfer.trolleySocket = trolley.Socket;
        transfer.actionSpriteAnimator = swing;
    }

    /// <summary>
    /// Adds a trolley for washing, in which somebody can hide, with its foot at this position. What lands on its rim slips into it.
    /// </summary>
    /// <returns>The inside of the trolley.</returns>
    public static Holder AddLaundryTrolley(this Stage room, float x, float y)
    {
        Piece trolley = room.AddFurniture("Laundry trolley", x, y, shadowRadius: 104).Layers(TrolleyBack);
        Holder washing = trolley.AddContainer(0, TROLLEY_BOTTOM_Y, width: 190, reachAbove: 90);
        washing.Socket.receiveData.snapDuration = 0.45f; // seconds: so slow that washing is seen to fall in
        trolley.AddHidingPlace(0, -76, bottom: -26);
        Piece front = trolley.AddGroup("Front").Layers(TrolleyFront);
        Piece leftWheel = front.Put(TrolleyWheel, -72, -16);
        Piece rightWheel = front.Put(TrolleyWheel, 72, -16);
        front.Pressed().Hops(trolley, height: 4, sideways: 26, seconds: 0.7f).Sounds(Sounds.Tap.Rattle)
            .Spins(leftWheel).Spins(rightWheel);

        // What falls onto the rim doesn't stay there.
        ColliderGoToSocket rim = trolley.AddShelf(left: -104, right: 104, y: -134).Add<ColliderGoToSocket>();
        rim.socketToGoTo = washing.Socket;
        return washing;
    }
}
