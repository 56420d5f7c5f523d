using static Content.Pictures.Cafe;

namespace Content.Cooking;

/// <summary>Machines with a glass bowl for fruit, which make something sweet of it in the fruit's colours.</summary>
public static class SweetMachines
{
    private const int ROOM_FOR_FRUIT = 4;
    private const float CUP_FILLS = 0.125f; // a second, in units: two seconds for a small one

    /// <summary>A press on its button pours a drink into a cup.</summary>
    public static void AddDrinkMachine(this Piece place)
    {
        SweetDispenser machine = place.AddSweetMachine(SweetDrinkBack, SweetDrinkFront, SocketTagValues.CONTAINER_GLASS);
        place.Thing("Tap").Add<LiquidPouringMachine>().juiceTaps =
        [
            new()
            {
                socket = machine.FillSocket,
                particleSystem = place.Stream(0, -104, fall: 76),
                withoutCupPouringSound = Sounds.Water.Running,
                withCupPouringSound = Sounds.Water.Pouring,
            },
        ];
        machine.isLiquid = true;
        machine.fillSpeed = CUP_FILLS;
        machine.HasAButton();
    }

    /// <summary>A press on its button fills a cone with ice.</summary>
    public static void AddIceMachine(this Piece place)
    {
        SweetDispenser machine = place.AddSweetMachine(SweetIceBack, SweetIceFront, Ices.ConePlace);
        machine.Makes(Ices.Scoop, Ices.SoftIce);
        machine.HasAButton();
    }

    /// <summary>For as long as its lever is pulled, it freezes a lolly onto a stick.</summary>
    public static void AddLollyMachine(this Piece place)
    {
        SweetDispenser machine = place.AddSweetMachine(SweetLollyBack, SweetLollyFront, Ices.StickPlace, lampX: 8);
        machine.Makes(Ices.Lolly);
        machine.isHoldToMake = true;

        Piece lever = place.Thing("Lever", 42, -184).Layers(Lever);
        Switch pulled = place.Switch().Moves(lever, 0, 26, seconds: 0.15f);
        lever.KeepsTheFinger(pulled).Pressed().Sounds(Sounds.Switch.Lever);
        machine.OnActionStop.Wire(pulled.State.Revert); // once the lolly is done it sleeps, and does not hear the finger leave
        machine.StartProcess = lever.Clickable;
    }

    private static SweetDispenser AddSweetMachine(
        this Piece place, Picture back, Picture front, SocketTag? vessel, float lampX = 56)
    {
        SweetDispenser machine = place.Add<SweetDispenser>();
        Piece hopper = place.Thing("Hopper", 0, -222).Layers(FruitHopperBack);
        Holder fruit = hopper.Container(0, -10, width: 116, reach: 120).Taking(Fruits.Press).For(ROOM_FOR_FRUIT);
        hopper.Put(FruitHopperFront);
        place.Put(back).Answers(Sounds.Tap.Metal); // the front would hide the place below from what is carried there
        Holder below = new Holder(place.Thing("Below", 0, -26), Board.Box(0, -40, 110, 120), vessel).Choosy().ByTheFoot();
        place.Put(front);
        machine.FoodSocket = fruit.Socket;
        machine.FillSocket = below.Socket;

        machine.FoodMakingAnimation = place.Put(Whisk1, -46, -166).Film(0.08f, Whisk1, Whisk2, Whisk3).Looping();
        machine.FoodSocketTransform = Motions.Slide(hopper, Board.Offset(0, 6), seconds: 0.3f);

        place.Put(LampReadyOff, lampX, -166);
        machine.NotificationLight = place.Switch().Shows(place.Put(LampReadyOn, lampX, -166)).State;

        Switch working = place.Switch().Rocks(hopper, degrees: 5, seconds: 0.2f).Loops(Sounds.Kitchen.Blender, volume: 0.6f);
        machine.OnActionStart.Wire(working.State.Execute);
        machine.OnActionStop.Wire(working.State.Revert);
        machine.ActionAudioStop = place.Player(Sounds.Cafe.Ready);
        return machine;
    }

    private static void HasAButton(this SweetDispenser machine) => machine.StartProcess = Piece.Of(machine.GameObject)
        .Button(ButtonRed, ButtonRedPressed, 10, -166).Sounds(Sounds.Switch.Button).CountsAsTap().Owner.Clickable;

    /// <summary>One of these each time, white until it is coloured.</summary>
    private static void Makes(this SweetDispenser machine, params Asset<GameObject>[] products)
    {
        Piece place = Piece.Of(machine.GameObject);
        Piece mould = place.Thing("Mould", 0, -70);
        SimpleSpawner maker = mould.Add<SimpleSpawner>();
        maker.items = [.. products.Select(product => product.Value)];
        maker.spawnTransform = mould.Transform;
        maker.spawnTimeLimit = 0;
        maker.onlySpawnInEmptyTransforms = false;
        maker.doNotDestroy = true;
        maker.beginFallAfter = false;
        place.Dye(0).tint.mode = ActionModuleSpriteTint.Mode.ColorOnly;
    }
}
