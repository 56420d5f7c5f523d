using static Content.Pictures.Phone;

namespace Content;

/// <summary>
/// A game on the toy phone: fruit is thrown up from behind a table, and a finger slices it like a blade. Slicing a bomb ends the game.
/// </summary>
public static class FruitGame
{
    public static readonly PhoneTask Task = new("fruit_game", Pictures.Ui.AppFruit, Build) { Order = 20, IsAdvertised = true };

    // Sorting orders, back to front. The background has 0.
    internal const int STAIN_ORDER = 1;
    private const int ITEM_ORDER = 2; // fruit and bombs
    internal const int SPLASH_ORDER = 3;
    internal const int BLADE_ORDER = 4;
    private const int TABLE_ORDER = 5;

    private const float ITEM_SCALE = 1.3f; // larger than drawn, because small hands often miss

    // The points for slicing something.
    private const int FRUIT_POINTS = 1;
    private const int TREAT_POINTS = 3;
    private const int BOMB_POINTS = 0; // the game takes any item without points for a bomb

    private static readonly Asset<AnimatorController> _sparkling = Animating.Define("Fuse", () =>
        new AnimationClip("Sparkling") { Loops = true }.Frames(AnimationClip.ITSELF, 0.08f, BombSpark1, BombSpark2, BombSpark3));

    private static readonly Asset<GameObject>[] _fruits =
    [
        DefineFruit(new Fruit(WatermelonWhole, WatermelonHalf1, WatermelonHalf2, JuiceColor: 0xff5f66)),
        DefineFruit(new Fruit(OrangeWhole, OrangeHalf1, OrangeHalf2, JuiceColor: 0xffb24f)),
        DefineFruit(new Fruit(AppleWhole, AppleHalf1, AppleHalf2, JuiceColor: 0xffe08a)),
        DefineFruit(new Fruit(KiwiWhole, KiwiHalf1, KiwiHalf2, JuiceColor: 0x8fd04f)),
        DefineFruit(new Fruit(LemonWhole, LemonHalf1, LemonHalf2, JuiceColor: 0xfff08a)),
        DefineFruit(new Fruit(PeachWhole, PeachHalf1, PeachHalf2, JuiceColor: 0xffc46b)),
        DefineFruit(new Fruit(PlumWhole, PlumHalf1, PlumHalf2, JuiceColor: 0xc99af0)),
    ];

    // A rare fruit that gives more points.
    private static readonly Asset<GameObject> _treat =
        DefineFruit(new Fruit(DragonfruitWhole, DragonfruitHalf1, DragonfruitHalf2, JuiceColor: 0xff8fc4, IsTreat: true));

    private static readonly Asset<GameObject> _bomb = new("Phone/Fruit/bomb", () =>
    {
        (Piece item, PhoneFruitNinjaItem bomb) = MakeItem(Bomb, Sounds.PhoneGame.Bang);
        bomb.scoreValue = BOMB_POINTS;
        item.Put(BombSpark1, 34 * ITEM_SCALE, -84 * ITEM_SCALE).Scaled(ITEM_SCALE).Add<Animator>().Controller = _sparkling;
        bomb.sliceParticleSystemEntitys =
            [item.AddBurst(FruitPuffs.BombBurst, Color.White), item.AddBurst(FruitPuffs.BombSmoke, Color.White)];
        return item.GameObject;
    });

    private static void Build(Piece root)
    {
        (PhoneFruitNinja game, Piece field) =
            root.AddPhoneGame<PhoneFruitNinja>(FruitStart, FruitEnd, Sounds.PhoneGame.FruitMusic);
        field.Put(FruitBackground).Scaled(PhoneGameLook.EXTRA_WIDTH_FACTOR).WithSortingOrder(0);
        field.Put(FruitTable, 0, Board.HEIGHT / 2).Scaled(PhoneGameLook.EXTRA_WIDTH_FACTOR, 1).WithSortingOrder(TABLE_ORDER);

        // Items are thrown up from behind the table: from a little below the screen, and in units to either side of its middle.
        game.gameTransform = field.AddPivot("Items", 0, Board.HEIGHT / 2).Transform;
        game.itemsYLocalPosition = -0.7f;
        game.itemssXOffsetLimits = new Vector2(-4.6f, 4.6f);
        game.randomInstantiateFrequency = new Vector2(0.11f, 0.16f); // seconds, at least and at most

        // One of 30 items is a treat and one a bomb, because all usual fruits are listed four times.
        game.itemsToInstantiate = [.. _fruits, .. _fruits, .. _fruits, .. _fruits, _treat, _bomb];

        game.timeRunningOutSound = Sounds.PhoneGame.Hurry;
        game.timeRunningOutTriggerTime = 10; // seconds before the end
        game.lastSecondsSound = Sounds.PhoneGame.LastSeconds;
        game.lastSecondsTriggerTime = 4;
        AddBlade(field);
    }

