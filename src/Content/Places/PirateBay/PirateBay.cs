using static Content.Pictures.PirateBay;

namespace Content;

/// <summary>The bay where the flying pirate ship lies, and its toothless crocodile.</summary>
public sealed class PirateBay : Place
{
    public static readonly PlaceDefinition Definition = new PirateBay().Define();

    public override float Width => 2900;

    public override bool IsOutdoors => true;

    public override Asset<ColliderMaterial> Underfoot => Grounds.Wood;

    public override (SoundAsset Day, SoundAsset Night) QuietSound => (Sounds.Ambience.HarbourDay, Sounds.Ambience.HarbourNight);

    /// <summary>A boat carries people to the skull island and back.</summary>
    public override Doorway[] Doorways => [];

    protected override void Paint(Backdrop scenery) => scenery.Along(Sky, Sea);

    protected override void Furnish(Stage room) { }
}
