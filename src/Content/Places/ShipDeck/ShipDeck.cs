using static Content.Pictures.Doors;
using static Content.Pictures.ShipDeck;
using Galley = Content.Pictures.ShipGalley;

namespace Content;

/// <summary>The deck of the pirate ship at the pier.</summary>
public sealed class ShipDeck : Place
{
    public const float HATCH = 960, DECKHOUSE = 1435, GANGWAY = 1910, BELL = 2184;

    public static readonly PlaceDefinition Definition = new ShipDeck().Define();

    /// <inheritdoc/>
    public override string Name => "ShipExterior";

    public override float Width => 4595;

    public override bool IsOutdoors => true;

    public override Asset<ColliderMaterial> Underfoot => Grounds.Wood;

    public override (SoundAsset Day, SoundAsset Night) QuietSound => (Sounds.Ambience.HarbourDay, Sounds.Ambience.HarbourNight);

    public override Doorway[] Doorways =>
    [
        new(Harbour.Definition, GANGWAY, 552, gate => gate.Layers(GangwayGate, GangwayRopeOpen)) { ArrowHeight = 302 },
        new(ShipCabin.Definition, HATCH, 636, hatch => hatch.Layers(HatchLidClosed, HatchFront)) { ArrowTurn = 90, ArrowHeight = 200 },
        new(ShipGalley.Definition, DECKHOUSE, 598,
            door => door.Layers(DeckhouseView, Deckhouse, Galley.DoorFrame)) { ArrowHeight = 408 },
        new(SeaBed.Definition, BELL, 634, bell => bell.Layers(DivingBellBack, DivingBellFront)) { ArrowTurn = 90, ArrowHeight = 390 },
    ];

    protected override void Paint(Backdrop scenery)
    {
        scenery.AddHeavens(470, 72);
        scenery.Along(Sea, Pictures.ShipDeck.Rail, Deck);
    }

    protected override void Furnish(Stage room) { }
}
