using static Content.Pictures.Garage;

namespace Content.Vehicles;

/// <summary>
/// A garage's works: a row of cars to call in, a platform that lifts them, a robot that finds what is wrong, and a gate to the
/// street.
/// </summary>
public static class CarServices
{
    private const string GATE = "Garage gate"; // by this name the works find it
    private const float ROW_Y = 506;
    private const float GATE_Y = 550;
    private const float LIFTS_IN = 1; // seconds
    private const float SHUTS_AFTER = 4; // seconds
    // Pixels: a bar's length between its ends.
    private const float LIFT = CarService.PLATFORM_HEIGHT * 100;
    private const float BAR = 394;

    private static readonly Picture[] _issues = [IssueTyre, IssuePaint, IssueEngine, IssueLamp, IssueWindow];
    private static readonly Picture[] _wheels = [WheelPlain, WheelStar, WheelFlower, WheelHeart, WheelSun, WheelSwirl];

    /// <summary>What is seen through its window and its gate.</summary>
    public static void AddYard(this Backdrop scenery, float rowX, float gateX)
    {
        scenery.WindowView(RowBack, rowX, ROW_Y);
        scenery.WindowView(GateView, gateX, GATE_Y);
    }

    /// <param name="rowX">The middle of the window onto the yard.</param>
    /// <param name="x">The middle of the platform.</param>
    /// <param name="gateX">The far post of the gate.</param>
    public static void AddCarService(this Stage room, float rowX, float x, float gateX)
    {
        CarService works = room.Thing("Car service").Add<CarService>();
        works.CarServiceSendToStreetCrossSceneReference = Fittings.ReferenceTo(GATE);
        works.wheelKeyTag = GarageCars.Wheel!;
        works.issueGameObjectKeyTag = GarageCars.Issues!;
        works.paintingCarKeyTag = GarageCars.Paint!;
        works.dirtySpotCarKeyTag = GarageCars.Dirt!;
        works.pumpSocketTag = CarCare.Plugged!;
        works.maxNumberOfIssues = GarageCars.ISSUES;
        works.numberOfCars = GarageCars.All.Length;
        works.carsShareableTags = [.. GarageCars.All.Select(car => car.Tag.Value)];
        works.carWasCalled = true; // before the child first comes
        works.wheelSprites = [.. _wheels.Select(wheel => wheel.Value)];
        works.spriteIssues = [.. _issues.Select(issue => issue.Value)];
        works.doneCarSprite = IssueDone;

        works.AddRow(room, rowX, ROW_Y);
        works.handScanButton = room.AddHandScanner(rowX + 500, 612);
        works.AddScreen(room, x - 490, 624);
        Surface platform = works.AddPlatform(room, x, 590);
        works.AddWheelPicker(room, x + 470, 150);
        works.AddMachines(room, x);
        room.AddGate(gateX, GATE_Y, buttonX: x + 860, platform);
    }

    private static void AddRow(this CarService works, Stage room, float x, float y)
    {
        const float TILE = 500;
        const float TILE_Y = Board.FLOOR_LINE;
        const float APART = 546;
        const float DRIVES = 620;

        Piece yard = room.Thing("Yard", x, y);
        for (int i = -4; i < 4; i++) yard.Put(RowBelt, i * 100);
        Piece row = yard.Thing("Cars", 0, -GarageCars.HANGS_BELOW);
        foreach (PhoneTask car in GarageCars.All)
        {
            Piece place = row.Joint($"Place of {car.Id}");
            Motions.Slide(place, Board.Offset(-DRIVES, 0), 1.2f, EaseType.EaseIn);
            works.carPreviewGameObjects.Add(place.GameObject);
        }
        Scrollable scrolling = works.vehiclesScrollable = row.Add<Scrollable>();
        scrolling.spacing = Board.Units(APART);
        scrolling.loop = true;
        scrolling.duration = 0.6f;

        // Cars pass behind the wall beside the window: it is drawn once more, on its own pattern.
        Piece wall = yard.Thing("Wall", 0, TILE_Y - y).InFrontOfCars(1).BeyondLamps();
        foreach (float left in new float[] { -350 - TILE, 350 }) wall.Put(Wall, left);
        yard.Thing("Window frame").InFrontOfCars(2).Layers(RowFront);

        works.scrollableColliders =
        [
            .. ((Moment[])[
                room.PressButton(ArrowLeft, ArrowLeftPressed, x - 412, y - 206).Does(scrolling.NextPage),
                room.PressButton(ArrowRight, ArrowRightPressed, x + 412, y - 206).Does(scrolling.PreviousPage)])
            .Select(press => press.Sounds(Sounds.Door.Sliding).Owner.Clickable.clickableCollider),
        ];
    }

