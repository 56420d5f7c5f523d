using static Content.Pictures.Garage;

namespace Content.Vehicles;

/// <summary>
/// The yard of a garage, in which a row of cars waits behind a window. Two arrows move the row, so that another car is seen. The place adds
/// the yard itself, and the <see cref="CarServices">workshop</see> the row.
/// </summary>
public static class GarageYards
{
    private const float YARD_Y = 506; // pixels from the top of the room: the ground on which the cars wait
    private const float WINDOW_HALF_WIDTH = 350; // pixels

    /// <summary>Adds the views through the window and through the gate.</summary>
    /// <param name="rowX">The middle of the window onto the yard.</param>
    /// <param name="gateX">The right post of the gate.</param>
    public static void AddYard(this Backdrop scenery, float rowX, float gateX)
    {
        scenery.AddWindowView(RowBack, rowX, YARD_Y);
        scenery.AddWindowView(GateView, gateX, GarageGates.GATE_Y);
    }

    /// <summary>Adds the row of cars in the yard, the window that shows one of them, and the arrows that move the row.</summary>
    /// <param name="x">The middle of the window.</param>
    internal static void AddRow(this CarService service, Stage room, float x)
    {
        // Pixels.
        const float CAR_SPACING = 546;
        const float DRIVE_OFF_DISTANCE = 620; // to the left, out of the window
        const float BELT_TILE_WIDTH = 100;

        Piece yard = room.AddGroup("Yard", x, YARD_Y);

        // The belt below the cars, which is a little wider than the window.
        for (int i = -4; i < 4; i++) yard.Put(RowBelt, i * BELT_TILE_WIDTH);

        Piece row = yard.AddGroup("Cars", 0, -GarageCars.PIVOT_HEIGHT);
        foreach (PhoneTask car in GarageCars.All)
        {
            Piece place = row.AddPivot($"Place of {car.Id}");

            // CarService finds this action on the place, and moves the car by it when the child calls the car in.
            Motions.Slide(place, Board.Offset(-DRIVE_OFF_DISTANCE, 0), seconds: 1.2f, EaseType.EaseIn);
            service.carPreviewGameObjects.Add(place.GameObject);
        }
        Scrollable scrolling = row.Add<Scrollable>();
        scrolling.spacing = Board.Units(CAR_SPACING);
        scrolling.loop = true;
        scrolling.duration = 0.6f;
        service.vehiclesScrollable = scrolling;
        yard.AddWallBesideWindow();

        // The left arrow moves the row to the left, and so brings the next car from the right.
        const float ARROW_X = WINDOW_HALF_WIDTH + 62; // beside the window
        const float ARROW_Y = YARD_Y - 206;
        Moment left = room.AddPressButton(ArrowLeft, ArrowLeftPressed, x - ARROW_X, ARROW_Y).Does(scrolling.NextPage);
        Moment right = room.AddPressButton(ArrowRight, ArrowRightPressed, x + ARROW_X, ARROW_Y).Does(scrolling.PreviousPage);
        left.Sounds(Sounds.Door.Sliding);
        right.Sounds(Sounds.Door.Sliding);
        service.scrollableColliders = [left.Owner.Clickable.clickableCollider, right.Owner.Clickable.clickableCollider];
    }

    /// <summary>Adds a copy of the wall on both sides of the window. It hides the cars of the row that aren't behind the window.</summary>
    private static void AddWallBesideWindow(this Piece yard)
    {
        const float WALL_WIDTH = 500; // pixels, of its picture

        Piece wall = yard.AddGroup("Wall", 0, Board.FLOOR_Y - YARD_Y).InFrontOfCars(1).IgnoredByLamps();
        wall.Put(Wall, -WINDOW_HALF_WIDTH - WALL_WIDTH);
        wall.Put(Wall, WINDOW_HALF_WIDTH);
        yard.AddGroup("Window frame").InFrontOfCars(2).Layers(RowFront);
    }

    /// <summary>Draws a part in front of the cars in the yard, which have the sorting order of cars in the street.</summary>
    private static Piece InFrontOfCars(this Piece part, int order) => part.AtSortingOrder(CarService.SORTING_ORDER_STREET + order);
}
