using static Content.Pictures.WitchKitchen;

namespace Content.Fairies;

/// <summary>
/// A cauldron, and a stand for recipe books. The ingredients on the open page float above the cauldron. Once all of them are in it, it
/// smokes, and a friendly creature comes out.
/// </summary>
public static class PotionCauldrons
{
    private const float BREW_Y = -196; // pixels: the surface of the brew
    private const float WISH_SCALE = 0.82f; // of the ingredients that float above the cauldron
    private const float BREWING_SECONDS = 7;
    private const float GROWING_SECONDS = 1; // in which a creature that was thrown away grows back

    private static readonly Color _calmBrew = Color.Hex(0x9be04a);
    private static readonly Color _magicBrew = Color.Hex(0xff7db4);
    private static readonly Color _freshSmoke = Color.Hex(0xffd3ea);
    private static readonly Color _oldSmoke = Color.Hex(0xe3d6ff);

    private static readonly Puff _splash =
        new("Potion splash", new(Splash2, Splash3) { Count = 2, Size = 2.6f, Speed = 0.4f, Seconds = 0.7f, Fan = 10 });

    private static readonly Puff _smoke =
        new("Potion smoke", new(Smoke1, Smoke2, Smoke3, Smoke4) { Count = 2, Size = 1.5f, Speed = 1.5f, Seconds = 1.6f, Fan = 22 });

    private static readonly Puff _bubbles =
        new("Potion bubble", new(Bubble1, Bubble2, Bubble3) { Count = 1, Size = 0.3f, Speed = 0.5f, Seconds = 1.4f, Fan = 30 });

    private static readonly Puff _twinkle = new("Wanted", new(Icons.Sparkles) { Count = 1, Size = 0.2f, Speed = 0.5f, Fan = 180 });

    /// <param name="open">The book that lies on the stand at first.</param>
    public static void AddPotionCauldron(this Stage room, RecipeBook open, float x, float y)
    {
        const float BOOK_Y = -136;

        Piece stand = room.Stand("Book stand", x - 276, y, shadow: 56).Layers(BookStand);
        Holder bookPlace = new Holder(stand.Thing("Book", 0, BOOK_Y), Board.Box(0, -50, width: 210, height: 150), RecipeBook.BookTag)
            .ByTheFoot().Sounding(Sounds.Handle.Snap).Swapping();
        bookPlace.Take(open.New());

        Piece hearth = room.Stand("Cauldron", x, y, shadow: 160);
        hearth.AddFire();
        Piece pot = hearth.Thing("Pot").Layers(CauldronBack);
        CorvelleSecondCauldron cauldron = pot.Add<CorvelleSecondCauldron>();
        foreach (RecipeBook book in RecipeBook.All) cauldron.books.Add(pot.AddRecipes(book));
        cauldron.allIngredients = [.. PotionThings.Ingredients.Select(known => new CorvelleSecondCauldron.CauldronIngredientSprites
        {
            name = known.Value.Value.Name,
            ingr = known.Key,
            ingrSprite = known.Value,
        })];
        cauldron.cauldronSocket = bookPlace.Socket;
        cauldron.bookAnimation = open.AddPages(stand, bookPlace, BOOK_Y);
        cauldron.pageNumber = 1;
        cauldron.bookOpens = stand.Player(Sounds.House.Page);
        pot.AddBrew(cauldron);
        cauldron.floatingIngredients = [hearth.AddWish(-138, -284), hearth.AddWish(-34, -368), hearth.AddWish(74, -298)];
    }

    private static void AddFire(this Piece hearth)
    {
        hearth.Put(CauldronLogs, 0, 8);
        Piece fire = hearth.Put(CauldronFire1, 0, 6).Glowing();
        hearth.Always().Flickers(fire, 0.15f, CauldronFire1, CauldronFire2, CauldronFire3);
        hearth.AtNight().Shows(hearth.Light(0, -60, size: 0.8f));
    }

    /// <summary>Tells the cauldron what both pages of a book ask for, and adds the creatures that they call.</summary>
    private static CorvelleSecondCauldron.BookIngredients AddRecipes(this Piece pot, RecipeBook book) => new()
    {
        bookName = book.Name,
        ingredients1 = [.. book.First.Asks.Select(kind => new CorvelleSecondCauldron.CauldronIngredientAccepted { ingr = kind })],
        ingredients2 = [.. book.Second.Asks.Select(kind => new CorvelleSecondCauldron.CauldronIngredientAccepted { ingr = kind })],
        monsterSpawner1 = pot.AddNest(book.First.Calls()),
        monsterSpawner2 = pot.AddNest(book.Second.Calls()),
    };

    /// <summary>Adds a creature that waits for its recipe at the bottom of the cauldron, where nobody sees or touches it.</summary>
    private static Socket AddNest(this Piece pot, Toy creature)
    {
        Holder nest = new Holder(
            pot.Thing("Nest", 0, -30), Board.Box(0, 0, width: Board.FINGER_SIZE, height: Board.FINGER_SIZE), PotionCreatures.CreatureTag);
        nest.Zone.GetComponent<BoxCollider2D>()!.IsEnabled = false;
        nest.Socket.disableElements = true;
        nest.Socket.receiveData.receiveVolume = 0;
        nest.Take(creature);
        nest.Received.After(GROWING_SECONDS).Does(nest.Socket.DisableAllElements);
        return nest.Socket;
    }

