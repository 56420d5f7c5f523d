using static Content.Pictures.Cafe;
using RemoveItemOptions = Framework.Core.Sockets.SocketBase.RemoveItemOptions;

namespace Content.Cooking;

/// <summary>
/// Dough, its toppings, and the pizza that an oven makes of them. A tap on the pizza takes off a slice. Held to a mouth, the pizza is eaten
/// slice by slice.
/// </summary>
/// <remarks>
/// The pizza is hidden in the dough from the beginning. These are the parts of the dough, below its picture:
/// <list type="number">
/// <item>The raw dough.</item>
/// <item>The place for toppings. <see cref="PizzaMaker"/> expects this to be the second part.</item>
/// <item>The pizza: a board, a tray that shows how many slices are left, and the slices, each hidden until it is taken.</item>
/// </list>
/// </remarks>
public static class Pizzas
{
    private const int SLICES = 6; // of a pizza
    private const int SLICE_PICTURES = 4; // of the whole slice, and of what is left after each bite
    private const float SCALE_IN_OVEN = 0.84f; // of the dough, which would be too wide for an oven
    private const int TUBS_IN_ROW = 4;
    private const float TUB_SPACING = 60; // pixels

    private static readonly Asset<SocketTag> _onDough = SocketTagValues.DefineTag("PIZZA_DOUGH");
    private static readonly Asset<SocketTag> _inPizza = SocketTagValues.DefineTag("PIZZA_SLICE");

    // The toppings, in the order of the numbers by which PizzaMaker knows them.
    private static readonly (Picture Loose, Picture OnDough)[] _toppings =
    [
        (Topping0Salami, Topping0SalamiOnDough), (Topping1Tomato, Topping1TomatoOnDough),
        (Topping2Mushroom, Topping2MushroomOnDough), (Topping3Olive, Topping3OliveOnDough),
        (Topping4Pepper, Topping4PepperOnDough), (Topping5Pineapple, Topping5PineappleOnDough),
        (Topping6Cheese, Topping6CheeseOnDough), (Topping7Basil, Topping7BasilOnDough),
    ];

    private static readonly Asset<GameObject>[] _toppingTemplates =
        [.. _toppings.Select((topping, kind) => Toy.Template(topping.Loose.Path, () => NewTopping(kind)))];

    /// <summary>The template of a piece of dough, for a spot where the next appears as soon as one is taken.</summary>
    public static readonly Asset<GameObject> Dough = Toy.Template("Pizza dough", NewDough);

    /// <summary>Adds a stand with two rows of tubs, one for each topping. Every press on a tub takes some topping out.</summary>
    public static void AddToppingStand(this Piece counter, float x, float y)
    {
        Piece stand = counter.AddGroup("Topping stand", x, y).CastsShadow(radiusX: 120, radiusY: 5).Layers(ToppingStandBack);
        stand.AddRowOfTubs(firstKind: 0, y: -72);
        stand.Layers(ToppingStandMiddle);
        stand.AddRowOfTubs(firstKind: TUBS_IN_ROW, y: -34);
        stand.Layers(ToppingStandFront);
    }

    /// <summary>Makes an oven bake pizzas of the dough that is put into it.</summary>
    public static void BakesPizzas(this Oven oven)
    {
        PizzaMaker maker = oven.GameObject.AddComponent<PizzaMaker>();
        maker.oven = oven;
        string[] kinds = ["salami", "mushroom", "pineapple", "vegetables", "cheese", "plain"]; // in the order of PizzaMaker.PizzaKind
        maker.pizzaSets = [.. kinds.Select(LookOf)];
    }

