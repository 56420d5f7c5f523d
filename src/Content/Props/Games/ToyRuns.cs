using static Content.Pictures.Playground;

namespace Content.Games;

/// <summary>
/// A machine for toys in the playground. A belt carries them to a springboard, which throws them up through a cloud. They land on top of
/// the cloud. A touch of the arrow below the belt reverses it.
/// </summary>
public static class ToyRuns
{
    private const float BELT_SPEED = 1.1f; // units a second
    private const float THROW_SPEED = 12.4f; // units a second

    // The belt and the rollers below it, in pixels from the middle of the machine's foot.
    private const float BELT_LEFT = -258;
    private const float BELT_RIGHT = 18;
    private const float BELT_Y = -132;
    private const float FIRST_ROLLER_X = BELT_LEFT + 16;
    private const float ROLLERS_Y = -114;

    private const int ROLLERS = 5;
    private const float ROLLER_SPACING = 61;
    private const float ROLLER_TURN_SECONDS = 0.7f;

    public static void AddToyRun(this Stage room, float x, float y)
    {
        Piece run = room.AddFurniture("Toy run", x, y, shadowRadius: 270).Layers(ToyRun).IgnoredByLamps()
            .WobblesWhenPressed(Sounds.Tap.Wood);
        run.AddBelt();
        run.AddSpringboard(100);
        run.AddCloud(130, -336);
    }

    private static void AddBelt(this Piece run)
    {
        Surface band = run.AddGroup("Belt").AddShelf(BELT_LEFT, BELT_RIGHT, BELT_Y);
        band.Solid.UsedByEffector = true;
        SurfaceEffector2D belt = band.Add<SurfaceEffector2D>();
        belt.Speed = BELT_SPEED;
        band.Throws(upwards: 0.1f); // keeps toys awake that land here: the belt doesn't move a toy that has come to rest

        Piece button = run.AddGroup("Arrow", -120, -56);
        Piece arrow = button.Put(ToyRunArrow);

        // One of these two switches is on at any time: a roller needs a switch for each direction.
        Switch isReversed = button.AddSwitch().Tilts(arrow, degrees: 180);
        Switch isForward = button.AddSwitch(isOn: true);
        button.Pressed().Flips(isReversed).Flips(isForward).Sounds(Sounds.Switch.Lever);
        isReversed.TurnedOn.Event.WireSet(() => belt.Speed, -BELT_SPEED);
        isReversed.TurnedOff.Event.WireSet(() => belt.Speed, BELT_SPEED);
        for (int i = 0; i < ROLLERS; i++)
        {
            Piece roller = run.Put(ToyRunRoller, FIRST_ROLLER_X + i * ROLLER_SPACING, ROLLERS_Y);
            isForward.Spins(roller, ROLLER_TURN_SECONDS);
            isReversed.Spins(roller, -ROLLER_TURN_SECONDS);
        }
    }

    private static void AddSpringboard(this Piece run, float x)
    {
        Piece board = run.AddGroup("Springboard", x);
        Piece look = board.AddGroup("Look").Scaled(0.5f).Layers(TrampolineRest, TrampolineFront);
        look.WobblesWhenPressed(Sounds.Playground.Trampoline);
        Surface top = board.AddShelf(left: -84, right: 84, y: -43);
        var thrown = new Moment(top.Throws(THROW_SPEED), Owner: board, Body: look);
        thrown.Wobbles().Sounds(Sounds.Tap.Boing);
    }

    /// <summary>Adds the cloud. Toys fly through it from below, and land on it from above.</summary>
    private static void AddCloud(this Piece run, float x, float y)
    {
        Piece cloud = run.AddGroup("Cloud", x, y);
        cloud.Put(ToyRunCloud).Pressed().Wobbles().Sounds(Sounds.Water.Drip).Puffs(Puff.Drops, 0, 50);
        Surface top = cloud.AddShelf(left: -116, right: 116, y: 0).MadeOf(Grounds.Carpet);
        top.Solid.UsedByEffector = true;
        top.Add<PlatformEffector2D>(); // stops only what comes from above
        top.Landed.Sounds(Sounds.Magic.Success).Puffs(Puff.Sparkles, 0, -20);
    }
}
