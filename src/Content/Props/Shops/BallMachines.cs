using Content.Cooking;
using Content.Pirates;
using Content.Toys;
using Content.Water;
using static Content.Pictures.Station;

namespace Content.Shops;

/// <summary>
/// A glass globe full of balls, which gives one prize a day: the toy on show, or something sweet once all toys are out. The child turns the
/// crank or pays with a coin. <see cref="ToyMachine"/> gives the prizes, and knows whether there was one today.
/// </summary>
public static class BallMachines
{
    // Pixels from the machine's foot.
    private const float GLOBE_Y = -232;
    private const float PANEL_Y = -84; // the crank and the lamps
    private const float MOUTH_Y = -26; // where prizes come out

    private const float TOY_HEIGHT = 54; // pixels
    private const float FLAP_SECONDS = 0.8f; // how long the flap over the mouth is open

    private static readonly (float X, float Y, Picture Look)[] _balls =
    [
        (-52, -150, BallRed), (-12, -144, BallBlue), (30, -146, BallYellow), (62, -166, BallGreen), (-66, -184, BallPink),
        (-30, -182, BallGreen), (8, -180, BallRed), (44, -200, BallBlue), (-58, -222, BallYellow), (-20, -220, BallPink),
        (16, -216, BallGreen), (58, -236, BallRed),
    ];

    // In the order in which they are given.
    private static readonly ToyKind[] _toys =
        [CuddlyToys.TeddyBear, Playthings.Locomotive, SeaFinds.SpiralShell, Treasures.GemStone, Playthings.NestingDolls];

    private static readonly Asset<GameObject>[] _sweets =
    [
        Foods.Candy.Template("Ball machine/Candy"),
        Foods.Lollipop.Template("Ball machine/Lollipop"),
    ];

    // Toys with this tag go back into the machine when they are thrown away.
    private static readonly Asset<SocketTag> _prize = SocketTagValues.DefineTag("BALL_MACHINE");

    public static void AddBallMachine(this Stage room, float x, float y)
    {
        Piece furniture = room.AddFurniture("Ball machine", x, y, shadowRadius: 80).Layers(BallMachineBack)
            .WobblesWhenPressed(Sounds.Tap.Glass);
        ToyMachine machine = furniture.Add<ToyMachine>();
        machine.spawnSound = Sounds.Vending.CrankTurns;
        machine.cantSpawnSound = Sounds.Vending.CrankSticks;

        Piece balls = furniture.AddGroup("Balls");
        Piece globe = furniture.AddGroup("Globe", 0, GLOBE_Y);
        foreach ((float ballX, float ballY, Picture look) in _balls)
        {
            float angle = ballX; // any angle will do, as long as the balls don't look alike
            balls.Put(look, ballX, ballY).Turned(angle);
        }
        machine.balls = balls.Transform;
        machine.toySpawner = globe.AddToys();
        machine.candySpawner = globe.AddSweets();

        furniture.Put(BallMachineGlass);
        machine.greenSr = furniture.AddLamp(-42, LampGreenOff, LampGreenOn);
        machine.redSr = furniture.AddLamp(42, LampRedOff, LampRedOn);
        Piece crank = furniture.AddGroup("Crank", 0, PANEL_Y).Layers(BallMachineCrank).TouchArea(0, 0, width: 96, height: 84);
        crank.Pulled().CountsAsTap();
        machine.triggerButton = crank.Clickable;
        furniture.AddMoneyPlace(0, PANEL_Y).GivenByFinger.Does(machine.triggerButton.SimulateTap);
        furniture.AddFlap(machine);
    }

    /// <summary>Adds the flap over the mouth, which opens for each prize.</summary>
    private static void AddFlap(this Piece furniture, ToyMachine machine)
    {
        Piece shut = furniture.Put(BallMachineFlapClosed);
        Piece open = furniture.Put(BallMachineFlapOpen);
        Switch flap = furniture.AddSwitch().Opens(shut, open, DoorSounds.Lid);
        flap.TurnsOffAfter(FLAP_SECONDS);
        machine.toySpawner.itemGenerated.Wire(flap.State.Execute);
        machine.candySpawner.ItemSpawned.Wire(flap.State.Execute);
    }

    /// <summary>Adds the toys, of which only a picture of the next one is seen.</summary>
    private static SocketCustomDisplay AddToys(this Piece globe)
    {
        // The picture of the next toy, and of a sweet after the last toy. The component below finds this animation, and moves it on.
        Piece next = globe.AddGroup("Toys");
        Piece look = next.Put(_toys[0].Look).ScaledToHeight(TOY_HEIGHT);
        next.AddStepAnimation(look, [.. _toys.Select(toy => toy.Look), Icons.Candy]);

        // The toys themselves. The one that was added last is given first. Fingers can't put any into the machine.
        Holder stock = new Holder(next.AddGroup("Stock", 0, MOUTH_Y - GLOBE_Y), Board.Box(0, 0, width: 60, height: 60), _prize)
            .Capacity(_toys.Length).ClosedToFingers();
        foreach (ToyKind toy in _toys.Reverse()) stock.AddToy(toy, height: TOY_HEIGHT);

        SocketCustomDisplay toys = next.Add<SocketCustomDisplay>();
        toys.socket = stock.Socket;
        toys.refillWhenAllDestroyed = false;
        toys.generateAtPointer = false;
        toys.shouldReceive = SocketCustomDisplay.ShouldReceiveOptions.All;
        return toys;
    }

    /// <summary>Adds the source of sweets, which never runs out.</summary>
    private static SimpleSpawner AddSweets(this Piece globe)
    {
        Piece sweets = globe.AddGroup("Sweets");
        SimpleSpawner spawner = sweets.Add<SimpleSpawner>();
        spawner.items = [.. _sweets.Select(sweet => sweet.Value)];
        spawner.spawnTransform = sweets.AddGroup("Mouth", 0, MOUTH_Y - GLOBE_Y).Transform;
        spawner.spawnTimeLimit = 0; // the machine decides when there is a prize
        spawner.onlySpawnInEmptyTransforms = false;
        spawner.doNotDestroy = true; // a prize doesn't vanish by itself
        return spawner;
    }

    /// <returns>The picture of the lit lamp.</returns>
    private static SpriteRenderer AddLamp(this Piece furniture, float x, Picture off, Picture on)
    {
        furniture.Put(off, x, PANEL_Y);
        return furniture.Put(on, x, PANEL_Y).Glowing().Renderer;
    }
}
