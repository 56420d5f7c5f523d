using static Content.Pictures.Cooking;

namespace Content.Cooking;

/// <summary>A microwave oven. Popcorn puffs up in it, metal makes silly sparks, and everything else steams.</summary>
public static class Microwaves
{
    private const int RUNNING_SECONDS = 8;
    private const float TURNTABLE_RADIUS = 0.06f; // units from the middle to the lower edge, as seen from the front

    private static readonly Asset<KeyTag> _popcorn = Tags.DefineKind("Popcorn");

    // Makes the pictures of each bite. Nothing reads this field, since Bitten finds it by itself.
    private static readonly Bitten _bitten = Bitten.OutOf(PopcornPuffed, "#fff3c9", "#e8d2a9");

    private static readonly Puff _steam =
        new("Microwave steam", Puff.Recipe.Vapour with { Size = 0.5f, Draught = new Vector2(-3, 1) });

    private static readonly Puff _sparks =
        new("Microwave sparks", new(Sparks1, Sparks2) { Count = 1, Size = 0.7f, Speed = 1.6f, Seconds = 0.35f, Fan = 180 });

    public static void AddMicrowave(this Piece worktop, float x, float y)
    {
        Piece microwave = worktop.Thing("Microwave", x, y).Shadow(radiusX: 124, radiusY: 6).Layers(MicrowaveBack);
        Piece light = microwave.Put(MicrowaveLight).Glowing();
        Piece table = microwave.Thing("Turntable", -32, -34);
        Piece plate = table.Put(MicrowavePlate1);
        Piece middle = table.Thing("Dish").MovedTo(new Vector2(0, TURNTABLE_RADIUS));
        Rect reach = Board.Box(0, -30, width: 150, height: 160); // large enough for a spoon that is held by its handle
        Holder dish = new Holder(middle, reach, SocketTagValues.SHELF).ByTheFoot().TakesByPivot().Swapping();
        Piece air = microwave.Thing("Air", -32, -60);

        MicrowaveOven oven = microwave.Add<MicrowaveOven>();
        oven.socket = dish.Socket;
        oven.socketYPositionOffset = TURNTABLE_RADIUS;
        oven.workingDuration = RUNNING_SECONDS;
        oven.smokePsEntity = _steam.StreamFrom(air);
        oven.metalPsEntity = _sparks.StreamFrom(air.Thing("Sparks"), perSecond: 14);
        microwave.Put(MicrowaveFront);
        microwave.Shelf(left: -122, right: 122, y: -154);
        oven.AddTimer(microwave);
        oven.AddStartButton(microwave);

        ApplianceDoor door = ApplianceDoor.On(microwave, dish, isOpen: false, MicrowaveDoor1, MicrowaveDoor2, MicrowaveDoor3);
        oven.doorAnimator = door.Swing;
        oven.doorClickable = door.Handle;
        oven.workingSound = Sounds.Appliance.Microwave;
        oven.workingWithMetalSound = Sounds.Appliance.Sparks;
        oven.finishSound = Sounds.Appliance.Ready;
        oven.microwaveableDraggableKeyTag = _popcorn;

        Switch running = microwave.Switch().Shows(light)
            .Flickers(plate, 0.16f, MicrowavePlate1, MicrowavePlate2, MicrowavePlate3);
        microwave.When(oven.Resumed).TurnsOn(running);
        microwave.When(oven.Paused).TurnsOff(running);
        microwave.When(oven.Stopped).TurnsOff(running);

        // With metal inside, the oven shakes and giggles.
        ActionConditions metalCheck = microwave.Add<ActionConditions>();
        microwave.When(oven.Resumed).Does(metalCheck.Execute);
        microwave.When(metalCheck.AddCase(When.Member((MicrowaveOven it) => it.metalInside).OfSource.Yes).executeEvents!)
            .After(0.3f).Shakes(degrees: 3, seconds: 2).Puffs(Puff.Sparkles, 0, -150).Sounds(Sounds.Voice.Girl.Giggle);
    }

    /// <summary>Adds a bag of corn. Once it has puffed up in a microwave oven, it can be eaten.</summary>
    public static Toy Popcorn(this ToyHolder holder, float x, float y = 0)
    {
        Piece flat = null!;
        var bag = new Toy("Popcorn bag", Stuff.Food, look =>
        {
            look.Put(PopcornPuffed).Hidden();
            flat = look.Put(PopcornFlat);
        });
        FoodItem food = bag.Bites(Bitten.PicturesOf(PopcornPuffed)).OfKind(_popcorn).Root.GetOrAdd<FoodItem>();
        food.IsEnabled = false;

        ActionGameObjectSwap puffing = bag.Root.Swap(flat, bag.FirstPicture);
        ActionModuleGameObjectSwap looks = puffing.actionModule;
        looks.ExecuteEnd = new();
        looks.RevertEnd = new();
        puffing.updateColliders = true;
        bag.When(looks.ExecuteEnd.WireSet(() => food.IsEnabled, true)).Sounds(Sounds.Appliance.Popping).Wobbles();
        looks.RevertEnd.WireSet(() => food.IsEnabled, false);
        bag.When(bag.Events.respawned).Does(puffing.Revert);
        return holder.Take(bag, x, y);
    }

    private static void AddTimer(this MicrowaveOven oven, Piece front)
    {
        oven.digitalSprites = [Digit0, Digit1, Digit2, Digit3, Digit4, Digit5, Digit6, Digit7, Digit8, Digit9];
        List<SpriteRenderer> digits = [];
        foreach (float x in new float[] { 108, 93, 78 }) digits.Add(front.Put(Digit0, x, -121).Glowing().Renderer); // from right to left
        oven.digitalSpriteRenderers = [.. digits];
    }

    private static void AddStartButton(this MicrowaveOven oven, Piece front)
    {
        Piece button = front.Thing("Start", 93, -64);
        Piece look = button.Put(MicrowaveButtonOff);
        oven.buttonAnimator = look.Film(0, MicrowaveButtonOff, MicrowaveButtonOn);
        button.TouchArea(0, 0, width: 68, height: 68).Pressed().Wobbles(look).Sounds(Sounds.Switch.Button).CountsAsTap();
        oven.buttonClickable = button.Clickable;
    }
}
