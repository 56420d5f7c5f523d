using static Content.Pictures.Club;

namespace Content;

/// <summary>The music club, a floor above the hall of games: a stage, a jukebox, drums, and a dance floor below coloured lamps.</summary>
public sealed class Club : Place
{
    public static readonly PlaceDefinition Definition = new Club().Define();

    public override float Width => 4113;

    public override Asset<ColliderMaterial> Underfoot => Grounds.Wood;

    public override (SoundAsset Day, SoundAsset Night) QuietSound => (Sounds.Club.Day, Sounds.Club.Night);

    public override Doorway[] Doorways => [];

    protected override void Paint(Backdrop scenery) => scenery.Along(Wall, Floor);

    protected override void Furnish(Stage room) => room.AddLights();
}
