using Content.Castle;
using Content.Household;
using Content.Lights;
using Content.Toys;
using static Content.Pictures.Hub;

namespace Content;

/// <summary>The clouds and the moon to sit on, the lamps, and the stars that sing.</summary>
/// <remarks>Positions are pixels from the upper left corner of the hub; those of parts count from the foot of their furniture.</remarks>
internal static class HubFurniture
{
    public static void AddDreamFurniture(this Stage room)
    {
        room.AddCeilingLamps([500, 1480, 2500], switchX: 452, switchY: 430, looks: (StarLampOff, StarLampOn));
        room.AddSingingStars();
        room.AddRainCloud(880, 600);
        room.AddCloudBed(1640, 682);
        room.AddCloudSeat(1180, 700);
        room.AddMoonSwing(2700, 60);
    }

    /// <summary>Adds a cloud with two seats.</summary>
    private static void AddCloudSeat(this Stage room, float x, float y)
    {
        const float SEAT_Y = -80;

        Piece cloud = room.AddFurniture("Cloud seat", x, y, shadowRadius: 130).Layers(CloudSeatBack);
        cloud.AddShelf(left: -80, right: 90, SEAT_Y);
        Holder right = cloud.AddSeat(72, SEAT_Y);
        Holder left = cloud.AddSeat(-56, SEAT_Y);
        cloud.AddGroup("Front").Layers(CloudSeatFront).WobblesWhenPressed(Sounds.Tap.Cushion);
        left.AddPerson(HubPeople.Nilo);
        right.AddToy(CuddlyToys.TeddyBear);
    }

    /// <summary>Adds a seat that hangs from the moon. It swings when a finger pulls at it, and plays a lullaby.</summary>
    private static void AddMoonSwing(this Stage room, float x, float y)
    {
        const float BEHIND_FURNITURE_Y = 560; // all that stands on the floor has a greater y

        Piece moon = room.AddGroup("Moon swing", x, y).DrawnAsIfAtY(BEHIND_FURNITURE_Y).Glowing(amount: 0.5f).Layers(MoonSwingBack);
        Holder seat = moon.AddChair(30, 342, width: 170).HidesBelow(34); // the sitters' legs are behind the moon
        seat.AddPerson(HubPeople.Kiran).Holds(FairStalls.HeartBalloon);
        Piece front = moon.AddGroup("Front").Layers(MoonSwingFront).TouchArea(-76, 220, width: 100, height: 260);
        front.Pulled().Swings(moon, degrees: 8).PlaysNextTune(Sounds.Music.Lullaby);
    }

    /// <summary>Adds stars that each play a note at a touch. The notes sound well in any order.</summary>
    private static void AddSingingStars(this Stage room)
    {
        // Key is an index of the xylophone's keys. These make up a pentatonic scale.
        (float X, float Y, int Key)[] stars = [(300, 190, 0), (724, 96, 1), (1256, 430, 2), (1740, 424, 4), (1960, 60, 5), (2494, 228, 7)];
        foreach ((float x, float y, int key) in stars)
        {
            Piece star = room.AddOrnament(DreamStar, x, y).KeepsRoomFromSliding();
            star.Pressed().Spins().Sounds(Sounds.ToyMusic.XylophoneKeys[key]).Puffs(Puff.Notes).Puffs(Puff.Sparkles);
        }
    }
}