    private static Piece InFrontOfCars(this Piece part, int order) => part.AtOrder(CarService.SORTING_ORDER_STREET + order);

    /// <summary>It calls whatever waits in the window.</summary>
    private static Clickable AddHandScanner(this Stage room, float x, float y)
    {
        Piece post = room.Thing("Hand scanner", x, y).Shadow(50, 6);
        Piece beam = post.Put(HandScannerBeam, -82, -214).Glowing().Unmeasured();
        Piece scanner = post.Put(HandScanner, -20, -180);
        post.Layers(HandScannerPost);
        Piece stand = post.Thing("Stand").TouchArea(-10, -120, 130, 240);
        stand.Pressed().Wobbles(scanner).Sounds(Sounds.Tap.Jiggle); // while a car is on its way
        Piece trigger = post.Thing("Trigger").TouchArea(-10, -120, 130, 240);
        trigger.Pressed().CountsAsTap().Flashes(beam, 0.9f).Wobbles(scanner).Sounds(Sounds.Switch.Beep);
        return trigger.Clickable;
    }

    private static void AddScreen(this CarService works, Stage room, float x, float y)
    {
        const float MIDDLE = -334;

        Piece screen = room.Thing("Screen", x, y).Shadow(60, 7);
        screen.Put(Pictures.Garage.Screen, 0, MIDDLE);
        works.screenIssuesAnimation = screen.AddFilm(1.2f, _issues);
        works.screenIssuesAnimation.Transform.LocalXY = Board.Offset(0, MIDDLE);
        Piece.Of(works.screenIssuesAnimation.GameObject).Glowing();
        works.screenIssuesAnimation.endBehaviour = ActionBaseAnimator.AnimCompleteActions.Loop;
        works.screenIssuesAnimation.lastCommand = ActionBaseAnimator.LastCommand.Execute;
        Moment scan = screen.PressButton(ButtonScan, ButtonScanPressed, 0, MIDDLE + 148).Sounds(Sounds.Garage.Scan);
        works.scanButton = scan.Owner.Clickable;
    }

    /// <returns>Its top, on which others are lifted while there is no car.</returns>
    private static Surface AddPlatform(this CarService works, Stage room, float x, float y)
    {
        Piece lift = room.Thing("Platform", x, y).Shadow(280, 12);
        lift.Put(LiftBase, 0, 38);
        Piece[] bars = [lift.Put(LiftBar, 0, 26), lift.Put(LiftBar, 0, 26)];
        Piece plate = lift.Put(LiftPlate);
        Piece top = room.Thing("Platform's top", x, y).AtDepth(600); // whoever stands there is before a car that comes
        Surface deck = top.Shelf(-262, 262, 0);
        List<ActionTransform> moves =
            [.. new[] { plate, top }.Select(part => Motions.Slide(part, Board.Offset(0, -LIFT), LIFTS_IN, EaseType.Linear))];
        foreach ((int i, Piece bar) in bars.Index())
        {
            float lean = i == 0 ? 1 : -1;
            bar.Turned(lean * Lean(0));
            ActionTransform opening = Motions.Slide(bar, Board.Offset(0, -LIFT / 2), LIFTS_IN, EaseType.Linear);
            opening.m_transform.doRotation = true;
            opening.m_transform.Rotation.origin = bar.Transform.LocalAngle;
            opening.m_transform.Rotation.rotation = lean * Lean(LIFT);
            moves.Add(opening);
        }

        Piece post = room.Stand("Lever", x + 290, y + 100, shadow: 50).Layers(LeverBase);
        post.Thing("Foot").TouchArea(0, -96, 120, 170).Pressed().Wobbles(post).Sounds(Sounds.Tap.Metal); // while the stick sleeps
        Piece stick = post.Thing("Stick", 0, -56).Layers(LeverStick).Turned(-28).TouchArea(0, -40, 120, 170);
        ActionTransform lever = Motions.Turn(stick, 28, 0.4f, EaseType.BackOut);
        (lever.m_transform.ExecuteStarted ??= new()).Wire([.. moves.Select(move => (Action)move.Execute)]);
        (lever.m_transform.RevertStarted ??= new()).Wire([.. moves.Select(move => (Action)move.Revert)]);
        stick.When(lever.m_transform.ExecuteStarted).Sounds(Sounds.Garage.Hydraulics);
        stick.When(lever.m_transform.RevertStarted).Sounds(Sounds.Garage.Hydraulics);
        works.leverClickable = stick.Pulled().CountsAsTap().Sounds(Sounds.Switch.Lever).Owner.Clickable;
        return deck;

        static float Lean(float raised) => float.RadiansToDegrees(MathF.Asin((raised + 4) / BAR));
    }

