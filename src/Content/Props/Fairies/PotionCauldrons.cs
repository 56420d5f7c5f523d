using static Content.Pictures.WitchKitchen;

namespace Content.Fairies;

/// <summary>
/// A cauldron and its book stand. Above it floats what the open page asks for; with all of that in it, it smokes, and out comes a
/// friendly creature.
/// </summary>
public static class PotionCauldrons
{
    private const float STAND = -276;
    private const float BOOK = -136;
    private const float BREW = -196;
    private const float TUB = -118;
    private const float THING_SIZE = 0.82f;
    private const float BREWS_FOR = 7; // seconds
    private const float GROWN_AFTER = 1; // seconds

    private static readonly Color _green = Color.Hex(0x9be04a);
    private static readonly Color _pink = Color.Hex(0xff7db4);
    private static readonly Color _smoke = Color.Hex(0xffd3ea);
    private static readonly Color _mist = Color.Hex(0xe3d6ff);

    private static readonly Puff _splash =
        new("Potion splash", new(Splash2, Splash3) { Count = 2, Size = 2.6f, Speed = 0.4f, Seconds = 0.7f, Fan = 10 });

    private static readonly Puff _smokes =
        new("Potion smoke", new(Smoke1, Smoke2, Smoke3, Smoke4) { Count = 2, Size = 1.5f, Speed = 1.5f, Seconds = 1.6f, Fan = 22 });

    private static readonly Puff _bubbles =
        new("Potion bubble", new(Bubble1, Bubble2, Bubble3) { Count = 1, Size = 0.3f, Speed = 0.5f, Seconds = 1.4f, Fan = 30 });

    private static readonly Puff _twinkle = new("Wanted", new(Icons.Sparkles) { Count = 1, Size = 0.2f, Speed = 0.5f, Fan = 180 });

    /// <summary>Adds it with one of the books on its stand; the others lie about.</summary>
    public static void AddPotionCauldron(this Stage room, RecipeBook open, float x, float y)
    {
        Piece stand = room.Stand("Book stand", x + STAND, y, shadow: 56).Layers(BookStand);
        Holder reading = new Holder(stand.Thing("Book", 0, BOOK), Board.Box(0, -50, 210, 150), RecipeBook.ToRead)
            .ByTheFoot().Sounding(Sounds.Handle.Snap).Swapping();
        reading.Take(open.New());

        Piece hearth = room.Stand("Cauldron", x, y, shadow: 160);
        hearth.AddFire();
        Piece pot = hearth.Thing("Pot").Layers(CauldronBack);
        CorvelleSecondCauldron cauldron = pot.Add<CorvelleSecondCauldron>();
        cauldron.books = [.. RecipeBook.All.Select(book => book.Entry(pot))];
        cauldron.allIngredients = [.. PotionThings.Ingredients.Select(known => new CorvelleSecondCauldron.CauldronIngredientSprites
        {
            name = known.Value.Value.Name, ingr = known.Key, ingrSprite = known.Value,
        })];
        cauldron.cauldronSocket = reading.Socket;
        cauldron.bookAnimation = open.AddPages(stand, reading, BOOK);
        cauldron.pageNumber = 1;
        cauldron.bookOpens = stand.Player(Sounds.House.Page);
        pot.AddInside(cauldron);
        cauldron.floatingIngredients = [hearth.AddWish(-138, -284), hearth.AddWish(-34, -368), hearth.AddWish(74, -298)];
    }

    private static void AddFire(this Piece hearth)
    {
        hearth.Put(CauldronLogs, 0, 8);
        Piece fire = hearth.Put(CauldronFire1, 0, 6).Glowing();
        hearth.Always().Flickers(fire, 0.15f, CauldronFire1, CauldronFire2, CauldronFire3);
        hearth.AtNight().Shows(hearth.Light(0, -60, size: 0.8f));
    }

