using static Content.Pictures.Cafe;

namespace Content.Cooking;

/// <summary>
/// A pot with a moustache. At a press it claps its hat over the three things in it, and has made a dish of them: the one whose
/// recipe they are, or else one that makes it pull a face.
/// </summary>
public static class CookingPots
{
    private const int ROOM_FOR = 3;
    private const float COOKS_FOR = 0.9f; // seconds
    private const string FAILED = "Oops";

    // So much of their pictures, in pixels, tells all foods apart: many have the same red in the middle.
    private static readonly Vector2 _looksAt = new(32, 32);

    private static readonly Bitten _bitten = new(DishOopsSlime, DishOopsSock);

    private static readonly Puff _cloud = new("Kitchen cloud", new(Puff1, Puff2, Puff3) { Size = 0.5f, Speed = 1.2f, Fan = 60 });

    private static readonly Asset<GameObject>[] _failures =
        [Failure("slime", DishOopsSlime, Sounds.Body.Hiccup), Failure("sock", DishOopsSock, Sounds.Body.Toot)];

    /// <summary>For a static readonly field: something that the pot can cook.</summary>
    public static Asset<GameObject> Dish(string name, Picture picture) =>
        Toy.Template($"Dishes/{name}", () => Toy.LooseFood(picture).Named(name).MadeOnce());

    public static Recipe RecipeFor(Asset<GameObject> dish, params Asset<GameObject>[] ingredients) => new()
    {
        name = dish.Value.Name,
        dish = dish,
        ingredients = [.. ingredients.Select(food => food.Value.GetRequiredComponent<ActionSpriteAnimator>().sprites[0])],
        samplingAmmount = _looksAt,
    };

    public static void AddCookingPot(this Piece place, params Recipe[] recipes)
    {
        Piece pot = place.Thing("Cooking pot").Layers(CookBack);
        Piece open = pot.Thing("Open");
        open.Put(CookSpring, 0, -180).Scaled(1, 0.66f);
        Piece chick = open.Put(Icons.FrontFacingBabyChick, 0, -186).High(60);
        Piece hat = open.Put(CookHat, 0, -236);
        hat.Pressed().Hops(height: 84, seconds: Lodgers.LOOKS_FOR).Flashes(chick.Stowaway(), Lodgers.LOOKS_FOR)
            .Sounds(Sounds.Tap.Spring).Sounds(Sounds.Animal.Chick);

        Holder inside = pot.Container(0, -168, width: 150, reach: 150).Taking(SocketTagValues.CONSUME_FOOD)
            .For(ROOM_FOR).Swapping().Sounding(Sounds.Tap.Plop);
        pot.Put(CookFront).Answers(Sounds.Tap.Metal);
        Piece face = pot.Thing("Face");
        face.PullsAFaceAtFailures(inside);
        pot.AddLamps(inside);

        Switch cooking = pot.Switch().Hides(open).Hides(face).Shows(pot.Put(CookFaceCooking)).Shows(pot.Put(CookHat, 0, -178));
        cooking.Loops(Sounds.Water.Boiling).Streams(Puff.Steam, 0, -290);
        cooking.Lasts(COOKS_FOR).Sounds(Sounds.Kitchen.Ding).Puffs(_cloud, 0, -210).Hops(hat, height: 24);

        pot.Add<SpriteCompare>();
        DishMaker maker = pot.Add<DishMaker>();
        maker.recipes = recipes;
        maker.foodSocket = inside.Socket;
        maker.badFoods = [.. _failures.Select(failure => failure.Value)];
        pot.Button(ButtonGreen, ButtonGreenPressed, 0, -31).Sounds(Sounds.Switch.Button).TurnsOn(cooking).Wobbles(pot)
            .Does(maker.MakeDish);
        pot.AfterLoad().Does(maker.SocketCheck);
    }

    /// <summary>It can be eaten, if somebody dares.</summary>
    private static Asset<GameObject> Failure(string name, Picture picture, SoundAsset sound) =>
        Toy.Template($"Dishes/{FAILED} {name}", () =>
        {
            Toy dish = Toy.LooseFood(picture).Named($"{FAILED} {name}").Says(sound).MadeOnce();
            dish.When(dish.Root.Own<FoodItem>().consuming).Sounds(sound).Wobbles();
            return dish;
        });

    private static void PullsAFaceAtFailures(this Piece face, Holder inside)
    {
        Piece calm = face.Put(CookFaceCalm);
        Switch shocked = face.Switch().Hides(calm).Shows(face.Put(CookFaceOops));
        shocked.TurnedOn.Sounds(Sounds.Magic.Oops).Wobbles();

        ActionConditions taste = inside.Add<ActionConditions>();
        taste.AddCase(When.Name.Has(FAILED)).executeEvents.Wire(shocked.State.Execute);
        SocketActionTransmiter relay = inside.Add<SocketActionTransmiter>();
        relay.OnSocketReceived.Wire(taste.Execute);
        inside.Emptied.TurnsOff(shocked);
    }

    /// <summary>One for each thing in the pot, except for a dish that it has made.</summary>
    private static void AddLamps(this Piece pot, Holder inside)
    {
        ActionConditions counting = pot.Add<ActionConditions>();
        NumberQuestion<int> things = When.Member((DishMaker it) => it.ingredientCounter).OfSource;
        for (int i = 0; i < ROOM_FOR; i++)
        {
            float x = 52 + 20 * i;
            pot.Put(LampReadyOff, x, -31).Scaled(0.72f);
            GameObject lit = pot.Put(LampReadyOn, x, -31).Scaled(0.72f).Hidden().GameObject;
            counting.AddCase(things.Above(i)).executeEvents.WireSet(() => lit.IsActiveSelf, true);
            counting.AddCase(things.Below(i + 1)).executeEvents.WireSet(() => lit.IsActiveSelf, false);
        }
        inside.Received.Does(counting.Execute);
        inside.Emptied.Does(counting.Execute);
    }
}
