using Content.Cooking;

namespace Content;

/// <summary>Food: bitten at somebody's mouth, by itself or on a tray. A fire browns food, and burns it.</summary>
public static class Tasting
{
    private const int MOST_LOOKS = 4;

    // For food that changes its picture, too.
    private static readonly Color _browning = Color.Hex(0xf2dcc4);
    private static readonly Color _blackening = Color.Hex(0xd0bcb0);

    private static readonly Puff _crumbs = new("Crumbs", new(Pictures.Cooking.Crumbs1, Pictures.Cooking.Crumbs2, Pictures.Cooking.Crumbs3)
    {
        Size = 0.26f,
        Speed = 1.8f,
        Gravity = 0.6f,
        Seconds = 0.7f,
        Fan = 75,
        Tint = 0xf2c27a,
    });
    private static readonly Puff _steam = new("Food's steam", Puff.Recipe.Vapour with { Size = 0.7f });
    private static readonly Puff _smoke = new("Food's smoke", Puff.Recipe.Vapour with { Size = 0.7f, Tint = 0x83788c });

    // One of each for all food: there are hundreds of pieces, and few are ever eaten.
    private static readonly Asset<ParticleSystemEntity> _crumbling = SourceOf(_crumbs);
    private static readonly Asset<ParticleSystemEntity> _steaming = SourceOf(_steam);
    private static readonly Asset<ParticleSystemEntity> _smoking = SourceOf(_smoke);

    extension(Toy toy)
    {
        /// <summary>Something to eat, of one picture, in no holder.</summary>
        public static Toy LooseFood(Picture picture, float high = 0) =>
            Toy.Loose(picture, Stuff.Food, high).Tasty();

        /// <summary>The same as a <see cref="Toy.Template"/>. What is made from one is gone for good once it is eaten.</summary>
        public static Asset<GameObject> FoodTemplate(string name, Picture picture, float high = 0) =>
            Toy.Template(name, () => Toy.LooseFood(picture, high));

        /// <summary>It is the food that its picture shows, with its bites and its juice.</summary>
        internal Toy Tasty()
        {
            Picture whole = toy.FirstPicture.Picture;
            Picture[] looks = Bitten.PicturesOf(whole);
            if (looks is [_]) toy.Edible(); // and at a bite nothing happens: nobody would see why a shut jar is empty, so it never is
            return toy.Bites(looks).WithJuiceOf(whole).ToppedLike(whole).SaucedLike(whole).SlicedLike(whole);
        }

        /// <summary>Only animals eat it.</summary>
        public Toy Fodder() => toy.Tasty().Untagged(SocketTagValues.CHARACTER_MOUTH);

        /// <summary>It is food: eaten, cooked and burnt. Its hindmost picture changes at each bite, and comes first here.</summary>
        public Toy Bites(params Picture[] pictures)
        {
            ActionSpriteAnimator bites = toy.Root.Own<ActionSpriteAnimator>();
            bites.target = toy.FirstPicture.Transform;
            bites.stepByStep = true;
            bites.changeInterval = 0;
            bites.sprites = SpritesOf(pictures);
            if (toy.Root.GameObject.GetComponent<FoodItem>() is null) toy.Edible().consuming.Wire(bites.Execute);
            return toy;
        }

        /// <summary>It is food, and what happens at each bite has yet to be wired.</summary>
        internal FoodItem Edible()
        {
            FoodItem food = toy.Root.Add<FoodItem>();
            food.eatPSEntity = _crumbling;
            food.cookedPSEntity = _steaming;
            food.overcookedPSEntity = _smoking;
            toy.Tagged(SocketTagValues.CONSUME_FOOD).Offers(toy.FirstPicture);
            return food;
        }

        /// <summary>Held at a mouth, it is there with the middle of this part: of candy on a stick, only that is eaten.</summary>
        internal Toy Offers(Piece eaten)
        {
            Vector2 middle = toy.Transform.ToLocal(eaten.Renderer.Bounds.Center.XY());
            return toy.Tagged(new SocketHandlerTagData(SocketTagValues.CHARACTER_MOUTH) { hoverOnly = true }
                .With(Effect.SnapOverride, -middle.X, -middle.Y));
        }

        /// <summary>It looks raw. On a fire it becomes this, and then that, each of which is eaten as well; it grows back raw.</summary>
        public Toy Cooks(Picture done, Picture burnt)
        {
            FoodItem food = toy.Root.Own<FoodItem>();
            Sprite[] raw = toy.Root.Own<ActionSpriteAnimator>().sprites;
            food.cookTint = _browning;
            food.overcookTint = _blackening;
            toy.Becomes(food.cookingEnded, SpritesOf(Bitten.PicturesOf(done)));
            toy.Becomes(food.overcooked, SpritesOf(Bitten.PicturesOf(burnt)));
            toy.Becomes(toy.Events.respawned, raw);
            toy.Events.respawned.Wire(food.MakeRaw);
            return toy;
        }

        // As many bites are missing afterwards as before.
        private void Becomes(FrameworkEvent moment, Sprite[] looks)
        {
            ActionSpriteAnimator bites = toy.Root.Own<ActionSpriteAnimator>();
            for (int i = 0; i < MOST_LOOKS; i++) moment.WireCall(() => bites.PopItem());
            foreach (Sprite look in looks) moment.WireCall(() => bites.PushItem(look));
            moment.Wire(bites.Init);
        }
    }

    /// <summary>Adds something to eat, of one picture.</summary>
    public static Toy Food(this ToyHolder holder, Picture picture, float x = 0, float y = 0, float high = 0) =>
        holder.Take(Toy.LooseFood(picture, high), x, y);

    private static Sprite[] SpritesOf(Picture[] pictures) => [.. pictures.Select(picture => picture.Value)];

    private static Asset<ParticleSystemEntity> SourceOf(Puff puff) =>
        new($"{puff.Path} source", () => puff.AddTo(Piece.Of(new GameObject("Puff"))));
}
