using static Content.Pictures.Playground;

namespace Content.Games;

/// <summary>A belt carries toys to a springboard, which throws them up through a cloud, on which they land.</summary>
public static class ToyRuns
{
    private const float BELT_SPEED = 1.1f; // units a second
    private const float THROW = 12.4f; // units a second

    public static void AddToyRun(this Stage room, float x, float y)
    {
        Piece run = room.Stand("Toy run", x, y, shadow: 270).Layers(ToyRun).BeyondLamps().Answers(Sounds.Tap.Wood);
        run.AddBelt();
        run.AddSpringboard(100);

        Piece cloud = run.Thing("Cloud", 130, -336);
        cloud.Put(ToyRunCloud).Pressed().Wobbles().Sounds(Sounds.Water.Drip).Puffs(Puff.Drops, 0, 50);
        Surface top = cloud.Shelf(-116, 116, 0).MadeOf(Grounds.Carpet);
        top.Solid.UsedByEffector = true;
        top.Add<PlatformEffector2D>();
        top.Landed.Sounds(Sounds.Magic.Success).Puffs(Puff.Sparkles, 0, -20);
    }

    /// <summary>Its arrow turns it round.</summary>
    private static void AddBelt(this Piece run)
    {
        Surface band = run.Thing("Belt").Shelf(-258, 18, -132);
        band.Solid.UsedByEffector = true;
        SurfaceEffector2D belt = band.Add<SurfaceEffector2D>();
        belt.Speed = BELT_SPEED;
        band.Throws(0.1f); // or what lands would come to rest, out of the belt's grip

        Piece button = run.Thing("Arrow", -120, -56);
        Piece arrow = button.Put(ToyRunArrow);
        Switch reversed = button.Switch().Tilts(arrow, 180);
        Switch onwards = button.Switch(isOn: true);
        button.Pressed().Flips(reversed).Flips(onwards).Sounds(Sounds.Switch.Lever);
        reversed.TurnedOn.Event.WireSet(() => belt.Speed, -BELT_SPEED);
        reversed.TurnedOff.Event.WireSet(() => belt.Speed, BELT_SPEED);
        for (float x = -242; x <= 2; x += 61)
        {
            Piece roller = run.Put(ToyRunRoller, x, -114);
            onwards.Spins(roller, secondsPerTurn: 0.7f);
            reversed.Spins(roller, secondsPerTurn: -0.7f);
        }
    }

    private static void AddSpringboard(this Piece run, float x)
    {
        Piece board = run.Thing("Springboard", x);
        Piece look = board.Thing("Look").Scaled(0.5f).Layers(TrampolineRest, TrampolineFront);
        look.Answers(Sounds.Playground.Trampoline);
        new Moment(board.Shelf(-84, 84, -43).Throws(THROW), board, look).Wobbles().Sounds(Sounds.Tap.Boing);
    }
}
