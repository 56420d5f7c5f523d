using Content.Castle;
using Content.Household;
using Content.Lights;
using Content.Toys;
using static Content.Pictures.Hub;

namespace Content;

/// <summary>The clouds and the moon to sit on, the lamps, and the stars that sing.</summary>
internal static class HubFurniture
{
    public static void AddDreamFurniture(this Stage room)
    {
        room.AddCeilingLamps([500, 1480, 2500], switchX: 452, switchY: 430, looks: (StarLampOff, StarLampOn));
        AddSingingStars(room);
        room.AddRainCloud(880, 600);
        room.AddCloudBed(1640, 682);
        AddCloudSeat(room, 1180, 700);
        AddMoonSwing(room, 2700, 60);
    }

    /// <summary>Adds a cloud with two seats.</summary>
    private static void AddCloudSeat(Stage room, float x, float y)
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
    private static void AddMoonSwing(Stage room, float x, float y)
    {
        Piece moon = room.AddGroup("Moon swing", x, y).DrawnAsIfAtY(560).Glowing(amount: 0.5f).Layers(MoonSwingBack);
        moon.AddChair(30, 342, width: 170).HidesBelow(34).AddPerson(HubPeople.Kiran).Holds(FairStalls.HeartBalloon);
        moon.AddGroup("Front").Layers(MoonSwingFront).TouchArea(-76, 220, width: 100, height: 260).Pulled().Swings(moon, degrees: 8)
            .PlaysNextTune(Sounds.Music.Lullaby);
    }

    /// <summary>Adds stars that each play a note at a touch. The notes are chosen so that they sound well in any order.</summary>
    private static void AddSingingStars(Stage room)
    {
        (float X, float Y, int Note)[] stars = [(300, 190, 0), (724, 96, 1), (1256, 430, 2), (1740, 424, 4), (1960, 60, 5), (2494, 228, 7)];
        foreach ((float x, float y, int note) in stars)
        {
            room.AddOrnament(DreamStar, x, y).KeepsRoomFromSliding().Pressed().Spins().Sounds(Sounds.ToyMusic.XylophoneKeys[note])
                .Puffs(Puff.Notes).Puffs(Puff.Sparkles);
        }
    }
}
