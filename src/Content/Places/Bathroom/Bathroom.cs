using static Content.Pictures.Bathroom;

namespace Content;

/// <summary>The bathroom behind the bedroom.</summary>
public sealed class Bathroom : Place
{
    public static readonly PlaceDefinition Definition = new Bathroom().Define();

    public override float Width => 2300;

    public override Asset<ColliderMaterial> Underfoot => Grounds.Tiles;

    public override (SoundAsset Day, SoundAsset Night) QuietSound => (Sounds.Ambience.BathroomDay, Sounds.Ambience.BathroomNight);

    public override Doorway[] Doorways =>
    [
        Doorway.Indoors(Bedroom.Definition, 124),
    ];

    protected override void Paint(Backdrop scenery) => scenery.Walls(Wall, Floor);

    protected override void Furnish(Stage room) => room.Toy(Icons.SoccerBall, Stuff.Ball, 600, 700, high: 56);
}
