using Content.Pirates;
using Content.Ways;
using static Content.Pictures.ShipDeck;

namespace Content;

/// <summary>
/// The deck of the pirate ship, which lies at the pier. From left to right there are the raised stern, a lookout, the hatch to the cabin,
/// the deckhouse with the galley, the gangway, a diving bell, a mast with a sail, and the round bow.
/// </summary>
public sealed class ShipDeck : Place
{
    // Where the parts of the ship stand.
    public const float HATCH_X = 960;
    public const float DECKHOUSE_X = 1435;
    public const float GANGWAY_X = 1910;
    public const float BELL_X = 2184;

    public const float LOOKOUT_X = 1190;
    public const float SAIL_X = 2580;

    public const float BOW_X = 4035; // from here on, the planks end in the round bow
    public const float END_X = 4595;

    public const float FIGUREHEAD_POST_X = BOW_X + 190;
    public const float FIGUREHEAD_POST_Y = 630;

    /// <summary>
    /// The y by which the planks and the rail are sorted among all else. What is out at sea has a smaller one and is drawn behind them;
    /// everything on the deck has a larger one.
    /// </summary>
    public const float SHIP_DEPTH = 440;

    // What people walk on at the stern, up to its steps.
    public const float UPPER_DECK_Y = 372;
    public const float UPPER_DECK_RIGHT_X = 640;

    public static readonly PlaceDefinition Definition = new ShipDeck().Define();

    public override string Name => "ShipExterior"; // saves know the place by this name

    public override float Width => END_X;

    public override Rect[] FurtherViews => [FishingLake.ViewIn(this)];

    public override bool IsOutdoors => true;

    public override Asset<ColliderMaterial> GroundMaterial => Grounds.Wood;

    public override (SoundAsset Day, SoundAsset Night) BackgroundSounds => (Sounds.ShipDeck.Day, Sounds.ShipDeck.Night);

    public override Doorway[] Doorways =>
    [
        new(Harbour.Definition, GANGWAY_X, 552, ShipDeckWays.DrawGate) { ArrowHeight = 302 },
        new(ShipCabin.Definition, HATCH_X, 636, ShipDeckWays.DrawHatch)
        {
            ShadowRadius = 115,
            ArrowTurn = 90,
            ArrowHeight = 200,
            ArrivesAside = 150,
        },
        new(ShipGalley.Definition, DECKHOUSE_X, 598, door => door.Layers(Pictures.ShipGalley.DoorFrame)) { ArrowHeight = 408 },
    ];

    protected override Asset<Texture2D>[] LoadingTips => [Tips.DivingBell, Tips.Tap, Tips.Open];

    protected override void Paint(Backdrop scenery)
    {
        scenery.AddOpenSea();
        scenery.AddShip();
        scenery.AddFishingLake();
        scenery.AddFigurehead();
    }

    protected override void Furnish(Stage room)
    {
        room.AddDeckhouse(DECKHOUSE_X, 598);
        room.AddHoistedBell(Definition, SeaBed.Definition, SeaBed.BELL_X, BELL_X, 634, SHIP_DEPTH);
        room.AddStern();
        room.AddFishingBasket();
        room.AddLookout(LOOKOUT_X, 600);
        room.AddSailMast(SAIL_X, 600);
        room.AddDeckLamps();
        AddFigureheadPost(room);
        room.AddWhale(880, 470);
        room.AddWaterAtTheBow();

        room.AddGames();
        room.AddSeats();
        room.AddCrew();
        room.AddThings();
    }

    /// <summary>Adds the post for the button that changes the figurehead. The button itself is part of the scenery.</summary>
    private static void AddFigureheadPost(Stage room)
    {
        Piece post = room.AddFurniture("Post of the figurehead's button", FIGUREHEAD_POST_X, FIGUREHEAD_POST_Y, shadowRadius: 36);
        post.Put(WheelStand).Scaled(0.9f);
    }
}
