using static Content.Pictures.PuzzleIsland;

namespace Content;

/// <summary>An island of riddles: totems, sun mirrors, shadows, and a periscope.</summary>
public sealed class PuzzleIsland : Place
{
    public static readonly PlaceDefinition Definition = new PuzzleIsland().Define();

    public override float Width => 4500;

    public override bool IsOutdoors => true;

    public override Asset<ColliderMaterial> Underfoot => Grounds.Sand;

    public override (SoundAsset Day, SoundAsset Night) QuietSound => (Sounds.Bay.Day, Sounds.Bay.Night);

    public override Doorway[] Doorways => [];

    protected override void Paint(Backdrop scenery)
    {
        scenery.AddHeavens(470, 72);
        scenery.Along(Jungle, Beach);
    }

    protected override void Furnish(Stage room) { }
}
