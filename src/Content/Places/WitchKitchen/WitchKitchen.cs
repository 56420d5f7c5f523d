using static Content.Pictures.WitchKitchen;

namespace Content;

/// <summary>The kitchen of a kind and untidy witch.</summary>
public sealed class WitchKitchen : Place
{
    public static readonly PlaceDefinition Definition = new WitchKitchen().Define();

    public override float Width => 4095;

    public override Asset<ColliderMaterial> Underfoot => Grounds.Tiles;

    public override (SoundAsset Day, SoundAsset Night) QuietSound => (Sounds.Ambience.HomeDay, Sounds.Ambience.HomeNight);

    public override Doorway[] Doorways => [];

    protected override void Paint(Backdrop scenery) => scenery.Along(Wall, Pictures.WitchKitchen.Floor);

    protected override void Furnish(Stage room) { }
}
