using Content.Pirates;
using Content.Ways;
using static Content.Pictures.ShipDeck;

namespace Content;

/// <summary>The deck of the pirate ship at the pier.</summary>
public sealed class ShipDeck : Place
{
    public const float HATCH = 960;
    public const float DECKHOUSE = 1435;
    public const float GANGWAY = 1910;
    public const float BELL = 2184;

    public const float LOOKOUT = 1190;
    public const float SAIL = 2580;

    /// <summary>Where the planks end in the round bow.</summary>
    public const float BOW = 4035;
    public const float END = 4595;

    public const float FIGUREHEAD_POST = BOW + 190;
    public const float FIGUREHEAD_POST_FOOT = 630;

    /// <summary>How near the rail is: what stands further off, in the sea, is drawn behind it.</summary>
    public const float RAIL = 440;

    /// <summary>What people walk on at the stern, up to its steps.</summary>
    public const float UPPER_DECK = 372;
    public const float UPPER_DECK_END = 640;

    public static readonly PlaceDefinition Definition = new ShipDeck().Define();

    /// <inheritdoc/>
    public override string Name => "ShipExterior";

    public override float Width => END;

    public override Rect[] FurtherViews => [FishingLake.ViewIn(this)];

    public override bool IsOutdoors => true;

    public override Asset<ColliderMaterial> Underfoot => Grounds.Wood;

    public override (SoundAsset Day, SoundAsset Night) QuietSound => (Sounds.ShipDeck.Day, Sounds.ShipDeck.Night);

    public override Doorway[] Doorways =>
    [
        new(Harbour.Definition, GANGWAY, 552, ShipDeckWays.DrawGate) { ArrowHeight = 302 },
        new(ShipCabin.Definition, HATCH, 636, ShipDeckWays.DrawHatch)
        {
            Shadow = 115,
            ArrowTurn = 90,
            ArrowHeight = 200,
            ArrivesAside = 150,
        },
        new(ShipGalley.Definition, DECKHOUSE, 598, door => door.Layers(Pictures.ShipGalley.DoorFrame)) { ArrowHeight = 408 },
    ];

    protected override Asset<Texture2D>[] LoadingTips => [Tips.DivingBell, Tips.Tap, Tips.Open];

    protected override void Paint(Backdrop scenery)
    {
        scenery.AddOpenSea();
        scenery.AddPlanks();
        scenery.AddFishingLake();
        scenery.AddFigurehead();
    }

    protected override void Furnish(Stage room)
    {
        room.AddDeckhouse(DECKHOUSE, 598);
        room.AddHoistedBell(Definition, SeaBed.Definition, SeaBed.BELL, BELL, 634, RAIL);
        room.AddStern();
        room.AddFishingBasket();
        room.AddLookout(LOOKOUT, 600);
        room.AddSailMast(SAIL, 600);
        room.AddDeckLamps();
        room.Stand("Post of the figurehead's button", FIGUREHEAD_POST, FIGUREHEAD_POST_FOOT, shadow: 36).Put(WheelStand).Scaled(0.9f);
        room.AddWhale(880, 470);
        room.AddWaterAtTheBow();

        room.AddGames();
        room.AddSeats();
        room.AddCrew();
        room.AddThings();
    }
}
