using static Content.Pictures.Bedroom;

namespace Content;

/// <summary>The parents' end of the bedroom, then the children's, and the way to the bathroom.</summary>
public sealed class Bedroom : Place
{
    public static readonly PlaceDefinition Definition = new Bedroom().Define();

    public override float Width => 4600;

    public override Asset<ColliderMaterial> Underfoot => Grounds.Wood;

    public override (SoundAsset Day, SoundAsset Night) QuietSound => (Sounds.Ambience.BedroomDay, Sounds.Ambience.BedroomNight);

    public override Doorway[] Doorways =>
    [
        Doorway.Indoors(LivingRoom.Definition, 124),
        Doorway.Indoors(Bathroom.Definition, 4476),
    ];

    protected override void Paint(Backdrop scenery) => scenery.Walls(Wall, Floor);

    protected override void Furnish(Stage room) => room.Toy(Icons.SoccerBall, Stuff.Ball, 600, 700, high: 56);
}
