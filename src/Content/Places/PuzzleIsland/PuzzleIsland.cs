using Content.Puzzles;
using static Content.Pictures.PuzzleIsland;

namespace Content;

/// <summary>An island of riddles: totems, sun mirrors, shadows, and a periscope.</summary>
public sealed class PuzzleIsland : Place
{
    /// <summary>Where its riddles stand, from the left to the right.</summary>
    public const float PERISCOPE = 345;
    public const float TOTEMS = 916;
    public const float CAVE = 1652;
    public const float HERO = 1964;
    public const float STEPS = 2284;
    public const float SUN_STONE = 2518;
    public const float MASK = 3336;
    public const float BOW = 4012;

    public static readonly PlaceDefinition Definition = new PuzzleIsland().Define();

    public override float Width => 4500;

    /// <summary>What the periscope shows.</summary>
    public override Rect[] FurtherViews => [Periscopes.ViewIn(this)];

    public override bool IsOutdoors => true;

    public override Asset<ColliderMaterial> Underfoot => Grounds.Sand;

    public override (SoundAsset Day, SoundAsset Night) QuietSound => (Sounds.Isle.Day, Sounds.Isle.Night);

    public override Doorway[] Doorways =>
    [
        new(SkullIsland.Definition, 128, 600, door => door.Put(Gate)) { ArrowHeight = 282, View = GateView },
    ];

    protected override void Paint(Backdrop scenery)
    {
        scenery.AddHeavens(sunX: 420, sunY: 84);
        scenery.Along(Jungle, Beach).SnowOnGround();
        scenery.AddDream();
    }

    protected override void Furnish(Stage room)
    {
        room.AddIslandStones();
        room.AddPeriscope(PERISCOPE, 604, Width);
        room.AddGivingTotems(TOTEMS, 604, head: 1274);
        room.AddHungryMask(MASK, 604, 3554, 3682, 3810);
        room.AddIslandToys();
        room.AddShadowRiddle();
        room.AddLightRiddles();
    }
}
