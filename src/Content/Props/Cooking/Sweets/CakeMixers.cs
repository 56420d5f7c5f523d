using static Content.Pictures.CastleKitchen;

namespace Content.Cooking;

/// <summary>
/// A mixer as tall as a grown-up. The ingredients that every cake needs go into its funnel, and a lamp is lit for each. The one that makes
/// a cake special goes below its glass dome, where a strawberry waits already. An ingredient that is let go over the bowl flies into the
/// funnel or below the dome by itself.
/// </summary>
/// <remarks>
/// This file builds the mixer, which is saved with its room. The component that mixes is not saved. <c>CakeMixers.Visits.cs</c> adds it at
/// each visit, and finds the parts by their names.
/// </remarks>
public static partial class CakeMixers
{
    // The names by which the parts of the mixer are found at each visit. Saved rooms contain them, so they can't be changed.
    private const string DOOR = "Cake mixer/Door";
    private const string BUTTON = "Cake mixer/Button";
    private const string FUNNEL = "Cake mixer/Funnel";
    private const string DOME = "Cake mixer/Dome";
    private const string ANSWER = "Cake mixer/Asks";
    private const string MIXING = "Cake mixer/Mixes";
    private const string READY = "Cake mixer/Ready";
    private const string LAMP = "Cake mixer/Lamp "; // followed by the name of an ingredient that every cake needs
    private const string WANTED = "Cake mixer/Wanted "; // followed by the name of such an ingredient, or by DOME

    private const float MIXING_SECONDS = 3.5f;
    private const float HOP_SECONDS = 0.6f;
    private const float WHISK_FRAME_SECONDS = 0.07f;
    private const float REFUSAL_SECONDS = 0.9f; // for which a toy that is no ingredient stays in the bowl
    private const float OPEN_DEGREES = 16; // by which the head is up until the mixer runs
    private const float CAKE_HEIGHT = 84; // pixels; a larger cake would not fit through the door

    // Pixels from the mixer's foot.
    private const float HINGE_X = 168;
    private const float HINGE_Y = -430;
    private const float WHISK_Y = -376;

    // The zones in which funnel and dome notice their ingredients: the middle, in pixels from the mixer's foot, and the size. The funnel is
    // on the left and the dome on the right, but both zones reach over the bowl. That does no harm, as no ingredient fits into both.
    private const float FUNNEL_ZONE_X = -116;
    private const float FUNNEL_ZONE_Y = -290;
    private const float DOME_ZONE_X = 114;
    private const float DOME_ZONE_Y = -260;
    private const float ZONE_WIDTH = 380;
    private const float ZONE_HEIGHT = 330;

    private static readonly Asset<SocketTag> _funnel = SocketTagValues.DefineTag("CAKE_FUNNEL");
    private static readonly Asset<SocketTag> _dome = SocketTagValues.DefineTag("CAKE_DOME");
    private static readonly Asset<SocketTag> _door = SocketTagValues.DefineTag("CAKE_DOOR");

    // The ingredients that every cake needs. FunnelX is where one sticks in the funnel, in pixels, and Lean is in degrees.
    private static readonly (string Name, Picture Look, float Height, float FunnelX, float Lean)[] _common =
    [
        ("flour", Flour, 64, -34, 10), ("egg", Icons.Egg, 38, 0, 0), ("milk", Icons.GlassOfMilk, 46, 24, -8),
        ("butter", Icons.Butter, 34, 48, -20),
    ];

    // The ingredients that make a cake special, and the cake that each of them makes.
    private static readonly (string Name, Picture Look, float Height, Picture Cake)[] _special =
    [
        ("strawberry", Icons.Strawberry, 38, CakeStrawberry1), ("chocolate", Icons.ChocolateBar, 42, CakeChocolate1),
        ("lemon", Icons.Lemon, 36, CakeLemon1), ("blueberries", Icons.Blueberries, 40, CakeBlueberry1),
        ("carrot", Icons.Carrot, 44, CakeCarrot1),
    ];

    private static readonly Asset<GameObject>[] _cakes =
        [.. _special.Select(thing => Toy.Template($"Cakes/{thing.Name}", () => NewCake(thing.Cake)))];

    /// <summary>Makes one of each ingredient that every cake needs: flour, an egg, milk and butter.</summary>
    public static IEnumerable<Toy> NewStaples() => _common.Select(thing => NewIngredient(thing.Name, thing.Look, thing.Height)
        .FitsInto(new SocketHandlerTagData(_funnel).With(Effect.Offset, Board.Units(thing.FunnelX)).With(Effect.Rotation, thing.Lean)));

    /// <summary>Makes one of each special ingredient.</summary>
    public static IEnumerable<Toy> NewSpecialities() =>
        _special.Select(thing => NewIngredient(thing.Name, thing.Look, thing.Height).FitsInto(_dome));

    /// <summary>Makes a cake that never comes back once it is eaten: children have to make another one.</summary>
    public static Toy NewCake(Picture look) => Toy.NewFood(look, CAKE_HEIGHT).FitsInto(_door).NeverComesBack();

