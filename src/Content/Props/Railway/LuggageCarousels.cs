using static Content.Pictures.Station;
using AtCorner = Framework.Custom.ConveyorBelt.ConveyorEndBehaviour;

namespace Content.Railway;

/// <summary>
/// A belt that carries luggage and people round an island. At its right end, they slide down a chute to the floor. One button starts and
/// stops the belt, one changes its direction, and one brings back the luggage that lay on it at first.
/// </summary>
public static class LuggageCarousels
{
    private const float BELT_SPEED = 1.3f; // units a second
    private const float FRAME_SECONDS = 0.08f;

    // Sorting orders: things ride behind the island in the middle, and then in front of it.
    private const int BEHIND_ISLAND = 40;
    private const int ISLAND = 50;
    private const int BEFORE_ISLAND = 60;

    // The path of the things, in pixels from the carousel's foot. It goes along the front and the back, and round both ends.
    private const float FRONT_Y = -64;
    private const float BACK_Y = -122;
    private const float ENDS_Y = -94;
    private const float STRAIGHT_X = 178; // how far front and back go to either side
    private const float ENDS_X = 246;

    private const float BUTTON_SPACING = 76; // pixels

    /// <summary>Adds the belt with its buttons, with its foot at this position, and the chute to its right.</summary>
    /// <returns>The holder for the luggage on the belt.</returns>
    public static Holder AddLuggageCarousel(this Stage room, float x, float y)
    {
        Piece carousel = room.AddFurniture("Luggage carousel", x, y, shadowRadius: 290).Layers(CarouselBase);

        // The moving picture of the belt. There is one for each direction, of which only one is shown.
        Piece slatsForwards = carousel.Put(CarouselBelt1);
        Piece slatsBackwards = carousel.Put(CarouselBelt1);
        carousel.Put(CarouselIsland).Renderer.SortingOrder = ISLAND;
        carousel.TouchArea(0, -40, width: 540, height: 90).WobblesWhenTapped(Sounds.Tap.Metal);
        Holder lane = carousel.AddLane();

        ConveyorBelt belt = carousel.Add<ConveyorBelt>();
        belt.itemsSocket = lane.Socket;
        belt.exitSocket = room.AddChute(x + 322, y + 4).Socket;
        belt.speed = BELT_SPEED;

        // Things pass these corners in this order, or backwards.
        belt.movementPoints =
        [
            carousel.AddCorner(STRAIGHT_X, FRONT_Y, BEFORE_ISLAND),
            carousel.AddCorner(-STRAIGHT_X, FRONT_Y, BEFORE_ISLAND),
            carousel.AddCorner(-ENDS_X, ENDS_Y, BEHIND_ISLAND),
            carousel.AddCorner(-STRAIGHT_X, BACK_Y, BEHIND_ISLAND),
            carousel.AddCorner(STRAIGHT_X, BACK_Y, BEHIND_ISLAND),
            carousel.AddCorner(ENDS_X, ENDS_Y, BEFORE_ISLAND, AtCorner.RECEIVE), // here, things go to the chute
        ];
        carousel.AddButtons(belt, slatsForwards, slatsBackwards);
        return lane;
    }

    /// <summary>Adds the holder that takes things which are let go over the belt.</summary>
    private static Holder AddLane(this Piece carousel)
    {
        Zone zone = Holder.AddZone<Zone>(carousel.AddGroup("Above the belt"), Board.Box(0, -150, width: 560, height: 210));

        // Some of the luggage is behind the island, and some in front of it. So the lane can't be a group, which would be drawn as a whole.
        Piece lane = carousel.AddPivot("Lane");
        Holder holder = new Holder(lane, zone, SocketTagValues.SHELF, SocketTagValues.AREA_CHARACTER_STANDING)
            .Capacity(SocketBase.UNLIMITED).Snapping(Snap.None, Snap.None).WithoutPreview().RequiresExactAim();
        holder.Socket.zone = zone; // a socket finds a zone by itself only on its own object or above
        holder.Socket.receiveData.snapDuration = 0; // the belt itself lays things down
        return holder;
    }

    /// <summary>Adds a corner of the path.</summary>
    /// <param name="order">The sorting order that things get when they reach this corner.</param>
    /// <param name="end">What happens to things that reach this corner. By default, they ride on.</param>
    private static ConveyorBelt.MovementPoint AddCorner(this Piece carousel, float x, float y, int order, AtCorner end = AtCorner.CONTINUE) =>
        new() { transform = carousel.AddPivot("Corner", x, y).Transform, sortingIndex = order, conveyorEndBehaviour = end };

    /// <summary>Adds the chute. One thing at a time lies at its foot, and drops to the floor when the next one comes down.</summary>
    private static Holder AddChute(this Stage room, float x, float y)
    {
        Piece chute = room.AddFurniture("Chute", x, y, shadowRadius: 62).Layers(Chute).WobblesWhenPressed(Sounds.Tap.Metal);
        Holder foot = new Holder(
            chute.AddGroup("Exit", 34, -24), Board.Box(0, -20, width: 90, height: 150),
            SocketTagValues.SHELF, SocketTagValues.AREA_CHARACTER_STANDING)
            .HoldsByTheFoot().DropsOldestWhenFull();
        foot.Socket.receiveData.snapDuration = 0.7f; // seconds to slide down
        return foot;
    }

    /// <summary>Adds the three buttons, and makes the belt's picture follow them.</summary>
    /// <param name="slatsForwards">The picture of the belt that is shown while its direction is forwards.</param>
    /// <param name="slatsBackwards">The picture that is shown while its direction is backwards.</param>
    private static void AddButtons(this Piece carousel, ConveyorBelt belt, Piece slatsForwards, Piece slatsBackwards)
    {
        Piece power = carousel.AddButton("Power", CarouselButtonStart, -BUTTON_SPACING);
        Piece turn = carousel.AddButton("Turn", CarouselButtonTurn, 0);
        Piece reset = carousel.AddButton("Reset", CarouselButtonReset, BUTTON_SPACING);
        Piece stop = power.Put(CarouselButtonStop);
        Switch running = carousel.AddSwitch().Shows(stop).Loops(Sounds.Luggage.Belt)
            .Animates(slatsForwards, FRAME_SECONDS, CarouselBelt1, CarouselBelt2, CarouselBelt3)
            .Animates(slatsBackwards, FRAME_SECONDS, CarouselBelt3, CarouselBelt2, CarouselBelt1);
        carousel.When(belt.onConveyorOn).TurnsOn(running);
        carousel.When(belt.onConveyorOff).TurnsOff(running);

        // The picture's switch and the belt's own direction always agree: both are saved, and only the button below changes them.
        Switch isBackwards = carousel.AddSwitch().Hides(slatsForwards).Shows(slatsBackwards);

        power.Pressed().Does(belt.ToggleConveyour);
        turn.Pressed().Flips(isBackwards).Does(belt.ToggleDirection);
        reset.Pressed().TurnsOff(running).Does(belt.ResetConveyourElements); // this stops the belt without raising onConveyorOff
    }

    private static Piece AddButton(this Piece carousel, string name, Picture picture, float x)
    {
        Piece button = carousel.AddGroup(name, x, -22).Layers(picture).TouchArea(0, 0, width: 74, height: 74);
        button.GetOrAdd<SortingGroup>().SortingOrder = BEFORE_ISLAND + 1;
        button.Pressed().Wobbles().Sounds(Sounds.Switch.Button);
        return button;
    }
}
