using Content.Music;
using Content.Ways;
using static Content.Pictures.Club;
using static Content.Pictures.Doors;

namespace Content;

/// <summary>The music club, a floor above the hall of games: a stage, a jukebox, drums, and a dance floor below coloured lamps.</summary>
public sealed class Club : Place
{
    public static readonly PlaceDefinition Definition = new Club().Define();

    public override float Width => 4400;

    public override Asset<ColliderMaterial> GroundMaterial => Grounds.Wood;

    public override (SoundAsset Day, SoundAsset Night) BackgroundSounds => (Sounds.Club.Day, Sounds.Club.Night);

    public override Doorway[] Doorways =>
    [
        Stairways.Down(Arcade.Definition, 3513, StairsGamesDownBack, StairsGamesDownFront),
        Stairways.Up(Salon.Definition, 3687, StairsSalonUpBack, StairsSalonUpFront),
    ];

    protected override void Paint(Backdrop scenery)
    {
        scenery.AddFullWidthStrips(Wall, Floor).PaintLights();
        scenery.AddClubWindowView();
    }

    protected override void Furnish(Stage room)
    {
        room.AddTownHouseLift(Definition);
        Holder dancers = room.AddClubConcert();
        room.AddClubCorners();
        LoudnessAudioControlBase music = room.AddLights();
        dancers.DanceTo(music);
    }
}
