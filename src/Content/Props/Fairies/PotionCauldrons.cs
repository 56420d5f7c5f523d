using static Content.Pictures.WitchKitchen;
using Ingredient = Framework.Custom.CorvelleSecondCauldron.CauldronIngredients;

namespace Content.Fairies;

/// <summary>
/// A cauldron, and a stand for recipe books. Pictures of the ingredients on the open page float above the cauldron. Once the child has
/// thrown in all of them, the cauldron smokes, and a friendly creature comes out. <see cref="CorvelleSecondCauldron"/> decides all this.
/// </summary>
public static class PotionCauldrons
{
    private const float BREW_Y = -196; // pixels from the cauldron's foot up to the surface of the brew
    private const float BOOK_Y = -136; // pixels from the foot of the book stand
    private const float FLOATING_SCALE = 0.82f; // of the ingredients that float above the cauldron, compared to the real ones
    private const float GROWING_SECONDS = 1; // after which a creature that was thrown away has grown back

    private static readonly Color _calmBrew = Color.Hex(0x9be04a);
    private static readonly Color _magicBrew = Color.Hex(0xff7db4);
    private static readonly Color _freshSmoke = Color.Hex(0xffd3ea);
    private static readonly Color _oldSmoke = Color.Hex(0xe3d6ff);

    private static readonly Puff _splash =
        new("Potion splash", new(Splash2, Splash3) { Count = 2, Size = 2.6f, Speed = 0.4f, Seconds = 0.7f, SpreadDegrees = 10 });

    private static readonly Puff _smoke =
        new("Potion smoke",
            new(Smoke1, Smoke2, Smoke3, Smoke4) { Count = 2, Size = 1.5f, Speed = 1.5f, Seconds = 1.6f, SpreadDegrees = 22 });

    private static readonly Puff _bubbles =
        new("Potion bubble", new(Bubble1, Bubble2, Bubble3) { Count = 1, Size = 0.3f, Speed = 0.5f, Seconds = 1.4f, SpreadDegrees = 30 });

    private static readonly Puff _wantedSparkles = new("Wanted",
        new(Icons.Sparkles) { Count = 1, Size = 0.2f, Speed = 0.5f, SpreadDegrees = 180 });

    /// <summary>Adds the cauldron, with its foot at this position, and the book stand to its left.</summary>
    /// <param name="openBook">The book that lies on the stand at first.</param>
    public static void AddPotionCauldron(this Stage room, RecipeBook openBook, float x, float y)
    {
        Piece stand = room.AddFurniture("Book stand", x - 276, y, shadowRadius: 56).Layers(BookStand);
        Holder bookPlace = new Holder(stand.AddGroup("Book", 0, BOOK_Y), Board.Box(0, -50, width: 210, height: 150), RecipeBook.BookTag)
            .HoldsByTheFoot().ReceivesWithSound(Sounds.Handling.Snap).DropsOldestWhenFull();
        bookPlace.AddToy(openBook.New());

        Piece hearth = room.AddFurniture("Cauldron", x, y, shadowRadius: 160);
        hearth.AddFire();
        Piece pot = hearth.AddGroup("Pot").Layers(CauldronBack);
        CorvelleSecondCauldron cauldron = pot.Add<CorvelleSecondCauldron>();
        foreach (RecipeBook book in RecipeBook.All) cauldron.books.Add(pot.AddRecipes(book));
        cauldron.allIngredients = [.. PotionThings.Ingredients.Select(known => Describe(known.Key, known.Value))];
        cauldron.cauldronSocket = bookPlace.Socket; // in spite of its name, this field is for the book
        cauldron.bookAnimation = RecipeBook.AddPages(stand, bookPlace, BOOK_Y, openBook);
        cauldron.pageNumber = CorvelleSecondCauldron.FIRST_PAGE;
        cauldron.bookOpens = stand.AddSoundPlayer(Sounds.House.Page);
        pot.AddBrew(cauldron);
        cauldron.floatingIngredients =
        [
            hearth.AddFloatingIngredient(-138, -284),
            hearth.AddFloatingIngredient(-34, -368),
            hearth.AddFloatingIngredient(74, -298),
        ];
    }

