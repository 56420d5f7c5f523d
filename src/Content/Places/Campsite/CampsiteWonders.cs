using Content.Fairies;
using Content.Music;
using Content.Puzzles;
using Content.Ways;

namespace Content;

/// <summary>
/// What is not found at every campsite: a fairy's table, a singer in a flower, rocks full of gems, and a path behind a bush.
/// </summary>
internal static class CampsiteWonders
{
    public static void AddWonders(this Stage room)
    {
        room.AddWishTable(2590, 690);
        room.Fairy(2480, 330);
        room.AddSingingCaterpillar(2800, 664);
        room.AddFireflyHorn(2380, 716);

        room.AddGemRocks(Campsite.ROCKS, 664);
        room.Person(CampsitePeople.Digger, 4296, 716);
        room.AddPickAxe(4400, 734);

        room.AddSecretPath(Campsite.PATH + 30, 668, Campsite.END_AT_BUSH, Campsite.PATH_END);
        room.AddWhatIsOnThePath();
    }

    private static void AddWhatIsOnThePath(this Stage room)
    {
        room.AddGlowMushroom(0, Campsite.PATH + 190, 640, 0.9f);
        room.AddGlowMushroom(1, Campsite.PATH + 310, 620, 0.7f);
        room.AddGlowMushroom(2, Campsite.PATH + 420, 596, 0.6f);
        room.AddGlowMushroom(0, Campsite.PATH + 650, 690, 1);
    }
}