    /// <summary>Makes dough. The pizza is hidden in it until an oven bakes the dough.</summary>
    public static Toy NewDough()
    {
        (Toy dough, Piece raw) = Toy.WithParts("Pizza dough", Stuff.Food, AddRawDough); // adds the first two parts
        dough.Root.Add<DataHolderString>().values = [PizzaMaker.DOUGH];
        dough.FitsInto(new SocketHandlerTagData(SocketTagValues.KITCHEN_OVEN).With(Effect.Scale, SCALE_IN_OVEN, SCALE_IN_OVEN));
        Piece baked = dough.AddPizza(); // the third part
        dough.IsEatenOnceBaked(raw, baked);
        baked.Hidden();
        return dough;
    }

    /// <param name="firstKind">The index of the topping in the left tub. The next tubs have the next toppings.</param>
    private static void AddRowOfTubs(this Piece stand, int firstKind, float y)
    {
        for (int i = 0; i < TUBS_IN_ROW; i++) stand.AddTub(firstKind + i, -90 + TUB_SPACING * i, y);
    }

    /// <param name="kind">The index of the topping in the tub.</param>
    private static void AddTub(this Piece stand, int kind, float x, float y)
    {
        Picture topping = _toppings[kind].Loose;
        Piece tub = stand.AddGroup(topping.Value.Name, x, y);
        tub.Put(topping, -10, 9).Scaled(0.8f).Turned(-12);
        tub.Put(topping, 10, 9).Scaled(0.8f).Turned(10);
        tub.Put(topping, 0, 2).Scaled(0.8f);
        tub.TouchArea(0, -6, width: 60, height: 40).Dispenses(_toppingTemplates[kind]).Wobbles();
    }

    /// <summary>Finds the pictures of one kind of pizza by their names, such as pizza-salami-6 for a whole one.</summary>
    private static PizzaMaker.PizzaSets LookOf(string kind)
    {
        return new()
        {
            traySprites = [.. Enumerable.Range(0, SLICES).Select(taken => PictureNamed($"pizza-{kind}-{SLICES - taken}"))],
            sliceSprites = [.. Enumerable.Range(1, SLICE_PICTURES).Select(picture => PictureNamed($"slice-{kind}-{picture}"))],
        };

        static Sprite PictureNamed(string name) => Content.Pictures.Find($"cafe/{name}")!;
    }

    /// <summary>Makes a topping, which looks scattered while it is on dough.</summary>
    /// <param name="kind">The index of the topping.</param>
    private static Toy NewTopping(int kind)
    {
        (Picture loose, Picture onDough) = _toppings[kind];
        Toy topping = Toy.NewFood(loose).FitsInto(_onDough);
        Piece scattered = topping.Look.Put(onDough).Hidden();
        topping.Root.Add<DataHolderInt>().values = [kind];

        DraggableAction scattering = topping.Root.Add<DraggableAction>();
        scattering.triggerType = TriggerType.SocketReceiveRemove;
        scattering.triggeringSocketTags = [_onDough.Value];
        topping.When(scattering.Executed).Hides(topping.FirstPicture).Shows(scattered);
        topping.When(scattering.Reverted).Hides(scattered).Shows(topping.FirstPicture);
        return topping;
    }

    /// <summary>Adds the picture of the raw dough, and the place for toppings, in this order.</summary>
    /// <returns>The picture.</returns>
    private static Piece AddRawDough(Piece look)
    {
        Piece raw = look.Put(DoughSauce);
        Holder toppings = new Holder(look.AddGroup("Toppings"), Board.Box(0, -10, width: 180, height: 100), _onDough)
            .Capacity(_toppings.Length);
        toppings.Socket.disableElements = true; // a finger takes the dough, and not a topping
        return raw;
    }

    /// <summary>Adds the pizza, which lies on a board. Each bite takes a slice away.</summary>
    private static Piece AddPizza(this Toy dough)
    {
        FoodItem food = dough.AddFoodItem();

        // Food needs an animator, which usually shows less of it after each bite. Nothing runs this one: the tray shows what is left, and
        // the pizza vanishes with its last slice. Since this animator has a single state, the food never counts as eaten up before that.
        dough.Root.Add<ActionGameObjectAnimator>().gameObjects = [dough.Look.GameObject];

        Piece baked = dough.Look.AddGroup("Baked");
        baked.Put(PizzaBoard, 0, 4);
        Holder slices = baked.AddSlices(dough);
        food.consuming.WireCall(() => slices.Socket.TryToRemove(RemoveItemOptions.Last, drop: false, supressWarnings: true));
        return baked;
    }