    /// <summary>Adds the fire under the cauldron, which lights the room at night.</summary>
    private static void AddFire(this Piece hearth)
    {
        hearth.Put(CauldronLogs, 0, 8);
        Piece fire = hearth.Put(CauldronFire1, 0, 6).Glowing();
        hearth.Always().Animates(fire, secondsEach: 0.15f, CauldronFire1, CauldronFire2, CauldronFire3);
        hearth.AtNight().Shows(hearth.AddLight(0, -60, size: 0.8f));
    }

    /// <summary>Tells the cauldron how to recognise and to show an ingredient.</summary>
    private static CorvelleSecondCauldron.CauldronIngredientSprites Describe(Ingredient ingredient, Picture look) => new()
    {
        name = look.Value.Name,
        ingr = ingredient,
        ingrSprite = look,
    };

    /// <summary>Describes both recipes of a book for the cauldron, and adds the creatures that they call.</summary>
    private static CorvelleSecondCauldron.BookIngredients AddRecipes(this Piece pot, RecipeBook book) => new()
    {
        bookName = book.Name,
        ingredients1 = [.. book.First.Ingredients.Select(kind => new CorvelleSecondCauldron.CauldronIngredientAccepted { ingr = kind })],
        ingredients2 = [.. book.Second.Ingredients.Select(kind => new CorvelleSecondCauldron.CauldronIngredientAccepted { ingr = kind })],
        monsterSpawner1 = pot.AddNest(book.First.NewCreature()),
        monsterSpawner2 = pot.AddNest(book.Second.NewCreature()),
    };

    /// <summary>Adds a creature that waits for its recipe at the bottom of the cauldron, where nobody sees or touches it.</summary>
    private static Socket AddNest(this Piece pot, Toy creature)
    {
        Rect box = Board.Box(0, 0, width: Board.FINGER_SIZE, height: Board.FINGER_SIZE);
        Holder nest = new Holder(pot.AddGroup("Nest", 0, -30), box, PotionCreatures.CreatureTag);
        nest.Zone.GetComponent<BoxCollider2D>()!.IsEnabled = false; // fingers can't put anything into it
        nest.Socket.disableElements = true; // hides the creature
        nest.Socket.receiveData.receiveVolume = 0;
        nest.AddToy(creature);

        // A creature that was thrown away comes back here. Once it has grown back, it has to be hidden again.
        nest.Received.After(GROWING_SECONDS).Does(nest.Socket.DisableAllElements);
        return nest.Socket;
    }

    /// <summary>
    /// Adds the brew, and everything that comes into it or out of it: ingredients, creatures, and people who bathe. Each part is drawn in
    /// front of those before. So the front of the cauldron comes last, and hides them all below its rim.
    /// </summary>
    private static void AddBrew(this Piece pot, CorvelleSecondCauldron cauldron)
    {
        pot.Put(CauldronBrew).Tinted(_calmBrew);
        Switch brewing = pot.AddSwitch();
        brewing.Shows(pot.Put(CauldronBrew).Tinted(_magicBrew)).Sways(pot, degrees: 1.2f, seconds: 0.35f);

        Holder mouth = pot.AddMouth();
        Holder creaturePlace = pot.AddPlaceForCreature();
        cauldron.ingredientSockets = mouth.Socket;
        cauldron.hereSpawner = creaturePlace.Socket;
        mouth.Received.Sounds(Sounds.Water.Splash);
        creaturePlace.Received.Wobbles(pot).Puffs(Puff.Sparkles, 0, BREW_Y - 60);

        cauldron.AddEffects(pot);
        brewing.TurnsOnWhileBrewing(pot, mouth);
        pot.AddBath();
        pot.Put(Spoon, 92, -148).Turned(20).TurnsWithTheFinger(maxDegrees: 40).Pressed().Sounds(Sounds.Kitchen.Stir).Puffs(_bubbles);
        pot.FillsCupsWith(_calmBrew, 0, BREW_Y - 30, width: 300, height: 260);
        pot.Put(CauldronFront).Pressed().Wobbles(pot).Sounds(Sounds.Witch.Chuckle);
        pot.Always().Streams(_bubbles, 0, BREW_Y - 16, perSecond: 1.4f);
    }

    /// <summary>Adds the holder that takes ingredients, and any food as well.</summary>
    private static Holder AddMouth(this Piece pot)
    {
        // The box is high, because children also let ingredients go at the mouth that is painted on the front of the cauldron.
        Rect box = Board.Box(0, 0, width: 300, height: 320);
        return new Holder(pot.AddGroup("Mouth", 0, BREW_Y), box, PotionThings.CauldronTag, SocketTagValues.CONSUME_FOOD)
            .RequiresExactAim().ReceivesWithSound(Sounds.Tap.Plop);
    }

