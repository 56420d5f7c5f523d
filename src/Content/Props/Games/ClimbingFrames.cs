using static Content.Pictures.Playground;

namespace Content.Games;

/// <summary>A climbing frame. The holds of its wall play up the scale.</summary>
public static class ClimbingFrames
{
    public static (Holder[] Hooks, Surface Top) AddClimbingFrame(this Stage room, float x, float y)
    {
        Piece frame = room.Stand("Climbing frame", x, y).Shadow(260, 12).Layers(ClimbingFrameBack).BeyondLamps();
        frame.Answers(Sounds.Tap.Metal);
        frame.Thing("Net", -150, -190).TouchArea(0, 0, 130, 360).Pressed().Wobbles(frame).Sounds(Sounds.Tap.Jiggle);
        frame.Seat(-150, -162);
        Holder[] hooks = [frame.Hook(-44, -316), frame.Hook(20, -316), frame.Hook(84, -316)];
        frame.StandingPlace(20, -134); // one hangs from the rings
        Surface top = frame.Layers(ClimbingFrameFront).SnowCap(-248, 256, -414).Shelf(-250, 258, -416);

        foreach ((int i, SoundAsset note) in Sounds.Play.XylophoneKeys.Take(5).Index())
            frame.Thing("Hold", 202, -34 - i * 66).TouchArea(0, 0, 104, 66).Pressed().Sounds(note).Puffs(Puff.Notes);
        frame.StandingPlace(202, -150); // one climbs the wall
        return (hooks, top);
    }
}