    /// <returns>The moment when a new cake is in the mixer's door.</returns>
    public static Moment AddCakeMixer(this Stage room, float x, float y)
    {
        // From the back to the front. The whisk's arm and the head both tilt about the hinge, and so have their pivot there. Their pictures
        // are moved back by as much.
        Piece mixer = room.AddFurniture("Cake mixer", x, y, shadowRadius: 250);
        mixer.Put(MixerBody).WobblesWhenPressed(Sounds.Tap.Metal);
        mixer.Put(MixerBowlBack);
        Piece bowl = mixer.AddGroup("Bowl");
        Piece batter = mixer.Put(MixerBatter);
        Piece arm = mixer.AddGroup("Arm", HINGE_X, HINGE_Y);
        Piece whisk = arm.Put(MixerWhisk1, -HINGE_X, WHISK_Y - HINGE_Y);
        mixer.Put(MixerBowlFront).WobblesWhenPressed(Sounds.Tap.Metal);
        Piece head = mixer.AddGroup("Head", HINGE_X, HINGE_Y);
        head.Put(MixerHead, -HINGE_X, -HINGE_Y);
        arm.Turned(OPEN_DEGREES);
        head.Turned(OPEN_DEGREES);

        mixer.AddFunnel(-186, -134);
        mixer.AddDome(184, -134);
        Holder door = mixer.AddDoor(0, -32);
        Holder refused = bowl.AddRefusal(0, -296, head);

        Switch mixing = mixer.AddMixing(batter, arm, head, whisk, refused);
        head.Pressed().Shakes(degrees: 3, seconds: 0.5f).Sounds(Sounds.CastleKitchen.Asking);
        mixer.AddAnswer(head, mixing);
        AddButton(mixing);
        return door.Received;
    }

    /// <summary>Adds the switch that is on while the mixer mixes: the head comes down, and the whisk turns in the batter.</summary>
    /// <param name="refused">The place for toys that are no ingredients. It is emptied, and then hidden until the cake is done.</param>
    private static Switch AddMixing(this Piece mixer, Piece batter, Piece arm, Piece head, Piece whisk, Holder refused)
    {
        Switch mixing = mixer.AddSwitch().Shows(batter).Tilts(arm, -OPEN_DEGREES).Tilts(head, -OPEN_DEGREES)
            .Loops(Sounds.CastleKitchen.Mixing).Animates(whisk, WHISK_FRAME_SECONDS, MixerWhisk1, MixerWhisk2, MixerWhisk3)
            .Streams(Puff.Dust, 0, -340);
        mixing.TurnsOffAfter(MIXING_SECONDS);
        Socket inBowl = refused.Socket;
        mixing.TurnedOn.Event.WireCall(() => inBowl.TryToRemoveAll(drop: true, supressWarnings: true));
        mixing.Hides(refused);
        FindableObjects.MakeFindable(mixing.State, MIXING);
        return mixing;
    }

    /// <summary>
    /// Adds the switch by which the mixer answers a press on its button. Its component has only one action for both answers: it executes
    /// that action to complain that no cake can be made, and reverts it to begin a cake.
    /// </summary>
    private static void AddAnswer(this Piece mixer, Piece head, Switch mixing)
    {
        Switch answer = mixer.AddSwitch(isOn: true);
        Moment complains = answer.TurnedOn;
        Moment begins = answer.TurnedOff;
        complains.Shakes(head, degrees: 4, seconds: 0.6f).Sounds(Sounds.CastleKitchen.Asking);
        begins.TurnsOn(mixing);
        FindableObjects.MakeFindable(answer.State, ANSWER);
    }

    /// <summary>Adds the button, which is lit as soon as a cake can be made.</summary>
    private static void AddButton(Switch mixing)
    {
        Moment pressed = mixing.AddButton(MixerButton, MixerButtonPressed, 152, -68).Sounds(Sounds.Switch.Button);
        Piece button = pressed.Owner;
        button.FindableAs(BUTTON);
        pressed.CountsAsTap();
        Switch ready = button.AddSwitch().Shows(button.Put(MixerButtonLit).Glowing());
        ready.TurnedOn.Hops(button, height: 14).Sounds(Sounds.Magic.Success).Puffs(Puff.Sparkles);
        FindableObjects.MakeFindable(ready.State, READY);
    }

