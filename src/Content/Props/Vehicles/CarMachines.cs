using static Content.Pictures.Garage;

namespace Content.Vehicles;

/// <summary>
/// The machines round the platform of a garage. A polisher, a mixer for paint and a blower each have a start button, and only one of them
/// works at a time. A robot hangs above the car, and scans and sprays it. A pump and a charger have a hose and a plug to carry to the car.
/// </summary>
/// <remarks>
/// The machines show what they do, and wash and colour the car. <see cref="CarService"/> knows the car and its damage, and starts the
/// robot.
/// </remarks>
internal static class CarMachines
{
    /// <summary>What the robot and the polisher do. <see cref="CarService"/> plays these clips by their names.</summary>
    private static readonly Asset<AnimatorController> _moves = new("Animations/Car machines", () =>
    {
        // The moving parts, by their paths below the machines.
        const string ROBOT = "Robot";
        const string BEAM = "Robot/Beam";
        const string SPRAY = "Robot/Spray";
        const string ARM = "Polisher/Arm";
        const string BRUSH = "Polisher/Arm/Brush";

        // Where the robot is, in units to the right of the platform's middle.
        const float HOME = 0.3f;
        const float FRONT = 2.2f; // over one end of the car
        const float REAR = -2.2f; // over the other end

        const float ARM_UP = 74; // degrees: the polisher's arm at rest
        const float BRUSH_TURNS = -8 * 360; // degrees, while the polisher works
        const float END = CarService.MACHINE_SECONDS;

        // Each key of a clip is a time in seconds, and what the part does then: its x, its angle, or whether it is shown.
        var controller = new AnimatorController();
        AnimatorState rest = controller.AddState(new AnimationClip(CarService.RESTING)
            .X(ROBOT, (0, HOME)).Active(BEAM, (0, false)).Active(SPRAY, (0, false))
            .Angle(ARM, (0, ARM_UP)).Angle(BRUSH, (0, 0)));
        AddWork(new AnimationClip(CarService.SCANNING)
            .X(ROBOT, (0, HOME), (0.5f, FRONT), (1.8f, REAR), (2.4f, HOME))
            .Active(BEAM, (0, true), (2.3f, false)).Active(SPRAY, (0, false)));
        AddWork(new AnimationClip(CarService.POLISHING)
            .Angle(ARM, (0, ARM_UP), (0.6f, 40), (1.6f, 8), (2.6f, 46), (3.6f, 4), (4.6f, 40), (5.4f, 12), (END, ARM_UP))
            .Angle(BRUSH, (0, 0), (END, BRUSH_TURNS)).Active(BEAM, (0, false)).Active(SPRAY, (0, false)));
        AddWork(new AnimationClip(CarService.MIXING)
            .X(ROBOT, (0, HOME), (0.6f, FRONT), (2.2f, REAR), (3.8f, FRONT), (5.4f, REAR), (END, HOME))
            .Active(SPRAY, (0, false), (0.5f, true), (5.5f, false)).Active(BEAM, (0, false)));
        return controller;

        void AddWork(AnimationClip clip) => controller.AddState(clip).LeadsTo(rest).AtEnd();
    });

    /// <summary>Adds all machines, and gives the car service what it needs to know of them.</summary>
    /// <param name="x">The middle of the platform.</param>
    public static void AddMachines(this CarService service, Stage room, float x)
    {
        Piece machines = room.AddFurniture("Car machines", x, 0).DrawnAsIfAtY(600); // in front of the car, which is behind all that stands
        service.carAnimator = machines.Add<Animator>();
        service.carAnimator.Controller = _moves;
        Piece spray = machines.AddRobot();
        service.carWipeShineEntity = Puff.Sparkles.AddTo(machines.AddGroup("Shine", 0, 420));
        service.carWipeShineEntity.loop = false;
        service.carWipeShineEntity.shapeRadius = 2; // units: as wide as a car

        Switch working = room.AddGroup("Working machines").AddSwitch(); // on while any of the machines works
        working.TurnsOffAfter(CarService.MACHINE_SECONDS);
        Piece carArea = room.AddGroup("Treated", x, 450); // where a car on the platform can be washed and painted
        service.maincontrolButtons =
        [
            machines.AddPolisher(working, carArea, -360, 624),
            room.AddMixer(working, carArea, spray, x + 1020, 574),
            room.AddBlower(working, x + 380, 574),
        ];
        room.AddPump(x + 560, 574);
        service.chargerSequenceGameObjectActivator = room.AddCharger(x + 1200, 574);
    }

