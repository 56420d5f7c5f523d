using Content.Puzzles;
using static Content.Pictures.PuzzleIsland;

namespace Content;

/// <summary>An island of riddles: totems, sun mirrors, shadows, and a periscope.</summary>
public sealed class PuzzleIsland : Place
{
    // Where the riddles stand, from left to right.
    public const float PERISCOPE_X = 345;
    public const float TOTEMS_X = 916;
    public const float CAVE_X = 1652;
    public const float STEPS_X = 2284;
    public const float SUN_STONE_X = 2518;
    public const float MASK_X = 3336;
    public const float BOW_X = 4012;

    public static readonly PlaceDefinition Definition = new PuzzleIsland().Define();

    public override float Width => 4500;

    /// <summary>The dream that the periscope shows.</summary>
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
        room.AddPeriscope(PERISCOPE_X, 604, Width);
        room.AddGivingTotems(TOTEMS_X, 604, headX: 1274);
        room.AddHungryMask(MASK_X, 604, 3554, 3682, 3810);
        room.AddIslandToys();
        room.AddShadowRiddle();
        room.AddLightRiddles();
    }
}