    /// <summary>
    /// Lets people eat the pizza, but not the raw dough. An oven bakes the dough by showing the pizza. The pizza is shown again after a
    /// load, which changes nothing.
    /// </summary>
    private static void IsEatenOnceBaked(this Toy dough, Piece raw, Piece baked)
    {
        DraggableSocketHandler handler = dough.Handler;
        SocketTag mouth = SocketTagValues.CHARACTER_MOUTH!;
        handler.SetActiveTagData(mouth, false);
        Moment isBaked = baked.When(baked.Add<MonoBehaviourEvents>().onEnable);
        isBaked.Hides(raw).Event.WireCall(() => handler.SetActiveTagData(mouth, true));
    }

    /// <summary>Adds the slices, of which a tap takes one, and a tray that shows how many are left.</summary>
    /// <returns>The holder of the slices.</returns>
    private static Holder AddSlices(this Piece baked, Toy pizza)
    {
        Piece tray = baked.AddTray();
        Holder slices = baked.AddHiddenSlices();
        SocketCustomDisplay display = tray.HandsOut(slices);
        pizza.Tapped.Event.WireCall(() => display.Spawn());
        pizza.VanishesWithLast(slices);
        return slices;
    }

    /// <summary>Adds the pictures of the whole pizza and of what is left after each slice.</summary>
    private static Piece AddTray(this Piece baked)
    {
        Piece tray = baked.AddGroup("Tray");
        Picture[] slicesLeft = [PizzaPlain6, PizzaPlain5, PizzaPlain4, PizzaPlain3, PizzaPlain2, PizzaPlain1];
        tray.AddPartStepAnimation([.. tray.PutEach(slicesLeft), tray.AddGroup("Nothing")]);
        return tray;
    }

    private static Holder AddHiddenSlices(this Piece baked)
    {
        // Slices that are taken fall down from here, the lower right part of the pizza. No finger puts any back, so the zone doesn't
        // matter.
        Holder slices = new Holder(baked.AddGroup("Slices", 64, 24), Board.Box(0, 0, width: 10, height: 10), _inPizza)
            .Capacity(SLICES).ClosedToFingers();
        for (int i = 0; i < SLICES; i++)
        {
            Toy slice = Toy.NewFood(SlicePlain1).Named("Pizza slice").NeverComesBack();
            slices.AddToy(slice).Root.Hidden();
        }
        return slices;
    }

    /// <summary>
    /// Adds the component that takes out one slice at a time. Whenever a slice has left, also by a bite, it shows the next picture of the
    /// tray. It finds that animation by itself.
    /// </summary>
    private static SocketCustomDisplay HandsOut(this Piece tray, Holder slices)
    {
        SocketCustomDisplay display = tray.Add<SocketCustomDisplay>();
        display.socket = slices.Socket;
        display.refillWhenAllDestroyed = false;
        display.generateAtPointer = false; // a slice doesn't come into the finger, but falls down before the pizza
        display.beginFallAfter = true;
        display.shouldReceive = SocketCustomDisplay.ShouldReceiveOptions.All;
        return display;
    }

    /// <summary>Makes the empty tray vanish with the last slice.</summary>
    private static void VanishesWithLast(this Toy pizza, Holder slices)
    {
        ActionConditions emptyCheck = slices.Add<ActionConditions>();
        Draggable whole = pizza.Draggable;
        emptyCheck.AddCase(When.SocketCount.OfSource.Is(0)).executeEvents!.WireCall(() => whole.DestroyMe(forever: true));
        slices.ThingLeft.Does(emptyCheck.Execute);
    }
}
