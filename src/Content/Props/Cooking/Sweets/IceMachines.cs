using static Content.Pictures.CastleKitchen;

namespace Content.Cooking;

/// <summary>
/// The ice machines of the castle's kitchen, and a stand with cones for them. One fills a cone with soft ice, the other is a penguin that
/// drops a scoop. Each has a window that shows the chosen flavour.
/// </summary>
public static class IceMachines
{
    // The names by which the machines are found at each visit. The name of a part is that of its machine, followed by one of the endings.
    // Saved rooms contain these names, so they can't be changed.
    private const string SOFT_ICE = "Soft ice machine";
    private const string PENGUIN = "Penguin";
    private const string WINDOW = "/Flavour";
    private const string CONE = "/Cone";
    private const string LEFT_ARROW = "/Back";
    private const string RIGHT_ARROW = "/On";
    private const string START_BUTTON = "/Make";
    private const string RUNNING = "/Runs";

    private const float RUNNING_SECONDS = 1.2f;
    private const float FLAVOUR_Y = -248; // pixels from the machine's foot: the middle of the window and its arrows

    private static readonly Puff _ice = new("Running ice", new(IceStream)
    {
        Count = 1,
        Size = 0.44f,
        Speed = 1.2f,
        Seconds = 0.35f,
        SpreadDegrees = 0,
        Sizes = [(0, 1), (1, 1)],
    });

    private static readonly (Picture Icon, int Color)[] _flavours =
    [
        (FlavourStrawberry, 0xff9fb4), (FlavourVanilla, 0xfff0c0), (FlavourMint, 0xa9e8cb), (FlavourBlueberry, 0xb3a9f2),
        (FlavourChocolate, 0xb07a5c), (FlavourOrange, 0xffc07a),
    ];

    // Nothing reads these two fields. Declaring them makes the machines work at each visit.
    private static readonly Fitting _softIce = Fitting.AtEachVisit<CorvelleThreeIceMachine>(SOFT_ICE, (machine, props) =>
    {
        SetUp(machine, props, SOFT_ICE, whenStarted: null, fillCone: machine.SetupIcecream);
    });
    private static readonly Fitting _scoops = Fitting.AtEachVisit<CorvelleThreeIceCreamMachinev2>(PENGUIN, (machine, props) =>
    {
        machine.simpleSpawner = props.Find<SimpleSpawner>(PENGUIN);
        machine.actionSpriteTinter = props.Find<ActionSpriteTint>(PENGUIN);

        // The cone can't be taken until the scoop is in it.
        SetUp(machine, props, PENGUIN, whenStarted: machine.DisableBoxCollider, fillCone: machine.SetupIcecream);
    });

    public static void AddSoftIceMachine(this Stage room, float x, float y) =>
        room.AddIceMachine(SOFT_ICE, IceMachine, FlavourMint, x, y, Sounds.CastleKitchen.SoftIce).Cone.AddToy(IceCones.NewCone());

    public static void AddPenguinMachine(this Stage room, float x, float y)
    {
        (Piece machine, Holder cone) = room.AddIceMachine(PENGUIN, ScoopMachine, FlavourBlueberry, x, y, Sounds.CastleKitchen.Scoop);
        cone.AddToy(IceCones.NewCone());
        machine.AddGroup("Face", 0, -380).TouchArea(0, 0, width: 150, height: 120).Pressed().Wobbles(machine)
            .Sounds(Sounds.Animal.Duck).Puffs(Puff.Hearts, 0, -40);
        machine.AddMouth(0, -344, width: 130, height: 80).WithoutPreview().HeldOver.Wobbles(machine);

        SimpleSpawner maker = machine.Add<SimpleSpawner>();
        maker.item = IceCones.Scoop;
        maker.MakesProductsAt(machine.AddGroup("Beak", 0, -130).Transform);
        maker.onlySpawnInEmptyTransforms = false;
        maker.doNotDestroy = true; // a scoop stays until somebody eats it
        machine.AddIceTint(); // for the scoops
    }

