using Content.Castle;
using Content.Cooking;
using static Content.Pictures.Fairground;

namespace Content;

/// <summary>The playground's end, where the fair in the castle's yard is heard already.</summary>
internal static class WayToTheFair
{
    private const float NEAR = 3; // units
    private const float FAR = 13; // units

    /// <summary>The castle's open gate.</summary>
    public static void AddGate(Piece gate)
    {
        gate.Put(Pictures.Doors.CastleGate);
        gate.Layers(GateDoorLeft, GateDoorRight);
    }

    /// <summary>Music drifts through the castle's gate, the louder the nearer one is, and flags lead up to it.</summary>
    public static void AddFairAfar(this Backdrop scenery, float gate, float y)
    {
        scenery.AddBunting(from: gate - 640, to: gate - 170, y: 262);
        Piece music = scenery.Thing("Music of the fair", gate, y - 120);
        music.Always().Streams(Puff.Notes, perSecond: 0.4f);
        AudioSource organ = music.Add<AudioSource>();
        organ.Clip = Sounds.Fair.Carousel;
        organ.Loop = true;
        organ.PlayOnStart = true;
        organ.Volume = 0.5f;
        organ.SpatialBlend = 1;
        organ.MinDistance = NEAR;
        organ.MaxDistance = FAR;
        organ.Rolloff = AudioRolloff.Linear;
    }

    /// <summary>She comes from the fair, and has lost half of what she won there.</summary>
    public static void AddWhatFellAtTheGate(this Stage room, float gate)
    {
        room.Person(PlaygroundPeople.Jette, gate - 196, 706).Holds(Foods.Popcorn, Side.Right).Holds(FairStalls.HeartBalloon);
        room.Toy(FairTickets.Crown, gate - 154, 744).Leaning(-8);
        room.Toy(Foods.Doughnut, gate + 98, 746);
        room.Toy(FairPrizes.Mouse, gate + 150, 740);
    }
}
