using static Content.Pictures.Phone;

namespace Content;

/// <summary>Fruit flies over the table, and the finger is a blade.</summary>
public static class FruitGame
{
    public static readonly PhoneTask Task = new("fruit_game", Pictures.Ui.AppFruit, Build) { Order = 20, IsAdvertised = true };

    // Back to front.
    private const int STAINS = 1;
    private const int ITEMS = 2;
    private const int SPLASHES = 3;
    private const int BLADE = 4;
    private const int TABLE = 5;
    private const float SIZE = 1.3f; // of what flies: small hands miss much
    private const float REACH = 62; // pixels from its middle at which it is cut
    private const float BLADE_WIDTH = 0.12f; // units to either side

    // How it flies: a throw of the usual force brings it to the upper half of the screen in a second and a half.
    private const float MASS = 0.13f;
    private const float GRAVITY = 0.5f;

    private static readonly Puff _trail = new("Blade", new Puff.Recipe
    {
        Count = 0,
        Size = 0.42f,
        Speed = 0,
        Seconds = 0.22f,
        Sizes = [(0, 1), (1, 0.25f)],
        Order = BLADE,
    });

    private static readonly Puff _splash = new("Fruit splash", new Puff.Recipe(Splash1, Splash2, Splash3)
    {
        Count = 2,
        Size = 2,
        Speed = 0.2f,
        Seconds = 0.35f,
        Spin = 30,
        Order = SPLASHES,
    });

    private static readonly Puff _drops = new("Fruit drops", new Puff.Recipe(JuiceDrop)
    {
        Count = 12,
        Size = 0.2f,
        Speed = 5,
        Gravity = 0.8f,
        Seconds = 0.8f,
        Fan = 80,
        Spin = 90,
        Order = SPLASHES,
    });

    private static readonly Puff _stain = new("Fruit stain", new Puff.Recipe(Stain)
    {
        Count = 1,
        Size = 2.4f,
        Speed = 0.02f,
        Seconds = 3,
        Sizes = [(0, 0.5f), (0.06f, 1), (1, 1)],
        Order = STAINS,
    });

    private static readonly Puff _burst = new("Bomb burst", new Puff.Recipe(BombBurst)
    {
        Count = 1,
        Size = 4.6f,
        Speed = 0.02f,
        Seconds = 0.6f,
        Sizes = [(0, 0.2f), (0.2f, 1), (1, 1.1f)],
        Order = SPLASHES,
    });

    private static readonly Puff _smoke = new("Bomb smoke", new Puff.Recipe(Pictures.Common.Dust)
    {
        Count = 10,
        Size = 0.9f,
        Speed = 2.4f,
        Seconds = 1.2f,
        Fan = 90,
        Order = SPLASHES,
    });

    private static readonly Puff _combo = new("Fruit combo", new Puff.Recipe(Pictures.Phone.Combo)
    {
        Count = 1,
        Size = 2.6f,
        Speed = 1.4f,
        Seconds = 0.9f,
        Fan = 0,
        Sizes = [(0, 0.3f), (0.15f, 1.15f), (0.25f, 1), (1, 1)],
        Order = BLADE,
    });

    private static readonly Asset<AnimatorController> _sparkling = Animating.Define("Fuse", () =>
        new AnimationClip("Sparkling") { Loops = true }.Frames("", 0.08f, BombSpark1, BombSpark2, BombSpark3));

    private static readonly Fruit[] _fruits =
    [
        new(WatermelonWhole, WatermelonHalf1, WatermelonHalf2, 0xff5f66),
        new(OrangeWhole, OrangeHalf1, OrangeHalf2, 0xffb24f),
        new(AppleWhole, AppleHalf1, AppleHalf2, 0xffe08a),
        new(KiwiWhole, KiwiHalf1, KiwiHalf2, 0x8fd04f),
        new(LemonWhole, LemonHalf1, LemonHalf2, 0xfff08a),
        new(PeachWhole, PeachHalf1, PeachHalf2, 0xffc46b),
        new(PlumWhole, PlumHalf1, PlumHalf2, 0xc99af0),
    ];

    private static readonly Asset<GameObject>[] _fruit = [.. _fruits.Select(fruit => fruit.Define(Sounds.PhoneGame.Slices[0]))];

    /// <summary>Rare, and worth more.</summary>
    private static readonly Asset<GameObject> _treat =
        new Fruit(DragonfruitWhole, DragonfruitHalf1, DragonfruitHalf2, 0xff8fc4) { Points = 3 }.Define(Sounds.PhoneGame.Treat);

    private static readonly Asset<GameObject> _bomb = new("Phone/Fruit/bomb", () =>
    {
        PhoneFruitNinjaItem bomb = MakeItem(Bomb, Sounds.PhoneGame.Bang, out Piece item);
        bomb.scoreValue = 0;
        item.Put(BombSpark1, 34 * SIZE, -84 * SIZE).Scaled(SIZE).Add<Animator>().Controller = _sparkling;
        bomb.sliceParticleSystemEntitys = [item.Bursts(_burst, Color.White), item.Bursts(_smoke, Color.White)];
        return item.GameObject;
    });

