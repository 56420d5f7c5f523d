using static Content.Pictures.ShipGalley;

namespace Content.Cooking;

/// <summary>
/// A machine like a submarine. Its lever lets lights run and slides the dish in its window out onto a tray, where the next one
/// pushes it off the end.
/// </summary>
public static class SubmarineMachines
{
    private const string MACHINE = "Submarine machine";
    private const string WINDOW = "Submarine machine/Window";
    private const string LEVER = "Submarine machine/Lever";
    private const string BULBS = "Submarine machine/Bulbs";
    private const string BELT = "Submarine machine/Belt";
    private const string HATCH = "Submarine machine/Hatch";
    private const float BELT_Y = -62; // pixels
    private const float LEVER_UP = -28; // degrees
    private const float LEVER_DOWN = 34; // degrees
    // Seconds; the dish is out by then.
    private const float PULL = 0.3f;
    private const float HOLDS_FOR = 1.1f;

    private static readonly Puff _fish =
        new("Galley fish", new(Icons.Fish, Icons.TropicalFish) { Count = 1, Size = 0.5f, Speed = 3.4f, Gravity = 0.8f, Spin = 200 });

    private static readonly Fitting _works = Fitting.Of<CorvelleFirstFoodMachine>(MACHINE, (machine, props) =>
    {
        machine.leverParent = props.Find<Transform>(WINDOW);
        machine.here = props.Find<Socket>(HATCH);
        machine.bulbSR = props.Find<SpriteRenderer>(BULBS);
        machine.conveyorSR = props.Find<SpriteRenderer>(BELT);
        machine.bulbSprites = [SubmarineBulbsOff, SubmarineBulbs1, SubmarineBulbs2, SubmarineBulbs3];
        machine.conveyorSprites = [Belt1, Belt2, Belt3, Belt4];
        machine.lever = props.Find<Transform>(LEVER);
        machine.clickable = props.Find<Clickable>(LEVER);
        machine.loopSound = Sounds.Galley.Submarine;
        machine.dingSound = Sounds.Kitchen.Ding;
        props.Find<ActionTransform>(LEVER).m_transform.OnRevertEnd += machine.Stop; // also if no dish came
    });

    public static void AddSubmarineMachine(this Stage room, float x, float y, params Picture[] dishes)
    {
        Piece machine = room.Stand(MACHINE, x, y, shadow: 175).Marked(MACHINE);
        machine.Shadow(60, 5, 222);
        Piece propeller = machine.Put(SubmarinePropeller1, -200, -246);
        machine.Put(SubmarineBack);
        Scrollable row = machine.AddDishRow(-20, -246, DishMenus.Stock, dishes);
        Piece.Of(row.Transform.Parent!.GameObject).Marked(WINDOW);
        machine.Put(Belt1, 87, BELT_Y).Marked(BELT);
        machine.Put(BeltEndRight, 137, BELT_Y);
        machine.Put(Tray, 222, BELT_Y).Answers(Sounds.Tap.Metal);
        machine.Shelf(160, 240, BELT_Y - 6); // not up to its end, so that nothing stays there that is pushed off
        machine.Seat(222, BELT_Y - 6);
        Holder hatch = new Holder(machine.Thing("Hatch", 70, -68), Board.Box(90, 25, 260, 190), SeaDishes.InMachine)
            .For(SocketBase.UNLIMITED).WithoutPreview().Closed();
        hatch.Marked(HATCH);
        hatch.Socket.receiveData.snapDuration = 0;

        Piece hull = machine.Put(SubmarineFront).Answers(Sounds.Water.Bubbles);
        machine.Put(SubmarineBulbsOff).Marked(BULBS).Glowing();
        machine.Thing("Periscope", -60, -390).TouchArea(0, -30, 96, 90)
            .Pressed().Wobbles(hull).Sounds(Sounds.Water.Squirt).Puffs(Puff.Drops, 24, -40).Puffs(_fish, 24, -40);
        machine.Seat(14, -350, width: 240).Taking(SocketTagValues.AREA_CHARACTER_SITTING_BABY, SocketTagValues.AREA_PET_SITTING);
        machine.AddLever(92, -316, propeller);
        machine.Put(LeverPlate, 92, -316);
        machine.AddArrows(row, -128, 88, -244);
    }

    private static void AddLever(this Piece machine, float x, float y, Piece propeller)
    {
        Piece lever = machine.Thing("Lever", x, y).Layers(Lever).Turned(LEVER_UP).TouchArea(0, -50, 96, 130).Marked(LEVER);
        ActionTransform pull = Motions.Turn(lever, LEVER_DOWN, PULL, EaseType.BackOut);
        pull.property.outDelay = HOLDS_FOR;
        (pull.m_transform.ExecuteEnded ??= new()).Wire(pull.Revert);
        lever.Pulled().Sounds(Sounds.Switch.Lever).CountsAsTap().Does(pull.Execute);

        Switch running = machine.Switch().Flickers(propeller, 0.08f, SubmarinePropeller1, SubmarinePropeller2)
            .Streams(Puff.Bubbles, -214, -246, perSecond: 5);
        lever.When(pull.m_transform.ExecuteStarted ??= new()).TurnsOn(running);
        lever.When(pull.m_transform.RevertEnded ??= new()).TurnsOff(running);
        machine.BeforeSave().TurnsOff(running);
    }
}
