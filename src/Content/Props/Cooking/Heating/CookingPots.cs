using static Content.Pictures.Cafe;

namespace Content.Cooking;

/// <summary>
/// A cooking pot with a face and a hat. It takes three ingredients. After a press it shuts its hat, and makes the dish whose recipe they
/// fit. If they fit none, it makes a funny dish, and pulls a face.
/// </summary>
/// <remarks>The pot knows its ingredients by their pictures, and funny dishes by the beginning of their names.</remarks>
public static class CookingPots
{
    private const int CAPACITY = 3;
    private const float COOKING_SECONDS = 0.9f;
    private const string FAILED = "Oops"; // the beginning of the names of funny dishes

    // The pot tells foods apart by the sizes of their pictures, and by the pixels in a part of them, up and to the right from the middle.
    // This is the size of that part. In a smaller one, many foods have the same red, and would be taken for each other.
    private static readonly Vector2 _comparedArea = new(32, 32);

    private static readonly Puff _cloud = new("Kitchen cloud", new(Puff1, Puff2, Puff3) { Size = 0.5f, Speed = 1.2f, SpreadDegrees = 60 });

    private static readonly Asset<GameObject>[] _failures =
        [Failure("slime", DishOopsSlime, Sounds.Body.Hiccup), Failure("sock", DishOopsSock, Sounds.Body.Toot)];

    /// <summary>Makes the template of a dish that a pot can cook. Keep it in a static readonly field.</summary>
    public static Asset<GameObject> Dish(string name, Picture picture) =>
        Toy.Template($"Dishes/{name}", () => Toy.NewFood(picture).Named(name).NeverComesBack());

    /// <param name="ingredients">As many as a pot takes, which is three.</param>
    public static Recipe RecipeFor(Asset<GameObject> dish, params Asset<GameObject>[] ingredients) => new()
    {
        name = dish.Value.Name,
        dish = dish,
        ingredients = [.. ingredients.Select(food => food.Value.GetRequiredComponent<ActionSpriteAnimator>().sprites[0])],
        samplingAmmount = _comparedArea,
    };

    public static void AddCookingPot(this Piece place, params Recipe[] recipes)
    {
        Piece pot = place.AddGroup("Cooking pot").Layers(CookBack);
        (Piece open, Piece hat) = pot.AddOpenHat();
        Holder inside = pot.AddContainer(0, -168, width: 150, reachAbove: 150).TakesOnly(SocketTagValues.CONSUME_FOOD)
            .Capacity(CAPACITY).DropsOldestWhenFull().ReceivesWithSound(Sounds.Tap.Plop);
        pot.Put(CookFront).WobblesWhenPressed(Sounds.Tap.Metal);
        Piece face = pot.AddGroup("Face");
        face.PullsAFaceAtFailures(inside);
        pot.AddLamps(inside);

        // While the pot cooks, a shut hat and a busy face take the place of the open hat and the usual face.
        Switch cooking = pot.AddSwitch().Hides(open).Hides(face);
        Piece busyFace = pot.Put(CookFaceCooking);
        Piece shutHat = pot.Put(CookHat, 0, -178);
        cooking.Shows(busyFace).Shows(shutHat).Loops(Sounds.Water.Boiling).Streams(Puff.Steam, 0, -290);
        cooking.TurnsOffAfter(COOKING_SECONDS).Sounds(Sounds.Kitchen.Ding).Puffs(_cloud, 0, -210).Hops(hat, height: 24);

        DishMaker maker = pot.AddMaker(inside, recipes);
        pot.AddButton(ButtonGreen, ButtonGreenPressed, 0, -31).Sounds(Sounds.Switch.Button).TurnsOn(cooking).Wobbles(pot)
            .Does(maker.MakeDish);
        pot.AfterLoad().Does(maker.SocketCheck); // finds out which ingredients are in the pot
    }

    /// <summary>Adds the hat on its spring, as it is while the pot can be filled. At a press it hops, and a chick is seen below.</summary>
    private static (Piece Open, Piece Hat) AddOpenHat(this Piece pot)
    {
        Piece open = pot.AddGroup("Open");
        open.Put(CookSpring, 0, -180).Scaled(1, 0.66f);
        Piece chick = open.Put(Icons.FrontFacingBabyChick, 0, -186).ScaledToHeight(60);
        Piece hat = open.Put(CookHat, 0, -236);
        hat.Pressed().Hops(height: 84, seconds: Lodgers.SECONDS_TO_LOOK_OUT).ShowsBriefly(chick.CanBeTaken(), Lodgers.SECONDS_TO_LOOK_OUT)
            .Sounds(Sounds.Tap.Spring).Sounds(Sounds.Animal.Chick);
        return (open, hat);
    }

    private static DishMaker AddMaker(this Piece pot, Holder inside, Recipe[] recipes)
    {
        pot.Add<SpriteCompare>(); // the maker compares pictures with this
        DishMaker maker = pot.Add<DishMaker>();
        maker.recipes = recipes;
        maker.foodSocket = inside.Socket;
        maker.badFoods = [.. _failures.Select(failure => failure.Value)];
        return maker;
    }

    /// <summary>Makes the template of a funny dish. It can be eaten, and sounds at each bite.</summary>
    private static Asset<GameObject> Failure(string name, Picture picture, SoundAsset sound) =>
        Toy.Template($"Dishes/{FAILED} {name}", () =>
        {
            Toy dish = Toy.NewFood(picture).Named($"{FAILED} {name}").SoundsWhenTapped(sound).NeverComesBack();
            dish.When(dish.Root.GetOrAdd<FoodItem>().consuming).Sounds(sound).Wobbles();
            return dish;
        });

    /// <summary>Lets the face look shocked while a funny dish is in the pot.</summary>
    private static void PullsAFaceAtFailures(this Piece face, Holder inside)
    {
        Piece calm = face.Put(CookFaceCalm);
        Switch shocked = face.AddSwitch().Hides(calm).Shows(face.Put(CookFaceOops));
        shocked.TurnedOn.Sounds(Sounds.Magic.Oops).Wobbles();

        ActionConditions taste = inside.Add<ActionConditions>();
        taste.If(When.Name.Has(FAILED), shocked.State.Execute);
        SocketActionTransmiter relay = inside.Add<SocketActionTransmiter>(); // tells the check which thing came into the pot
        relay.OnSocketReceived.Wire(taste.Execute);
        inside.ThingLeft.TurnsOff(shocked);
    }

    /// <summary>Adds a lamp for each ingredient that the pot can take. As many are lit as there are ingredients in the pot.</summary>
    private static void AddLamps(this Piece pot, Holder inside)
    {
        ActionConditions counting = pot.Add<ActionConditions>();
        NumberQuestion<int> ingredients = When.Member((DishMaker it) => it.ingredientCounter).OfSource;
        for (int i = 0; i < CAPACITY; i++)
        {
            float x = 52 + 20 * i;
            pot.Put(LampReadyOff, x, -31).Scaled(0.72f);
            GameObject lit = pot.Put(LampReadyOn, x, -31).Scaled(0.72f).Hidden().GameObject;
            counting.AddCase(ingredients.Above(i)).executeEvents.WireSet(() => lit.IsActiveSelf, true);
            counting.AddCase(ingredients.Below(i + 1)).executeEvents.WireSet(() => lit.IsActiveSelf, false);
        }
        inside.Received.Does(counting.Execute);
        inside.ThingLeft.Does(counting.Execute);
    }
}
