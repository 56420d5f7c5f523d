using static Content.Pictures.Shop;

namespace Content.Shops;

/// <summary>
/// A vending machine with three shelves of two toys each, and a button for each shelf. A touch on a button or on the shelf itself lets one
/// toy drop, and the child can take it out below. Soon afterwards, the same toy is on show again. See <see
/// cref="VendingMachineItemAnimator"/>.
/// </summary>
public static class ToyMachines
{
    private const int MIDDLE_SHELF = 1; // the index of the shelf from which a toy drops when the child pays without choosing one

    // Pixels from the machine's foot.
    private const float FIRST_SHELF_Y = -248;
    private const float SHELF_SPACING = 74;
    private const float LEFT_TOY_X = -60;
    private const float RIGHT_TOY_X = 2;
    private const float OUTLET_Y = -30;

    private const float HEIGHT_ON_SHOW = 50; // pixels
    private const float HEIGHT_WHEN_SOLD = 60; // pixels
    private const float FALL_SECONDS = 0.5f;
    private const float SECONDS_UNTIL_SHOWN_AGAIN = 2.5f;
    private const float FLAP_SECONDS = 1; // for which the flap is open

    // The left and the right toy of each shelf, from the top. The index of a toy is also that of its template, and of the chute in which it
    // comes out.
    private static readonly Prize[] _prizes =
    [
        new("Teddy", Icons.TeddyBear, Stuff.Plush, toy => toy.BehavesLikeDoll()),
        new("Yo-yo", Icons.YoYo, Stuff.Wood, toy => toy.SoundsWhenTapped(Sounds.Tap.Spin)),
        new("Robot", Icons.Robot, Stuff.Metal, toy => toy.BehavesLikeDoll().SoundsWhenTapped(Sounds.Toy.Robot)),
        new("Ball", Icons.SoccerBall, Stuff.Ball, toy => toy.Bouncy().Tapped.Hops()),
        new("Wool", Icons.Yarn, Stuff.Cloth, toy => toy.Rolls().Tapped.Swings()),
        new("Rocket", Icons.Rocket, Stuff.Plastic, toy => toy.SoundsWhenTapped(Sounds.Toy.Rocket)),
    ];

    private static readonly Asset<GameObject>[] _templates =
        [.. _prizes.Select(prize => Toy.Template($"Shop/{prize.Name}", prize.Make))];

    public static void AddToyMachine(this Stage room, float x, float y)
    {
        Piece machine = room.AddFurniture("Vending machine", x, y, shadowRadius: 110);
        Piece body = machine.Put(VendingBody).WobblesWhenPressed(Sounds.Tap.Metal);
        Piece window = machine.AddGroup("Window").Glowing(amount: 0.6f);
        machine.Put(VendingGlass);
        machine.AddShelf(left: -100, right: 100, y: -364);
        Switch flap = machine.AddDoor(VendingFlapClosed, VendingFlapOpen, sounds: DoorSounds.Lid);
        SimpleSpawner outlet = machine.AddOutlet();

        VendingMachineItemAnimator toysOnShow = window.Add<VendingMachineItemAnimator>();
        toysOnShow.itemRevertPositionDelay = FALL_SECONDS + 0.1f; // a toy must have landed before it is put back
        machine.AddMoneyPlace(30, -110).GivenByFinger.Wobbles(body).Event.WireCall(() => toysOnShow.StartItemDrop(MIDDLE_SHELF));

        Picture[] buttons = [VendingButtonHeart, VendingButtonStar, VendingButtonFlower];
        foreach ((int shelf, Picture button) in buttons.Index())
        {
            float shelfY = FIRST_SHELF_Y + shelf * SHELF_SPACING;
            int leftPrize = 2 * shelf;
            int rightPrize = leftPrize + 1;
            Transform right = window.AddToyOnShow(rightPrize, RIGHT_TOY_X, shelfY, outlet, flap);
            Transform left = window.AddToyOnShow(leftPrize, LEFT_TOY_X, shelfY, outlet, flap);
            toysOnShow.itemGroups.Add(new() { items = [right, left] }); // the right one drops first
            machine.AddButton(button, shelf, shelfY - HEIGHT_ON_SHOW / 2, body, toysOnShow);
        }
    }

