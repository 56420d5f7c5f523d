using Content.Cooking;

namespace Content;

/// <summary>
/// Makes toys into food. At a mouth, food gets smaller with each bite, also if it is held there on a tray. A fire cooks raw food, and then
/// burns it.
/// </summary>
public static class Tasting
{
    // A light tint is enough, since food gets another picture, too, when it is done or burnt.
    private static readonly Color _browning = Color.Hex(0xf2dcc4);
    private static readonly Color _blackening = Color.Hex(0xd0bcb0);

    private static readonly Puff _crumbs = new("Crumbs", new(Pictures.Cooking.Crumbs1, Pictures.Cooking.Crumbs2, Pictures.Cooking.Crumbs3)
    {
        Size = 0.26f,
        Speed = 1.8f,
        Gravity = 0.6f,
        Seconds = 0.7f,
        SpreadDegrees = 75,
        Tint = 0xf2c27a,
    });
    private static readonly Puff _steam = new("Food's steam", Puff.Recipe.Vapour with { Size = 0.7f });
    private static readonly Puff _smoke = new("Food's smoke", Puff.Recipe.Vapour with { Size = 0.7f, Tint = 0x83788c });

    // All food shares one component for each puff: there are hundreds of pieces of food, and few are ever eaten.
    private static readonly Asset<ParticleSystemEntity> _crumbling = SourceOf(_crumbs);
    private static readonly Asset<ParticleSystemEntity> _steaming = SourceOf(_steam);
    private static readonly Asset<ParticleSystemEntity> _smoking = SourceOf(_smoke);

    extension(Toy toy)
    {
        /// <summary>Makes food of one picture that lies nowhere yet.</summary>
        /// <param name="height">Height in pixels; 0 keeps the size in which the picture is drawn.</param>
        public static Toy NewFood(Picture picture, float height = 0) =>
            Toy.FromPicture(picture, Stuff.Food, height).BecomesFood();

        /// <summary>Makes a <see cref="Toy.Template"/> of food. A copy of it is gone for good once it is eaten.</summary>
        public static Asset<GameObject> FoodTemplate(string name, Picture picture, float height = 0) =>
            Toy.Template(name, () => Toy.NewFood(picture, height));

        /// <summary>
        /// Makes a toy food. Its picture decides what can be done with it: there are tables of bites (<see cref="BittenPictures"/>), juices
        /// (<see cref="Fruits"/>), <see cref="Toppings"/>, <see cref="Sauces"/> and <see cref="Slices"/>.
        /// </summary>
        internal Toy BecomesFood()
        {
            Picture whole = toy.FirstPicture.Picture;
            Picture[] pictures = BittenPictures.StagesOf(whole);

            bool looksSameWhenEaten = pictures is [_];
            if (looksSameWhenEaten) toy.NeverGetsEmpty(pictures);
            else toy.ChangesAtEachBite(pictures);
            return toy.WithJuiceOf(whole).WithToppingsOf(whole).WithSaucesOf(whole).WithSlicesOf(whole);
        }

        /// <summary>Makes the toy food that only animals eat.</summary>
        public Toy BecomesFodder() => toy.BecomesFood().KeptOutOf(SocketTagValues.CHARACTER_MOUTH);

        /// <summary>
        /// Makes the toy food that changes its <see cref="Toy.FirstPicture"/> at each bite. If the toy is food already, its bites stay as
        /// they are wired.
        /// </summary>
        /// <param name="pictures">The whole food first, then what is left after each bite.</param>
        public Toy ChangesAtEachBite(params Picture[] pictures)
        {
            ActionSpriteAnimator bites = toy.AddBites(pictures);
            bool isFood = toy.GameObject.GetComponent<FoodItem>() is not null;
            if (!isFood) toy.AddFoodItem().consuming.Wire(bites.Execute);
            return toy;
        }

