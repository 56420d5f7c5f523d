using Content.Ways;
using static Content.Pictures.Hub;

namespace Content;

/// <summary>
/// A dream inside a soap bubble that has risen from the beach. The family's games float in it, each in a bubble of its own.
/// </summary>
public sealed class Hub : Place
{
    public static readonly PlaceDefinition Definition = new Hub().Define();

    public const float WAY_OUT = 270;
    public const float BUBBLE_FLOWER = 3010;

    public override float Width => 3330;

    public override Asset<ColliderMaterial> Underfoot => Grounds.Carpet;

    public override (SoundAsset Day, SoundAsset Night) QuietSound => (Sounds.Ambience.HomeDay, Sounds.Ambience.HomeNight);

    /// <summary>A bubble comes from the beach, and another leads back there.</summary>
    public override Doorway[] Doorways => [];

    protected override Asset<Texture2D>[] LoadingTips => [Tips.Flower, Tips.Tap, Tips.Dress];

    protected override Room NewRoom() => new CorvelleBubbleSpecialRoom();

    protected override void Paint(Backdrop scenery)
    {
        scenery.Along(Wall, Floor).AddDriftingClouds();
        scenery.AddGameBubbles(
            ("zoo", DoorZoo, 880, 240), ("space", DoorSpace, 1110, 372), ("castle", DoorCastle, 1110, 136), ("home", DoorHome, 1352, 250),
            ("hospital", DoorHospital, 1600, 138), ("bakery", DoorBakery, 1600, 362), ("racing", DoorRacing, 1842, 250),
            ("fairies", DoorFairies, 2080, 138), ("dinosaurs", DoorDinosaurs, 2080, 372), ("sea", DoorSea, 2318, 250));
    }

    protected override void Furnish(Stage room)
    {
        room.AddWayBack(Harbour.Definition, Harbour.BUBBLE, (WayOutBeach, WayOutBeachNight), WAY_OUT, 606, arrival: 445);
        room.AddBubbleFlower(Definition, Campsite.Definition, Campsite.BUBBLE + 400, Pictures.FairyDoors.IsleCampsite, BUBBLE_FLOWER, 620);
        room.AddBookOfGames(584, 628);
        room.AddDreamFurniture();
        room.AddDreamToys();
        room.AddDreamers();
        room.Thing("Rim", 0, Board.FLOOR_LINE).AtDepth(Board.HEIGHT + 20).Put(RimLeft).Knocks(Sounds.Tap.Wobble);
        room.Thing("Rim", Width, Board.FLOOR_LINE).AtDepth(Board.HEIGHT + 20).Put(RimRight).Knocks(Sounds.Tap.Wobble);
    }
}
