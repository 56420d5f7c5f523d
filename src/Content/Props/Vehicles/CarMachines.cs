using static Content.Pictures.Garage;

namespace Content.Vehicles;

/// <summary>The machines round a garage's platform, and the robot above it.</summary>
internal static class CarMachines
{
    private const float WORKS_FOR = 6; // seconds

    private static readonly Color _red = Color.Hex(0xff6f66);
    private static readonly Color _yellow = Color.Hex(0xffd23f);
    private static readonly Color _blue = Color.Hex(0x4fb3f0);

    // By which of red, yellow and blue run together.
    private static readonly Color[] _mixtures =
    [
        Color.White, _red, _yellow, Color.Hex(0xffa24a), _blue, Color.Hex(0xa07fe8), Color.Hex(0x6fc95f), Color.Hex(0x9b6b4c),
    ];

    private static readonly Asset<AnimatorController> _moves = new("Animations/Car machines", () =>
    {
        const string ROBOT = "Robot";
        const string BEAM = "Robot/Beam";
        const string SPRAY = "Robot/Spray";
        const string ARM = "Polisher/Arm";
        const string BRUSH = "Polisher/Arm/Brush";

        var controller = new AnimatorController(); // the service plays its states by their names
        AnimatorState rest = controller.AddState(new AnimationClip("stop").X(ROBOT, (0, 0.3f)).Active(BEAM, (0, false))
            .Active(SPRAY, (0, false)).Angle(ARM, (0, 74)).Angle(BRUSH, (0, 0)));
        Add(new AnimationClip("Scan").X(ROBOT, (0, 0.3f), (0.5f, 2.2f), (1.8f, -2.2f), (2.4f, 0.3f))
            .Active(BEAM, (0, true), (2.3f, false)).Active(SPRAY, (0, false)));
        Add(new AnimationClip("Polish").Angle(ARM, (0, 74), (0.6f, 40), (1.6f, 8), (2.6f, 46), (3.6f, 4), (4.6f, 40), (5.4f, 12), (6, 74))
            .Angle(BRUSH, (0, 0), (6, -2880)).Active(BEAM, (0, false)).Active(SPRAY, (0, false)));
        Add(new AnimationClip("Mix").X(ROBOT, (0, 0.3f), (0.6f, 2.2f), (2.2f, -2.2f), (3.8f, 2.2f), (5.4f, -2.2f), (6, 0.3f))
            .Active(SPRAY, (0, false), (0.5f, true), (5.5f, false)).Active(BEAM, (0, false)));
        return controller;

        void Add(AnimationClip clip) => controller.AddState(clip).LeadsTo(rest).AtEnd();
    });

    /// <param name="x">The middle of the platform.</param>
    public static void AddMachines(this CarService works, Stage room, float x)
    {
        // In front of the car, which is behind all that stands.
        Piece over = room.Stand("Car machines", x, 0).AtDepth(600);
        works.carAnimator = over.Add<Animator>();
        works.carAnimator.Controller = _moves;
        Piece sprayed = over.AddRobot();
        works.carWipeShineEntity = Puff.Sparkles.AddTo(over.Thing("Shine", 0, 420));
        works.carWipeShineEntity.loop = false;
        works.carWipeShineEntity.shapeRadius = 2;

        Switch working = room.Thing("Working machines").Switch();
        working.Lasts(WORKS_FOR);
        Piece treated = room.Thing("Treated", x, 450);
        works.maincontrolButtons =
        [
            over.AddPolisher(working, treated, -360, 624), room.AddMixer(working, treated, sprayed, x + 1020, 574),
            room.AddBlower(working, x + 380, 574),
        ];
        room.AddPump(x + 560, 574);
        works.chargerSequenceGameObjectActivator = room.AddCharger(x + 1200, 574);
    }

    /// <returns>What it sprays.</returns>
    private static Piece AddRobot(this Piece over)
    {
        Piece robot = over.Thing("Robot", 30, 30).Layers(ScanRobot);
        robot.Thing("Beam", 0, 160).Layers(ScanBeam).Glowing().Hidden().Unmeasured();
        Piece spray = robot.Thing("Spray", 0, 165).Turned(-90).Scaled(2.2f).Hidden().Unmeasured();
        Piece mist = spray.Put(Spray1);
        spray.Always().Flickers(mist, 0.12f, Spray1, Spray2);
        Piece eye = robot.Put(ScanEye, 0, 99);
        Piece shut = robot.Put(ScanEyeClosed, 0, 99);
        robot.TouchArea(0, 100, 170, 120).Pressed().Flashes(shut, 0.5f).Wobbles(eye).Sounds(Sounds.Toy.Robot);
        return mist;
    }