    private static void Build(Piece root)
    {
        (PhoneFruitNinja game, Piece field) =
            root.AddPhoneGame<PhoneFruitNinja>(FruitStart, FruitEnd, Sounds.PhoneGame.FruitMusic);
        field.Put(FruitBackground).Scaled(PhoneGameLook.EXTRA_WIDTH_FACTOR).WithSortingOrder(0);
        field.Put(FruitTable, 0, Board.HEIGHT / 2).Scaled(PhoneGameLook.EXTRA_WIDTH_FACTOR, 1).WithSortingOrder(TABLE);

        game.gameTransform = field.Joint("Items", 0, Board.HEIGHT / 2).Transform;
        game.itemsYLocalPosition = -0.7f; // behind the table
        game.itemssXOffsetLimits = new Vector2(-4.6f, 4.6f);
        game.randomInstantiateFrequency = new Vector2(0.11f, 0.16f);
        game.itemsToInstantiate = [.. _fruit, .. _fruit, .. _fruit, .. _fruit, _treat, _bomb];
        game.timeRunningOutSound = Sounds.PhoneGame.Hurry;
        game.timeRunningOutTriggerTime = 10;
        game.lastSecondsSound = Sounds.PhoneGame.LastSeconds;
        game.lastSecondsTriggerTime = 4;
        AddBlade(field);
    }

    private static void AddBlade(Piece field)
    {
        Piece blade = field.Joint("Blade");
        EdgeCollider2D edge = blade.Add<EdgeCollider2D>();
        edge.EdgeRadius = BLADE_WIDTH;
        edge.IsEnabled = false;
        PhoneFruitNinjaLineController line = blade.Add<PhoneFruitNinjaLineController>();
        line.minCuttingVelocity = 0.001f; // also the slow swipe of a small child
        line.psEntity = _trail.StreamFrom(blade, perSecond: 0);
        line.psEntity.autoPlay = true;
        line.psEntity.shapeRadius = 0;
        (blade.Joint("Cheer").Player(Sounds.PhoneGame.Combo).control.ExecuteStarted = new()).Wire(_combo.AddTo(blade.Joint("Combo")).Play);
    }

    private static PhoneFruitNinjaItem MakeItem(Picture picture, SoundAsset sound, out Piece item)
    {
        item = Piece.Wrap(new GameObject(picture.Value.Name) { Layer = LayerTable.OBJECT_INTERACTIVE }); // they don't meet each other
        item.Add<SortingGroup>().SortingOrder = ITEMS;
        item.Put(picture).Scaled(SIZE);
        Rigidbody2D body = item.Add<Rigidbody2D>();
        body.BodyType = BodyType2D.Dynamic;
        body.Mass = MASS;
        body.GravityScale = GRAVITY;
        item.Add<CircleCollider2D>().Radius = Board.Units(REACH);
        PhoneFruitNinjaItem thrown = item.Add<PhoneFruitNinjaItem>();
        thrown.sliceItemSound = sound;
        return thrown;
    }

    private static ParticleSystemEntity Bursts(this Piece item, Puff puff, Color color)
    {
        ParticleSystemEntity burst = puff.AddTo(item.Joint("Burst"));
        burst.startColor = color;
        burst.endColor = color;
        burst.stopAction = ParticleStopAction.Destroy;
        return burst;
    }

    private sealed record Fruit(Picture Whole, Picture Half1, Picture Half2, int Juice)
    {
        private readonly Puff _halves = new($"Halves of {Whole.Path}", new Puff.Recipe(Half1, Half2)
        {
            Count = 2,
            Speed = 3.4f,
            Gravity = 0.7f,
            Seconds = 1.6f,
            Fan = 70,
            Spin = 220,
            Sizes = [(0, 1), (1, 1)],
            Order = SPLASHES,
        });

        public int Points { get; init; } = 1;

        public Asset<GameObject> Define(SoundAsset sound) => new($"Phone/Fruit/{Whole.Path}", () =>
        {
            PhoneFruitNinjaItem fruit = MakeItem(Whole, sound, out Piece item);
            fruit.scoreValue = Points;
            Color juice = Color.Hex(Juice);
            ParticleSystemEntity halves = item.Bursts(_halves, Color.White);
            halves.size = new Vector2(SIZE * Half1.Value.Bounds.Size.X);
            fruit.sliceParticleSystemEntitys =
                [item.Bursts(_splash, juice), item.Bursts(_stain, juice.WithAlpha(0.75f)), item.Bursts(_drops, juice), halves];
            return item.GameObject;
        });
    }
}