        /// <summary>Makes the toy food that bites don't change, such as a shut jar.</summary>
        /// <param name="pictures">The only picture of the food. <see cref="Cooks"/> may replace it.</param>
        private void NeverGetsEmpty(Picture[] pictures)
        {
            toy.AddFoodItem();
            toy.AddBites(pictures);
        }

        /// <summary>Adds the action that changes the toy's first picture into the next of these whenever it is executed.</summary>
        private ActionSpriteAnimator AddBites(Picture[] pictures)
        {
            ActionSpriteAnimator bites = toy.Root.GetOrAdd<ActionSpriteAnimator>();
            bites.target = toy.FirstPicture.Transform;
            bites.stepByStep = true;
            bites.changeInterval = 0;
            bites.sprites = SpritesOf(pictures);
            return bites;
        }

        /// <summary>
        /// Adds the component that makes the toy food. By itself, a bite changes nothing: wire <see cref="FoodItem.consuming"/> for that.
        /// </summary>
        internal FoodItem AddFoodItem()
        {
            FoodItem food = toy.Root.Add<FoodItem>();
            food.eatPSEntity = _crumbling;
            food.cookedPSEntity = _steaming;
            food.overcookedPSEntity = _smoking;
            toy.FitsInto(SocketTagValues.CONSUME_FOOD).HeldToMouthsBy(toy.FirstPicture);
            return food;
        }

        /// <summary>Sets which part of the toy comes to a mouth that it is held to, such as the candy on a stick.</summary>
        internal Toy HeldToMouthsBy(Piece eaten)
        {
            Vector2 middle = toy.Transform.ToLocal(eaten.Renderer.Bounds.Center.XY());
            return toy.MeetsSocketWith(middle, SocketTagValues.CHARACTER_MOUTH);
        }

        /// <summary>
        /// Lets raw food cook on a fire, and then burn. It can be eaten at any time, and is raw again when it comes back. The toy must have
        /// become food before.
        /// </summary>
        public Toy Cooks(Picture done, Picture burnt)
        {
            FoodItem food = toy.GameObject.GetRequiredComponent<FoodItem>();
            ActionSpriteAnimator bites = toy.GameObject.GetRequiredComponent<ActionSpriteAnimator>();
            food.cookTint = _browning;
            food.overcookTint = _blackening;
            ReplaceAt(food.cookingEnded, bites, SpritesOf(BittenPictures.StagesOf(done)));
            ReplaceAt(food.overcooked, bites, SpritesOf(BittenPictures.StagesOf(burnt)));
            ReplaceAt(toy.Events.respawned, bites, bites.sprites);
            toy.Events.respawned.Wire(food.MakeRaw);
            return toy;
        }
    }

    /// <summary>Adds food of one picture.</summary>
    /// <param name="y">Only for the floor: anywhere else, the food stands where its holder lets it.</param>
    /// <param name="height">Height in pixels; 0 keeps the size in which the picture is drawn.</param>
    public static Toy AddFood(this ToyHolder holder, Picture picture, float x = 0, float y = 0, float height = 0) =>
        holder.AddToy(Toy.NewFood(picture, height), x, y);

    /// <summary>Replaces all pictures of some food at a moment. The number of bites that are gone stays the same.</summary>
    private static void ReplaceAt(FrameworkEvent moment, ActionSpriteAnimator bites, Sprite[] pictures)
    {
        // A saved event can't hold a whole list. But it can take away the last picture, again and again, until surely none is left. On an
        // empty list, that has no effect.
        for (int i = 0; i < BittenPictures.MOST_STAGES; i++) moment.WireCall(() => bites.PopItem());
        foreach (Sprite picture in pictures) moment.WireCall(() => bites.PushItem(picture));
        moment.Wire(bites.Init);
    }

    private static Sprite[] SpritesOf(Picture[] pictures) => [.. pictures.Select(picture => picture.Value)];

    private static Asset<ParticleSystemEntity> SourceOf(Puff puff) =>
        new($"{puff.Path} source", () => puff.AddTo(Piece.Wrap(new GameObject("Puff"))));
}
