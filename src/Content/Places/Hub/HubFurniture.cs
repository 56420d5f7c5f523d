using Content.Castle;
using Content.Household;
using Content.Lights;
using Content.Toys;
using static Content.Pictures.Hub;

namespace Content;

/// <summary>Soft things to sit in and swing on, and the stars that give light.</summary>
internal static class HubFurniture
{
    private const float MOON = 2700;

    public static void AddDreamFurniture(this Stage room)
    {
        room.AddCeilingLamps([500, 1480, 2500], switchX: 452, switchY: 430, looks: (StarLampOff, StarLampOn));
        AddSingingStars(room);
        room.AddRainCloud(880, 600);
        room.AddCloudBed(1640, 682);

        Piece cloud = room.Stand("Cloud seat", 1180, 700, shadow: 130).Layers(CloudSeatBack);
        cloud.Shelf(-80, 90, -80);
        Holder right = cloud.Seat(72, -80);
        Holder left = cloud.Seat(-56, -80);
        cloud.Thing("Front").Layers(CloudSeatFront).Answers(Sounds.Tap.Cushion);
        left.Person(HubPeople.Nilo);
        right.Toy(CuddlyToys.TeddyBear);

        Piece moon = room.Thing("Moon swing", MOON, 60).AtDepth(560).Glowing(0.5f).Layers(MoonSwingBack);
        moon.Chair(30, 342, width: 170).EndsBelow(34).Person(HubPeople.Kiran).Holds(FairStalls.HeartBalloon);
        moon.Thing("Front").Layers(MoonSwingFront).TouchArea(-76, 220, 100, 260).Pulled().Swings(moon, degrees: 8)
            .Plays(Sounds.Music.Lullaby);
    }

    /// <summary>Each sings a note of its own, and any row of them is a tune.</summary>
    private static void AddSingingStars(Stage room)
    {
        (float X, float Y, int Note)[] stars = [(300, 190, 0), (724, 96, 1), (1256, 430, 2), (1740, 424, 4), (1960, 60, 5), (2494, 228, 7)];
        foreach ((float x, float y, int note) in stars)
        {
            room.Ornament(DreamStar, x, y).KeepsTheFinger().Pressed().Spins().Sounds(Sounds.Play.XylophoneKeys[note])
                .Puffs(Puff.Notes).Puffs(Puff.Sparkles);
        }
    }
}
