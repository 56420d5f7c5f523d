using Content.Fairies;
using Content.Music;
using Content.Puzzles;
using Content.Ways;

namespace Content;

/// <summary>The magic things at the campsite: a fairy's table, a singing caterpillar, rocks full of gems, and a hidden path.</summary>
internal static class CampsiteWonders
{
    public static void AddMagicThings(this Stage room)
    {
        room.AddWishTable(2590, 690);
        room.AddFairy(2480, 330);
        room.AddSingingCaterpillar(2800, 664);
        room.AddFireflyHorn(2380, 716);

        room.AddGemRocks(Campsite.ROCKS_X, 664);
        room.AddPerson(CampsitePeople.GemDigger, 4296, 716);
        room.AddPickAxe(4400, 734);

        room.AddSecretPath(Campsite.PATH_X + 30, 668, end: Campsite.BUSH_END_X, pathEnd: Campsite.PATH_END_X);
        room.AddMushroomsAlongPath();
    }

    private static void AddMushroomsAlongPath(this Stage room)
    {
        room.AddGlowMushroom(MushroomColor.Blue, Campsite.PATH_X + 190, 640, size: 0.9f);
        room.AddGlowMushroom(MushroomColor.Pink, Campsite.PATH_X + 310, 620, size: 0.7f);
        room.AddGlowMushroom(MushroomColor.Yellow, Campsite.PATH_X + 420, 596, size: 0.6f);
        room.AddGlowMushroom(MushroomColor.Blue, Campsite.PATH_X + 650, 690, size: 1);
    }
}
