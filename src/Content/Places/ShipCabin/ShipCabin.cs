using static Content.Pictures.ShipCabin;

namespace Content;

/// <summary>The cabin below the pirate ship's deck, where the treasures are.</summary>
public sealed class ShipCabin : Place
{
    public static readonly PlaceDefinition Definition = new ShipCabin().Define();

    /// <inheritdoc/>
    public override string Name => "ShipInterior";

    public override float Width => 4500;

    public override Asset<ColliderMaterial> Underfoot => Grounds.Wood;

    public override (SoundAsset Day, SoundAsset Night) QuietSound => (Sounds.Ambience.HomeDay, Sounds.Ambience.HomeNight);

    public override Doorway[] Doorways =>
    [
        new(ShipDeck.Definition, 120, 552, ladder => ladder.Layers(WayUp)) { ArrowTurn = -90, ArrowHeight = 218 },
        new(GhostRoom.Definition, 4296, 552,
            door => door.Layers(GhostDoorView, GhostDoorClosed, GhostDoorFrame)) { ArrowHeight = 440 },
    ];

    protected override void Paint(Backdrop scenery) => scenery.Along(Wall, Floor);

    protected override void Furnish(Stage room) { }
}
