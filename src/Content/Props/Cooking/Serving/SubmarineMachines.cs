using static Content.Pictures.ShipGalley;

namespace Content.Cooking;

/// <summary>
/// A food machine like a submarine. A pull at its lever slides the dish in its window out onto a tray, while lights flash. The next dish
/// pushes that one off the tray's end.
/// </summary>
public static class SubmarineMachines
{
    // The names by which the parts of the machine are found at each visit. Saved rooms contain them, so they can't be changed.
    private const string MACHINE = "Submarine machine";
    private const string WINDOW = "Submarine machine/Window";
    private const string LEVER = "Submarine machine/Lever";
    private const string BULBS = "Submarine machine/Bulbs";
    private const string BELT = "Submarine machine/Belt";
    private const string HATCH = "Submarine machine/Hatch";

    // Pixels from the machine's foot.
    private const float BELT_Y = -62;
    private const float DISH_Y = BELT_Y - 6; // the feet of the dishes on the belt and on the tray
    private const float HATCH_X = 70; // where the dishes come out
    private const float TRAY_X = 222;
    private const float STOP_X = 250; // where a dish stops on the tray
    private const float WINDOW_X = -20;
    private const float WINDOW_Y = -246; // also the middle of the propeller
    private const float LEVER_X = 92;
    private const float LEVER_Y = -316;

    private const float RAISED_LEVER_DEGREES = -28;
    private const float PULLED_LEVER_DEGREES = 34;
    private const float PULL_SECONDS = 0.3f;
    private const float LEVER_PAUSE_SECONDS = 1.1f; // for which the lever stays down, until the dish has come out

    private static readonly Puff _fish =
        new("Galley fish",
            new(Icons.Fish, Icons.TropicalFish) { Count = 1, Size = 0.5f, Speed = 3.4f, Gravity = 0.8f, SpinDegreesPerSecond = 200 });

    // Nothing reads this field. Declaring it makes the machine work at each visit.
    private static readonly Fitting _machine = Fitting.AtEachVisit<CorvelleFirstFoodMachine>(MACHINE, (machine, props) =>
    {
        machine.leverParent = props.Find<Transform>(WINDOW); // in spite of its name, this field is for the parent of the dishes
        machine.here = props.Find<Socket>(HATCH);
        machine.xOffset = Board.Units(STOP_X - HATCH_X);
        machine.bulbSR = props.Find<SpriteRenderer>(BULBS);
        machine.conveyorSR = props.Find<SpriteRenderer>(BELT);
        machine.bulbSprites = [SubmarineBulbsOff, SubmarineBulbs1, SubmarineBulbs2, SubmarineBulbs3];
        machine.conveyorSprites = [Belt1, Belt2, Belt3, Belt4];
        machine.lever = props.Find<Transform>(LEVER);
        machine.clickable = props.Find<Clickable>(LEVER);
        machine.loopSound = Sounds.Galley.Submarine;
        machine.dingSound = Sounds.Kitchen.Ding;

        // A pull at the lever starts the machine, and the lever's return stops it, whether a dish has come out or not.
        props.Find<ActionTransform>(LEVER).m_transform.OnRevertEnd += machine.Stop;
    });

    public static void AddSubmarineMachine(this Stage room, float x, float y, params Picture[] dishes)
    {
        Piece machine = room.AddFurniture(MACHINE, x, y, shadowRadius: 175).FindableAs(MACHINE);
        machine.CastsShadow(radiusX: 60, radiusY: 5, TRAY_X);
        Piece propeller = machine.Put(SubmarinePropeller1, -200, WINDOW_Y);
        machine.Put(SubmarineBack);
        Scrollable row = machine.AddDishRow(WINDOW_X, WINDOW_Y, DishMenus.AddDish, dishes);
        Piece window = Piece.Wrap(row.Transform.Parent!.GameObject);
        window.FindableAs(WINDOW);
        machine.AddBeltAndTray();
        machine.AddHatch();

        Piece hull = machine.Put(SubmarineFront).WobblesWhenPressed(Sounds.Water.Bubbles);
        machine.Put(SubmarineBulbsOff).FindableAs(BULBS).Glowing();
        machine.AddGroup("Periscope", -60, -390).TouchArea(0, -30, width: 96, height: 90)
            .Pressed().Wobbles(hull).Sounds(Sounds.Water.Squirt).Puffs(Puff.Drops, 24, -40).Puffs(_fish, 24, -40);
        machine.AddSeat(14, -350, width: 240).TakesOnly(SocketTagValues.AREA_CHARACTER_SITTING_BABY, SocketTagValues.AREA_PET_SITTING);
        machine.AddLever(propeller);
        machine.Put(LeverPlate, LEVER_X, LEVER_Y);
        machine.AddArrows(row, left: WINDOW_X - 108, right: WINDOW_X + 108, y: WINDOW_Y + 2);
    }

    private static void AddBeltAndTray(this Piece machine)
    {
        machine.Put(Belt1, 87, BELT_Y).FindableAs(BELT);
        machine.Put(BeltEndRight, 137, BELT_Y);
        machine.Put(Tray, TRAY_X, BELT_Y).WobblesWhenPressed(Sounds.Tap.Metal);

        // The shelf is shorter than the tray. Otherwise a dish that is pushed off would stay on the tray's end.
        machine.AddShelf(left: 160, right: 240, y: DISH_Y);
        machine.AddSeat(TRAY_X, DISH_Y);
    }

    /// <summary>Adds the place from which the dishes come. It holds them also while they slide along the tray.</summary>
    private static void AddHatch(this Piece machine)
    {
        Rect beltAndTray = Board.Box(90, 25, width: 260, height: 190);
        Holder hatch = new Holder(machine.AddGroup("Hatch", HATCH_X, DISH_Y), beltAndTray, SeaDishes.MachineTag)
            .Capacity(SocketBase.UNLIMITED).WithoutPreview().ClosedToFingers();
        hatch.FindableAs(HATCH);
        hatch.Socket.receiveData.snapDuration = 0; // a dish is here already when the holder gets it
    }

    /// <summary>Adds the lever. It goes back by itself after each pull, and the propeller turns until then.</summary>
    private static void AddLever(this Piece machine, Piece propeller)
    {
        Piece lever = machine.AddGroup("Lever", LEVER_X, LEVER_Y).Layers(Lever).Turned(RAISED_LEVER_DEGREES)
            .TouchArea(0, -50, width: 96, height: 130).FindableAs(LEVER);
        ActionTransform pull = Motions.Turn(lever, PULLED_LEVER_DEGREES, PULL_SECONDS, EaseType.BackOut);
        pull.property.outDelay = LEVER_PAUSE_SECONDS;
        Motions.EndOf(pull).Wire(pull.Revert); // which waits for that pause first
        lever.Pulled().Sounds(Sounds.Switch.Lever).CountsAsTap().Does(pull.Execute);

        Switch running = machine.AddSwitch().Animates(propeller, secondsEach: 0.08f, SubmarinePropeller1, SubmarinePropeller2)
            .Streams(Puff.Bubbles, -214, WINDOW_Y, perSecond: 5);
        lever.WhenStarted(pull.m_transform).TurnsOn(running);
        lever.WhenRevertEnded(pull.m_transform).TurnsOff(running);
        machine.BeforeSave().TurnsOff(running);
    }
}