    /// <summary>Adds a stand with three cones. Each cone that is taken is soon replaced.</summary>
    public static void AddConeStand(this Stage room, float x, float y)
    {
        Piece stand = room.AddFurniture("Cone stand", x, y, shadowRadius: 92).Layers(ConeStand);
        stand.WobblesWhenPressed(Sounds.Tap.Wood);
        foreach (float coneX in new float[] { -58, 0, 58 }) stand.AddRefillingSpot(coneX, -8, IceCones.Cone);
    }

    /// <summary>Adds all that both machines have: a window with two arrows, a start button, running ice and a place for a cone.</summary>
    /// <returns>The machine, and its place for a cone.</returns>
    private static (Piece Machine, Holder Cone) AddIceMachine(
        this Stage room, string name, Picture look, Picture firstFlavour, float x, float y, SoundAsset sound)
    {
        Piece machine = room.AddFurniture(name, x, y, shadowRadius: 116).FindableAs(name);
        machine.Put(look).WobblesWhenPressed(Sounds.Tap.Metal).AddHeadwearHolders(); // adds none to a machine without a head
        machine.Put(firstFlavour, 0, FLAVOUR_Y).FindableAs(name + WINDOW);
        Switch running = machine.AddSwitch();
        FindableObjects.MakeFindable(running.State, name + RUNNING);

        // The machine gives the colour of the flavour to its first particles. So this stream has to be added before all others.
        Piece ice = machine.AddGroup("Ice", 0, -146).Turned(180);
        _ice.StreamFrom(ice, perSecond: 9).autoPlay = true;
        running.Shows(ice).TurnsOffAfter(RUNNING_SECONDS);
        running.TurnedOn.Sounds(sound).Wobbles();
        machine.BeforeSave().TurnsOff(running);

        machine.Put(ConeHolder, 0, -46);
        Holder cone = machine.AddSpot(0, -52, IceCones.PlaceTag).DropsOldestWhenFull().ReceivesWithSound(Sounds.Tap.Plop);
        cone.FindableAs(name + CONE);

        // The arrows only choose the flavour. They belong to the switch because they take no touches while the machine runs.
        running.AddButton(FlavourLeft, FlavourLeftPressed, -56, FLAVOUR_Y)
            .Sounds(Sounds.Switch.Button).Owner.FindableAs(name + LEFT_ARROW);
        running.AddButton(FlavourRight, FlavourRightPressed, 56, FLAVOUR_Y)
            .Sounds(Sounds.Switch.Button).Owner.FindableAs(name + RIGHT_ARROW);

        // The button is beside the cone, so that a cone which is pushed out does not fall onto it.
        running.AddButton(IceMakeButton, IceMakeButtonPressed, 70, -20).Owner.FindableAs(name + START_BUTTON);
        return (machine, cone);
    }

    /// <summary>Tells a machine its parts and flavours, and lets its buttons work.</summary>
    /// <param name="name">The name of the machine, with which the names of its parts begin.</param>
    /// <param name="whenStarted">Called when the start button is pressed.</param>
    /// <param name="fillCone">Called when the machine has run.</param>
    private static void SetUp(FlavourMachine machine, FindableObjects props, string name, Action? whenStarted, Action fillCone)
    {
        machine.iconSpriteRenderer = props.Find<SpriteRenderer>(name + WINDOW);
        machine.coneSocket = props.Find<Socket>(name + CONE);
        machine.iconColors =
            [.. _flavours.Select(it => new FlavourMachine.IconColor { iconSprite = it.Icon, icecreamColor = Color.Hex(it.Color) })];
        ActionGameObjectActivator running = props.Find<ActionGameObjectActivator>(name + RUNNING);
        props.Find<Clickable>(name + LEFT_ARROW).onPointerDown += _ => machine.ChangeIconLeft();
        props.Find<Clickable>(name + RIGHT_ARROW).onPointerDown += _ => machine.ChangeIconRight();
        props.Find<Clickable>(name + START_BUTTON).onPointerDown += _ =>
        {
            whenStarted?.Invoke();
            machine.SetParticleColor();
            running.Execute();
        };
        running.RevertStart += () =>
        {
            // The run may end twice: before a save, and when its time is up. The cone is filled only once.
            if (running.isOn) fillCone();
        };
    }
}
