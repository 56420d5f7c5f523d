using Content.Pirates;
using static Content.Pictures.Doors;
using static Content.Pictures.ShipDeck;
using Galley = Content.Pictures.ShipGalley;

namespace Content;

/// <summary>The deck of the pirate ship at the pier.</summary>
public sealed class ShipDeck : Place
{
    public const float HATCH = 960, DECKHOUSE = 1435, GANGWAY = 1910, BELL = 2184;

    /// <summary>Where the planks end in the round bow.</summary>
    public const float BOW = 4035;

    /// <summary>How near the rail is: what stands further off, in the sea, is drawn behind it.</summary>
    public const float RAIL = 440;

    /// <summary>What people walk on at the stern, up to its steps.</summary>
    public const float UPPER_DECK = 372, UPPER_DECK_END = 640;

    public static readonly PlaceDefinition Definition = new ShipDeck().Define();

    /// <inheritdoc/>
    public override string Name => "ShipExterior";

    public override float Width => 4595;

    public override Rect[] FurtherViews => [FishingLake.ViewIn(this)];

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
        scenery.AddOpenSea();
        scenery.AddPlanks();
        scenery.AddFishingLake();
    }

    protected override void Furnish(Stage room)
    {
        room.AddStern();
        room.AddFishingBasket();
    }
}