    /// <summary>Adds the place where sold toys come out. They lie side by side, so that none hides another.</summary>
    private static SimpleSpawner AddOutlet(this Piece machine)
    {
        SimpleSpawner outlet = machine.Add<SimpleSpawner>();
        outlet.items = [.. _templates.Select(template => template.Value)];
        outlet.itemOrderSpawnOptions = SimpleSpawner.IndexSpawnOptions.Custom; // AddToyOnShow says which toy comes out
        outlet.spawnTransforms = [.. _prizes.Select((_, index) => machine.AddGroup("Chute", -64 + 14 * index, OUTLET_Y).Transform)];
        outlet.linkedRandom = true; // a toy comes out of the chute with the same index
        outlet.spawnTimeLimit = 0; // several toys may come out at once
        outlet.onlySpawnInEmptyTransforms = false;
        outlet.destroyAfterSeconds = Supplies.COPY_LIFETIME_SECONDS;
        return outlet;
    }

    /// <summary>
    /// Adds the button of a shelf. The toys on the shelf take touches as well, since small children point at what they want.
    /// </summary>
    private static void AddButton(
        this Piece machine, Picture picture, int shelf, float y, Piece body, VendingMachineItemAnimator toysOnShow)
    {
        Piece button = machine.AddGroup(picture.Value.Name, 71, y).Layers(picture).TouchArea(0, 0, width: 70, height: 74);
        Piece toys = machine.AddGroup("Shelf", -29, y).TouchArea(0, 0, width: 126, height: 74);
        foreach (Piece touched in new Piece[] { button, toys })
        {
            touched.Pressed().Wobbles(button).Wobbles(body).Sounds(Sounds.Shop.Coins)
                .Event.WireCall(() => toysOnShow.StartItemDrop(shelf));
        }
    }

    /// <summary>
    /// Adds a toy in the window, which <see cref="VendingMachineItemAnimator"/> drops and later shows again. When the toy has dropped, the
    /// flap opens and a copy comes out.
    /// </summary>
    /// <param name="prize">The index of the toy in <see cref="_prizes"/>.</param>
    private static Transform AddToyOnShow(this Piece window, int prize, float x, float y, SimpleSpawner outlet, Switch flap)
    {
        Piece item = window.AddGroup(_prizes[prize].Name, x, y);
        item.Put(_prizes[prize].Look).ScaledToHeight(HEIGHT_ON_SHOW);
        ActionTransformCurves fall = Motions.Travel(
            item, Board.Offset(0, OUTLET_Y - y), FALL_SECONDS, up: AnimationCurve.Through((0, 0), (0.5f, 0.25f), (1, 1)));

        // VendingMachineItemAnimator hides the toy after the drop. It then starts this delay, which shows the toy again.
        GameObject shown = item.GameObject;
        item.Add<EventDelayer>().AddDelay(SECONDS_UNTIL_SHOWN_AGAIN).WireSet(() => shown.IsActiveSelf, true);

        FrameworkEvent fallen = fall.curves.ExecuteEnded ??= new();
        window.When(fallen).TurnsOn(flap).Event.WireCall(() => outlet.SpawnItem(prize));
        window.When(fallen).After(FLAP_SECONDS).TurnsOff(flap);
        return item.Transform;
    }

    /// <param name="AddHabits">Adds what the toy does when the child plays with it.</param>
    private sealed record Prize(string Name, Picture Look, Stuff Stuff, Action<Toy> AddHabits)
    {
        public Toy Make()
        {
            Toy prize = Toy.FromPicture(Look, Stuff, HEIGHT_WHEN_SOLD);
            AddHabits(prize);
            return prize;
        }
    }
}