    /// <summary>Adds the brew, and all that happens in it: things splash into it, creatures come out, and people bathe.</summary>
    private static void AddBrew(this Piece pot, CorvelleSecondCauldron cauldron)
    {
        pot.Put(CauldronBrew).Tinted(_calmBrew);
        Switch brewing = pot.Switch().Shows(pot.Put(CauldronBrew).Tinted(_magicBrew)).Sways(pot, degrees: 1.2f, seconds: 0.35f);
        Holder mouth = new Holder(
            pot.Thing("Mouth", 0, BREW_Y), Board.Box(0, 0, width: 300, height: 320), PotionThings.CauldronTag, SocketTagValues.CONSUME_FOOD)
            .TakesByPivot().Sounding(Sounds.Tap.Plop); // the cauldron has a face, so children also let things go at its painted mouth
        Holder creatureBath = new Holder(
            pot.Thing("Bath", 0, BREW_Y), Board.Box(0, -30, width: 300, height: 260), PotionCreatures.CreatureTag).Swapping();
        cauldron.ingredientSockets = mouth.Socket;
        cauldron.hereSpawner = creatureBath.Socket;
        mouth.Received.Sounds(Sounds.Water.Splash);
        creatureBath.Received.Wobbles(pot).Puffs(Puff.Sparkles, 0, BREW_Y - 60);

        cauldron.splashParticle = _splash.AddTo(pot.Thing("Splash", -20, BREW_Y + 16));
        cauldron.splashParticle.startColor = _calmBrew;
        cauldron.splashParticle.endColor = _calmBrew;
        cauldron.smokescreen = pot.AddSmoke();
        cauldron.bubblingCauldronSound = pot.Thing("Brewing").Player(Sounds.Witch.Brewing);
        cauldron.spawnItemSound = pot.Thing("Arrival").Player(Sounds.Witch.TaDa);
        pot.FollowsCauldron(brewing, mouth);

        Holder tub = pot.Seat(-34, -118, width: 200);
        tub.GivenByFinger.Sounds(Sounds.Water.Splash).Sounds(Sounds.Voice.Baby.Giggle)
            .Puffs(_bubbles, -60, BREW_Y - 20).Puffs(_bubbles, 60, BREW_Y - 20);
        pot.Put(Spoon, 92, -148).Turned(20).TurnsWithTheFinger(atMost: 40).Pressed().Sounds(Sounds.Kitchen.Stir).Puffs(_bubbles);
        pot.HoldsPlenty(_calmBrew, 0, BREW_Y - 30, width: 300, height: 260);
        pot.Put(CauldronFront).Pressed().Wobbles(pot).Sounds(Sounds.Witch.Chuckle);
        pot.Always().Streams(_bubbles, 0, BREW_Y - 16, perSecond: 1.4f);
    }

    private static ParticleSystemEntity AddSmoke(this Piece pot)
    {
        ParticleSystemEntity smoke = _smoke.AddTo(pot.Thing("Smoke", 0, BREW_Y));
        smoke.duration = BREWING_SECONDS - 0.5f;
        smoke.rate = new Vector2(5);
        smoke.startColor = _freshSmoke;
        smoke.endColor = _oldSmoke;
        return smoke;
    }

    /// <summary>Turns the switch on while the cauldron brews, also at a visit that begins in the middle of it.</summary>
    private static void FollowsCauldron(this Piece pot, Switch brewing, Holder mouth)
    {
        ActionConditions follow = pot.Add<ActionConditions>();
        FlagQuestion isBrewing = When.Member((CorvelleSecondCauldron it) => it.isPreparingToSummon).OfSource;
        follow.If(isBrewing.Yes, brewing.State.Execute);
        follow.If(isBrewing.No, brewing.State.Revert);
        mouth.Received.Does(follow.Execute);
        pot.AfterLoad().Does(follow.Execute);
        brewing.TurnsOffAfter(BREWING_SECONDS);
    }

    /// <summary>Adds a place above the cauldron where an ingredient floats that is still missing.</summary>
    private static SpriteRenderer AddWish(this Piece hearth, float x, float y)
    {
        Piece wish = hearth.Thing("Wish", x, y).Scaled(WISH_SCALE).IgnoredByFingers().Glowing();
        Piece ring = wish.Put(FloatRing).Scaled(1 / WISH_SCALE);
        ring.Renderer.SortingOrder = -1;
        ring.HoldsRoomStill().Pressed().Wobbles(wish).Sounds(Sounds.Magic.Sparkle);
        _twinkle.StreamFrom(wish.Thing("Twinkle", 0, -40), perSecond: 0.8f);
        return wish.Renderer;
    }
}
