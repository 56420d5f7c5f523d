using static Content.Pictures.SeaBed;

namespace Content;

/// <summary>The bottom of the sea below the pirate ship, where everybody has a fish's tail.</summary>
public sealed class SeaBed : Place
{
    public static readonly PlaceDefinition Definition = new SeaBed().Define();

    public override float Width => 4095;

    public override Asset<ColliderMaterial> Underfoot => Grounds.Sand;

    public override (SoundAsset Day, SoundAsset Night) QuietSound => (Sounds.Ambience.HomeDay, Sounds.Ambience.HomeNight);

    public override Doorway[] Doorways =>
    [
        new(ShipDeck.Definition, 186, 606, bell => bell.Layers(BellLanding)) { ArrowTurn = -90, ArrowHeight = 186 },
    ];

    protected override void Paint(Backdrop scenery) => scenery.Along(Pictures.SeaBed.Water, Floor);

    protected override void Furnish(Stage room) { }
}
