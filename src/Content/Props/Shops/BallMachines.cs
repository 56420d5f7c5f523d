using Content.Cooking;
using Content.Pirates;
using Content.Toys;
using Content.Water;
using static Content.Pictures.Station;

namespace Content.Shops;

/// <summary>A globe full of balls, which gives the toy on show for a coin or a turn of its crank, but only one a day.</summary>
public static class BallMachines
{
    private const float GLOBE = -232; // pixels
    private const float MOUTH = -26; // pixels
    private const float PANEL = -84; // pixels
    private const float HIGH = 54; // pixels
    private const float OPENS_FOR = 0.8f; // seconds

    private static readonly (float X, float Y, Picture Ball)[] _balls =
    [
        (-52, -150, BallRed), (-12, -144, BallBlue), (30, -146, BallYellow), (62, -166, BallGreen), (-66, -184, BallPink),
        (-30, -182, BallGreen), (8, -180, BallRed), (44, -200, BallBlue), (-58, -222, BallYellow), (-20, -220, BallPink),
        (16, -216, BallGreen), (58, -236, BallRed),
    ];

    // The last is on show first.
    private static readonly ToyKind[] _toys =
        [Playthings.NestingDolls, Treasures.GemStone, SeaFinds.SpiralShell, Playthings.Locomotive, CuddlyToys.TeddyBear];

    private static readonly Asset<GameObject>[] _sweets =
    [
        Foods.Candy.Template("Ball machine/Candy"),
        Foods.Lollipop.Template("Ball machine/Lollipop"),
    ];

    private static readonly Asset<SocketTag> _prize = SocketTagValues.DefineTag("BALL_MACHINE");

    public static void AddBallMachine(this Stage room, float x, float y)
    {
        Piece furniture = room.Stand("Ball machine", x, y, shadow: 80).Layers(BallMachineBack).Answers(Sounds.Tap.Glass);
        ToyMachine machine = furniture.Add<ToyMachine>();
        machine.spawnSound = Sounds.Vending.Crank;
        machine.cantSpawnSound = Sounds.Vending.Stuck;
        Piece balls = furniture.Thing("Balls");
        Piece globe = furniture.Thing("Globe", 0, GLOBE);
        foreach ((float ballX, float ballY, Picture ball) in _balls) balls.Put(ball, ballX, ballY).Turned(ballX);
        machine.balls = balls.Transform;
        machine.toySpawner = globe.AddToys();
        machine.candySpawner = globe.AddSweets();

        furniture.Put(BallMachineGlass);
        machine.greenSr = furniture.AddLamp(-42, LampGreenOff, LampGreenOn);
        machine.redSr = furniture.AddLamp(42, LampRedOff, LampRedOn);
        Piece crank = furniture.Thing("Crank", 0, PANEL).Layers(BallMachineCrank).TouchArea(0, 0, 96, 84);
        machine.triggerButton = crank.Pulled().CountsAsTap().Owner.Clickable;
        furniture.MoneyPlace(0, PANEL).GivenByFinger.Does(machine.triggerButton.SimulateTap);

        Piece shut = furniture.Put(BallMachineFlapClosed);
        Piece open = furniture.Put(BallMachineFlapOpen);
        Switch flap = furniture.Switch().Opens(shut, open, DoorSounds.Lid);
        flap.Lasts(OPENS_FOR);
        machine.toySpawner.itemGenerated.Wire(flap.State.Execute);
        machine.candySpawner.ItemSpawned.Wire(flap.State.Execute);
    }

    private static SocketCustomDisplay AddToys(this Piece globe)
    {
        Piece next = globe.Thing("Toys");
        Piece look = next.Put(_toys[^1].Look).High(HIGH);
        next.FlipBook(look, [.. _toys.Reverse().Select(toy => toy.Look), Icons.Candy]); // that comes once they are all out

        Holder stock = new Holder(next.Thing("Stock", 0, MOUTH - GLOBE), Board.Box(0, 0, 60, 60), _prize)
            .Capacity(_toys.Length).ClosedToFingers(); // only what grows back comes home
        foreach (ToyKind toy in _toys) stock.Toy(toy, height: HIGH);

        SocketCustomDisplay toys = next.Add<SocketCustomDisplay>();
        toys.socket = stock.Socket;
        toys.refillWhenAllDestroyed = false;
        toys.generateAtPointer = false;
        toys.shouldReceive = SocketCustomDisplay.ShouldReceiveOptions.All;
        return toys;
    }

    private static SimpleSpawner AddSweets(this Piece globe)
    {
        Piece sweets = globe.Thing("Sweets");
        SimpleSpawner spawner = sweets.Add<SimpleSpawner>();
        spawner.items = [.. _sweets.Select(sweet => sweet.Value)];
        spawner.spawnTransform = sweets.Thing("Mouth", 0, MOUTH - GLOBE).Transform;
        spawner.spawnTimeLimit = 0;
        spawner.onlySpawnInEmptyTransforms = false;
        spawner.doNotDestroy = true;
        return spawner;
    }

    private static SpriteRenderer AddLamp(this Piece furniture, float x, Picture off, Picture on)
    {
        furniture.Put(off, x, PANEL);
        return furniture.Put(on, x, PANEL).Glowing().Renderer;
    }
}