    /// <summary>Adds the robot, which shuts its eye at a touch.</summary>
    /// <returns>The picture of the paint that the robot sprays, which takes the colour of the mixture.</returns>
    private static Piece AddRobot(this Piece machines)
    {
        Piece robot = machines.AddGroup("Robot", 30, 30).Layers(ScanRobot);
        robot.AddGroup("Beam", 0, 160).Layers(ScanBeam).Glowing().Hidden().IgnoredByFingers();
        Piece nozzle = robot.AddGroup("Spray", 0, 165).Turned(-90).Scaled(2.2f).Hidden().IgnoredByFingers();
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
        Piece polisher = machines.AddGroup("Polisher", x, y).CastsShadow(radiusX: 74, radiusY: 8);
        polisher.AddGroup("Body").Layers(PolisherBody).WobblesWhenPressed(Sounds.Tap.Metal);
        Piece arm = polisher.AddGroup("Arm", 20, -84).Turned(-74).Layers(PolisherArm);
        arm.AddGroup("Brush", 152).Layers(PolisherBrush);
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
        blower.Scaled(-1, 1); // mirrored, to blow left at the car
        Switch blowing = blower.AddSwitch().Loops(Sounds.House.HairDryer, volume: 0.6f).Spins(fan, secondsPerTurn: 0.4f)
            .Shows(air).Animates(air, secondsEach: 0.15f, Air1, Air2);
        blowing.TurnsOffAfter(CarService.MACHINE_SECONDS);
        Moment start = blower.AddStartButton(CarService.BLOWER, working, (ButtonBlow, ButtonBlowPressed, ButtonBlowOff), 0, -104);
        return start.TurnsOn(blowing).Owner.Clickable;
    }

    /// <summary>Adds the pump, with a nozzle that can be carried to a flat tyre.</summary>
    private static void AddPump(this Stage room, float x, float y)
    {
        Piece pump = room.AddGroup("Pump", x, y).CastsShadow(radiusX: 70, radiusY: 7);
        Piece piston = pump.Put(PumpPiston, 0, -216);
        pump.Layers(PumpBody);
        Piece needle = pump.Put(PumpNeedle, 0, -104).Turned(-120);
        pump.Put(PumpHose, 80, -56);
        pump.TouchArea(0, -150, width: 130, height: 290).Pressed().Hops(piston, height: -34).Swings(needle, degrees: 90)
            .Sounds(Sounds.Garage.Pump).Puffs(Puff.Steam, 210, -40);
        Holder hoseEnd = new Holder(pump.AddGroup("Hose's end", 214, -4), Board.Box(0, 0, width: 90, height: 90), CarCare.NozzleTag)
            .ReceivesWithSound(Sounds.Handling.Snap);
        hoseEnd.AddToy(Toy.FromPicture(PumpNozzle, Stuff.Metal).SoundsWhenTapped(Sounds.Garage.Pump).FitsInto(CarCare.NozzleTag));
    }

    /// <summary>
    /// Adds the charger, with a plug that can be carried to an engine. Its lights flicker while the plug is away from the charger.
    /// </summary>
    /// <returns>The action that hides the lights, and shows them on a revert.</returns>
    private static ActionGameObjectActivator AddCharger(this Stage room, float x, float y)
    {
        Piece charger = room.AddGroup("Charger", x, y).CastsShadow(radiusX: 50, radiusY: 6).Layers(Charger)
            .WobblesWhenPressed(Sounds.Tap.Metal);
        Piece levels = charger.AddGroup("Levels", 0, -82);
        Piece level = levels.Put(ChargerLevel1).Glowing();
        levels.Always().Animates(level, secondsEach: 0.4f, ChargerLevel1, ChargerLevel2, ChargerLevel3, ChargerLevel4);
        ActionGameObjectActivator lights = charger.Add<ActionGameObjectActivator>();
        lights.target = levels.Hidden().Transform;
        lights.isOn = true; // the action has hidden the lights already

        Holder plugPlace = new Holder(charger.AddGroup("Plug's place", 110, -4), Board.Box(0, 0, width: 90, height: 90), CarCare.PlugTag)
            .ReceivesWithSound(Sounds.Handling.Snap);
        plugPlace.AddToy(Toy.FromPicture(ChargerPlug, Stuff.Plastic).SoundsWhenTapped(Sounds.Toy.Robot).FitsInto(CarCare.PlugTag));
        plugPlace.ThingLeft.Does(lights.Revert).Sounds(Sounds.Garage.PlugTaken);
        plugPlace.Received.Does(lights.Execute);
        return lights;
    }

    /// <summary>Adds the start button of a machine. While any of the machines works, it is grey and does nothing.</summary>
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

    /// <summary>Washes the dirt off any car in this area while the switch is on.</summary>
    private static void IsWashedDuring(this Piece carArea, Switch washing)
    {
        Piece water = carArea.AddGroup("Water");
        TriggerEvents sensor = water.SensesCars();
        sensor.AddVisitors().AreSprayed(by: water);
        washing.Shows(water).TurnedOff.Does(sensor.Clear);
    }

    /// <summary>Adds a sensor that notices cars in a box as large as a car.</summary>
    internal static TriggerEvents SensesCars(this Piece area) => area.AddSensor(widthInUnits: 4.6f, heightInUnits: 3.4f, LayerTable.ZONE);
}