    private static void AddWheelPicker(this CarService works, Stage room, float x, float y)
    {
        Piece board = room.Thing("Wheels", x, y).Layers(WheelPicker).Answers(Sounds.Tap.Wood);
        works.WheelsPickerGameObject = board.GameObject;
        foreach ((int i, Picture look) in _wheels.Index())
        {
            Piece wheel = board.Thing(look.Value.Name, -106 + i % 3 * 106, -52 + i / 3 * 104).Layers(look)
                .TouchArea(0, 0, 100, 100).KeepsTheFinger();
            Moment chosen = wheel.Pressed().Spins().Sounds(Sounds.Tap.Spin).Flashes(wheel.Put(WheelChosen), 0.9f);
            chosen.Event.WireCall(() => works.SetWheelByIndex(i));
        }
    }

    private static void AddGate(this Stage room, float x, float y, float buttonX, Surface platform)
    {
        Piece gate = room.Thing("Gate", x, y).Marked(GATE);
        ActionSpriteAnimator door = gate.AddFilm(0.12f, GateDoor1, GateDoor2, GateDoor3, GateDoor4);
        gate.Layers(GateFrame).Knocks(Sounds.Tap.Metal);
        gate.When(door.animationExecute).Sounds(Sounds.Door.Gate).After(SHUTS_AFTER).Does(door.Revert).Sounds(Sounds.Door.Sliding);

        Piece stand = room.Stand("Way out", buttonX, 650, shadow: 50).Layers(SendStand);
        stand.Thing("No car", 0, -186).Layers(ButtonSendOff).Answers(Sounds.Tap.Metal);
        Piece button = stand.Thing("Send into the street", 0, -186).Layers(ButtonSend);
        Moment sent = button.Tapped().Wobbles().Sounds(Sounds.Bell.Bicycle).Does(door.Execute);
        ActionTransform shown = stand.Add<ActionTransform>();
        shown.target = button.Transform;
        shown.m_transform.doScale = true;
        shown.m_transform.Scale.origin = new Vector3(0.5f, 0.5f, 1);
        shown.property = new() { duration = 0.4f, inEase = EaseType.BackOut, outEase = EaseType.EaseOut };
        stand.When(shown.m_transform.ExecuteStarted ??= new()).Shows(button);
        stand.When(shown.m_transform.RevertEnded ??= new()).Hides(button.Hidden());
        shown.m_transform.ExecuteStarted.WireSet(() => platform.Solid.IsEnabled, false); // tools would lie before the car's wheels
        shown.m_transform.RevertEnded.WireSet(() => platform.Solid.IsEnabled, true);

        CarServiceSendToStreet way = gate.Add<CarServiceSendToStreet>();
        way.garageDoorAnimator = door;
        way.sendToStreetButtonAnimator = shown;
        way.sendVehicleToStreetClickable = sent.Owner.Clickable;
    }

    /// <summary>Adds a button that a component answers when it is tapped; small children press it for long.</summary>
    internal static Moment PressButton(this Piece owner, Picture up, Picture down, float x, float y)
    {
        Piece look = owner.Thing($"Look of {up.Value.Name}", x, y).Layers(up).TouchArea(0, 0, 90, 90);
        look.Answers(Sounds.Tap.Soft); // also while the button sleeps
        Piece button = owner.Thing(up.Value.Name, x, y).TouchArea(0, 0, 90, 90);
        return button.Pressed().CountsAsTap().Wobbles(look).Flashes(look.Put(down), 0.3f);
    }
}
