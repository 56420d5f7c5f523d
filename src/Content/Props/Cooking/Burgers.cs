using static Content.Pictures.Cafe;

namespace Content.Cooking;

/// <summary>
/// A board on which burgers are made, and all that goes into them: the bottom of a bun, a pile of fillings, and the top of the bun. Once
/// the top is on, <see cref="BurgerMaking"/> turns the bottom into a burger that can be eaten.
/// </summary>
public static class Burgers
{
    // The tag of the board, which takes the bottom of a bun, and that of the bottom, which takes the rest.
    private static readonly Asset<SocketTag> _onBoard = SocketTagValues.DefineTag("BURGER_BOARD");
    private static readonly Asset<SocketTag> _onBun = SocketTagValues.DefineTag("BURGER_BUN");

    /// <summary>
    /// The burgers, by the picture of the whole burger. A filling and the bottom of the bun know a burger by its index in this list. The
    /// first must be the one of several fillings: <see cref="BurgerMaking"/> makes that of any pile.
    /// </summary>
    private static readonly Picture[] _burgers = [BurgerDeluxe1, BurgerMeat1, BurgerFish1, BurgerVeggie1];

    private static readonly Asset<KeyTag> _top = Tags.DefineKind("Bun top");
    private static readonly Asset<KeyTag> _filling = Tags.DefineKind("Burger filling");

    // The templates of all parts of a burger, for spots where a new one appears as soon as one is taken.
    public static readonly Asset<GameObject> Bottom = Toy.Template("Bun bottom", NewBottom);
    public static readonly Asset<GameObject> Top = Toy.Template("Bun top", NewTop);
    public static readonly Asset<GameObject> MeatPatty = Patty("Meat patty", BurgerMeat1, PattyMeatRaw, PattyMeatCooked, PattyMeatBurnt);
    public static readonly Asset<GameObject> FishPatty = Patty("Fish patty", BurgerFish1, PattyFishRaw, PattyFishCooked, PattyFishBurnt);
    public static readonly Asset<GameObject> VeggiePatty =
        Patty("Veggie patty", BurgerVeggie1, PattyVeggieRaw, PattyVeggieCooked, PattyVeggieBurnt);

    // Each of these makes a veggie burger if it is the only filling.
    public static readonly Asset<GameObject> Cheese =
        Toy.Template("Cheese slice", () => NewFilling(CheeseSlice, BurgerVeggie1, thickness: 14));
    public static readonly Asset<GameObject> Tomato =
        Toy.Template("Tomato slices", () => NewFilling(TomatoSlices, BurgerVeggie1, thickness: 8));
    public static readonly Asset<GameObject> Salad = Toy.Template("Lettuce leaf", () => NewFilling(Lettuce, BurgerVeggie1, thickness: 7));

    /// <summary>Adds the board, which takes the bottom of one bun.</summary>
    public static void AddBurgerBoard(this Piece counter, float x, float y)
    {
        Piece board = counter.AddGroup("Burger board", x, y).CastsShadow(radiusX: 84, radiusY: 5).Layers(BurgerBoard);
        board.WobblesWhenPressed(Sounds.Tap.Wood);
        Holder place = board.AddSpot(0, -14, _onBoard);

        BurgerMaking making = place.Add<BurgerMaking>();
        making.topBreadKeyTag = _top;
        making.socketTagToDisable = _onBoard; // a burger that was taken off the board doesn't go back there
        making.psEntity = Puff.Sparkles.AddTo(board.AddGroup("Puff", 0, -50));
        making.burgerReadyAudioControl = place.AddSoundPlayer(Sounds.Kitchen.Ding);
    }

    /// <summary>Makes the bottom of a bun. It has all finished burgers hidden in it, and turns into one of them.</summary>
    /// <remarks>
    /// <see cref="BurgerMaking"/> opens the place for fillings while the bun lies on the board. Once the top is on, it gives the bun the
    /// pictures of a burger, and lets people eat it.
    /// </remarks>
    private static Toy NewBottom()
    {
        (Toy bun, Holder filling) = Toy.WithParts("Bun bottom", Stuff.Food, AddBunWithFilling);
        filling.ClosedToFingers();
        bun.ChangesAtEachBite(BunBottom).KeptOutOf(SocketTagValues.CONSUME_FOOD).FitsInto(_onBoard);
        bun.Root.GetOrAdd<FoodItem>().IsEnabled = false; // nobody eats the bottom alone

        Piece finished = bun.Root.AddGroup("Finished burgers").Hidden();
        DataHolderTransform hidden = bun.Root.Add<DataHolderTransform>();
        foreach (Picture burger in _burgers) hidden.values.Add(finished.AddBurger(burger));
        return bun;
    }

    /// <returns>The place on the bun, which takes a filling, and then the top of the bun.</returns>
    private static Holder AddBunWithFilling(Piece look)
    {
        look.Put(BunBottom);
        Piece place = look.AddGroup("Filling", 0, -16);

        // A second filling goes to whatever is in front: to the pile that the first one begins, and not into this place.
        place.GetOrAdd<SortingGroup>().SortingOrder = -1;
        return new Holder(place, Board.Box(0, -20, width: 100, height: 110), _onBun).HoldsByTheFoot()
            .Capacity(2); // the pile of fillings, and the top
    }

    /// <summary>Adds a finished burger, with the pictures of its bites.</summary>
    private static Transform AddBurger(this Piece burgers, Picture whole)
    {
        Piece burger = burgers.AddGroup(whole.Value.Name);
        burger.Add<ActionSpriteAnimator>().sprites = [.. BittenPictures.StagesOf(whole).Select(picture => picture.Value)];
        return burger.Transform;
    }

    private static Toy NewTop()
    {
        Toy top = Toy.NewFood(BunTop).FitsInto(_onBun);
        top.Root.Add<DataHolderKeyTag>().values = [_top.Value]; // by which BurgerMaking knows the top
        return top;
    }

    private static Asset<GameObject> Patty(string name, Picture burger, Picture raw, Picture done, Picture burnt) =>
        Toy.Template(name, () => NewFilling(raw, burger, thickness: 9).Cooks(done, burnt));

    /// <param name="burger">The burger that the filling makes if it is the only one.</param>
    /// <param name="thickness">How many pixels the next filling of a pile lies above this one.</param>
    private static Toy NewFilling(Picture picture, Picture burger, float thickness)
    {
        Toy filling = Toy.NewFood(picture).Piles(_filling, thickness, limit: 5).FitsInto(_onBun);
        filling.Root.Add<DataHolderInt>().values = [Array.IndexOf(_burgers, burger)];
        return filling;
    }
}