    /// <summary>Adds the holder in which a creature appears, and into which a child can put it back.</summary>
    private static Holder AddPlaceForCreature(this Piece pot)
    {
        Rect box = Board.Box(0, -30, width: 300, height: 260);

        // People bathe in another holder, but saved rooms contain this name.
        return new Holder(pot.AddGroup("Bath", 0, BREW_Y), box, PotionCreatures.CreatureTag).DropsOldestWhenFull();
    }

    /// <summary>Adds the splash, the smoke and the sounds that the cauldron starts at the right moments.</summary>
    private static void AddEffects(this CorvelleSecondCauldron cauldron, Piece pot)
    {
        cauldron.splashParticle = _splash.AddTo(pot.AddGroup("Splash", -20, BREW_Y + 16));
        cauldron.splashParticle.startColor = _calmBrew;
        cauldron.splashParticle.endColor = _calmBrew;
        cauldron.smokescreen = pot.AddSmoke();
        cauldron.bubblingCauldronSound = pot.AddGroup("Brewing").AddSoundPlayer(Sounds.Witch.Brewing);
        cauldron.spawnItemSound = pot.AddGroup("Arrival").AddSoundPlayer(Sounds.Witch.TaDa);
    }

    /// <summary>Adds a seat in the brew, for one person who bathes.</summary>
    private static void AddBath(this Piece pot)
    {
        Holder tub = pot.AddSeat(-34, -118, width: 200);
        tub.GivenByFinger.Sounds(Sounds.Water.Splash).Sounds(Sounds.Voice.Baby.Giggle)
            .Puffs(_bubbles, -60, BREW_Y - 20).Puffs(_bubbles, 60, BREW_Y - 20);
    }

    /// <summary>Adds the smoke that rises while the cauldron brews a creature.</summary>
    private static ParticleSystemEntity AddSmoke(this Piece pot)
    {
        const float THINNING_SECONDS = 0.5f; // between the end of the smoke and the arrival of the creature

        ParticleSystemEntity smoke = _smoke.AddTo(pot.AddGroup("Smoke", 0, BREW_Y));
        smoke.duration = CorvelleSecondCauldron.BREWING_SECONDS - THINNING_SECONDS;
        smoke.rate = new Vector2(5); // a second
        smoke.startColor = _freshSmoke;
        smoke.endColor = _oldSmoke;
        return smoke;
    }

    /// <summary>
    /// Turns a switch on while the cauldron brews a creature. The cauldron raises no event for that. So the switch asks whether it brews
    /// whenever something was thrown in, and at the beginning of each visit, when an interrupted brew begins anew. From then on, the switch
    /// counts the same seconds as the cauldron.
    /// </summary>
    private static void TurnsOnWhileBrewing(this Switch brewing, Piece pot, Holder mouth)
    {
        ActionConditions askCauldron = pot.Add<ActionConditions>();
        FlagQuestion isBrewing = When.Member((CorvelleSecondCauldron it) => it.isPreparingToSummon).OfSource;
        askCauldron.If(isBrewing.Yes, brewing.State.Execute);
        askCauldron.If(isBrewing.No, brewing.State.Revert);
        mouth.Received.Does(askCauldron.Execute);
        pot.AfterLoad().Does(askCauldron.Execute);
        brewing.TurnsOffAfter(CorvelleSecondCauldron.BREWING_SECONDS);
    }

    /// <summary>Adds a ring above the cauldron, with a picture in it of an ingredient that is still missing.</summary>
    /// <returns>What draws the ingredient. The cauldron sets its picture.</returns>
    private static SpriteRenderer AddFloatingIngredient(this Piece hearth, float x, float y)
    {
        Piece wish = hearth.AddGroup("Wish", x, y).Scaled(FLOATING_SCALE).IgnoredByFingers().Glowing();
        Piece ring = wish.Put(FloatRing).Scaled(1 / FLOATING_SCALE); // in its own size
        ring.Renderer.SortingOrder = -1; // behind the ingredient
        ring.KeepsRoomFromSliding().Pressed().Wobbles(wish).Sounds(Sounds.Magic.Sparkle);
        _wantedSparkles.StreamFrom(wish.AddGroup("Twinkle", 0, -40), perSecond: 0.8f);
        return wish.Renderer;
    }
}
