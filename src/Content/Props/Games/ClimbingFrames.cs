using static Content.Pictures.Playground;

namespace Content.Games;

/// <summary>
/// A climbing frame with a net to sit in, rings to hang from, and a wall to climb. Each hold of the wall plays a note, the higher ones
/// higher notes.
/// </summary>
public static class ClimbingFrames
{
    private const float RINGS_X = 20; // pixels
    private const float WALL_X = 202; // pixels
    private const int HOLDS = 5;
    private const float HOLD_HEIGHT = 66; // pixels

    /// <returns>Three hooks beside the rings, and the top of the frame.</returns>
    public static (Holder[] Hooks, Surface Top) AddClimbingFrame(this Stage room, float x, float y)
    {
        Piece frame = room.Stand("Climbing frame", x, y).Shadow(260, 12).Layers(ClimbingFrameBack).IgnoredByLamps();
        frame.Answers(Sounds.Tap.Metal);
        frame.Thing("Net", -150, -190).TouchArea(0, 0, width: 130, height: 360).Pressed().Wobbles(frame).Sounds(Sounds.Tap.Jiggle);
        frame.Seat(-150, -162);
        Holder[] hooks = [frame.Hook(RINGS_X - 64, -316), frame.Hook(RINGS_X, -316), frame.Hook(RINGS_X + 64, -316)];
        frame.StandingPlace(RINGS_X, -134); // for somebody who hangs from the rings
        Surface top = frame.Layers(ClimbingFrameFront).SnowCap(-248, 256, -414).Shelf(-250, 258, -416);

        foreach ((int i, SoundAsset note) in Sounds.Play.XylophoneKeys.Take(HOLDS).Index())
        {
            frame.Thing("Hold", WALL_X, -34 - i * HOLD_HEIGHT).TouchArea(0, 0, width: 104, HOLD_HEIGHT)
                .Pressed().Sounds(note).Puffs(Puff.Notes);
        }
        frame.StandingPlace(WALL_X, -150); // for somebody who climbs the wall
        return (hooks, top);
    }
}
