using static Content.Pictures.Garage;

namespace Content.Vehicles;

/// <summary>
/// The machines round the platform of a garage. A polisher, a <see cref="PaintMixers">mixer for paint</see> and a blower each have a start
/// button, and only one of them works at a time. A robot hangs above the car, and scans and sprays it.
/// </summary>
/// <remarks>
/// The machines show what they do, and wash and colour the car. <see cref="CarService"/> knows the car and its damage, and starts the
/// robot.
/// </remarks>
internal static class CarMachines
{
    // The names of the parts that move. The animations find each by its path below the machines, such as "Robot/Beam".
    private const string ROBOT = "Robot";
    private const string BEAM = "Beam";
    private const string SPRAY = "Spray";
    private const string POLISHER = "Polisher";
    private const string ARM = "Arm";
    private const string BRUSH = "Brush";

    private const float ROBOT_X = 30; // pixels to the right of the platform's middle: where the robot waits
    private const float ARM_ANGLE = 74; // degrees counter-clockwise: how the polisher's arm is turned at rest
    private const float MACHINE_Y = 574; // pixels from the top of the room: the foot of the machines on the right

    /// <summary>What the robot and the polisher do. <see cref="CarService"/> plays these clips by their names.</summary>
    private static readonly Asset<AnimatorController> _moves = new("Animations/Car machines", () =>
    {
        const string ROBOT_BEAM = $"{ROBOT}/{BEAM}";
        const string ROBOT_SPRAY = $"{ROBOT}/{SPRAY}";
        const string POLISHER_ARM = $"{POLISHER}/{ARM}";
        const string POLISHER_BRUSH = $"{POLISHER}/{ARM}/{BRUSH}";

        // Where the robot is, in units to the right of the platform's middle.
        float home = Board.Units(ROBOT_X);
        const float FRONT = 2.2f; // over one end of the car
        const float REAR = -2.2f; // over the other end

        const float BRUSH_TURNS = -8 * 360; // degrees, while the polisher works
        const float END = CarService.MACHINE_SECONDS; // all other times in the clips must come before this

        // Each key of a clip is a time in seconds, and what the part does then: its x, its angle, or whether it is shown.
        var controller = new AnimatorController();
        AnimatorState rest = controller.AddState(new AnimationClip(CarService.RESTING)
            .X(ROBOT, (0, home)).Active(ROBOT_BEAM, (0, false)).Active(ROBOT_SPRAY, (0, false))
            .Angle(POLISHER_ARM, (0, ARM_ANGLE)).Angle(POLISHER_BRUSH, (0, 0)));
        AddWork(new AnimationClip(CarService.SCANNING)
            .X(ROBOT, (0, home), (0.5f, FRONT), (1.8f, REAR), (2.4f, home))
            .Active(ROBOT_BEAM, (0, true), (2.3f, false)).Active(ROBOT_SPRAY, (0, false)));
        AddWork(new AnimationClip(CarService.POLISHING)
            .Angle(POLISHER_ARM,
                (0, ARM_ANGLE), (0.6f, 40), (1.6f, 8), (2.6f, 46), (3.6f, 4), (4.6f, 40), (5.4f, 12), (END, ARM_ANGLE))
            .Angle(POLISHER_BRUSH, (0, 0), (END, BRUSH_TURNS)).Active(ROBOT_BEAM, (0, false)).Active(ROBOT_SPRAY, (0, false)));
        AddWork(new AnimationClip(CarService.MIXING)
            .X(ROBOT, (0, home), (0.6f, FRONT), (2.2f, REAR), (3.8f, FRONT), (5.4f, REAR), (END, home))
            .Active(ROBOT_SPRAY, (0, false), (0.5f, true), (5.5f, false)).Active(ROBOT_BEAM, (0, false)));
        return controller;

        // Adds a clip after which the machines come to rest.
        void AddWork(AnimationClip clip) => controller.AddState(clip).LeadsTo(rest).AtEnd();
    });

    /// <summary>Adds all machines, the pump and the charger, and gives the car service what it needs to know of them.</summary>
    /// <param name="x">The middle of the platform.</param>
    public static void AddMachines(this CarService service, Stage room, float x)
    {
        // What the animator moves must be below one piece. That hangs at the top of the room, over the middle of the platform.
        Piece machines = room.AddFurniture("Car machines", x, 0).DrawnAsIfAtY(CarServices.IN_FRONT_OF_CARS_Y);
        service.carAnimator = machines.Add<Animator>();
        service.carAnimator.Controller = _moves;
        Piece spray = machines.AddRobot();
        ParticleSystemEntity shine = Puff.Sparkles.AddTo(machines.AddGroup("Shine", 0, 420)); // of a polished car
        shine.loop = false;
        shine.shapeRadius = 2; // units: as wide as a car
        service.carWipeShineEntity = shine;

        Switch working = room.AddGroup("Working machines").AddSwitch(); // on while any of the machines works
        working.TurnsOffAfter(CarService.MACHINE_SECONDS);
        Piece carArea = room.AddGroup("Treated", x, 450); // where a car on the platform can be washed and painted
        service.maincontrolButtons =
        [
            machines.AddPolisher(working, carArea, -360, 624), // to the left of the platform
            room.AddMixer(working, carArea, spray, x + 1020, MACHINE_Y),
            room.AddBlower(working, x + 380, MACHINE_Y),
        ];
        room.AddPump(x + 560, MACHINE_Y);
        service.chargerSequenceGameObjectActivator = room.AddCharger(x + 1200, MACHINE_Y);
    }

