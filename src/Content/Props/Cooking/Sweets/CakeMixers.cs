using static Content.Pictures.CastleKitchen;

namespace Content.Cooking;

/// <summary>
/// A mixer as tall as a grown-up. What every cake needs goes into its funnel, where a lamp goes on for each, and what makes a
/// cake special goes below its glass dome, where a strawberry waits already. Whatever is let go over the bowl finds its way by itself.
/// </summary>
public static class CakeMixers
{
    private const string DOOR = "Cake mixer/Door";
    private const string BUTTON = "Cake mixer/Button";
    private const string FUNNEL = "Cake mixer/Funnel";
    private const string DOME = "Cake mixer/Dome";
    private const string ASKS = "Cake mixer/Asks";
    private const string MIXES = "Cake mixer/Mixes";
    private const string READY = "Cake mixer/Ready";
    private const string LAMP = "Cake mixer/Lamp ";
    private const string WANTED = "Cake mixer/Wanted ";
    private const float MIXES_FOR = 3.5f; // seconds
    private const float WANTS_FOR = 0.6f; // seconds
    private const float WHISK_FRAME = 0.07f; // seconds
    private const float REFUSES_IN = 0.9f; // seconds
    // Pixels from its foot.
    private const float HINGE_X = 168;
    private const float HINGE_Y = -430;
    private const float OPEN = 16; // degrees
    private const float CAKE = 84; // pixels high, to fit through the door

    private static readonly Asset<SocketTag> _funnel = SocketTagValues.DefineTag("CAKE_FUNNEL");
    private static readonly Asset<SocketTag> _dome = SocketTagValues.DefineTag("CAKE_DOME");
    private static readonly Asset<SocketTag> _door = SocketTagValues.DefineTag("CAKE_DOOR");

    private static readonly Bitten _bitten = new(Flour, Icons.GlassOfMilk);

    /// <summary>With how far it leans and where it sticks in the funnel.</summary>
    private static readonly (string Name, Picture Look, float High, float X, float Lean)[] _common =
    [
        ("flour", Flour, 64, -34, 10), ("egg", Icons.Egg, 38, 0, 0), ("milk", Icons.GlassOfMilk, 46, 24, -8),
        ("butter", Icons.Butter, 34, 48, -20),
    ];

    private static readonly (string Name, Picture Look, float High, Picture Cake)[] _special =
    [
        ("strawberry", Icons.Strawberry, 38, CakeStrawberry1), ("chocolate", Icons.ChocolateBar, 42, CakeChocolate1),
        ("lemon", Icons.Lemon, 36, CakeLemon1), ("blueberries", Icons.Blueberries, 40, CakeBlueberry1),
        ("carrot", Icons.Carrot, 44, CakeCarrot1),
    ];

    private static readonly Asset<GameObject>[] _cakes =
        [.. _special.Select(thing => Toy.Template($"Cakes/{thing.Name}", () => NewCake(thing.Cake)))];

    private static readonly Fitting _works = Fitting.Of<CorvelleThreeCakeMixer>(DOOR, (mixer, props) =>
    {
        ActionGameObjectActivator mixing = props.Find<ActionGameObjectActivator>(MIXES);
        ActionGameObjectActivator ready = props.Find<ActionGameObjectActivator>(READY);
        GameObject[] lamps = [.. _common.Select(thing => props.Find<Transform>(LAMP + thing.Name).GameObject)];
        mixer.BlendIngredients = new()
        {
            CommonIngredients = [.. _common.Select(thing => new CorvelleThreeCakeMixer.CommonIngredients { name = thing.Name })],
            UnicIngredientsList = [.. _special.Select(thing => thing.Name)],
            ResultFoods = [.. _cakes.Select(cake => cake.Value)],
        };
        mixer.Button = props.Find<Clickable>(BUTTON);
        mixer.BlenderAnimation = props.Find<ActionGameObjectActivator>(ASKS);
        mixer.CommonIngredientsSocket = props.Find<Socket>(FUNNEL);
        mixer.UnicIngredientsSocket = props.Find<Socket>(DOME);
        mixer.simpleSpawner = props.Find<HoldingSimpleSpawner>(DOOR);

        mixing.RevertEnd += mixer.SpawnItem;
        mixer.OnBeforeRoomSave.Wire(mixer.SpawnItem); // at once, if it mixes
        mixer.OnBlendEnd.Wire(mixing.Revert, mixer.simpleSpawner.SpawnItem);
        mixer.OnIngredientsChanged += () =>
        {
            for (int i = 0; i < lamps.Length; i++) lamps[i].IsActiveSelf = mixer.BlendIngredients.CommonIngredients[i].isUsed;
            bool isReady = mixer.CheckIfAllIngredientsAreReady();
            if (isReady && !ready.isOn) ready.Execute();
            if (!isReady && ready.isOn) ready.Revert();
        };

        // To the button it answers with what it still wants: those jump up and down. So does a cake that is in the way.
        ActionTransformPunch[] wanted = [.. _common.Select(thing => props.Find<ActionTransformPunch>(WANTED + thing.Name))];
        ActionTransformPunch special = props.Find<ActionTransformPunch>(WANTED + DOME);
        ActionTransformPunch cake = props.Find<ActionTransformPunch>(DOOR);
        props.Find<ActionGameObjectActivator>(ASKS).ExecuteEnd += () =>
        {
            for (int i = 0; i < wanted.Length; i++)
            {
                if (!lamps[i].IsActiveSelf) wanted[i].Execute();
            }
            if (mixer.UnicIngredientsSocket.Count == 0) special.Execute();
            if (mixer.CheckIfAllIngredientsAreReady()) cake.Execute();
        };
    });

