using static Content.Pictures.Cafe;
using RemoveItemOptions = Framework.Core.Sockets.SocketBase.RemoveItemOptions;

namespace Content.Cooking;

/// <summary>Dough, what goes on it, and the pizza that an oven makes of it: a tap takes off a slice, a mouth eats them all.</summary>
public static class Pizzas
{
    private const int SLICES = 6;
    private const float IN_OVEN = 0.84f; // of its size

    private static readonly Asset<SocketTag> _onDough = SocketTagValues.DefineTag("PIZZA_DOUGH");
    private static readonly Asset<SocketTag> _inPizza = SocketTagValues.DefineTag("PIZZA_SLICE");

    // In the order of their numbers.
    private static readonly (Picture Loose, Picture OnDough)[] _toppings =
    [
        (Topping0Salami, Topping0SalamiOnDough), (Topping1Tomato, Topping1TomatoOnDough),
        (Topping2Mushroom, Topping2MushroomOnDough), (Topping3Olive, Topping3OliveOnDough),
        (Topping4Pepper, Topping4PepperOnDough), (Topping5Pineapple, Topping5PineappleOnDough),
        (Topping6Cheese, Topping6CheeseOnDough), (Topping7Basil, Topping7BasilOnDough),
    ];

    private static readonly Bitten _bitten = new([.. _toppings.Select(topping => topping.Loose)]);

    private static readonly Asset<GameObject>[] _toppingTemplates =
        [.. _toppings.Select((topping, kind) => Toy.Template(topping.Loose.Path, () => NewTopping(kind)))];

    /// <summary>For a place that refills.</summary>
    public static readonly Asset<GameObject> Dough = Toy.Template("Pizza dough", NewDough);

    /// <summary>Adds a stand with a tub of each topping, from which every press takes some.</summary>
    public static void AddToppingStand(this Piece counter, float x, float y)
    {
        Piece stand = counter.Thing("Topping stand", x, y).Shadow(120, 5).Layers(ToppingStandBack);
        AddRow(-72, kinds: 0..4);
        stand.Layers(ToppingStandMiddle);
        AddRow(-34, kinds: 4..8);
        stand.Layers(ToppingStandFront);

        void AddRow(float height, Range kinds)
        {
            foreach ((int i, Picture topping) in _toppings[kinds].Select(each => each.Loose).Index())
            {
                Piece tub = stand.Thing(topping.Value.Name, -90 + 60 * i, height);
                tub.Put(topping, -10, 9).Scaled(0.8f).Turned(-12);
                tub.Put(topping, 10, 9).Scaled(0.8f).Turned(10);
                tub.Put(topping, 0, 2).Scaled(0.8f);
                tub.TouchArea(0, -6, 60, 40).Dispenses(_toppingTemplates[kinds.Start.Value + i]).Wobbles();
            }
        }
    }

    /// <summary>Whatever dough is in that oven becomes a pizza.</summary>
    public static void BakesPizzas(this Oven oven)
    {
        PizzaMaker maker = oven.GameObject.AddComponent<PizzaMaker>();
        maker.oven = oven;
        maker.pizzaSets = [.. new[] { "salami", "mushroom", "pineapple", "vegetables", "cheese", "plain" }.Select(LookOf)];
    }

    private static PizzaMaker.PizzaSets LookOf(string kind)
    {
        return new()
        {
            traySprites = [.. Enumerable.Range(0, SLICES).Select(taken => Named($"pizza-{kind}-{SLICES - taken}"))],
            sliceSprites = [.. Enumerable.Range(1, 4).Select(bite => Named($"slice-{kind}-{bite}"))],
        };

        static Sprite Named(string name) => Content.Pictures.Find($"cafe/{name}")!;
    }

    private static Toy NewTopping(int kind)
    {
        (Picture loose, Picture onDough) = _toppings[kind];
        Toy topping = Toy.LooseFood(loose).Tagged(_onDough);
        Piece scattered = topping.Look.Put(onDough).Hidden();
        topping.Root.Add<DataHolderInt>().values = [kind];

        DraggableAction lying = topping.Root.Add<DraggableAction>();
        lying.triggerType = TriggerType.SocketReceiveRemove;
        lying.triggeringSocketTags = [_onDough!];
        topping.When(lying.Executed).Hides(topping.FirstPicture).Shows(scattered);
        topping.When(lying.Reverted).Hides(scattered).Shows(topping.FirstPicture);
        return topping;
    }

    // Its parts are where the pizza maker looks for them: the picture's second child holds the toppings.
    public static Toy NewDough()
    {
        Piece raw = null!;
        Holder toppings = null!;
        var dough = new Toy("Pizza dough", Stuff.Food, look =>
        {
            raw = look.Put(DoughSauce);
            toppings = new Holder(look.Thing("Toppings"), Board.Box(0, -10, 180, 100), _onDough).For(_toppings.Length);
        });
        toppings.Socket.disableElements = true; // a finger takes the pizza, not a topping

        dough.Root.Add<DataHolderString>().values = [PizzaMaker.DOUGH];
        dough.Tagged(new SocketHandlerTagData(SocketTagValues.KITCHEN_OVEN).With(Effect.Scale, IN_OVEN, IN_OVEN));
        FoodItem food = dough.Edible();
        dough.Root.Add<ActionGameObjectAnimator>().gameObjects = [dough.Look.GameObject]; // its bites are its slices

        Piece baked = dough.Look.Thing("Baked");
        baked.Put(PizzaBoard, 0, 4);
        Holder slices = baked.AddSlices(dough);
        food.consuming.WireCall(() => slices.Socket.TryToRemove(RemoveItemOptions.Last, drop: false, supressErrors: true));

        // Only a baked one is eaten.
        DraggableSocketHandler handler = dough.Handler;
        SocketTag mouth = SocketTagValues.CHARACTER_MOUTH!;
        handler.SetActiveTagData(mouth, false);
        baked.When(baked.Add<MonoBehaviourEvents>().onEnable).Hides(raw).Event.WireCall(() => handler.SetActiveTagData(mouth, true));
        baked.Hidden();
        return dough;
    }

    private static Holder AddSlices(this Piece baked, Toy pizza)
    {
        Piece tray = baked.Thing("Tray");
        Picture[] left = [PizzaPlain6, PizzaPlain5, PizzaPlain4, PizzaPlain3, PizzaPlain2, PizzaPlain1];
        tray.FlipBook([.. tray.PutEach(left), tray.Thing("Nothing")]);

        Holder slices = new Holder(baked.Thing("Slices", 64, 24), Board.Box(0, 0, 10, 10), _inPizza).For(SLICES).Closed();
        for (int i = 0; i < SLICES; i++) slices.Take(Toy.LooseFood(SlicePlain1).Named("Pizza slice").MadeOnce()).Root.Hidden();

        SocketCustomDisplay display = tray.Add<SocketCustomDisplay>();
        display.socket = slices.Socket;
        display.refillWhenAllDestroyed = false;
        display.generateAtPointer = false;
        display.shouldReceive = SocketCustomDisplay.ShouldReceiveOptions.All;
        display.beginFallAfter = true;
        pizza.Tapped.Event.WireCall(() => display.Spawn());

        ActionConditions last = slices.Add<ActionConditions>();
        Draggable whole = pizza.Draggable;
        last.AddCase(When.SocketCount.OfSource.Is(0)).executeEvents!.WireCall(() => whole.DestroyMe(forever: true));
        slices.Emptied.Does(last.Execute);
        return slices;
    }
}
