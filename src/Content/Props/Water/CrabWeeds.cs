using static Content.Pictures.SeaBed;

namespace Content.Water;

/// <summary>Sea weed with a crab in it, which comes out for a walk whenever the weed is touched.</summary>
public static class CrabWeeds
{
    // The names by which the weed finds its parts.
    private const string WEED = "Crab weed";
    private const string CRAB = "Crab weed/Crab";

    private const float CRAB_Y = 12; // pixels below the foot of the weed

    // Adds the component that lets the crab out, at each visit. Nothing reads this field, since Fitting finds it by itself.
    private static readonly Fitting _walking = Fitting.AtEachVisit<CorvelleFirstSeaWeed>(WEED, (weed, props) =>
    {
        weed.seaWeedSprites = [CrabWeed1, CrabWeed2, CrabWeed3, CrabWeed4, CrabWeed5];
        weed.crabSprites = [CrabOut1, CrabOut2, CrabOut3, CrabOut4, CrabWalk1];
        weed.crabSR = props.Find<SpriteRenderer>(CRAB);
        weed.loopSound = Sounds.SeaBed.Crab;

        // The crab walks from A to B, then to C, and back to A.
        weed.posA = PositionBeside(weed, 0);
        weed.posB = PositionBeside(weed, 180);
        weed.posC = PositionBeside(weed, -160);
    });

    public static void AddCrabWeed(this Stage room, float x, float y)
    {
        Piece clump = room.AddFurniture(WEED, x, y, shadowRadius: 66);
        Piece crab = clump.Put(CrabOut1, 0, CRAB_Y).FindableAs(CRAB);
        Piece weed = clump.Put(CrabWeed1).FindableAs(WEED);
        weed.Pressed().Sounds(Sounds.Tap.Rustle).Puffs(Puff.Bubbles, 0, -120);

        // The crab waddles. It never stops, since it can be seen only while it walks.
        clump.Always().Rocks(crab, degrees: 6, seconds: 0.14f);
    }

    /// <summary>Returns a position of the crab in the world.</summary>
    /// <param name="x">Pixels to the right of the weed.</param>
    private static Vector3 PositionBeside(CorvelleFirstSeaWeed weed, float x) =>
        weed.Transform.Position + Board.Offset(x, CRAB_Y).WithZ(0);
}
