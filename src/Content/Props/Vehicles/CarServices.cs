using static Content.Pictures.Garage;

namespace Content.Vehicles;

/// <summary>
/// The workshop of a garage. Cars wait in a yard behind a window, and a scanner calls in the one that is seen there. A platform lifts the
/// car, a screen shows what is broken, and the car leaves through a gate to the street. The component <see cref="CarService"/> decides all
/// this, and the methods here and in the other files of the garage fill in its fields.
/// </summary>
public static class CarServices
{
    /// <summary>The y at which things are drawn in front of the car in the workshop. The car is behind whatever stands there.</summary>
    internal const float IN_FRONT_OF_CARS_Y = 600;

    /// <summary>The wheels that the child can put on a car.</summary>
    private static readonly Picture[] _wheels = [WheelPlain, WheelStar, WheelFlower, WheelHeart, WheelSun, WheelSwirl];

    /// <summary>Adds the workshop, in front of its <see cref="GarageYards">yard</see>.</summary>
    /// <param name="rowX">The middle of the window onto the yard.</param>
    /// <param name="x">The middle of the platform.</param>
    /// <param name="gateX">The right post of the gate.</param>
    public static void AddCarService(this Stage room, float rowX, float x, float gateX)
    {
        CarService service = room.AddGroup("Car service").Add<CarService>();
        service.DescribeCars();
        service.AddRow(room, rowX);
        service.handScanButton = room.AddHandScanner(rowX + 500, 612);
        service.AddScreen(room, x - 490, 624);
        Surface platform = service.AddPlatform(room, x, 590);
        service.AddWheelPicker(room, x + 470, 150);
        service.AddMachines(room, x);
        room.AddGate(gateX, buttonX: x + 860, platform);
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

        // The button itself has no pictures. It lies in front of its look, and takes the touches while it is enabled.
        Piece button = owner.AddGroup(up.Value.Name, x, y).TouchArea(0, 0, width: 90, height: 90);
        return button.Pressed().CountsAsTap().Wobbles(look).ShowsBriefly(look.Put(down), seconds: 0.3f);
    }

    /// <summary>Tells the workshop which cars there are, how to find their parts, and what can be wrong with them.</summary>
    private static void DescribeCars(this CarService service)
    {
        service.CarServiceSendToStreetCrossSceneReference = FindableObjects.ReferenceTo(GarageGates.GATE);
        service.wheelKeyTag = GarageCars.WheelKind.Value;
        service.issueGameObjectKeyTag = GarageCars.IssuesKind.Value;
        service.paintingCarKeyTag = GarageCars.PaintKind.Value;
        service.dirtySpotCarKeyTag = GarageCars.DirtKind.Value;
        service.pumpSocketTag = CarCare.PlugSocketTag.Value;
        service.maxNumberOfIssues = GarageCars.IssuePictures.Length;
        service.numberOfCars = GarageCars.All.Length;
        service.carsShareableTags = [.. GarageCars.All.Select(car => car.Tag.Value)];
        service.carWasCalled = true; // as if a child had called a car already: the first visit begins with that car on the platform
        service.wheelSprites = [.. _wheels.Select(wheel => wheel.Value)];
        service.spriteIssues = [.. GarageCars.IssuePictures.Select(issue => issue.Value)];
        service.doneCarSprite = IssueDone;
    }

    /// <summary>Adds the scanner, whose trigger calls in the car that is seen through the window.</summary>
    /// <returns>The trigger.</returns>
    private static Clickable AddHandScanner(this Stage room, float x, float y)
    {
        Piece post = room.AddGroup("Hand scanner", x, y).CastsShadow(radiusX: 50, radiusY: 6);
        Piece beam = post.Put(HandScannerBeam, -82, -214).Glowing().IgnoredByFingers();
        Piece scanner = post.Put(HandScanner, -20, -180);
        post.Layers(HandScannerPost);

        // While a car is on its way, the trigger in front is disabled, and the stand behind it answers touches.
        Piece stand = post.AddGroup("Stand").TouchArea(-10, -120, width: 130, height: 240);
        stand.Pressed().Wobbles(scanner).Sounds(Sounds.Tap.Jiggle);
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
        ActionSpriteAnimator issues = screen.AddAnimatedPicture(secondsEach: 1.2f, GarageCars.IssuePictures);
        issues.Transform.LocalXY = Board.Offset(0, SCREEN_Y);
        Piece.Wrap(issues.GameObject).Glowing();

        // The screen shows one picture after another from the first visit on.
        issues.endBehaviour = ActionBaseAnimator.AnimCompleteActions.Loop;
        issues.lastCommand = ActionBaseAnimator.LastCommand.Execute;
        service.screenIssuesAnimation = issues;
        service.scanButton = screen.AddPressButton(ButtonScan, ButtonScanPressed, 0, SCREEN_Y + 148)
            .Sounds(Sounds.Garage.Scan).Owner.Clickable;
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
}
