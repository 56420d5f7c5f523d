using static Content.Pictures.Cafe;

namespace Content.Cooking;

/// <summary>
/// A board on which burgers are made, and all that goes into them: the bottom of a bun, a pile of fillings, and the top of the bun.
/// </summary>
public static class Burgers
{
    private static readonly Asset<SocketTag> _onBoard = SocketTagValues.DefineTag("BURGER_BOARD");
    private static readonly Asset<SocketTag> _onBun = SocketTagValues.DefineTag("BURGER_BUN");

    private static readonly Asset<KeyTag> _top = Tags.DefineKind("Bun top");
    private static readonly Asset<KeyTag> _filling = Tags.DefineKind("Burger filling");

    // The templates of all parts of a burger, for places that refill.
    public static readonly Asset<GameObject> Bottom = Toy.Template("Bun bottom", NewBottom);
    public static readonly Asset<GameObject> Top = Toy.Template("Bun top", NewTop);
    public static readonly Asset<GameObject> MeatPatty = Patty("Meat patty", Burger.Meat, PattyMeatRaw, PattyMeatCooked, PattyMeatBurnt);
    public static readonly Asset<GameObject> FishPatty = Patty("Fish patty", Burger.Fish, PattyFishRaw, PattyFishCooked, PattyFishBurnt);
    public static readonly Asset<GameObject> VeggiePatty =
        Patty("Veggie patty", Burger.Veggie, PattyVeggieRaw, PattyVeggieCooked, PattyVeggieBurnt);
    public static readonly Asset<GameObject> Cheese = Toy.Template("Cheese slice", () => NewFilling(CheeseSlice, Burger.Veggie, step: 14));
    public static readonly Asset<GameObject> Tomato = Toy.Template("Tomato slices", () => NewFilling(TomatoSlices, Burger.Veggie, step: 8));
    public static readonly Asset<GameObject> Salad = Toy.Template("Lettuce leaf", () => NewFilling(Lettuce, Burger.Veggie, step: 7));

    /// <summary>
    /// The finished burgers, in the order in which the bottom of a bun contains them. Each filling carries the number of the burger that it
    /// makes. Several fillings make the deluxe one.
    /// </summary>
    private enum Burger { Deluxe, Meat, Fish, Veggie }

    public static void AddBurgerBoard(this Piece counter, float x, float y)
    {
        Piece board = counter.AddGroup("Burger board", x, y).CastsShadow(radiusX: 84, radiusY: 5).Layers(BurgerBoard);
        board.WobblesWhenPressed(Sounds.Tap.Wood);
        Holder place = board.AddSpot(0, -14, _onBoard);

        BurgerMaking making = place.Add<BurgerMaking>();
        making.topBreadKeyTag = _top;
        making.socketTagToDisable = _onBoard;
        making.psEntity = Puff.Sparkles.AddTo(board.AddGroup("Puff", 0, -50));
        making.burgerReadyAudioControl = place.AddSoundPlayer(Sounds.Kitchen.Ding);
    }

    /// <summary>Makes the bottom of a bun. It has all finished burgers hidden in it, and turns into one of them.</summary>
    private static Toy NewBottom()
    {
        (Toy bun, Holder filling) = Toy.WithParts("Bun bottom", Stuff.Food, AddBunWithFilling);
        filling.ClosedToFingers(); // BurgerMaking opens this once the bun lies on the board
        bun.ChangesAtEachBite(BunBottom).KeptOutOf(SocketTagValues.CONSUME_FOOD).FitsInto(_onBoard);
        bun.Root.GetOrAdd<FoodItem>().IsEnabled = false; // nobody eats the bottom alone

        Piece finished = bun.Root.AddGroup("Finished burgers").Hidden();
        bun.Root.Add<DataHolderTransform>().values = // in the order of the enum
        [
            finished.AddBurger(BurgerDeluxe1), finished.AddBurger(BurgerMeat1), finished.AddBurger(BurgerFish1),
            finished.AddBurger(BurgerVeggie1),
        ];
        return bun;
    }

    /// <returns>The place on the bun, which takes a filling, and then the top of the bun.</returns>
    private static Holder AddBunWithFilling(Piece look)
    {
        look.Put(BunBottom);
        Piece place = look.AddGroup("Filling", 0, -16);

        // The place lies behind the fillings. So a further filling goes onto the pile of those that are there, and not into this place.
        place.GetOrAdd<SortingGroup>().SortingOrder = -1;
        return new Holder(place, Board.Box(0, -20, width: 100, height: 110), _onBun).HoldsByTheFoot().Capacity(2);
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
        top.Root.Add<DataHolderKeyTag>().values = [_top.Value];
        return top;
    }

    private static Asset<GameObject> Patty(string name, Burger burger, Picture raw, Picture done, Picture burnt) =>
        Toy.Template(name, () => NewFilling(raw, burger, step: 9).Cooks(done, burnt));

    /// <param name="burger">The burger that the filling makes if it is the only one.</param>
    /// <param name="step">How many pixels each filling of a pile lies above the one below.</param>
    private static Toy NewFilling(Picture picture, Burger burger, float step)
    {
        Toy filling = Toy.NewFood(picture).Piles(_filling, step, limit: 5).FitsInto(_onBun);
        filling.Root.Add<DataHolderInt>().values = [(int)burger];
        return filling;
    }
}
