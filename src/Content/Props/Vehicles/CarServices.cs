using static Content.Pictures.Garage;

namespace Content.Vehicles;

/// <summary>
/// The workshop of a garage. Cars wait in a yard behind a window, and a scanner calls in the one that is seen there. A platform lifts the
/// car, a screen shows what is broken, and the car leaves through a gate to the street. <see cref="CarService"/> decides all this.
/// </summary>
public static class CarServices
{
    private const string GATE = "Garage gate"; // the name by which the workshop finds the gate

    // Pixels from the top of the room.
    private const float YARD_Y = 506; // the ground on which the cars wait
    private const float GATE_Y = 550;

    private const float WINDOW_HALF_WIDTH = 350; // pixels
    private const float LIFT_SECONDS = 1; // the same as in CarService, which lifts the car
    private const float LIFT_HEIGHT = CarService.PLATFORM_HEIGHT * 100; // pixels
    private const float LIFT_BAR_LENGTH = 394; // pixels

    /// <summary>What the screen shows for each kind of damage, in the order in which GarageCars adds their marks to a car.</summary>
    private static readonly Picture[] _issues = [IssueTyre, IssuePaint, IssueEngine, IssueLamp, IssueWindow];

    /// <summary>The wheels that the child can put on a car.</summary>
    private static readonly Picture[] _wheels = [WheelPlain, WheelStar, WheelFlower, WheelHeart, WheelSun, WheelSwirl];

    /// <summary>Adds the views through the window and through the gate.</summary>
    /// <param name="rowX">The middle of the window onto the yard.</param>
    /// <param name="gateX">The right post of the gate.</param>
    public static void AddYard(this Backdrop scenery, float rowX, float gateX)
    {
        scenery.AddWindowView(RowBack, rowX, YARD_Y);
        scenery.AddWindowView(GateView, gateX, GATE_Y);
    }

    /// <summary>Adds the workshop, in front of its <see cref="AddYard">yard</see>.</summary>
    /// <param name="rowX">The middle of the window onto the yard.</param>
    /// <param name="x">The middle of the platform.</param>
    /// <param name="gateX">The right post of the gate.</param>
    public static void AddCarService(this Stage room, float rowX, float x, float gateX)
    {
        CarService service = room.AddGroup("Car service").Add<CarService>();
        service.DescribeCars();
        service.AddRow(room, rowX, YARD_Y);
        service.handScanButton = room.AddHandScanner(rowX + 500, 612);
        service.AddScreen(room, x - 490, 624);
        Surface platform = service.AddPlatform(room, x, 590);
        service.AddWheelPicker(room, x + 470, 150);
        service.AddMachines(room, x);
        room.AddGate(gateX, GATE_Y, buttonX: x + 860, platform);
    }

    /// <summary>
    /// Adds a button for a component that listens to taps. The button counts as tapped as soon as a finger presses it, because small
    /// children keep their finger there. While the component has disabled the button, a touch only makes its picture wobble.
    /// </summary>
    /// <returns>The moment at which the enabled button is pressed.</returns>
    internal static Moment AddPressButton(this Piece owner, Picture up, Picture down, float x, float y)
    {
        Piece look = owner.AddGroup($"Look of {up.Value.Name}", x, y).Layers(up).TouchArea(0, 0, width: 90, height: 90);
        look.WobblesWhenPressed(Sounds.Tap.Soft);
        Piece button = owner.AddGroup(up.Value.Name, x, y).TouchArea(0, 0, width: 90, height: 90);
        return button.Pressed().CountsAsTap().Wobbles(look).ShowsBriefly(look.Put(down), seconds: 0.3f);
    }

    /// <summary>Tells the workshop which cars there are, how to find their parts, and what can be wrong with them.</summary>
    private static void DescribeCars(this CarService service)
    {
        service.CarServiceSendToStreetCrossSceneReference = Fittings.ReferenceTo(GATE);
        service.wheelKeyTag = GarageCars.WheelKind!;
        service.issueGameObjectKeyTag = GarageCars.IssuesKind!;
        service.paintingCarKeyTag = GarageCars.PaintKind!;
        service.dirtySpotCarKeyTag = GarageCars.DirtKind!;
        service.pumpSocketTag = CarCare.PlugSocketTag!;
        service.maxNumberOfIssues = GarageCars.ISSUE_COUNT;
        service.numberOfCars = GarageCars.All.Length;
        service.carsShareableTags = [.. GarageCars.All.Select(car => car.Tag.Value)];
        service.carWasCalled = true; // the first visit begins with a car on the platform
        service.wheelSprites = [.. _wheels.Select(wheel => wheel.Value)];
        service.spriteIssues = [.. _issues.Select(issue => issue.Value)];
        service.doneCarSprite = IssueDone;
    }

