using static Content.Pictures.Cooking;

namespace Content.Cooking;

/// <summary>A microwave oven. Popcorn puffs up in it, metal makes silly sparks, and everything else steams.</summary>
public static class Microwaves
{
    private const int RUNNING_SECONDS = 8;
    private const float TURNTABLE_RADIUS = 0.06f; // units by which a dish on the turntable goes up and down, as seen from the front

    private static readonly Asset<KeyTag> _popcorn = Tags.DefineKind("Popcorn");

    private static readonly Puff _steam =
        new("Microwave steam", Puff.Recipe.Vapour with { Size = 0.5f, Wind = new Vector2(-3, 1) });

    private static readonly Puff _sparks =
        new("Microwave sparks", new(Sparks1, Sparks2) { Count = 1, Size = 0.7f, Speed = 1.6f, Seconds = 0.35f, SpreadDegrees = 180 });

    public static void AddMicrowave(this Piece worktop, float x, float y)
    {
        Piece microwave = worktop.AddGroup("Microwave", x, y).CastsShadow(radiusX: 124, radiusY: 6);
        MicrowaveOven oven = microwave.Add<MicrowaveOven>();
        oven.workingDuration = RUNNING_SECONDS;
        oven.workingSound = Sounds.Appliance.Microwave;
        oven.workingWithMetalSound = Sounds.Appliance.Sparks;
        oven.finishSound = Sounds.Appliance.Ready;
        oven.microwaveableDraggableKeyTag = _popcorn;

        // The parts are drawn in this order: whatever is added later is in front.
        microwave.Layers(MicrowaveBack);
        Piece light = microwave.Put(MicrowaveLight).Glowing();
        Piece turntable = microwave.AddGroup("Turntable", -32, -34);
        Piece plate = turntable.Put(MicrowavePlate1);
        Holder dish = oven.AddPlaceForDish(turntable);
        oven.AddSteamAndSparks(microwave);
        microwave.Put(MicrowaveFront);
        microwave.AddShelf(left: -122, right: 122, y: -154);
        oven.AddTimer(microwave);
        oven.AddStartButton(microwave);
        oven.AddDoor(microwave, dish);

        oven.LightsUpWhileRunning(microwave, light, plate);
        oven.GigglesAtMetal(microwave);
    }

    /// <summary>Adds a bag of corn. Once it has puffed up in a microwave oven, it can be eaten.</summary>
    public static Toy AddPopcorn(this ToyHolder holder, float x, float y = 0)
    {
        (Toy bag, (Piece puffed, Piece flat)) = Toy.WithParts("Popcorn bag", Stuff.Food, AddBothBags);
        FoodItem food = bag.ChangesAtEachBite(BittenPictures.StagesOf(PopcornPuffed)).OfKind(_popcorn).Root.GetOrAdd<FoodItem>();
        food.IsEnabled = false; // nobody eats a flat bag

        ActionGameObjectSwap puffUp = bag.Root.AddSwap(flat, puffed); // executed by the oven
        puffUp.updateColliders = true;
        FrameworkEvent hasPuffedUp = new();
        FrameworkEvent isFlatAgain = new();
        puffUp.actionModule.ExecuteEnd = hasPuffedUp;
        puffUp.actionModule.RevertEnd = isFlatAgain;

        hasPuffedUp.WireSet(() => food.IsEnabled, true);
        isFlatAgain.WireSet(() => food.IsEnabled, false);
        bag.When(hasPuffedUp).Sounds(Sounds.Appliance.Popping).Wobbles();
        bag.When(bag.Events.respawned).Does(puffUp.Revert);
        return holder.AddToy(bag, x, y);
    }

    private static (Piece Puffed, Piece Flat) AddBothBags(Piece look)
    {
        Piece puffed = look.Put(PopcornPuffed).Hidden(); // the first, since bites change a toy's first picture
        Piece flat = look.Put(PopcornFlat);
        return (puffed, flat);
    }

