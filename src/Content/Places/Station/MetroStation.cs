using Content.Railway;

namespace Content;

/// <summary>
/// A station of the metro below the street: the way out, the train and its sign. The train is behind the walls, so all that hangs
/// on them or stands before them is drawn over it.
/// </summary>
public abstract class MetroStation : Place
{
    /// <summary>The middle of a lamp.</summary>
    protected const float GLOBE = 72;

    public override Asset<ColliderMaterial> Underfoot => Grounds.Tiles;

    public override (SoundAsset Day, SoundAsset Night) QuietSound => (Sounds.Station.Day, Sounds.Station.Night);

    public override Doorway[] Doorways => [StationLanding.WayOut(Street.Definition)];

    /// <summary>Who comes with each train. One seat and the door are left to those who get in here.</summary>
    protected virtual CastMember[] Travellers => [];

    protected override Asset<Texture2D>[] LoadingTips => [Tips.Hand, Tips.Tap, Tips.Open];

    protected override void Paint(Backdrop scenery)
    {
        scenery.AddRails();
        scenery.AddMetroSign(StationRails.STOP + 330, StationRails.MACHINE + 230);
    }

    protected override void Furnish(Stage room)
    {
        room.AddLanding();
        room.AddMetro(StationRails.STOP, (StationRails.LEFT, StationRails.RIGHT), StationRails.MACHINE, Travellers);
    }
}
