using Content.Castle;
using Content.Cooking;
using static Content.Pictures.Fairground;

namespace Content;

/// <summary>The right end of the playground: the castle's gate, the music of the fair behind it, and a girl who has been there.</summary>
internal static class WayToTheFair
{
    // How far the view is from the gate, in units (100 pixels), when the fair's music is loudest and when it can't be heard any more.
    private const float FULL_VOLUME_DISTANCE = 3;
    private const float SILENT_DISTANCE = 13;

    /// <summary>Adds the pictures of the gate to its doorway.</summary>
    public static void AddGate(Piece gate)
    {
        gate.Put(Pictures.Doors.CastleGate);
        gate.Layers(GateDoorLeft, GateDoorRight);
    }

    /// <summary>
    /// Adds the flags before the castle's gate, and the fair's music, which is the louder the nearer the view is to the gate.
    /// </summary>
    public static void AddFairAfar(this Backdrop scenery, float gateX, float y)
    {
        scenery.AddBunting(from: gateX - 640, to: gateX - 170, y: 262);
        Piece music = scenery.AddGroup("Music of the fair", gateX, y - 120);
        music.Always().Streams(Puff.Notes, perSecond: 0.4f);
        AudioSource organ = music.Add<AudioSource>();
        organ.Clip = Sounds.Fair.Carousel;
        organ.Loop = true;
        organ.PlayOnStart = true;
        organ.Volume = 0.5f;
        organ.SpatialBlend = 1;
        organ.MinDistance = FULL_VOLUME_DISTANCE;
        organ.MaxDistance = SILENT_DISTANCE;
        organ.Rolloff = AudioRolloff.Linear;
    }

    /// <summary>Adds a girl who has been to the fair, and the ticket, the food and the prize that she has dropped.</summary>
    public static void AddThingsByCastleGate(this Stage room, float gateX)
    {
        room.AddPerson(PlaygroundPeople.Jette, gateX - 196, 706).Holds(Foods.Popcorn, Side.Right).Holds(FairStalls.HeartBalloon);
        room.AddToy(FairTickets.Crown, gateX - 154, 744).Leaning(-8);
        room.AddToy(Foods.Doughnut, gateX + 98, 746);
        room.AddToy(FairPrizes.Mouse, gateX + 150, 740);
    }
}
