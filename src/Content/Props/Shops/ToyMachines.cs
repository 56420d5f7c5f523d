using static Content.Pictures.Shop;

namespace Content.Shops;

/// <summary>
/// A machine with a shelf of toys, and a button beside each. The first toy drops and comes out, and is there again later.
/// </summary>
public static class ToyMachines
{
    private const float SHOWN_HIGH = 50; // pixels
    private const float SOLD_HIGH = 60; // pixels
    private const float FLOOR = -30; // pixels
    private const float FALLS_FOR = 0.5f; // seconds
    private const float SHOWS_AGAIN_AFTER = 2.5f; // seconds

    // Two for each button, from the top.
    private static readonly Prize[] _prizes =
    [
        new("Teddy", Icons.TeddyBear, Stuff.Plush, toy => toy.Doll()),
        new("Yo-yo", Icons.YoYo, Stuff.Wood, toy => toy.Says(Sounds.Tap.Spin)),
        new("Robot", Icons.Robot, Stuff.Metal, toy => toy.Doll().Says(Sounds.Toy.Robot)),
        new("Ball", Icons.SoccerBall, Stuff.Ball, toy => toy.Bouncy().Tapped.Hops()),
        new("Wool", Icons.Yarn, Stuff.Cloth, toy => toy.Rolls().Tapped.Swings()),
        new("Rocket", Icons.Rocket, Stuff.Plastic, toy => toy.Says(Sounds.Toy.Rocket)),
    ];

    private static readonly Asset<GameObject>[] _templates =
        [.. _prizes.Select(prize => Toy.Template($"Shop/{prize.Name}", prize.Make))];

    public static void AddToyMachine(this Stage room, float x, float y)
    {
        Piece machine = room.Stand("Vending machine", x, y, shadow: 110);
        Piece body = machine.Put(VendingBody).Answers(Sounds.Tap.Metal);
        Piece window = machine.Thing("Window").Glowing(0.6f);
        machine.Put(VendingGlass);
        machine.Shelf(-100, 100, -364);
        Switch flap = machine.Door(VendingFlapClosed, VendingFlapOpen, sounds: DoorSounds.Lid);

        SimpleSpawner outlet = machine.Add<SimpleSpawner>();
        outlet.items = [.. _templates.Select(template => template.Value)];
        outlet.itemOrderSpawnOptions = SimpleSpawner.IndexSpawnOptions.Custom;
        outlet.spawnTransforms = // side by side, so that none hides another
            [.. _prizes.Select((_, place) => machine.Thing("Chute", -64 + 14 * place, FLOOR).Transform)];
        outlet.linkedRandom = true;
        outlet.spawnTimeLimit = 0;
        outlet.onlySpawnInEmptyTransforms = false;
        outlet.destroyAfterSeconds = Supplies.COPIES_LAST;

        VendingMachineItemAnimator shelves = window.Add<VendingMachineItemAnimator>();
        shelves.itemRevertPositionDelay = FALLS_FOR + 0.1f;
        machine.MoneyPlace(30, -110).GivenByFinger.Wobbles(body).Event.WireCall(() => shelves.StartItemDrop(1)); // from the middle shelf
        foreach ((int row, Picture face) in (new Picture[] { VendingButtonHeart, VendingButtonStar, VendingButtonFlower }).Index())
        {
            float shelf = -248 + row * 74;
            Transform[] shown =
                [window.AddShown(2 * row + 1, 2, shelf, outlet, flap), window.AddShown(2 * row, -60, shelf, outlet, flap)];
            shelves.itemGroups.Add(new() { items = shown });

            Piece button = machine.Thing(face.Value.Name, 71, shelf - SHOWN_HIGH / 2).Layers(face).TouchArea(0, 0, 70, 74);
            Piece toys = machine.Thing("Shelf", -29, shelf - SHOWN_HIGH / 2).TouchArea(0, 0, 126, 74); // one points at what one wants
            foreach (Piece touched in new Piece[] { button, toys })
            {
                touched.Pressed().Wobbles(button).Wobbles(body).Sounds(Sounds.Shop.Coins)
                    .Event.WireCall(() => shelves.StartItemDrop(row));
            }
        }
    }

    /// <summary>Once it is down, one like it comes out.</summary>
    private static Transform AddShown(this Piece window, int prize, float x, float y, SimpleSpawner outlet, Switch flap)
    {
        Piece item = window.Thing(_prizes[prize].Name, x, y);
        item.Put(_prizes[prize].Look).High(SHOWN_HIGH);
        ActionTransformCurves fall = Motions.Travel(
            item, Board.Offset(0, FLOOR - y), FALLS_FOR, up: AnimationCurve.Through((0, 0), (0.5f, 0.25f), (1, 1)));
        GameObject shown = item.GameObject;
        item.Add<EventDelayer>().AddDelay(SHOWS_AGAIN_AFTER).WireSet(() => shown.IsActiveSelf, true);
        window.When(fall.curves.ExecuteEnded ??= new()).TurnsOn(flap).Event.WireCall(() => outlet.SpawnItem(prize));
        window.When(fall.curves.ExecuteEnded).After(1).TurnsOff(flap);
        return item.Transform;
    }

    private sealed record Prize(string Name, Picture Look, Stuff Stuff, Action<Toy> Habit)
    {
        public Toy Make()
        {
            Toy prize = Toy.Loose(Look, Stuff, SOLD_HIGH);
            Habit(prize);
            return prize;
        }
    }
}
