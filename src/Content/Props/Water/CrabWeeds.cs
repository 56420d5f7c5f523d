using static Content.Pictures.SeaBed;

namespace Content.Water;

/// <summary>Sea weed with a crab in it, which comes out for a walk whenever the weed is touched.</summary>
public static class CrabWeeds
{
    private const string WEED = "Crab weed";
    private const string CRAB = "Crab weed/Crab";

    private static readonly Fitting _walking = Fitting.AtEachVisit<CorvelleFirstSeaWeed>(WEED, (weed, props) =>
    {
        weed.seaWeedSprites = [CrabWeed1, CrabWeed2, CrabWeed3, CrabWeed4, CrabWeed5];
        weed.crabSprites = [CrabOut1, CrabOut2, CrabOut3, CrabOut4, CrabWalk1];
        weed.crabSR = props.Find<SpriteRenderer>(CRAB);
        weed.loopSound = Sounds.SeaBed.Crab;
        Vector3 home = weed.Transform.Position;
        weed.posA = home + Way(0);
        weed.posB = home + Way(180);
        weed.posC = home + Way(-160);

        static Vector3 Way(float x) => Board.Offset(x, 12).WithZ(0);
    });

    public static void AddCrabWeed(this Stage room, float x, float y)
    {
        Piece clump = room.Stand(WEED, x, y, shadow: 66);
        Piece crab = clump.Put(CrabOut1, 0, 12).FindableAs(CRAB);
        Piece weed = clump.Put(CrabWeed1).FindableAs(WEED);
        weed.Pressed().Sounds(Sounds.Tap.Rustle).Puffs(Puff.Bubbles, 0, -120);

        // It waddles, and is out only while it is seen.
        clump.Always().Rocks(crab, degrees: 6, seconds: 0.14f);
    }
}
