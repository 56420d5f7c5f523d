using static Content.Pictures.Cafe;

namespace Content.Cooking;

/// <summary>A board on which a bun, whatever a child piles on it, and a top become a burger, and all that goes on it.</summary>
public static class Burgers
{
    // As the finished burgers are numbered.
    private const int MEAT = 1;
    private const int FISH = 2;
    private const int VEGGIE = 3;

    private static readonly Asset<SocketTag> _onBoard = SocketTagValues.DefineTag("BURGER_BOARD");
    private static readonly Asset<SocketTag> _onBun = SocketTagValues.DefineTag("BURGER_BUN");

    private static readonly Bitten _bitten = new(
        BunTop, CheeseSlice, TomatoSlices, Lettuce, PattyMeatRaw, PattyMeatCooked, PattyMeatBurnt, PattyFishRaw, PattyFishCooked,
        PattyFishBurnt, PattyVeggieRaw, PattyVeggieCooked, PattyVeggieBurnt);

    private static readonly Asset<KeyTag> _top = Tags.DefineKind("Bun top");
    private static readonly Asset<KeyTag> _filling = Tags.DefineKind("Burger filling");

    /// <summary>All that a burger is made of, for places that refill.</summary>
    public static readonly Asset<GameObject> Bottom = Toy.Template("Bun bottom", NewBottom);
    public static readonly Asset<GameObject> Top = Toy.Template("Bun top", NewTop);
    public static readonly Asset<GameObject> MeatPatty = Patty("Meat patty", MEAT, PattyMeatRaw, PattyMeatCooked, PattyMeatBurnt);
    public static readonly Asset<GameObject> FishPatty = Patty("Fish patty", FISH, PattyFishRaw, PattyFishCooked, PattyFishBurnt);
    public static readonly Asset<GameObject> VeggiePatty =
        Patty("Veggie patty", VEGGIE, PattyVeggieRaw, PattyVeggieCooked, PattyVeggieBurnt);
    public static readonly Asset<GameObject> Cheese = Toy.Template("Cheese slice", () => Filling(CheeseSlice, VEGGIE, lies: 14));
    public static readonly Asset<GameObject> Tomato = Toy.Template("Tomato slices", () => Filling(TomatoSlices, VEGGIE, lies: 8));
    public static readonly Asset<GameObject> Salad = Toy.Template("Lettuce leaf", () => Filling(Lettuce, VEGGIE, lies: 7));

    public static void AddBurgerBoard(this Piece counter, float x, float y)
    {
        Piece board = counter.Thing("Burger board", x, y).Shadow(84, 5).Layers(BurgerBoard);
        board.Answers(Sounds.Tap.Wood);
        Holder place = board.Spot(0, -14, _onBoard);

        BurgerMaking making = place.Add<BurgerMaking>();
        making.topBreadKeyTag = _top;
        making.socketTagToDisable = _onBoard;
        making.psEntity = Puff.Sparkles.AddTo(board.Thing("Puff", 0, -50));
        making.burgerReadyAudioControl = place.Player(Sounds.Kitchen.Ding);
    }

    private static Toy NewBottom()
    {
        Holder filling = null!;
        var bun = new Toy("Bun bottom", Stuff.Food, look =>
        {
            look.Put(BunBottom);
            Piece top = look.Thing("Filling", 0, -16);
            top.Own<SortingGroup>().SortingOrder = -1; // a pile on it is asked first whether it takes a slice
            filling = new Holder(top, Board.Box(0, -20, 100, 110), _onBun).ByTheFoot().For(2);
        });
        filling.Closed(); // until it lies on the board
        bun.Bites(BunBottom).Untagged(SocketTagValues.CONSUME_FOOD).Tagged(_onBoard);
        bun.Root.Own<FoodItem>().IsEnabled = false;

        Piece finished = bun.Root.Thing("Finished burgers").Hidden();
        bun.Root.Add<DataHolderTransform>().values =
        [
            finished.Burger(BurgerDeluxe1), finished.Burger(BurgerMeat1), finished.Burger(BurgerFish1), finished.Burger(BurgerVeggie1),
        ];
        return bun;
    }

    private static Transform Burger(this Piece burgers, Picture whole)
    {
        Piece burger = burgers.Thing(whole.Value.Name);
        burger.Add<ActionSpriteAnimator>().sprites = [.. Bitten.PicturesOf(whole).Select(picture => picture.Value)];
        return burger.Transform;
    }

    private static Toy NewTop()
    {
        Toy top = Toy.LooseFood(BunTop).Tagged(_onBun);
        top.Root.Add<DataHolderKeyTag>().values = [_top!];
        return top;
    }

    private static Asset<GameObject> Patty(string name, int burger, Picture raw, Picture done, Picture burnt) =>
        Toy.Template(name, () => Filling(raw, burger, lies: 9).Cooks(done, burnt));

    /// <param name="lies">So many pixels above the foot of what is under it.</param>
    private static Toy Filling(Picture picture, int burger, float lies)
    {
        Toy filling = Toy.LooseFood(picture).Piles(_filling, lies, limit: 5).Tagged(_onBun);
        filling.Root.Add<DataHolderInt>().values = [burger];
        return filling;
    }
}
