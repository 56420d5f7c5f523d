using static Content.Pictures.Cellar;

namespace Content.Household;

/// <summary>
/// A conveyor belt. A touch starts it, and whatever lies on it rides to its right end. The next touch stops the belt, or it stops by itself
/// after a while.
/// </summary>
public static class Conveyors
{
    private const float SECTION_WIDTH = 100; // pixels: the belt is put together from pictures of this width
    private const float TOP_Y = -112; // pixels
    private const float BELT_SPEED = 1.6f; // units a second
    private const float FRAME_SECONDS = 0.08f; // for which each picture of the moving belt is shown
    private const float RUNNING_SECONDS = 15;

    /// <summary>Adds a belt of several sections. The position is the middle of the first section's foot.</summary>
    /// <returns>The top of the belt.</returns>
    public static Surface AddConveyor(this Stage room, float x, float y, int sections)
    {
        float middle = (sections - 1) * SECTION_WIDTH / 2;
        float half = sections * SECTION_WIDTH / 2;
        Piece belt = room.AddFurniture("Conveyor", x + middle, y, shadowRadius: half + 10);
        belt.Put(ConveyorLeg, -middle - 10);
        belt.Put(ConveyorLeg, middle + 10);

        Piece band = belt.AddGroup("Band");
        Switch running = belt.AddSwitch().Loops(Sounds.Handling.Rolling, volume: 0.4f);
        for (int i = 0; i < sections; i++)
        {
            Piece strip = band.Put(ConveyorStrip1, i * SECTION_WIDTH - middle);
            running.Animates(strip, FRAME_SECONDS, ConveyorStrip1, ConveyorStrip2, ConveyorStrip3, ConveyorStrip4);
        }
        band.Put(ConveyorEndLeft, -half);
        band.Put(ConveyorEndRight, half);
        band.Pressed().Flips(running).Sounds(Sounds.Switch.Lever).Wobbles();

        running.Enables(belt.AddPush(half)).TurnsOffAfter(RUNNING_SECONDS);
        return belt.AddShelf(left: -half, right: half, TOP_Y);
    }

    /// <summary>Adds the area above the belt in which things are pushed to the right.</summary>
    private static TriggerZone AddPush(this Piece belt, float halfWidth)
    {
        Piece above = belt.AddGroup("Belt", 0, TOP_Y - 24);
        above.GameObject.Layer = LayerTable.NON_FLOOR;
        above.GameObject.AddTrigger(Board.Box(0, 0, 2 * halfWidth, height: 40));
        TriggerZone push = above.Add<TriggerZone>();
        push.forceX = BELT_SPEED;
        return push;
    }
}