    /// <summary>Adds the funnel, and below it a lamp and a picture for each ingredient that goes in.</summary>
    private static void AddFunnel(this Piece mixer, float x, float y)
    {
        mixer.Put(MixerHopperBack, x, y);

        float bottomY = y - 76;
        Rect zone = Board.Box(FUNNEL_ZONE_X - x, FUNNEL_ZONE_Y - bottomY, ZONE_WIDTH, ZONE_HEIGHT);
        new Holder(mixer.AddGroup("Funnel", x, bottomY), zone, _funnel).Capacity(SocketBase.UNLIMITED)
            .HoldsByTheFoot().ReceivesWithSound(Sounds.Tap.Plop).FindableAs(FUNNEL);
        mixer.Put(MixerHopperFront, x, y).WobblesWhenPressed(Sounds.Tap.Metal);

        const int COLUMNS = 2;
        for (int i = 0; i < _common.Length; i++)
        {
            int column = i % COLUMNS;
            int row = i / COLUMNS;
            mixer.AddIngredientLamp(_common[i].Name, _common[i].Look, _common[i].Height, -194 + 62 * column, -94 + 50 * row);
        }
    }

    /// <summary>Adds a lamp that is lit while an ingredient is in the mixer, and on the lamp a small picture of the ingredient.</summary>
    private static void AddIngredientLamp(this Piece mixer, string ingredient, Picture look, float height, float x, float y)
    {
        mixer.Put(IngredientLampOff, x, y);
        Piece lamp = mixer.AddGroup("Lamp", x, y).FindableAs(LAMP + ingredient).Glowing();
        lamp.Put(IngredientLampOn);
        lamp.Hidden();
        Piece wanted = mixer.AddGroup("Wanted", x, y + 12).FindableAs(WANTED + ingredient);
        wanted.Put(look).ScaledToHeight(height * 0.6f);
        Motions.Hop(wanted, Board.Offset(0, -16), HOP_SECONDS); // ShowWhatIsMissing executes this
    }

    /// <summary>Adds the dome with a strawberry below it. While there is nothing, a pale picture of a strawberry is seen.</summary>
    private static void AddDome(this Piece mixer, float x, float y)
    {
        mixer.Put(MixerDomeBack, x, y);
        Piece wish = mixer.Put(Icons.Strawberry, x, y - 18).ScaledToHeight(46).Tinted(Color.White.WithAlpha(0.4f)).IgnoredByFingers()
            .Named("Wish");
        float bottomY = y - 16;
        Rect zone = Board.Box(DOME_ZONE_X - x, DOME_ZONE_Y - bottomY, ZONE_WIDTH, ZONE_HEIGHT);
        Holder dome = new Holder(mixer.AddGroup("Dome", x, bottomY), zone, _dome).DropsOldestWhenFull()
            .HoldsByTheFoot().ReceivesWithSound(Sounds.Tap.Glass);
        dome.FindableAs(DOME);
        dome.Received.Hides(wish);
        dome.ThingLeft.Shows(wish);
        dome.AddToy(NewSpecialities().First());
        Piece glass = mixer.AddGroup("Glass", x, y).Layers(MixerDomeFront).FindableAs(WANTED + DOME);
        Motions.Hop(glass, Board.Offset(0, -16), HOP_SECONDS); // ShowWhatIsMissing executes this
    }

    /// <summary>
    /// Adds a place in the bowl for toys that are no ingredients. The mixer shakes its head at such a toy, and drops it after a moment.
    /// </summary>
    private static Holder AddRefusal(this Piece bowl, float x, float y, Piece head)
    {
        Holder place = new Holder(bowl.AddGroup("Refusal", x, y), Board.Box(0, -40, width: 190, height: 150), SocketTagValues.SHELF)
            .HoldsByTheFoot().ReceivesWithSound(Sounds.Tap.Boing).WithoutPreview().RequiresExactAim();
        Socket inside = place.Socket;
        place.Received.Shakes(head, degrees: 4, seconds: 0.6f).Sounds(Sounds.CastleKitchen.Asking).After(REFUSAL_SECONDS)
            .Event.WireCall(() => inside.TryToRemoveAll(drop: true, supressWarnings: true));
        return place;
    }

    /// <summary>Adds the door in which the cakes appear.</summary>
    private static Holder AddDoor(this Piece mixer, float x, float y)
    {
        Piece inside = mixer.AddGroup("Door", x, y);
        Motions.Hop(inside, Board.Offset(0, -16), HOP_SECONDS); // ShowWhatIsMissing executes this
        Holder door = new Holder(inside, Board.Box(0, -40, width: 130, height: 90), _door).HoldsByTheFoot().WithoutPreview();
        HoldingSimpleSpawner baker = door.Add<HoldingSimpleSpawner>();
        baker.MakesProductsAt(door.Transform);
        baker.doNotDestroy = true; // a cake stays until somebody eats it
        door.Received.Sounds(Sounds.Kitchen.Ding);

        // The puffs are parts of the mixer. Below the door, its component would take them for a cake that is still there.
        mixer.When(door.Socket.handlerReceived).Puffs(Puff.Steam, x, y - 90).Puffs(Puff.Hearts, x, y - 90);
        door.FindableAs(DOOR);
        return door;
    }

    private static Toy NewIngredient(string name, Picture look, float height)
    {
        Toy ingredient = Toy.NewFood(look, height);
        ingredient.Root.Add<DataHolderString>().values = [name];
        return ingredient;
    }
}
