using Content.Railway;

namespace Content;

/// <summary>
/// A station of the metro below the street. This base class of both stations adds what they have in common: the way out, the rails, the
/// train and its sign. The train is drawn behind the walls, and so behind all that hangs on them or stands before them.
/// </summary>
public abstract class MetroStation : Place
{
    /// <summary>The y of the middle of each ceiling lamp.</summary>
    protected const float LAMP_Y = 72;

    public override Asset<ColliderMaterial> GroundMaterial => Grounds.Tiles;

    public override (SoundAsset Day, SoundAsset Night) BackgroundSounds => (Sounds.Station.Day, Sounds.Station.Night);

    public override Doorway[] Doorways => [StationLanding.WayOut(Street.Definition)];

    /// <summary>The people who come with each train. One seat and the place at the door stay free for those who get in here.</summary>
    protected virtual CastMember[] Travellers => [];

    protected override Asset<Texture2D>[] LoadingTips => [Tips.Hand, Tips.Tap, Tips.Open];

    protected override void Paint(Backdrop scenery)
    {
        scenery.AddRails();
        scenery.AddMetroSign(StationRails.STOP_X + 330, StationRails.MACHINE_X + Metros.BOARD_DISTANCE);
    }

    protected override void Furnish(Stage room)
    {
        room.AddLanding();
        room.AddMetro(StationRails.STOP_X, (StationRails.OPENING_LEFT_X, StationRails.OPENING_RIGHT_X), StationRails.MACHINE_X, Travellers);
    }
}