    private static Clickable AddPolisher(this Piece over, Switch working, Piece treated, float x, float y)
    {
        Piece polisher = over.Thing("Polisher", x, y).Shadow(74, 8);
        polisher.Thing("Body").Layers(PolisherBody).Answers(Sounds.Tap.Metal);
        Piece arm = polisher.Thing("Arm", 20, -84).Turned(-74).Layers(PolisherArm);
        arm.Thing("Brush", 152).Layers(PolisherBrush);
        Moment start = polisher.MachineButton(CarService.POLISHER, working, (ButtonPolish, ButtonPolishPressed, ButtonPolishOff), 0, -46);
        Switch washing = polisher.Switch().Loops(Sounds.Garage.Polish);
        washing.Lasts(WORKS_FOR);
        treated.Washes(washing);
        return start.TurnsOn(washing).Owner.Clickable;
    }

    // Its three funnels turn their paint on and off.
    private static Clickable AddMixer(this Stage room, Switch working, Piece treated, Piece sprayed, float x, float y)
    {
        Piece mixer = room.Thing("Mixer", x, y).Shadow(106, 8).Layers(MixerBack);
        Piece mist = treated.Thing("Paint");
        DataHolderColor color = mist.Add<DataHolderColor>();
        color.values = [Color.White];
        Piece paint = mixer.Put(MixerPaint1);
        ActionSpriteTint running = paint.Lit().Dye(0.6f);
        ActionSpriteTint spraying = sprayed.Dye(0.1f);
        Piece paddle = mixer.Thing("Paddle", 0, -120).Layers(MixerPaddle);
        mixer.Thing("Front").Layers(MixerFront).TouchArea(0, -190, 160, 150).Pressed().Wobbles(mixer).Sounds(Sounds.Kitchen.Stir);

        Switch[] funnels =
        [
            .. (new float[] { -62, 0, 62 }).Select((funnelX, i) =>
            {
                Piece funnel = mixer.Thing($"Funnel {i}", funnelX, -316).TouchArea(i * 8 - 8, 0, i == 1 ? 60 : 76, 100);
                return funnel.Switch().FlippedBy(funnel);
            }),
        ];
        foreach (Switch funnel in funnels)
        {
            funnel.TurnedOn.Sounds(Sounds.Tap.Plop).Puffs(Puff.Bubbles, 0, 60);
            funnel.TurnedOff.Sounds(Sounds.Water.Drain);
        }
        foreach ((int mixture, Color shown) in _mixtures.Index())
        {
            // There while just these are on.
            Piece nest = mixer;
            foreach ((int i, Switch funnel) in funnels.Index())
            {
                nest = nest.Joint($"Mixture {mixture}.{i}");
                _ = (mixture >> i & 1) == 1 ? funnel.Shows(nest) : funnel.Hides(nest);
            }
            Color coat = shown.UnderGloss();
            nest.Add<MonoBehaviourEvents>().onEnable.WireCall(() => color.SetValue(coat, 0, add: false))
                .WireCall(() => running.SetExecuteColor(shown)).WireCall(() => spraying.SetExecuteColor(shown)).Wire(running.Execute);
        }

        Switch mixing = mixer.Switch().Loops(Sounds.Kitchen.Blender, 0.6f).Flickers(paint, 0.15f, MixerPaint1, MixerPaint2, MixerPaint3)
            .Sways(paddle, 16, 0.8f).Shows(mist);
        mixing.Lasts(WORKS_FOR);
        mixing.TurnedOn.Does(spraying.Execute);
        mixing.TurnedOff.Does(mist.PaintsCars().Clear, spraying.Revert);
        return mixer.MachineButton("mixButton", working, (ButtonMix, ButtonMixPressed, ButtonMixOff), -40, -54)
            .TurnsOn(mixing).Owner.Clickable;
    }

    private static TriggerEvents PaintsCars(this Piece mist)
    {
        ActionReaction spray = mist.Add<ActionReaction>();
        TriggerEvents sensor = mist.SensesCars();
        sensor.AddVisitors().enterSendTarget!
            .WireCall(visitor => spray.SendReaction(visitor, CarCare.PAINT, strictKeyCheck: true, nthParent: 0));

        DynamicGetComponent coat = mist.Finder<DataHolderColor>();
        Transform source = mist.Transform;
        FrameworkEventTransform answered = new FrameworkEventTransform().Asks(
            coat, () => coat.Supplied<DataHolderColor>().TransferValue(source, 0, saveValue: false, saveToIndex: 0));
        spray.senders = [new() { key = CarCare.PAINT, events = answered }];
        return sensor;
    }