    /// <summary>Adds the place for a dish, which the oven moves round the turntable.</summary>
    private static Holder AddPlaceForDish(this MicrowaveOven oven, Piece turntable)
    {
        Piece point = turntable.AddGroup("Dish").MovedTo(new Vector2(0, TURNTABLE_RADIUS)); // begins at the far edge
        Rect reach = Board.Box(0, -30, width: 150, height: 160); // large enough for a spoon that is held by its handle
        Holder dish = new Holder(point, reach, SocketTagValues.SHELF).HoldsByTheFoot().RequiresExactAim().DropsOldestWhenFull();
        oven.socket = dish.Socket;
        oven.socketYPositionOffset = TURNTABLE_RADIUS; // from now on, the oven moves the dish
        return dish;
    }

    private static void AddSteamAndSparks(this MicrowaveOven oven, Piece microwave)
    {
        Piece air = microwave.AddGroup("Air", -32, -60);
        oven.smokePsEntity = _steam.StreamFrom(air);
        oven.metalPsEntity = _sparks.StreamFrom(air.AddGroup("Sparks"), perSecond: 14);
    }

    private static void AddTimer(this MicrowaveOven oven, Piece microwave)
    {
        oven.digitalSprites = [Digit0, Digit1, Digit2, Digit3, Digit4, Digit5, Digit6, Digit7, Digit8, Digit9];
        List<SpriteRenderer> digits = []; // from right to left
        foreach (float x in new float[] { 108, 93, 78 }) digits.Add(microwave.Put(Digit0, x, -121).Glowing().Renderer);
        oven.digitalSpriteRenderers = [.. digits];
    }

    private static void AddStartButton(this MicrowaveOven oven, Piece microwave)
    {
        Piece button = microwave.AddGroup("Start", 93, -64);
        Piece look = button.Put(MicrowaveButtonOff);
        oven.buttonAnimator = look.AddFrameAnimation(secondsEach: 0, MicrowaveButtonOff, MicrowaveButtonOn);
        button.TouchArea(0, 0, width: 68, height: 68).Pressed().Wobbles(look).Sounds(Sounds.Switch.Button).CountsAsTap();
        oven.buttonClickable = button.Clickable;
    }

    private static void AddDoor(this MicrowaveOven oven, Piece microwave, Holder dish)
    {
        ApplianceDoor door = ApplianceDoor.On(microwave, dish, isOpen: false, MicrowaveDoor1, MicrowaveDoor2, MicrowaveDoor3);
        oven.doorAnimator = door.Swing;
        oven.doorClickable = door.Handle;
    }

    /// <summary>Lights the oven and turns its plate while it runs. It pauses while its door is open.</summary>
    private static void LightsUpWhileRunning(this MicrowaveOven oven, Piece microwave, Piece light, Piece plate)
    {
        Switch running = microwave.AddSwitch().Shows(light)
            .Animates(plate, secondsEach: 0.16f, MicrowavePlate1, MicrowavePlate2, MicrowavePlate3);
        microwave.When(oven.Resumed).TurnsOn(running); // raised at the start, too
        microwave.When(oven.Paused).TurnsOff(running);
        microwave.When(oven.Stopped).TurnsOff(running);
    }

    /// <summary>Lets the oven shake and giggle when it starts with metal inside.</summary>
    private static void GigglesAtMetal(this MicrowaveOven oven, Piece microwave)
    {
        ActionConditions metalCheck = microwave.Add<ActionConditions>();
        microwave.When(oven.Resumed).Does(metalCheck.Execute);
        RawConditions.Block hasMetalInside = When.Member((MicrowaveOven it) => it.metalInside).OfSource.Yes;
        FrameworkEventBase startedWithMetal = metalCheck.AddCase(hasMetalInside).executeEvents!;
        microwave.When(startedWithMetal).After(seconds: 0.3f)
            .Shakes(degrees: 3, seconds: 2).Puffs(Puff.Sparkles, 0, -150).Sounds(Sounds.Voice.Girl.Giggle);
    }
}