    /// <summary>Adds the row of cars in the yard, the window that shows one of them, and the arrows that move the row.</summary>
    private static void AddRow(this CarService service, Stage room, float x, float y)
    {
        // Pixels.
        const float CAR_SPACING = 546;
        const float DRIVE_OFF_DISTANCE = 620; // to the left, out of the window
        const float BELT_TILE_WIDTH = 100;

        Piece yard = room.AddGroup("Yard", x, y);
        for (int i = -4; i < 4; i++) yard.Put(RowBelt, i * BELT_TILE_WIDTH);
        Piece row = yard.AddGroup("Cars", 0, -GarageCars.PIVOT_HEIGHT);
        foreach (PhoneTask car in GarageCars.All)
        {
            Piece place = row.AddPivot($"Place of {car.Id}");
            Motions.Slide(place, Board.Offset(-DRIVE_OFF_DISTANCE, 0), seconds: 1.2f, EaseType.EaseIn); // when the car is called in
            service.carPreviewGameObjects.Add(place.GameObject);
        }
        Scrollable scrolling = row.Add<Scrollable>();
        scrolling.spacing = Board.Units(CAR_SPACING);
        scrolling.loop = true;
        scrolling.duration = 0.6f;
        service.vehiclesScrollable = scrolling;
        yard.AddWallBesideWindow(y);

        Moment left = room.AddPressButton(ArrowLeft, ArrowLeftPressed, x - 412, y - 206).Does(scrolling.NextPage);
        Moment right = room.AddPressButton(ArrowRight, ArrowRightPressed, x + 412, y - 206).Does(scrolling.PreviousPage);
        left.Sounds(Sounds.Door.Sliding);
        right.Sounds(Sounds.Door.Sliding);
        service.scrollableColliders = [left.Owner.Clickable.clickableCollider, right.Owner.Clickable.clickableCollider];
    }

    /// <summary>Adds a copy of the wall on both sides of the window. It hides the cars of the row that aren't behind the window.</summary>
    private static void AddWallBesideWindow(this Piece yard, float yardY)
    {
        const float WALL_WIDTH = 500; // pixels, of its picture

        Piece wall = yard.AddGroup("Wall", 0, Board.FLOOR_Y - yardY).InFrontOfCars(1).IgnoredByLamps();
        wall.Put(Wall, -WINDOW_HALF_WIDTH - WALL_WIDTH);
        wall.Put(Wall, WINDOW_HALF_WIDTH);
        yard.AddGroup("Window frame").InFrontOfCars(2).Layers(RowFront);
    }

    /// <summary>Draws a part in front of the cars in the yard, which have the sorting order of cars in the street.</summary>
    private static Piece InFrontOfCars(this Piece part, int order) => part.AtSortingOrder(CarService.SORTING_ORDER_STREET + order);

    /// <summary>Adds the scanner, whose trigger calls in the car that is seen through the window.</summary>
    /// <returns>The trigger.</returns>
    private static Clickable AddHandScanner(this Stage room, float x, float y)
    {
        Piece post = room.AddGroup("Hand scanner", x, y).CastsShadow(radiusX: 50, radiusY: 6);
        Piece beam = post.Put(HandScannerBeam, -82, -214).Glowing().IgnoredByFingers();
        Piece scanner = post.Put(HandScanner, -20, -180);
        post.Layers(HandScannerPost);
        Piece stand = post.AddGroup("Stand").TouchArea(-10, -120, width: 130, height: 240);
        stand.Pressed().Wobbles(scanner).Sounds(Sounds.Tap.Jiggle); // answers while the trigger sleeps, as a car is on its way
        Piece trigger = post.AddGroup("Trigger").TouchArea(-10, -120, width: 130, height: 240);
        trigger.Pressed().CountsAsTap().ShowsBriefly(beam, seconds: 0.9f).Wobbles(scanner).Sounds(Sounds.Switch.Beep);
        return trigger.Clickable;
    }

