using Content.Shops;
using static Content.Pictures.Station;
using End = Framework.Custom.ConveyorBelt.ConveyorEndBehaviour;

namespace Content.Railway;

/// <summary>
/// A round belt for luggage, and for whoever wants a ride. What goes round to its right end leaves it by the chute. It has
/// buttons to start and stop it, to turn it round, and to bring back what it began with.
/// </summary>
public static class LuggageCarousels
{
    private const float SPEED = 1.3f; // units a second
    private const float SLATS_EVERY = 0.08f; // seconds
    private const int BEHIND = 40;
    private const int ISLAND = 50;
    private const int BEFORE = 60;
    private const float FRONT = -64;
    private const float MIDDLE = -94;
    private const float BACK = -122;

    /// <summary>Gives its belt, for the luggage that it begins with.</summary>
    public static Holder AddLuggageCarousel(this Stage room, float x, float y)
    {
        Piece carousel = room.Stand("Luggage carousel", x, y, shadow: 290).Layers(CarouselBase);
        Piece slats = carousel.Put(CarouselBelt1);
        Piece slatsTurned = carousel.Put(CarouselBelt1);
        carousel.Put(CarouselIsland).Renderer.SortingOrder = ISLAND;
        carousel.TouchArea(0, -40, 540, 90).Knocks(Sounds.Tap.Metal);

        // Its things take turns with the island, so the lane is no group of its own.
        Zone above = Holder.AddZone<Zone>(carousel.Thing("Above the belt"), Board.Box(0, -150, 560, 210));
        Holder lane = new Holder(carousel.Joint("Lane"), above, SocketTagValues.SHELF, SocketTagValues.AREA_CHARACTER_STANDING)
            .For(SocketBase.UNLIMITED).Snapping(Snap.None, Snap.None).WithoutPreview().Choosy();
        // The belt lays things down.
        lane.Socket.zone = above;
        lane.Socket.receiveData.snapDuration = 0;

        ConveyorBelt belt = carousel.Add<ConveyorBelt>();
        belt.itemsSocket = lane.Socket;
        belt.exitSocket = room.AddChute(x + 322, y + 4).Socket;
        belt.speed = SPEED;
        belt.movementPoints =
        [
            carousel.Corner(178, FRONT, BEFORE), carousel.Corner(-178, FRONT, BEFORE), carousel.Corner(-246, MIDDLE, BEHIND),
            carousel.Corner(-178, BACK, BEHIND), carousel.Corner(178, BACK, BEHIND), carousel.Corner(246, MIDDLE, BEFORE, End.RECEIVE),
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
        Piece[] wheels = [trolley.Look.Put(LuggageTrolleyWheel, -62, -10), trolley.Look.Put(LuggageTrolleyWheel, 56, -10)];
        trolley.Refit().Bulky().Says(Sounds.Tap.Rattle);
        foreach (Piece wheel in wheels) trolley.PickedUp.Spins(wheel, turns: 4, seconds: 2);
        Holder load = trolley.Inside.Taking(SocketTagValues.SHELF);
        return (load, load.HidingPlace(0, -20, bottom: 10));
    }

    private static ConveyorBelt.MovementPoint Corner(this Piece carousel, float x, float y, int order, End end = End.CONTINUE) =>
        new() { transform = carousel.Joint("Corner", x, y).Transform, sortingIndex = order, conveyorEndBehaviour = end };

    /// <summary>The last thing lies at its foot until the next comes down, and then before it.</summary>
    private static Holder AddChute(this Stage room, float x, float y)
    {
        const float SLIDES_FOR = 0.7f; // seconds

        Piece chute = room.Stand("Chute", x, y, shadow: 62).Layers(Chute).Answers(Sounds.Tap.Metal);
        Holder exit = new Holder(chute.Thing("Exit", 34, -24), Board.Box(0, -20, 90, 150),
            SocketTagValues.SHELF, SocketTagValues.AREA_CHARACTER_STANDING)
            .ByTheFoot().Swapping();
        exit.Socket.receiveData.snapDuration = SLIDES_FOR;
        return exit;
    }

    private static void AddButtons(this Piece carousel, ConveyorBelt belt, Piece slats, Piece slatsTurned)
    {
        const float Y = -22;
        const float APART = 76;

        Piece power = carousel.Button("Power", CarouselButtonStart, -APART, Y);
        Piece turn = carousel.Button("Turn", CarouselButtonTurn, 0, Y);
        Piece reset = carousel.Button("Reset", CarouselButtonReset, APART, Y);
        Piece stop = power.Put(CarouselButtonStop);
        Switch running = carousel.Switch().Shows(stop).Loops(Sounds.Luggage.Belt)
            .Flickers(slats, SLATS_EVERY, CarouselBelt1, CarouselBelt2, CarouselBelt3)
            .Flickers(slatsTurned, SLATS_EVERY, CarouselBelt3, CarouselBelt2, CarouselBelt1);
        carousel.When(belt.onConveyorOn).TurnsOn(running);
        carousel.When(belt.onConveyorOff).TurnsOff(running);
        Switch turned = carousel.Switch().Hides(slats).Shows(slatsTurned);

        power.Pressed().Does(belt.ToggleConveyour);
        turn.Pressed().Flips(turned).Does(belt.ToggleDirection);
        reset.Pressed().TurnsOff(running).Does(belt.ResetConveyourElements);
    }

    private static Piece Button(this Piece carousel, string name, Picture picture, float x, float y)
    {
        Piece button = carousel.Thing(name, x, y).Layers(picture).TouchArea(0, 0, 74, 74);
        button.Own<SortingGroup>().SortingOrder = BEFORE + 1;
        button.Pressed().Wobbles().Sounds(Sounds.Switch.Button);
        return button;
    }
}
