using Content.Shops;
using static Content.Pictures.Station;
using End = Framework.Custom.ConveyorBelt.ConveyorEndBehaviour;

namespace Content.Railway;

/// <summary>
/// A round belt for luggage, and for whoever wants a ride. At its right end, things leave it down a chute. Its buttons start and stop
/// it, turn it round, and bring back the luggage that it had at first.
/// </summary>
public static class LuggageCarousels
{
    private const float BELT_SPEED = 1.3f; // units a second
    private const float FRAME_SECONDS = 0.08f;

    // Sorting orders: the belt carries things behind the island in its middle, and then in front of it.
    private const int BEHIND_ISLAND = 40;
    private const int ISLAND = 50;
    private const int BEFORE_ISLAND = 60;

    // Where things ride, in pixels from the carousel's foot.
    private const float FRONT_Y = -64;
    private const float MIDDLE_Y = -94;
    private const float BACK_Y = -122;

    /// <returns>The belt, to put luggage on.</returns>
    public static Holder AddLuggageCarousel(this Stage room, float x, float y)
    {
        Piece carousel = room.Stand("Luggage carousel", x, y, shadow: 290).Layers(CarouselBase);
        Piece slats = carousel.Put(CarouselBelt1);
        Piece slatsTurned = carousel.Put(CarouselBelt1);
        carousel.Put(CarouselIsland).Renderer.SortingOrder = ISLAND;
        carousel.TouchArea(0, -40, width: 540, height: 90).Knocks(Sounds.Tap.Metal);
        Holder lane = carousel.AddLane();

        ConveyorBelt belt = carousel.Add<ConveyorBelt>();
        belt.itemsSocket = lane.Socket;
        belt.exitSocket = room.AddChute(x + 322, y + 4).Socket;
        belt.speed = BELT_SPEED;
        belt.movementPoints =
        [
            carousel.Corner(178, FRONT_Y, BEFORE_ISLAND),
            carousel.Corner(-178, FRONT_Y, BEFORE_ISLAND),
            carousel.Corner(-246, MIDDLE_Y, BEHIND_ISLAND),
            carousel.Corner(-178, BACK_Y, BEHIND_ISLAND),
            carousel.Corner(178, BACK_Y, BEHIND_ISLAND),
            carousel.Corner(246, MIDDLE_Y, BEFORE_ISLAND, End.RECEIVE),
        ];
        carousel.AddButtons(belt, slats, slatsTurned);
        return lane;
    }

    /// <summary>Adds a trolley, which takes along what is put on it.</summary>
    /// <returns>Where luggage lies on it, and the place for one person.</returns>
    public static (Holder Load, Holder Rider) AddLuggageTrolley(this Stage room, float x, float y)
    {
        Toy trolley = room.Toy(LuggageTrolleyBack, Stuff.Metal, x, y).Named("Luggage trolley").PushedAt(126)
            .Carries(LuggageTrolleyFront, bottom: -28, SocketBase.UNLIMITED);
        Piece leftWheel = trolley.Look.Put(LuggageTrolleyWheel, -62, -10);
        Piece rightWheel = trolley.Look.Put(LuggageTrolleyWheel, 56, -10);
        trolley.Refit().Bulky().Says(Sounds.Tap.Rattle);
        trolley.PickedUp.Spins(leftWheel, turns: 4, seconds: 2).Spins(rightWheel, turns: 4, seconds: 2);
        Holder load = trolley.Inside.Taking(SocketTagValues.SHELF);
        return (load, load.HidingPlace(0, -20, bottom: 10));
    }

    /// <summary>Adds what takes things that are let go over the belt.</summary>
    private static Holder AddLane(this Piece carousel)
    {
        Zone zone = Holder.AddZone<Zone>(carousel.Thing("Above the belt"), Board.Box(0, -150, width: 560, height: 210));

        // A thing would draw all luggage on one side of the island. Within a joint, each piece has its own place in the order.
        Piece lane = carousel.Joint("Lane");
        Holder holder = new Holder(lane, zone, SocketTagValues.SHELF, SocketTagValues.AREA_CHARACTER_STANDING)
            .Capacity(SocketBase.UNLIMITED).Snapping(Snap.None, Snap.None).WithoutPreview().TakesByPivot();
        holder.Socket.zone = zone;
        holder.Socket.receiveData.snapDuration = 0; // the belt itself lays things down
        return holder;
    }

    /// <summary>Adds a corner of the path that things ride along.</summary>
    private static ConveyorBelt.MovementPoint Corner(this Piece carousel, float x, float y, int order, End end = End.CONTINUE) =>
        new() { transform = carousel.Joint("Corner", x, y).Transform, sortingIndex = order, conveyorEndBehaviour = end };

    /// <summary>Adds the chute. The last thing lies at its foot until the next one comes down, and then drops to the floor.</summary>
    private static Holder AddChute(this Stage room, float x, float y)
    {
        Piece chute = room.Stand("Chute", x, y, shadow: 62).Layers(Chute).Answers(Sounds.Tap.Metal);
        Holder foot = new Holder(
            chute.Thing("Exit", 34, -24), Board.Box(0, -20, width: 90, height: 150),
            SocketTagValues.SHELF, SocketTagValues.AREA_CHARACTER_STANDING)
            .ByTheFoot().Swapping();
        foot.Socket.receiveData.snapDuration = 0.7f; // seconds that things slide for
        return foot;
    }

    /// <param name="slats">The belt's picture while it runs forwards.</param>
    /// <param name="slatsTurned">The belt's picture while it runs backwards.</param>
    private static void AddButtons(this Piece carousel, ConveyorBelt belt, Piece slats, Piece slatsTurned)
    {
        Piece power = carousel.AddButton("Power", CarouselButtonStart, -76);
        Piece turn = carousel.AddButton("Turn", CarouselButtonTurn, 0);
        Piece reset = carousel.AddButton("Reset", CarouselButtonReset, 76);
        Piece stop = power.Put(CarouselButtonStop);
        Switch running = carousel.Switch().Shows(stop).Loops(Sounds.Luggage.Belt)
            .Flickers(slats, FRAME_SECONDS, CarouselBelt1, CarouselBelt2, CarouselBelt3)
            .Flickers(slatsTurned, FRAME_SECONDS, CarouselBelt3, CarouselBelt2, CarouselBelt1);
        carousel.When(belt.onConveyorOn).TurnsOn(running);
        carousel.When(belt.onConveyorOff).TurnsOff(running);
        Switch turned = carousel.Switch().Hides(slats).Shows(slatsTurned);

        power.Pressed().Does(belt.ToggleConveyour);
        turn.Pressed().Flips(turned).Does(belt.ToggleDirection);
        reset.Pressed().TurnsOff(running).Does(belt.ResetConveyourElements);
    }

    private static Piece AddButton(this Piece carousel, string name, Picture picture, float x)
    {
        Piece button = carousel.Thing(name, x, -22).Layers(picture).TouchArea(0, 0, width: 74, height: 74);
        button.GetOrAdd<SortingGroup>().SortingOrder = BEFORE_ISLAND + 1;
        button.Pressed().Wobbles().Sounds(Sounds.Switch.Button);
        return button;
    }
}