    private static void AddInside(this Piece pot, CorvelleSecondCauldron cauldron)
    {
        Rect reach = Board.Box(0, -30, 300, 260);
        pot.Put(CauldronBrew).Tinted(_green);
        Switch brewing = pot.Switch().Shows(pot.Put(CauldronBrew).Tinted(_pink)).Sways(pot, degrees: 1.2f, seconds: 0.35f);
        Holder mouth = new Holder(
            pot.Thing("Mouth", 0, BREW), Board.Box(0, 0, 300, 320), PotionThings.Swallowed, SocketTagValues.CONSUME_FOOD)
            .Choosy().Sounding(Sounds.Tap.Plop); // also by the one in its face
        Holder bath = new Holder(pot.Thing("Bath", 0, BREW), reach, PotionCreatures.Bathing).Swapping();
        cauldron.ingredientSockets = mouth.Socket;
        cauldron.hereSpawner = bath.Socket;
        mouth.Received.Sounds(Sounds.Water.Splash);
        bath.Received.Wobbles(pot).Puffs(Puff.Sparkles, 0, BREW - 60);

        cauldron.splashParticle = _splash.AddTo(pot.Thing("Splash", -20, BREW + 16));
        cauldron.splashParticle.startColor = cauldron.splashParticle.endColor = _green;
        cauldron.smokescreen = pot.AddSmoke();
        cauldron.bubblingCauldronSound = pot.Thing("Brewing").Player(Sounds.Witch.Brewing);
        cauldron.spawnItemSound = pot.Thing("Arrival").Player(Sounds.Witch.TaDa);
        pot.ShowsWhetherItBrews(mouth, brewing);

        Holder tub = pot.Seat(-34, TUB, width: 200);
        tub.Given.Sounds(Sounds.Water.Splash).Sounds(Sounds.Voice.Baby.Giggle)
            .Puffs(_bubbles, -60, BREW - 20).Puffs(_bubbles, 60, BREW - 20);
        pot.AddSpoon();
        pot.HoldsPlenty(_green, 0, BREW - 30, width: 300, height: 260);
        pot.Put(CauldronFront).Pressed().Wobbles(pot).Sounds(Sounds.Witch.Chuckle);
        pot.Always().Streams(_bubbles, 0, BREW - 16, perSecond: 1.4f);
    }

    private static CorvelleSecondCauldron.BookIngredients Entry(this RecipeBook book, Piece pot) => new()
    {
        bookName = book.Name,
        ingredients1 = [.. book.First.Asks.Select(kind => new CorvelleSecondCauldron.CauldronIngredientAccepted { ingr = kind })],
        ingredients2 = [.. book.Second.Asks.Select(kind => new CorvelleSecondCauldron.CauldronIngredientAccepted { ingr = kind })],
        monsterSpawner1 = pot.AddNest(book.First.Calls()),
        monsterSpawner2 = pot.AddNest(book.Second.Calls()),
    };

    /// <summary>At the bottom of the cauldron, where nobody sees or touches it, a creature waits for its recipe.</summary>
    private static Socket AddNest(this Piece pot, Toy creature)
    {
        Holder nest = new Holder(pot.Thing("Nest", 0, -30), Board.Box(0, 0, Board.FINGER, Board.FINGER), PotionCreatures.Bathing);
        nest.Zone.GetComponent<BoxCollider2D>()!.IsEnabled = false;
        nest.Socket.disableElements = true;
        nest.Socket.receiveData.receiveVolume = 0;
        nest.Take(creature);
        nest.Received.After(GROWN_AFTER).Does(nest.Socket.DisableAllElements);
        return nest.Socket;
    }

    private static ParticleSystemEntity AddSmoke(this Piece pot)
    {
        ParticleSystemEntity smoke = _smokes.AddTo(pot.Thing("Smoke", 0, BREW));
        smoke.duration = BREWS_FOR - 0.5f;
        smoke.rate = new Vector2(5);
        smoke.startColor = _smoke;
        smoke.endColor = _mist;
        return smoke;
    }

    private static void AddSpoon(this Piece pot) =>
        pot.Put(Spoon, 92, -148).Turned(20).TurnsWithTheFinger(atMost: 40).Pressed().Sounds(Sounds.Kitchen.Stir).Puffs(_bubbles);

    private static SpriteRenderer AddWish(this Piece hearth, float x, float y)
    {
        Piece wish = hearth.Thing("Wish", x, y).Scaled(THING_SIZE).Unmeasured().Glowing();
        Piece ring = wish.Put(FloatRing).Scaled(1 / THING_SIZE);
        ring.Renderer.SortingOrder = -1;
        ring.KeepsTheFinger().Pressed().Wobbles(wish).Sounds(Sounds.Magic.Sparkle);
        _twinkle.StreamFrom(wish.Thing("Twinkle", 0, -40), perSecond: 0.8f);
        return wish.Renderer;
    }

    // Also after a load in the midst of it.
    private static void ShowsWhetherItBrews(this Piece pot, Holder mouth, Switch brewing)
    {
        ActionConditions state = pot.Add<ActionConditions>();
        FlagQuestion isBrewing = When.Member((CorvelleSecondCauldron it) => it.isPreparingToSummon).OfSource;
        state.AddCase(isBrewing.Yes).executeEvents.Wire(brewing.State.Execute);
        state.AddCase(isBrewing.No).executeEvents.Wire(brewing.State.Revert);
        mouth.Received.Does(state.Execute);
        pot.AfterLoad().Does(state.Execute);
        brewing.Lasts(BREWS_FOR);
    }
}