    /// <summary>Adds the robot, which shuts its eye at a touch.</summary>
    /// <returns>The picture of the paint that the robot sprays, which takes the colour of the mixture.</returns>
    private static Piece AddRobot(this Piece machines)
    {
        Piece robot = machines.AddGroup(ROBOT, ROBOT_X, 30).Layers(ScanRobot);
        robot.AddGroup(BEAM, 0, 160).Layers(ScanBeam).Glowing().Hidden().IgnoredByFingers();
        Piece nozzle = robot.AddGroup(SPRAY, 0, 165).Turned(-90).Scaled(2.2f).Hidden().IgnoredByFingers();
        Piece spray = nozzle.Put(Spray1);
        nozzle.Always().Animates(spray, secondsEach: 0.12f, Spray1, Spray2);
        Piece eye = robot.Put(ScanEye, 0, 99);
        Piece closedEye = robot.Put(ScanEyeClosed, 0, 99);
        robot.TouchArea(0, 100, width: 170, height: 120)
            .Pressed().ShowsBriefly(closedEye, seconds: 0.5f).Wobbles(eye).Sounds(Sounds.Toy.Robot);
        return spray;
    }

    /// <summary>Adds the polisher, which washes the car.</summary>
    /// <returns>The button that starts the polisher.</returns>
    private static Clickable AddPolisher(this Piece machines, Switch working, Piece carArea, float x, float y)
    {
        Piece polisher = machines.AddGroup(POLISHER, x, y).CastsShadow(radiusX: 74, radiusY: 8);
        polisher.AddGroup("Body").Layers(PolisherBody).WobblesWhenPressed(Sounds.Tap.Metal);
        Piece arm = polisher.AddGroup(ARM, 20, -84).Turned(-ARM_ANGLE).Layers(PolisherArm); // Turned counts clockwise
        arm.AddGroup(BRUSH, 152).Layers(PolisherBrush);
        Moment start = polisher.AddStartButton(
            CarService.POLISHER, working, (ButtonPolish, ButtonPolishPressed, ButtonPolishOff), 0, -46);
        Switch polishing = polisher.AddSwitch().Loops(Sounds.Garage.Polish);
        polishing.TurnsOffAfter(CarService.MACHINE_SECONDS);
        carArea.IsWashedDuring(polishing);
        return start.TurnsOn(polishing).Owner.Clickable;
    }

    /// <summary>Adds the blower, which blows air at the car.</summary>
    /// <returns>The button that starts the blower.</returns>
    private static Clickable AddBlower(this Stage room, Switch working, float x, float y)
    {
        Piece blower = room.AddGroup("Blower", x, y).CastsShadow(radiusX: 54, radiusY: 6).Layers(BlowerBody);
        Piece fan = blower.AddGroup("Fan", 0, -210).Layers(BlowerFan);
        Piece air = blower.Put(Air1, 84, -210).Scaled(1.6f).IgnoredByFingers();
        blower.Put(BlowerGrille, 0, -210);
        blower.Mirrored(); // to blow left, at the car
        Switch blowing = blower.AddSwitch().Loops(Sounds.House.HairDryer, volume: 0.6f).Spins(fan, secondsPerTurn: 0.4f)
            .Shows(air).Animates(air, secondsEach: 0.15f, Air1, Air2);
        blowing.TurnsOffAfter(CarService.MACHINE_SECONDS);
        Moment start = blower.AddStartButton(CarService.BLOWER, working, (ButtonBlow, ButtonBlowPressed, ButtonBlowOff), 0, -104);
        return start.TurnsOn(blowing).Owner.Clickable;
    }

    /// <summary>Washes the dirt off any car in this area while the switch is on.</summary>
    private static void IsWashedDuring(this Piece carArea, Switch washing)
    {
        Piece water = carArea.AddGroup("Water");
        TriggerEvents sensor = water.SensesCars();
        sensor.AddVisitors().AreSprayed(by: water);
        washing.Shows(water).TurnedOff.Does(sensor.Clear); // a car that stays there is new to the next wash, which washes it again
    }

    /// <summary>
    /// Adds the start button of a machine. While any of the machines works, the button is grey, and <see cref="CarService"/> has disabled
    /// it.
    /// </summary>
    /// <param name="name">The name by which <see cref="CarService"/> knows what the button starts.</param>
    /// <param name="working">Is on while any of the machines works.</param>
    /// <returns>The moment at which the button is pressed.</returns>
    internal static Moment AddStartButton(
        this Piece machine, string name, Switch working, (Picture Up, Picture Pressed, Picture Off) looks, float x, float y)
    {
        Moment press = machine.AddPressButton(looks.Up, looks.Pressed, x, y);
        press.Owner.Named(name);
        working.Shows(press.Owner.Put(looks.Off));
        return press.TurnsOn(working);
    }

    /// <summary>Adds a sensor that notices cars in a box as large as a car.</summary>
    internal static TriggerEvents SensesCars(this Piece area) => area.AddSensor(widthInUnits: 4.6f, heightInUnits: 3.4f, LayerTable.ZONE);
}