    /// <summary>Things that every cake needs: flour, an egg, milk and butter.</summary>
    public static IEnumerable<Toy> NewStaples() => _common.Select(thing => NewIngredient(thing.Name, thing.Look, thing.High)
        .Tagged(new SocketHandlerTagData(_funnel).With(Effect.Offset, Board.Units(thing.X)).With(Effect.Rotation, thing.Lean)));

    /// <summary>One for each kind of cake.</summary>
    public static IEnumerable<Toy> NewSpecialities() =>
        _special.Select(thing => NewIngredient(thing.Name, thing.Look, thing.High).Tagged(_dome));

    /// <summary>Once it is eaten, another has to be made.</summary>
    public static Toy NewCake(Picture look) => Toy.LooseFood(look, CAKE).Tagged(_door).MadeOnce();

    /// <returns>The moment when a cake is in its door.</returns>
    public static Moment AddCakeMixer(this Stage room, float x, float y)
    {
        Piece mixer = room.Stand("Cake mixer", x, y, shadow: 250);
        mixer.Put(MixerBody).Answers(Sounds.Tap.Metal);
        mixer.Put(MixerBowlBack);
        Piece bowl = mixer.Thing("Bowl");
        Piece batter = mixer.Put(MixerBatter);
        Piece arm = mixer.Thing("Arm", HINGE_X, HINGE_Y);
        Piece whisk = arm.Put(MixerWhisk1, -HINGE_X, -376 - HINGE_Y);
        mixer.Put(MixerBowlFront).Answers(Sounds.Tap.Metal);
        Piece head = mixer.Thing("Head", HINGE_X, HINGE_Y);
        head.Put(MixerHead, -HINGE_X, -HINGE_Y);
        arm.Turned(OPEN);
        head.Turned(OPEN);

        mixer.AddFunnel(-186, -134);
        mixer.AddDome(184, -134);
        Holder door = mixer.AddDoor(0, -32);
        Holder refused = bowl.AddRefusal(0, -296, head);
        Socket inBowl = refused.Socket;

        Switch mixing = mixer.Switch().Shows(batter).Tilts(arm, -OPEN).Tilts(head, -OPEN).Loops(Sounds.CastleKitchen.Mixing)
            .Flickers(whisk, WHISK_FRAME, MixerWhisk1, MixerWhisk2, MixerWhisk3).Streams(Puff.Dust, 0, -340);
        mixing.Lasts(MIXES_FOR);
        mixing.TurnedOn.Event.WireCall(() => inBowl.TryToRemoveAll(drop: true, supressErrors: true));
        mixing.Hides(refused);
        Fittings.Mark(mixing.State, MIXES);
        head.Pressed().Shakes(degrees: 3, seconds: 0.5f).Sounds(Sounds.CastleKitchen.Asking);

        // Its answer to the button: something is missing, or else it sets to work.
        Switch asks = mixer.Switch(isOn: true);
        asks.TurnedOn.Shakes(head, degrees: 4, seconds: 0.6f).Sounds(Sounds.CastleKitchen.Asking);
        asks.TurnedOff.TurnsOn(mixing);
        Fittings.Mark(asks.State, ASKS);

        Moment pressed = mixing.Button(MixerButton, MixerButtonPressed, 152, -68).Sounds(Sounds.Switch.Button);
        Piece button = pressed.Owner;
        button.Marked(BUTTON);
        pressed.CountsAsTap();
        Switch ready = button.Switch().Shows(button.Put(MixerButtonLit).Glowing());
        ready.TurnedOn.Hops(button, height: 14).Sounds(Sounds.Magic.Success).Puffs(Puff.Sparkles);
        Fittings.Mark(ready.State, READY);
        return door.Received;
    }

