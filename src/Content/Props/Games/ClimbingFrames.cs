using static Content.Pictures.Playground;

namespace Content.Games;

/// <summary>
/// A climbing frame with a net to sit in, rings to hang from, and a wall to climb. Each hold of the wall plays a note, the higher ones
/// higher notes.
/// </summary>
public static class ClimbingFrames
{
    // Pixels from the middle of the frame's foot.
    private const float NET_X = -150;
    private const float RINGS_X = 20; // the middle one of three
    private const float RINGS_Y = -316;
    private const float WALL_X = 202;
    private const float LOWEST_HOLD_Y = -34;

    private const float RING_SPACING = 64; // pixels
    private const float HOLD_SPACING = 66; // pixels
    private const int HOLDS = 5;

    /// <returns>Three hooks beside the rings, and the top of the frame.</returns>
    public static (Holder[] Hooks, Surface Top) AddClimbingFrame(this Stage room, float x, float y)
    {
        Piece frame = room.AddFurniture("Climbing frame", x, y).CastsShadow(radiusX: 260, radiusY: 12).Layers(ClimbingFrameBack)
            .IgnoredByLamps();
        frame.WobblesWhenPressed(Sounds.Tap.Metal);
        Piece net = frame.AddGroup("Net", NET_X, -190).TouchArea(0, 0, width: 130, height: 360);
        net.Pressed().Wobbles(frame).Sounds(Sounds.Tap.Jiggle);
        frame.AddSeat(NET_X, -162);
        Holder[] hooks =
        [
            frame.AddHook(RINGS_X - RING_SPACING, RINGS_Y),
            frame.AddHook(RINGS_X, RINGS_Y),
            frame.AddHook(RINGS_X + RING_SPACING, RINGS_Y),
        ];
        frame.AddStandingPlace(RINGS_X, -134); // for somebody who hangs from the rings
        frame.Layers(ClimbingFrameFront).AddSnowOnEdge(left: -248, right: 256, y: -414);
        Surface top = frame.AddShelf(left: -250, right: 258, y: -416);

        foreach ((int i, SoundAsset note) in Sounds.ToyMusic.XylophoneKeys.Take(HOLDS).Index())
        {
            Piece hold = frame.AddGroup("Hold", WALL_X, LOWEST_HOLD_Y - i * HOLD_SPACING).TouchArea(0, 0, width: 104, HOLD_SPACING);
            hold.Pressed().Sounds(note).Puffs(Puff.Notes);
        }
        frame.AddStandingPlace(WALL_X, -150); // for somebody who climbs the wall
        return (hooks, top);
    }
}
