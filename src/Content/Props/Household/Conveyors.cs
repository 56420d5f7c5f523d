using static Content.Pictures.Cellar;

namespace Content.Household;

/// <summary>A conveyor belt. A touch sets it going for a while, and whatever lies on it rides to the right end.</summary>
public static class Conveyors
{
    private const float LENGTH = 100; // pixels
    private const float TOP = -112; // pixels
    private const float PUSH = 1.6f; // units a second
    private const float FRAME = 0.08f; // seconds
    private const float RUNS_FOR = 15; // seconds

    /// <summary>Adds one by the foot of its first length's middle.</summary>
    /// <returns>Its top.</returns>
    public static Surface AddConveyor(this Stage room, float x, float y, int lengths)
    {
        float middle = (lengths - 1) * LENGTH / 2;
        float half = lengths * LENGTH / 2;
        Piece belt = room.Stand("Conveyor", x + middle, y, shadow: half + 10);
        belt.Put(ConveyorLeg, -middle - 10);
        belt.Put(ConveyorLeg, middle + 10);

        Piece band = belt.Thing("Band");
        Switch running = belt.Switch().Loops(Sounds.Handle.Rolling, volume: 0.4f);
        for (int i = 0; i < lengths; i++)
        {
            Piece strip = band.Put(ConveyorStrip1, i * LENGTH - middle);
            running.Flickers(strip, FRAME, ConveyorStrip1, ConveyorStrip2, ConveyorStrip3, ConveyorStrip4);
        }
        band.Put(ConveyorEndLeft, -half);
        band.Put(ConveyorEndRight, half);
        band.Pressed().Flips(running).Sounds(Sounds.Switch.Lever).Wobbles();

        Piece above = belt.Thing("Belt", 0, TOP - 24);
        above.GameObject.Layer = LayerTable.NON_FLOOR;
        above.GameObject.AddTrigger(Board.Box(0, 0, 2 * half, 40));
        TriggerZone push = above.Add<TriggerZone>();
        push.forceX = PUSH;
        running.Enables(push).Lasts(RUNS_FOR);
        return belt.Shelf(-half, half, TOP);
    }
}