    private static void AddFunnel(this Piece mixer, float x, float y)
    {
        mixer.Put(MixerHopperBack, x, y);
        // From the machine's left end to the middle of its bowl, and as high as that.
        new Holder(mixer.Thing("Funnel", x, y - 76), Board.Box(70, -80, 380, 330), _funnel).For(SocketBase.UNLIMITED)
            .ByTheFoot().Sounding(Sounds.Tap.Plop).Marked(FUNNEL);
        mixer.Put(MixerHopperFront, x, y).Answers(Sounds.Tap.Metal);

        for (int i = 0; i < _common.Length; i++)
        {
            float lampX = -194 + i % 2 * 62;
            float lampY = -94 + i / 2 * 50;
            mixer.Put(IngredientLampOff, lampX, lampY);
            Piece lamp = mixer.Thing("Lamp", lampX, lampY).Marked(LAMP + _common[i].Name).Glowing();
            lamp.Put(IngredientLampOn);
            lamp.Hidden();
            Piece wanted = mixer.Thing("Wanted", lampX, lampY + 12).Marked(WANTED + _common[i].Name);
            wanted.Put(_common[i].Look).High(_common[i].High * 0.6f);
            Motions.Hop(wanted, Board.Offset(0, -16), WANTS_FOR);
        }
    }

    private static void AddDome(this Piece mixer, float x, float y)
    {
        mixer.Put(MixerDomeBack, x, y);
        Piece wish = mixer.Put(Icons.Strawberry, x, y - 18).High(46).Tinted(Color.White.WithAlpha(0.4f)).Unmeasured().Named("Wish");
        Holder dome = new Holder(mixer.Thing("Dome", x, y - 16), Board.Box(-70, -110, 380, 330), _dome).Swapping()
            .ByTheFoot().Sounding(Sounds.Tap.Glass);
        dome.Marked(DOME);
        dome.Received.Hides(wish);
        dome.Emptied.Shows(wish);
        dome.Take(NewSpecialities().First());
        Piece glass = mixer.Thing("Glass", x, y).Layers(MixerDomeFront).Marked(WANTED + DOME);
        Motions.Hop(glass, Board.Offset(0, -16), WANTS_FOR);
    }

    /// <summary>Adds where any other toy sits in the bowl for a moment, until the machine shakes its head and tips it out.</summary>
    private static Holder AddRefusal(this Piece bowl, float x, float y, Piece head)
    {
        Holder place = new Holder(bowl.Thing("Refusal", x, y), Board.Box(0, -40, 190, 150), SocketTagValues.SHELF)
            .ByTheFoot().Sounding(Sounds.Tap.Boing).WithoutPreview().Choosy();
        Socket inside = place.Socket;
        place.Received.Shakes(head, degrees: 4, seconds: 0.6f).Sounds(Sounds.CastleKitchen.Asking).After(REFUSES_IN)
            .Event.WireCall(() => inside.TryToRemoveAll(drop: true, supressErrors: true));
        return place;
    }

    private static Holder AddDoor(this Piece mixer, float x, float y)
    {
        Piece inside = mixer.Thing("Door", x, y);
        Motions.Hop(inside, Board.Offset(0, -16), WANTS_FOR);
        Holder door = new Holder(inside, Board.Box(0, -40, 130, 90), _door).ByTheFoot().WithoutPreview();
        HoldingSimpleSpawner baker = door.Add<HoldingSimpleSpawner>();
        baker.spawnTransform = door.Transform;
        baker.spawnTimeLimit = 0;
        baker.doNotDestroy = true;
        baker.beginFallAfter = false;
        door.Received.Sounds(Sounds.Kitchen.Ding);
        mixer.When(door.Socket.handlerReceived).Puffs(Puff.Steam, x, y - 90).Puffs(Puff.Hearts, x, y - 90);
        door.Marked(DOOR);
        return door;
    }

    private static Toy NewIngredient(string name, Picture look, float high)
    {
        Toy ingredient = Toy.LooseFood(look, high);
        ingredient.Root.Add<DataHolderString>().values = [name];
        return ingredient;
    }
}