    private static Clickable AddBlower(this Stage room, Switch working, float x, float y)
    {
        Piece blower = room.Thing("Blower", x, y).Shadow(54, 6).Layers(BlowerBody);
        Piece fan = blower.Thing("Fan", 0, -210).Layers(BlowerFan);
        Piece air = blower.Put(Air1, 84, -210).Scaled(1.6f).Unmeasured();
        blower.Put(BlowerGrille, 0, -210);
        blower.Scaled(-1, 1); // it blows at the car
        Switch blowing = blower.Switch().Loops(Sounds.House.HairDryer, 0.6f).Spins(fan, 0.4f).Shows(air).Flickers(air, 0.15f, Air1, Air2);
        blowing.Lasts(WORKS_FOR);
        return blower.MachineButton(CarService.BLOWER, working, (ButtonBlow, ButtonBlowPressed, ButtonBlowOff), 0, -104)
            .TurnsOn(blowing).Owner.Clickable;
    }

    private static void AddPump(this Stage room, float x, float y)
    {
        Piece pump = room.Thing("Pump", x, y).Shadow(70, 7);
        Piece piston = pump.Put(PumpPiston, 0, -216);
        pump.Layers(PumpBody);
        Piece needle = pump.Put(PumpNeedle, 0, -104).Turned(-120);
        pump.Put(PumpHose, 80, -56);
        pump.TouchArea(0, -150, 130, 290).Pressed().Hops(piston, height: -34).Swings(needle, degrees: 90).Sounds(Sounds.Garage.Pump)
            .Puffs(Puff.Steam, 210, -40);
        Holder end = new Holder(pump.Thing("Hose's end", 214, -4), Board.Box(0, 0, 90, 90), CarCare.Valve).Sounding(Sounds.Handle.Snap);
        end.Take(Toy.Loose(PumpNozzle, Stuff.Metal).Says(Sounds.Garage.Pump).Tagged(CarCare.Valve));
    }

    /// <returns>What puts its lights out.</returns>
    private static ActionGameObjectActivator AddCharger(this Stage room, float x, float y)
    {
        Piece charger = room.Thing("Charger", x, y).Shadow(50, 6).Layers(Charger).Answers(Sounds.Tap.Metal);
        Piece level = charger.Thing("Levels", 0, -82);
        Piece light = level.Put(ChargerLevel1).Glowing();
        level.Always().Flickers(light, 0.4f, ChargerLevel1, ChargerLevel2, ChargerLevel3, ChargerLevel4);
        ActionGameObjectActivator lights = charger.Add<ActionGameObjectActivator>();
        lights.target = level.Hidden().Transform;
        lights.isOn = true;

        Holder plug = new Holder(charger.Thing("Plug's place", 110, -4), Board.Box(0, 0, 90, 90), CarCare.Power)
            .Sounding(Sounds.Handle.Snap);
        plug.Take(Toy.Loose(ChargerPlug, Stuff.Plastic).Says(Sounds.Toy.Robot).Tagged(CarCare.Power));
        plug.Emptied.Does(lights.Revert).Sounds(Sounds.Garage.Found);
        plug.Received.Does(lights.Execute);
        return lights;
    }

    /// <summary>It sleeps, and looks so, while any machine works.</summary>
    private static Moment MachineButton(
        this Piece machine, string name, Switch working, (Picture Up, Picture Pressed, Picture Off) looks, float x, float y)
    {
        Moment press = machine.PressButton(looks.Up, looks.Pressed, x, y);
        press.Owner.Named(name);
        working.Shows(press.Owner.Put(looks.Off));
        return press.TurnsOn(working);
    }

    // What is dirty there comes clean meanwhile.
    private static void Washes(this Piece treated, Switch washing)
    {
        Piece water = treated.Thing("Water");
        TriggerEvents sensor = water.SensesCars();
        sensor.AddVisitors().AreSprayed(by: water);
        washing.Shows(water).TurnedOff.Does(sensor.Clear);
    }

    private static TriggerEvents SensesCars(this Piece area) => area.Sensor(4.6f, 3.4f, LayerTable.ZONE);
}
