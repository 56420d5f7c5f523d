using Content.Ways;
using static Content.Pictures.Hub;

namespace Content;

/// <summary>
/// The hub between the games of the family: a dream inside a large soap bubble. Each game floats there, in a small bubble that leads into
/// it.
/// </summary>
/// <remarks>Positions are pixels from the upper left corner of the place.</remarks>
public sealed class Hub : Place
{
    public static readonly PlaceDefinition Definition = new Hub().Define();

    public const float VIEW_AFTER_RIDE_X = WAY_OUT_X + 380; // what people see first who come from the beach
    public const float BUBBLE_FLOWER_X = 3010;

    private const float WAY_OUT_X = 270; // the bubble that leads back to the beach

    public override float Width => 3330;

    public override Asset<ColliderMaterial> GroundMaterial => Grounds.Carpet;

    public override (SoundAsset Day, SoundAsset Night) BackgroundSounds => (Sounds.Ambience.HomeDay, Sounds.Ambience.HomeNight);

    /// <summary>None: a bubble brings people here from the beach, and another one takes them back.</summary>
    public override Doorway[] Doorways => [];

    protected override Asset<Texture2D>[] LoadingTips => [Tips.Flower, Tips.Tap, Tips.Dress];

    /// <summary>Makes the kind of room to which the family's games lead by their bubbles.</summary>
    protected override Room NewRoom() => new CorvelleBubbleSpecialRoom();

    protected override void Paint(Backdrop scenery)
    {
        scenery.AddFullWidthStrips(Wall, Floor).AddDriftingClouds();

        // The game to which each bubble leads, what is seen in the bubble, and its middle.
        scenery.AddGameBubbles(
            ("zoo", DoorZoo, 880, 240),
            ("space", DoorSpace, 1110, 372),
            ("castle", DoorCastle, 1110, 136),
            ("home", DoorHome, 1352, 250),
            ("hospital", DoorHospital, 1600, 138),
            ("bakery", DoorBakery, 1600, 362),
            ("racing", DoorRacing, 1842, 250),
            ("fairies", DoorFairies, 2080, 138),
            ("dinosaurs", DoorDinosaurs, 2080, 372),
            ("sea", DoorSea, 2318, 250));
    }

    protected override void Furnish(Stage room)
    {
        room.AddWayBack(
            Harbour.Definition, arrivalX: Harbour.BUBBLE_X, look: (WayOutBeach, WayOutBeachNight), x: WAY_OUT_X, y: 606,
            arrivalOffset: 445);
        room.AddBubbleFlower(
            here: Definition, to: Campsite.Definition, arrivalX: Campsite.VIEW_AFTER_RIDE_X, view: Pictures.FairyDoors.IsleCampsite,
            x: BUBBLE_FLOWER_X, y: 620);
        room.AddBookOfGames(584, 628);
        room.AddDreamFurniture();
        room.AddDreamToys();
        room.AddDreamers();

        AddRim(room, RimLeft, 0);
        AddRim(room, RimRight, Width);
    }

    /// <summary>Adds the rim of the large bubble at one end of the place, in front of everything else.</summary>
    private static void AddRim(Stage room, Picture look, float x) =>
        room.AddGroup("Rim", x, Board.FLOOR_Y).DrawnAsIfAtY(Board.HEIGHT + 20).Put(look).WobblesWhenTapped(Sounds.Tap.Wobble);
}
