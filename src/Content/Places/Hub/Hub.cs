using Content.Ways;
using static Content.Pictures.Hub;

namespace Content;

/// <summary>A dream inside a soap bubble that has risen from the beach. The family's games float in it, each in a bubble of its own.</summary>
public sealed class Hub : Place
{
    public static readonly PlaceDefinition Definition = new Hub().Define();

    public const float WAY_OUT = 270, BUBBLE_FLOWER = 3010;

    private const float TILE = 500;

    public override float Width => 3330;

    public override Asset<ColliderMaterial> Underfoot => Grounds.Carpet;

    public override (SoundAsset Day, SoundAsset Night) QuietSound => (Sounds.Ambience.HomeDay, Sounds.Ambience.HomeNight);

    /// <summary>A bubble comes from the beach, and another leads back there.</summary>
    public override Doorway[] Doorways => [];

    protected override Asset<Texture2D>[] LoadingTips => [Tips.Flower, Tips.Tap, Tips.Dress];

    protected override Room NewRoom() => new CorvelleBubbleSpecialRoom();

    protected override void Paint(Backdrop scenery)
    {
        for (float x = 0; x < Width; x += TILE)
        {
            scenery.Put(Wall, x, Board.FLOOR_LINE);
            scenery.Put(Floor, x, Board.FLOOR_LINE);
        }
        (Picture Cloud, float X, float Y, float Seconds)[] clouds =
            [(Cloud3, 380, 150, 17), (Cloud1, 1000, 90, 13), (Cloud2, 1500, 470, 19), (Cloud3, 2200, 480, 15), (Cloud1, 2560, 110, 21)];
        foreach ((Picture cloud, float x, float y, float seconds) in clouds)
            scenery.Thing("Cloud", x, y).Layers(cloud).GameObject.Animate(new AnimationClip("Drifting") { Loops = true }
                .X("", (0, Board.Units(x)), (seconds, Board.Units(x + 60)), (2 * seconds, Board.Units(x))));
        scenery.AddGameBubbles();
    }

    protected override void Furnish(Stage room)
    {
        room.AddWayBack(Harbour.Definition, HarbourBubble.X, WayOutBeach, WAY_OUT, 606, arrival: 445);
        room.AddBubbleFlower(Definition, Campsite.Definition, Campsite.BUBBLE + 400, Pictures.FairyDoors.IsleCampsite, BUBBLE_FLOWER, 620);
        room.AddDreamBook(584, 628);
        room.AddDreamFurniture();
        room.AddDreamToys();
        room.AddDreamers();
        foreach ((Picture rim, float x) in (ReadOnlySpan<(Picture, float)>)[(RimLeft, 0), (RimRight, Width)])
            room.Thing("Rim", x, Board.FLOOR_LINE).AtDepth(Board.HEIGHT + 20).Put(rim);
    }
}