    /// <summary>Adds the blade, which follows the finger.</summary>
    private static void AddBlade(Piece field)
    {
        Piece blade = field.AddPivot("Blade");
        EdgeCollider2D edge = blade.Add<EdgeCollider2D>();
        edge.EdgeRadius = 0.12f; // units
        edge.IsEnabled = false; // the game switches it on while the finger moves
        PhoneFruitNinjaLineController line = blade.Add<PhoneFruitNinjaLineController>();
        line.minCuttingVelocity = 0.001f; // so low that the slow swipe of a small child slices too
        line.psEntity = FruitPuffs.Trail.StreamFrom(blade, perSecond: 0);
        line.psEntity.autoPlay = true;
        line.psEntity.shapeRadius = 0;

        // The line controller plays the first sound below the blade when a stroke has sliced several fruits. The sign appears with it.
        ActionAudioControl comboSound = blade.AddPivot("Cheer").AddSoundPlayer(Sounds.PhoneGame.Combo);
        ParticleSystemEntity comboSign = FruitPuffs.Combo.AddTo(blade.AddPivot("Combo"));
        comboSound.control.ExecuteStarted = new FrameworkEvent().Wire(comboSign.Play);
    }

    /// <summary>Makes the template of something that is thrown up.</summary>
    /// <param name="sound">Played when it is sliced.</param>
    private static (Piece Item, PhoneFruitNinjaItem Behaviour) MakeItem(Picture picture, SoundAsset sound)
    {
        const float SLICING_RADIUS = 62; // pixels

        Piece item = Piece.Wrap(new GameObject(picture.Value.Name) { Layer = LayerTable.OBJECT_INTERACTIVE }); // items don't hit each other
        item.Add<SortingGroup>().SortingOrder = ITEM_ORDER;
        item.Put(picture).Scaled(ITEM_SCALE);

        // With this weight, a throw reaches the upper half of the screen, and the item is in the air for a second and a half.
        Rigidbody2D body = item.Add<Rigidbody2D>();
        body.BodyType = BodyType2D.Dynamic;
        body.Mass = 0.13f;
        body.GravityScale = 0.5f;

        item.Add<CircleCollider2D>().Radius = Board.Units(SLICING_RADIUS);
        PhoneFruitNinjaItem behaviour = item.Add<PhoneFruitNinjaItem>();
        behaviour.sliceItemSound = sound;
        return (item, behaviour);
    }

    private static Asset<GameObject> DefineFruit(Fruit fruit)
    {
        // The two halves fly apart.
        var halves = new Puff($"Halves of {fruit.Whole.Path}", new Puff.Recipe(fruit.Half1, fruit.Half2)
        {
            Count = 2,
            Speed = 3.4f,
            Gravity = 0.7f,
            Seconds = 1.6f,
            SpreadDegrees = 70,
            SpinDegreesPerSecond = 220,
            Sizes = [(0, 1), (1, 1)],
            SortingOrder = SPLASH_ORDER,
        });
        return new Asset<GameObject>($"Phone/Fruit/{fruit.Whole.Path}", () => MakeFruit(fruit, halves));
    }

    private static GameObject MakeFruit(Fruit fruit, Puff halves)
    {
        SoundAsset sound = fruit.IsTreat ? Sounds.PhoneGame.Treat : Sounds.PhoneGame.Slices[0];
        (Piece item, PhoneFruitNinjaItem behaviour) = MakeItem(fruit.Whole, sound);
        behaviour.scoreValue = fruit.IsTreat ? TREAT_POINTS : FRUIT_POINTS;

        Color juice = Color.Hex(fruit.JuiceColor);
        ParticleSystemEntity halvesBurst = item.AddBurst(halves, Color.White);
        halvesBurst.size = new Vector2(ITEM_SCALE * fruit.Half1.Value.Bounds.Size.X); // as large as the whole fruit
        behaviour.sliceParticleSystemEntitys =
        [
            item.AddBurst(FruitPuffs.Splash, juice),
            item.AddBurst(FruitPuffs.Stain, juice.WithAlpha(0.75f)),
            item.AddBurst(FruitPuffs.Drops, juice),
            halvesBurst,
        ];
        return item.GameObject;
    }

    /// <summary>Adds particles that fly when the item is sliced. They outlive the item, and destroy themselves in the end.</summary>
    private static ParticleSystemEntity AddBurst(this Piece item, Puff puff, Color color)
    {
        ParticleSystemEntity burst = puff.AddTo(item.AddPivot("Burst"));
        burst.startColor = color;
        burst.endColor = color;
        burst.stopAction = ParticleStopAction.Destroy;
        return burst;
    }

    private sealed record Fruit(Picture Whole, Picture Half1, Picture Half2, int JuiceColor, bool IsTreat = false);
}
