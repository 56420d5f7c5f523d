using Content.Castle;
using Content.Cooking;
using static Content.Pictures.Fairground;

namespace Content;

/// <summary>The right end of the playground: the castle's gate, the music of the fair behind it, and a girl who has been there.</summary>
internal static class WayToTheFair
{
    // Distances from the middle of the view to the gate, in units of 100 pixels.
    private const float FULL_VOLUME_DISTANCE = 3; // at which the fair's music is loudest
    private const float SILENT_DISTANCE = 13; // from which on it can't be heard

    /// <summary>Adds the pictures of the gate to its doorway.</summary>
    public static void AddGate(Piece gate)
    {
        gate.Put(Pictures.Doors.CastleGate);
        gate.Layers(GateDoorLeft, GateDoorRight);
    }

    /// <summary>
    /// Adds the flags before the castle's gate, and the fair's music, which is the louder the nearer the view is to the gate.
    /// </summary>
    public static void AddDistantFair(this Backdrop scenery, float gateX, float gateY)
    {
        scenery.AddBunting(from: gateX - 640, to: gateX - 170, y: 262);
        Piece music = scenery.AddGroup("Music of the fair", gateX, gateY - 120); // notes fly up from the middle of the gate
        music.Always().Streams(Puff.Notes, perSecond: 0.4f);
        AudioSource carousel = music.Add<AudioSource>();
        carousel.Clip = Sounds.Fair.Carousel;
        carousel.Loop = true;
        carousel.PlayOnStart = true;
        carousel.Volume = 0.5f;
        carousel.SpatialBlend = 1; // the music comes from where the gate is
        carousel.MinDistance = FULL_VOLUME_DISTANCE;
        carousel.MaxDistance = SILENT_DISTANCE;
        carousel.Rolloff = AudioRolloff.Linear;
    }

    /// <summary>Adds a girl who has been to the fair, and the ticket, the food and the prize that she has dropped.</summary>
    public static void AddThingsByCastleGate(this Stage room, float gateX)
    {
        Person girl = room.AddPerson(PlaygroundPeople.Jette, gateX - 196, 706);
        girl.Holds(Foods.Popcorn, Side.Right).Holds(FairStalls.HeartBalloon, Side.Left);
        room.AddToy(FairTickets.Crown, gateX - 154, 744).Leaning(-8);
        room.AddToy(Foods.Doughnut, gateX + 98, 746);
        room.AddToy(FairPrizes.Mouse, gateX + 150, 740);
    }
}