    /// <summary>Adds the screen that shows one picture after another of what is broken, and the button that scans the car.</summary>
    private static void AddScreen(this CarService service, Stage room, float x, float y)
    {
        const float SCREEN_Y = -334; // pixels from the foot of the stand up to the middle of the screen

        Piece screen = room.AddGroup("Screen", x, y).CastsShadow(radiusX: 60, radiusY: 7);
        screen.Put(Pictures.Garage.Screen, 0, SCREEN_Y);
        ActionSpriteAnimator issues = screen.AddAnimatedPicture(secondsEach: 1.2f, _issues);
        issues.Transform.LocalXY = Board.Offset(0, SCREEN_Y);
        Piece.Wrap(issues.GameObject).Glowing();
        issues.endBehaviour = ActionBaseAnimator.AnimCompleteActions.Loop;
        issues.lastCommand = ActionBaseAnimator.LastCommand.Execute; // it runs from the first visit on
        service.screenIssuesAnimation = issues;
        service.scanButton = screen.AddPressButton(ButtonScan, ButtonScanPressed, 0, SCREEN_Y + 148)
            .Sounds(Sounds.Garage.Scan).Owner.Clickable;
    }

    /// <summary>Adds the platform that lifts cars, and its lever.</summary>
    /// <returns>The top of the platform. While there is no car, it lifts people and things.</returns>
    private static Surface AddPlatform(this CarService service, Stage room, float x, float y)
    {
        Piece lift = room.AddGroup("Platform", x, y).CastsShadow(radiusX: 280, radiusY: 12);
        lift.Put(LiftBase, 0, 38);
        Piece leftBar = lift.Put(LiftBar, 0, 26);
        Piece rightBar = lift.Put(LiftBar, 0, 26);
        Piece plate = lift.Put(LiftPlate);
        Piece top = room.AddGroup("Platform's top", x, y).DrawnAsIfAtY(600); // whoever stands on it is in front of a car that comes in
        Surface deck = top.AddShelf(left: -262, right: 262, y: 0);
        ActionTransform[] liftingMoves =
        [
            Motions.Slide(plate, Board.Offset(0, -LIFT_HEIGHT), LIFT_SECONDS, EaseType.Linear),
            Motions.Slide(top, Board.Offset(0, -LIFT_HEIGHT), LIFT_SECONDS, EaseType.Linear),
            leftBar.Unfolds(direction: 1),
            rightBar.Unfolds(direction: -1),
        ];
        service.leverClickable = room.AddLever(x + 290, y + 100, liftingMoves);
        return deck;
    }

    /// <summary>
    /// Leans one of the two crossed bars under the platform, and adds the action that makes it stand up as the platform rises.
    /// </summary>
    /// <param name="direction">1 for the bar that leans to the right, and -1 for the other.</param>
    private static ActionTransform Unfolds(this Piece bar, int direction)
    {
        bar.Turned(direction * LeanAt(0));
        ActionTransform unfolding = Motions.Slide(bar, Board.Offset(0, -LIFT_HEIGHT / 2), LIFT_SECONDS, EaseType.Linear);
        unfolding.m_transform.doRotation = true;
        unfolding.m_transform.Rotation.origin = bar.Transform.LocalAngle;
        unfolding.m_transform.Rotation.rotation = direction * LeanAt(LIFT_HEIGHT);
        return unfolding;

        // Returns the angle, in degrees from lying flat, at which a bar reaches up to the platform. Folded, it is 4 pixels high.
        static float LeanAt(float platformHeight) => float.RadiansToDegrees(MathF.Asin((platformHeight + 4) / LIFT_BAR_LENGTH));
    }

    /// <summary>Adds a lever that executes the moves when it is pulled, and reverts them when it is pushed back.</summary>
    private static Clickable AddLever(this Stage room, float x, float y, ActionTransform[] moves)
    {
        const float LEAN = 28; // degrees to either side

        Piece post = room.AddFurniture("Lever", x, y, shadowRadius: 50).Layers(LeverBase);
        post.AddGroup("Foot").TouchArea(0, -96, width: 120, height: 170)
            .Pressed().Wobbles(post).Sounds(Sounds.Tap.Metal); // answers while the workshop has disabled the stick in front of it
        Piece stick = post.AddGroup("Stick", 0, -56).Layers(LeverStick).Turned(-LEAN).TouchArea(0, -40, width: 120, height: 170);
        ActionTransform lever = Motions.Turn(stick, LEAN, seconds: 0.4f, EaseType.BackOut);
        FrameworkEvent pulled = lever.m_transform.ExecuteStarted ??= new();
        FrameworkEvent pushedBack = lever.m_transform.RevertStarted ??= new();
        foreach (ActionTransform move in moves)
        {
            pulled.Wire(move.Execute);
            pushedBack.Wire(move.Revert);
        }
        stick.When(pulled).Sounds(Sounds.Garage.Hydraulics);
        stick.When(pushedBack).Sounds(Sounds.Garage.Hydraulics);
        return stick.Pulled().CountsAsTap().Sounds(Sounds.Switch.Lever).Owner.Clickable;
    }

