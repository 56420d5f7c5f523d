using static Content.Pictures.WitchKitchen;

namespace Content.Cooking;

/// <summary>
/// A round oven of clay with a face. While its fire is lit and its door is shut, it roasts the chicken, fish or ham in it. The roast is
/// served on a shelf on the wall.
/// </summary>
public static class ClayOvens
{
    private const float PLATE_SPACING = 124; // pixels from one roast to the next

    private static readonly Asset<KeyTag> _chicken = Tags.DefineKind("Raw chicken");
    private static readonly Asset<KeyTag> _fish = Tags.DefineKind("Raw fish");
    private static readonly Asset<KeyTag> _ham = Tags.DefineKind("Raw ham");

    private static readonly Asset<GameObject> _roastChicken = CookingPots.Dish("Roast chicken", ChickenRoast);
    private static readonly Asset<GameObject> _roastFish = CookingPots.Dish("Roast fish", FishRoast);
    private static readonly Asset<GameObject> _roastHam = CookingPots.Dish("Roast ham", HamRoast);

    /// <param name="plates">The middle of the shelf on which the roasts are served.</param>
    /// <returns>The inside of the oven.</returns>
    public static Holder AddClayOven(this Stage room, float x, float y, (float X, float Y) plates)
    {
        Piece shelf = room.AddGroup("Roast shelf", plates.X, plates.Y);
        shelf.Put(RoastShelf).WobblesWhenPressed(Sounds.Tap.Wood);
        shelf.AddShelf(left: -186, right: 186, y: -8).MadeOf(Grounds.Wood);

        Piece body = room.AddFurniture("Clay oven", x, y, shadowRadius: 160).Layers(OvenBack);
        Piece flames = body.Put(OvenGlow).Glowing();
        Holder inside = body.AddContainer(0, -54, width: 170, reachAbove: 90).TakesOnly(SocketTagValues.SHELF, SocketTagValues.KITCHEN_OVEN)
            .Capacity(1).DropsOldestWhenFull();
        Piece front = body.Put(OvenFront);
        body.AddGroup("Face", 0, -225).TouchArea(0, 0, width: 260, height: 90).Pressed().Wobbles(front).Sounds(Sounds.Brewing.Hum);
        ApplianceDoor door = body.AddDoor(inside);

        CorvelleSecondOven oven = body.Add<CorvelleSecondOven>();
        oven.ovenSocket = inside.Socket;
        oven.ovenDoor = door.Swing;
        oven.fire = body.AddFire(flames);
        oven.chicken_spawner = shelf.AddPlate(-PLATE_SPACING, _roastChicken);
        oven.chickenKeyTag = _chicken;
        oven.fish_spawner = shelf.AddPlate(0, _roastFish);
        oven.fishKeyTag = _fish;
        oven.ham_spawner = shelf.AddPlate(PLATE_SPACING, _roastHam);
        oven.hamKeyTag = _ham;

        // While it roasts, the component only plays a sound. The steam is seen for as long as that sound is heard.
        oven.ovenOn = body.AddSoundPlayer(Sounds.Appliance.Oven);
        Switch roasting = body.AddSwitch().Streams(Puff.Steam, 0, -180);
        body.WhenStarted(oven.ovenOn.control).TurnsOn(roasting).Wobbles();
        body.WhenRevertStarted(oven.ovenOn.control).TurnsOff(roasting);
        return inside;
    }

    public static Toy NewRawChicken() => NewRaw(_chicken, ChickenRaw, ChickenRoast);

    public static Toy NewRawFish() => NewRaw(_fish, FishRaw, FishRoast);

    public static Toy NewRawHam() => NewRaw(_ham, HamRaw, HamRoast);

    /// <summary>Adds a door that swings at each tap, and notes whether it is shut.</summary>
    private static ApplianceDoor AddDoor(this Piece body, Holder inside)
    {
        ApplianceDoor door = ApplianceDoor.On(body, inside, isOpen: true, OvenDoor1, OvenDoor2, OvenDoor3, OvenDoor4);
        door.SwingsAtTap();

        // CorvelleSecondOven looks for this value beside the door's pictures. While the door moves, it doesn't count as shut.
        DataHolderBool isShut = door.Leaf.Add<DataHolderBool>();
        isShut.values = [false]; // the door is open at first
        door.Opened.Event.WireCall(() => isShut.SetValue(false, 0, add: false));
        door.Leaf.When(door.Swing.animationRevertEnd).Event.WireCall(() => isShut.SetValue(true, 0, add: false));
        return door;
    }

    /// <returns>The button that lights the fire and puts it out.</returns>
    private static Clickable AddFire(this Piece body, Piece flames)
    {
        Piece button = body.AddGroup("Fire", 124, -112).Scaled(0.9f);
        Piece off = button.Put(FireButtonOff);
        Piece on = button.Put(FireButtonOn).Glowing();
        Switch burning = button.AddSwitch().Hides(off).Shows(on).Shows(flames).Loops(Sounds.House.Fire);
        burning.TurnedOn.Sounds(Sounds.House.Ignite);
        button.TouchArea(0, 0, width: 96, height: 96).Pressed().Wobbles().Sounds(Sounds.Switch.Button).Flips(burning)
            .CountsAsTap();
        return button.Clickable;
    }

    /// <summary>Adds a place on which one kind of roast is served.</summary>
    private static Socket AddPlate(this Piece shelf, float x, Asset<GameObject> roast)
    {
        Holder plate = shelf.AddSpot(x, -10, SocketTagValues.CONSUME_FOOD).DropsOldestWhenFull();
        HoldingSimpleSpawner maker = plate.Add<HoldingSimpleSpawner>();
        maker.item = roast;
        maker.MakesProductsAt(plate.Transform);
        maker.onlySpawnInEmptyTransforms = false; // a new roast pushes the last one off the plate
        maker.doNotDestroy = true; // a roast stays until somebody eats it
        maker.spawnAudio = Sounds.Kitchen.Ding;
        maker.spawnParticle = Puff.Steam.AddTo(shelf.AddGroup("Steam", x, -50));
        return plate.Socket;
    }

    /// <summary>Makes a raw piece, which this oven replaces by a roast. On a stove, the piece itself gets the look of that roast.</summary>
    private static Toy NewRaw(Asset<KeyTag> kind, Picture raw, Picture done)
    {
        Toy food = Toy.NewFood(raw).Named(kind.Value.Name).Cooks(done, burnt: done);
        food.Root.Add<DataHolderKeyTag>().values = [kind];
        return food;
    }
}
