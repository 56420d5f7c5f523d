using Content.Puzzles;
using static Content.Pictures.PuzzleIsland;

namespace Content;

/// <summary>
/// An island of riddles behind the skull island. From left to right there are a periscope, totems, a cave with a shadow, sun mirrors, a
/// hungry mask and a soft bow.
/// </summary>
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

    /// <summary>The y of the foot of most riddles, just below the edge of the jungle.</summary>
    public const float FOOT_Y = 604;

    public static readonly PlaceDefinition Definition = new PuzzleIsland().Define();

    public override float Width => 4500;

    /// <summary>The dream that the periscope shows.</summary>
    public override Rect[] FurtherViews => [Periscopes.ViewIn(this)];

    public override bool IsOutdoors => true;

    public override Asset<ColliderMaterial> GroundMaterial => Grounds.Sand;

    public override (SoundAsset Day, SoundAsset Night) BackgroundSounds => (Sounds.PuzzleIsland.Day, Sounds.PuzzleIsland.Night);

    public override Doorway[] Doorways =>
    [
        new(SkullIsland.Definition, 128, 600, door => door.Put(Gate)) { ArrowHeight = 282, View = GateView },
    ];

    protected override void Paint(Backdrop scenery)
    {
        scenery.AddSky(sunX: 420, sunY: 84);
        scenery.AddFullWidthStrips(Jungle, Beach).AddSnowOnGround();
        scenery.AddDream();
    }

    protected override void Furnish(Stage room)
    {
        room.AddPuzzleIslandNature();
        room.AddPeriscope(PERISCOPE_X, FOOT_Y, Width);
        room.AddGivingTotems(TOTEMS_X, FOOT_Y, headX: 1274);
        room.AddHungryMask(MASK_X, FOOT_Y, totemXs: [3554, 3682, 3810]);
        room.AddIslandToys();
        room.AddShadowRiddle();
        room.AddLightRiddles();
    }
}