    /// <summary>Adds the board with two rows of wheels, each of which a touch puts on the car.</summary>
    private static void AddWheelPicker(this CarService service, Stage room, float x, float y)
    {
        const int COLUMNS = 3;

        // The first wheel, and the way to the next one, in pixels on the board.
        const float FIRST_X = -106;
        const float FIRST_Y = -52;
        const float COLUMN_WIDTH = 106;
        const float ROW_HEIGHT = 104;

        Piece board = room.AddGroup("Wheels", x, y).Layers(WheelPicker).WobblesWhenPressed(Sounds.Tap.Wood);
        service.WheelsPickerGameObject = board.GameObject;
        foreach ((int i, Picture look) in _wheels.Index())
        {
            int column = i % COLUMNS;
            int row = i / COLUMNS;
            Piece wheel = board.AddGroup(look.Value.Name, FIRST_X + column * COLUMN_WIDTH, FIRST_Y + row * ROW_HEIGHT).Layers(look)
                .TouchArea(0, 0, width: 100, height: 100).KeepsRoomFromSliding();
            Moment chosen = wheel.Pressed().Spins().Sounds(Sounds.Tap.Spin).ShowsBriefly(wheel.Put(WheelChosen), seconds: 0.9f);
            chosen.Event.WireCall(() => service.SetWheelByIndex(i));
        }
    }

    /// <summary>Adds the gate, and the button that sends the car through it.</summary>
    private static void AddGate(this Stage room, float x, float y, float buttonX, Surface platform)
    {
        const float OPEN_SECONDS = 4;

        Piece gate = room.AddGroup("Gate", x, y).FindableAs(GATE);
        ActionSpriteAnimator door = gate.AddAnimatedPicture(secondsEach: 0.12f, GateDoor1, GateDoor2, GateDoor3, GateDoor4);
        gate.Layers(GateFrame).WobblesWhenTapped(Sounds.Tap.Metal);
        gate.When(door.animationExecute).Sounds(Sounds.Door.Gate).After(OPEN_SECONDS).Does(door.Revert).Sounds(Sounds.Door.Sliding);

        Piece stand = room.AddFurniture("Way out", buttonX, 650, shadowRadius: 50).Layers(SendStand);
        stand.AddGroup("No car", 0, -186).Layers(ButtonSendOff).WobblesWhenPressed(Sounds.Tap.Metal);
        Piece button = stand.AddGroup("Send into the street", 0, -186).Layers(ButtonSend);
        Moment sent = button.Tapped().Wobbles().Sounds(Sounds.Bell.Bicycle).Does(door.Execute);
        ActionTransform showing = stand.AddButtonGrowth(button);

        // The button is shown only while a car is on the platform. Tools that land there would then lie in front of the car's wheels, and
        // so the platform takes none meanwhile.
        showing.m_transform.ExecuteStarted!.WireSet(() => platform.Solid.IsEnabled, false);
        showing.m_transform.RevertEnded!.WireSet(() => platform.Solid.IsEnabled, true);

        CarServiceSendToStreet way = gate.Add<CarServiceSendToStreet>();
        way.garageDoorAnimator = door;
        way.sendToStreetButtonAnimator = showing;
        way.sendVehicleToStreetClickable = sent.Owner.Clickable;
    }

    /// <summary>Hides a button until this action is executed, which lets it grow. A revert lets it shrink away.</summary>
    private static ActionTransform AddButtonGrowth(this Piece stand, Piece button)
    {
        ActionTransform growth = stand.Add<ActionTransform>();
        growth.target = button.Transform;
        growth.m_transform.doScale = true;
        growth.m_transform.Scale.origin = new Vector3(0.5f, 0.5f, 1);
        growth.property = new() { duration = 0.4f, inEase = EaseType.BackOut, outEase = EaseType.EaseOut };
        stand.When(growth.m_transform.ExecuteStarted ??= new()).Shows(button);
        stand.When(growth.m_transform.RevertEnded ??= new()).Hides(button.Hidden());
        return growth;
    }
}
