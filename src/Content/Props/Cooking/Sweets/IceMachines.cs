using static Content.Pictures.CastleKitchen;

namespace Content.Cooking;

/// <summary>
/// Two machines that fill a cone with the flavour in their window: one with soft ice, while a penguin drops scoops. Cones stand
/// between them.
/// </summary>
public static class IceMachines
{
    private const string SOFT = "Soft ice machine";
    private const string PENGUIN = "Penguin";
    private const string FLAVOUR = "/Flavour";
    private const string CONE = "/Cone";
    private const string BACK = "/Back";
    private const string ON = "/On";
    private const string MAKE = "/Make";
    private const string RUNS = "/Runs";
    private const float RUNS_FOR = 1.2f; // seconds

    private static readonly Puff _ice = new("Running ice", new(IceStream)
    {
        Count = 1,
        Size = 0.44f,
        Speed = 1.2f,
        Seconds = 0.35f,
        Fan = 0,
        Sizes = [(0, 1), (1, 1)],
    });

    private static readonly (Picture Icon, int Color)[] _flavours =
    [
        (FlavourStrawberry, 0xff9fb4), (FlavourVanilla, 0xfff0c0), (FlavourMint, 0xa9e8cb), (FlavourBlueberry, 0xb3a9f2),
        (FlavourChocolate, 0xb07a5c), (FlavourOrange, 0xffc07a),
    ];

    private static readonly Fitting _softIce = Fitting.Of<CorvelleThreeIceMachine>(SOFT, (machine, props) =>
            Works(machine, props, SOFT, () => { }, machine.SetupIcecream));
    private static readonly Fitting _scoops = Fitting.Of<CorvelleThreeIceCreamMachinev2>(PENGUIN, (machine, props) =>
        {
            machine.simpleSpawner = props.Find<SimpleSpawner>(PENGUIN);
            machine.actionSpriteTinter = props.Find<ActionSpriteTint>(PENGUIN);
            Works(machine, props, PENGUIN, machine.DisableBoxCollider, machine.SetupIcecream);
        });

    public static void AddSoftIceMachine(this Stage room, float x, float y) =>
        room.AddIceMachine(SOFT, IceMachine, FlavourMint, x, y, Sounds.CastleKitchen.SoftIce).Take(IceCones.New());

    public static void AddPenguinMachine(this Stage room, float x, float y)
    {
        Holder cone = room.AddIceMachine(PENGUIN, ScoopMachine, FlavourBlueberry, x, y, Sounds.CastleKitchen.Scoop);
        cone.Take(IceCones.New());
        Piece machine = Piece.Of(cone.Transform.Parent!.GameObject);
        machine.Thing("Face", 0, -380).TouchArea(0, 0, 150, 120).Pressed().Wobbles(machine)
            .Sounds(Sounds.Animal.Duck).Puffs(Puff.Hearts, 0, -40);
        machine.AddMouth(0, -344, width: 130, height: 80).WithoutPreview().Entered.Wobbles(machine);

        SimpleSpawner maker = machine.Add<SimpleSpawner>();
        maker.item = IceCones.Scoop;
        maker.spawnTransform = machine.Thing("Beak", 0, -130).Transform;
        maker.spawnTimeLimit = 0;
        maker.onlySpawnInEmptyTransforms = false;
        maker.doNotDestroy = true;
        maker.beginFallAfter = false;
        machine.Dye(0).tint.mode = ActionModuleSpriteTint.Mode.ColorOnly;
    }

    /// <summary>Three cones in a stand, and always new ones.</summary>
    public static void AddConeStand(this Stage room, float x, float y)
    {
        Piece stand = room.Stand("Cone stand", x, y, shadow: 92).Layers(ConeStand);
        stand.Answers(Sounds.Tap.Wood);
        foreach (float place in new float[] { -58, 0, 58 }) stand.Refills(place, -8, IceCones.Cone);
    }

    /// <returns>Its place for a cone.</returns>
    private static Holder AddIceMachine(this Stage room, string name, Picture look, Picture flavour, float x, float y, SoundAsset sound)
    {
        Piece machine = room.Stand(name, x, y, shadow: 116).Marked(name);
        machine.Put(look).Answers(Sounds.Tap.Metal).WearsThings(); // the penguin does
        machine.Put(flavour, 0, -248).Marked(name + FLAVOUR);
        Switch running = machine.Switch();
        Fittings.Mark(running.State, name + RUNS);
        Piece ice = machine.Thing("Ice", 0, -146).Turned(180);
        _ice.StreamFrom(ice, perSecond: 9).autoPlay = true;
        running.Shows(ice).Lasts(RUNS_FOR);
        running.TurnedOn.Sounds(sound).Wobbles();
        machine.BeforeSave().TurnsOff(running);

        machine.Put(ConeHolder, 0, -46);
        Holder cone = machine.Spot(0, -52, IceCones.Place).Swapping().Sounding(Sounds.Tap.Plop);
        cone.Marked(name + CONE); // one that is pushed out falls past the button, not onto it
        running.Button(FlavourLeft, FlavourLeftPressed, -56, -248).Sounds(Sounds.Switch.Button).Owner.Marked(name + BACK);
        running.Button(FlavourRight, FlavourRightPressed, 56, -248).Sounds(Sounds.Switch.Button).Owner.Marked(name + ON);
        running.Button(IceMakeButton, IceMakeButtonPressed, 70, -20).Owner.Marked(name + MAKE);
        return cone;
    }

    private static void Works(FlavourMachine machine, Fittings props, string name, Action begin, Action end)
    {
        machine.iconSpriteRenderer = props.Find<SpriteRenderer>(name + FLAVOUR);
        machine.coneSocket = props.Find<Socket>(name + CONE);
        machine.iconColors =
            [.. _flavours.Select(it => new FlavourMachine.IconColor { iconSprite = it.Icon, icecreamColor = Color.Hex(it.Color) })];
        ActionGameObjectActivator running = props.Find<ActionGameObjectActivator>(name + RUNS);
        props.Find<Clickable>(name + BACK).onPointerDown += _ => machine.ChangeIconLeft();
        props.Find<Clickable>(name + ON).onPointerDown += _ => machine.ChangeIconRight();
        props.Find<Clickable>(name + MAKE).onPointerDown += _ =>
        {
            begin();
            machine.SetParticleColor();
            running.Execute();
        };
        running.RevertStart += () =>
        {
            if (running.isOn) end(); // a save in mid-run has ended it already
        };
    }
}
