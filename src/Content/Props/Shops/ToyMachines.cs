using Framework.Extensions;
using static Content.Pictures.Shop;

namespace Content.Shops;

/// <summary>A machine that drops a toy for each button.</summary>
public static class ToyMachines
{
    private const float SHOWN_HIGH = 50, SOLD_HIGH = 60;

    // Two for each button, from the top.
    private static readonly Asset<GameObject>[] _prizes =
    [
        Prize("Teddy", Icons.TeddyBear, Stuff.Plush, toy => toy.Doll()),
        Prize("Yo-yo", Icons.YoYo, Stuff.Wood, toy => toy.Says(Sounds.Tap.Spin)),
        Prize("Robot", Icons.Robot, Stuff.Metal, toy => toy.Says(Sounds.Toy.Robot)),
        Prize("Ball", Icons.SoccerBall, Stuff.Ball, toy => toy.Tapped.Hops()),
        Prize("Wool", Icons.Yarn, Stuff.Cloth, toy => toy.Tapped.Swings()),
        Prize("Rocket", Icons.Rocket, Stuff.Plastic, toy => toy.Says(Sounds.Toy.Rocket)),
    ];

    public static void AddToyMachine(this Stage room, float x, float y)
    {
        Piece machine = room.Stand("Vending machine", x, y, shadow: 110);
        Piece body = machine.Put(VendingBody).Answers(Sounds.Tap.Metal), window = machine.Thing("Window").Glowing(0.6f);
        Piece[] rows =
        [
            window.AddRow(-248, Icons.TeddyBear, Icons.YoYo),
            window.AddRow(-174, Icons.Robot, Icons.SoccerBall),
            window.AddRow(-100, Icons.Yarn, Icons.Rocket),
        ];
        window.Put(VendingGlass);
        Switch flap = machine.Door(VendingFlapClosed, VendingFlapOpen, sounds: DoorSounds.Lid);
        Transform chute = machine.Thing("Chute", -29, -30).Transform;

        foreach ((int row, Picture face) in ((Picture[])[VendingButtonHeart, VendingButtonStar, VendingButtonFlower]).Index())
        {
            Piece button = machine.Thing(face.Value.Name, 71, -290 + row * 52).Layers(face);
            SimpleSpawner prizes = button.Add<SimpleSpawner>();
            prizes.items = [.. _prizes.Skip(2 * row).Take(2).Select(prize => prize.Value)];
            (prizes.spawnTransform, prizes.spawnTimeLimit, prizes.onlySpawnInEmptyTransforms) = (chute, 0, false);
            prizes.destroyAfterSeconds = Supplies.COPIES_LAST;

            button.Pressed().Wobbles().Wobbles(body).Hops(rows[row], height: 10).Sounds(Sounds.Shop.Coins)
                .After(0.5f).TurnsOn(flap).Does(prizes.SpawnItem).After(1).TurnsOff(flap);
        }
    }

    private static Piece AddRow(this Piece window, float y, Picture left, Picture right)
    {
        Piece row = window.Thing("Row", 0, y);
        row.Put(left, -60).High(SHOWN_HIGH);
        row.Put(right, 2).High(SHOWN_HIGH);
        return row;
    }

    private static Asset<GameObject> Prize(string name, Picture picture, Stuff stuff, Action<Toy> habit) =>
        Toy.Template($"Shop/{name}", () =>
        {
            Toy prize = Toy.Loose(picture, stuff, SOLD_HIGH);
            habit(prize);
            return prize;
        });
}
