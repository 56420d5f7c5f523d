using static Content.Pictures.Street;

namespace Content.Water;

/// <summary>A hydrant. A touch opens it, and then it sprays water, with a puddle and a small rainbow, until the next touch.</summary>
public static class Hydrants
{
    public static void AddHydrant(this Stage room, float x, float y)
    {
        const float PUDDLE_X = 200; // where the water comes down

        Piece hydrant = room.AddFurniture("Hydrant", x, y, shadowRadius: 38);
        Piece water = hydrant.AddGroup("Water").IgnoredByFingers();
        water.Put(Pictures.Sky.PuddleLarge, PUDDLE_X, 22).Scaled(0.9f);
        water.Put(Pictures.Sky.Rainbow, 170, -40).Scaled(0.22f).Tinted(Color.White.WithAlpha(0.85f));
        Piece jet = water.Put(HydrantJet1, 36, -62);
        Switch open = hydrant.AddToggle(HydrantClosed, HydrantOpen, sound: Sounds.Water.Squirt);
        open.Shows(water).Loops(Sounds.Water.Spray, volume: 0.5f)
            .Animates(jet, secondsEach: 0.12f, HydrantJet1, HydrantJet2).Streams(Puff.Drops, PUDDLE_X, 16, perSecond: 8);
        hydrant.AddSnowOnEdge(left: -24, right: 24, y: -116);
    }
}
