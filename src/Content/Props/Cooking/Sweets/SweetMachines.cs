using static Content.Pictures.Cafe;

namespace Content.Cooking;

/// <summary>The café's machines with a glass bowl for fruit. They make drinks and ice of the fruit, in its mixed colour.</summary>
public static class SweetMachines
{
    private const int FRUIT_CAPACITY = 4;
    private const float FILLING_SPEED = 0.125f; // units a second; a small cup is full after two seconds

    /// <summary>Adds a machine that pours juice into a cup after a press on its button.</summary>
    public static void AddJuiceMachine(this Piece place)
    {
        SweetDispenser machine = place.AddSweetMachine(SweetDrinkBack, SweetDrinkFront, SocketTagValues.CONTAINER_GLASS);
        LiquidPouringMachine pouring = place.AddGroup("Tap").Add<LiquidPouringMachine>(); // SweetDispenser looks for this below itself
        LiquidPouringMachine.JuiceTap tap = new()
        {
            socket = machine.FillSocket,
            particleSystem = place.AddStream(0, -104, fall: 76),
            withoutCupPouringSound = Sounds.Water.Running,
            withCupPouringSound = Sounds.Water.Pouring,
        };
        pouring.juiceTaps = [tap];
        machine.isLiquid = true;
        machine.fillSpeed = FILLING_SPEED;
        machine.AddStartButton();
    }

    /// <summary>Adds a machine that fills a cone with ice after a press on its button.</summary>
    public static void AddIceMachine(this Piece place)
    {
        SweetDispenser machine = place.AddSweetMachine(SweetIceBack, SweetIceFront, Ices.ConePlace);
        machine.Makes(Ices.Scoop, Ices.SoftIce);
        machine.AddStartButton();
    }

    /// <summary>Adds a machine that makes a lolly on a stick while its lever is held down.</summary>
    public static void AddLollyMachine(this Piece place)
    {
        SweetDispenser machine = place.AddSweetMachine(SweetLollyBack, SweetLollyFront, Ices.StickPlace, lampX: 8); // beside the lever
        machine.Makes(Ices.Lolly);
        machine.isHoldToMake = true;

        Piece lever = place.AddGroup("Lever", 42, -184).Layers(Lever);
        Switch pulled = place.AddSwitch().Moves(lever, 0, 26, seconds: 0.15f);
        lever.TurnsOnWhileHeld(pulled).Pressed().Sounds(Sounds.Switch.Lever);

        // Once the lolly is done, the lever is off for a moment. It may miss that the finger lets go, so it also goes up by itself.
        machine.OnActionStop.Wire(pulled.State.Revert);
        machine.StartProcess = lever.Clickable;
    }

    /// <summary>
    /// Adds all that the machines have in common: the bowl for fruit, the place for what is filled, a whisk, and a lamp that is lit while
    /// there is fruit.
    /// </summary>
    /// <param name="vessel">The tag of the cup, the cone or the stick that goes below.</param>
    private static SweetDispenser AddSweetMachine(
        this Piece place, Picture back, Picture front, SocketTag? vessel, float lampX = 56)
    {
        // The parts are drawn in this order: whatever is added later is in front.
        SweetDispenser machine = place.Add<SweetDispenser>();
        Piece hopper = place.AddGroup("Hopper", 0, -222).Layers(FruitHopperBack);
        Holder fruit = hopper.AddContainer(0, -10, width: 116, reachAbove: 120).TakesOnly(Fruits.Press).Capacity(FRUIT_CAPACITY);
        hopper.Put(FruitHopperFront);
        place.Put(back).WobblesWhenPressed(Sounds.Tap.Metal); // not the front, which would keep things from the place below
        Holder below = new Holder(place.AddGroup("Below", 0, -26), Board.Box(0, -40, width: 110, height: 120), vessel)
            .RequiresExactAim().HoldsByTheFoot();
        place.Put(front);
        machine.FoodSocket = fruit.Socket;
        machine.FillSocket = below.Socket;

        machine.FoodMakingAnimation = place.Put(Whisk1, -46, -166).AddFrameAnimation(secondsEach: 0.08f, Whisk1, Whisk2, Whisk3).Looping();
        machine.FoodSocketTransform = Motions.Slide(hopper, Board.Offset(0, 6), seconds: 0.3f); // the bowl sinks while the machine works

        place.Put(LampReadyOff, lampX, -166);
        machine.NotificationLight = place.AddSwitch().Shows(place.Put(LampReadyOn, lampX, -166)).State;

        Switch working = place.AddSwitch().Rocks(hopper, degrees: 5, seconds: 0.2f).Loops(Sounds.Kitchen.Blender, volume: 0.6f);
        machine.OnActionStart.Wire(working.State.Execute);
        machine.OnActionStop.Wire(working.State.Revert);
        machine.ActionAudioStop = place.AddSoundPlayer(Sounds.Cafe.SweetsReady);
        return machine;
    }

    private static void AddStartButton(this SweetDispenser machine)
    {
        Moment pressed = Piece.Wrap(machine.GameObject).AddButton(ButtonRed, ButtonRedPressed, 10, -166).Sounds(Sounds.Switch.Button);
        pressed.CountsAsTap();
        Piece button = pressed.Owner;
        machine.StartProcess = button.Clickable;
    }

    /// <summary>Lets a machine make a random one of these products each time. They are white, and the machine colours them.</summary>
    private static void Makes(this SweetDispenser machine, params Asset<GameObject>[] products)
    {
        Piece place = Piece.Wrap(machine.GameObject);
        Piece mould = place.AddGroup("Mould", 0, -70);
        SimpleSpawner maker = mould.Add<SimpleSpawner>();
        maker.items = [.. products.Select(product => product.Value)];
        maker.MakesProductsAt(mould.Transform);
        maker.onlySpawnInEmptyTransforms = false;
        maker.doNotDestroy = true; // ice stays until somebody eats it
        place.AddIceTint(); // for the products
    }
}
