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
        Piece frame = room.AddFurniture("Climbing frame", x, y).CastsShadow(radiusX: 260, radiusY: 12).Layers(ClimbingFrameBack)
            .IgnoredByLamps();
        frame.WobblesWhenPressed(Sounds.Tap.Metal);
        frame.AddGroup("Net", -150, -190).TouchArea(0, 0, width: 130, height: 360).Pressed().Wobbles(frame).Sounds(Sounds.Tap.Jiggle);
        frame.AddSeat(-150, -162);
        Holder[] hooks = [frame.AddHook(RINGS_X - 64, -316), frame.AddHook(RINGS_X, -316), frame.AddHook(RINGS_X + 64, -316)];
        frame.AddStandingPlace(RINGS_X, -134); // for somebody who hangs from the rings
        Surface top = frame.Layers(ClimbingFrameFront).AddSnowCap(left: -248, right: 256, y: -414)
            .AddShelf(left: -250, right: 258, y: -416);

        foreach ((int i, SoundAsset note) in Sounds.ToyMusic.XylophoneKeys.Take(HOLDS).Index())
        {
            frame.AddGroup("Hold", WALL_X, -34 - i * HOLD_HEIGHT).TouchArea(0, 0, width: 104, HOLD_HEIGHT)
                .Pressed().Sounds(note).Puffs(Puff.Notes);
        }
        frame.AddStandingPlace(WALL_X, -150); // for somebody who climbs the wall
        return (hooks, top);
    }
}
