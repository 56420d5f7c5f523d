using Content.Lights;
using Content.Music;
using static Content.Side;

namespace Content;

/// <summary>What makes music: the jukebox, the stage, the drums, and the disc jockey's desk with the dance floor in front of it.</summary>
internal static class ClubConcert
{
    public const float DANCE_FLOOR_X = 2320;
    public const float DANCE_FLOOR_Y = 752;

    /// <returns>The dance floor, which holds the dancers.</returns>
    public static Holder AddClubConcert(this Stage room)
    {
        JukeBox jukebox = room.AddJukebox(790, 606);
        room.AddCoin(842, 690);
        room.AddCoin(886, 708);

        (Surface boards, MusicPlayer song) = room.AddConcertStage(1220, 606);
        boards.AddPerson(ClubPeople.Jules, -90).Holds(ToyInstruments.ElectricGuitar);
        boards.AddPerson(ClubPeople.Melody, 110).Holds(ToyInstruments.Microphone, Right);

        room.AddDrumKit(1700, 612).AddPerson(ClubPeople.Roxy);
        room.AddToy(DrumKits.NewDrumStick(), 1676, 712);
        room.AddToy(DrumKits.NewDrumStick(), 1712, 724);

        Holder dancers = room.AddDanceFloor(DANCE_FLOOR_X, DANCE_FLOOR_Y);

        // Their feet, from the middle of the dance floor's front edge.
        dancers.AddDancer(ClubPeople.Winston, -284, -62);
        dancers.AddDancer(ClubPeople.Yuki, -84, -26);
        dancers.AddDancer(ClubPeople.Bubba, 60, -18);
        dancers.AddDancer(ClubPeople.Anton, 225, -44);

        (DJStand stand, Holder behind) = room.AddDjStand(DANCE_FLOOR_X, 606, dancers);
        behind.AddPerson(ClubPeople.Dolores);

        // When one of these begins to play, the others stop.
        var jukeboxMusic = new MusicPlayer(jukebox.isOn, jukebox.StopMusic);
        var deskMusic = new MusicPlayer(stand.audioController!.Started, stand.TurnOff);
        MusicPlayer discoMusic = room.AddDiscoLamp(1700, buttonX: 2630, buttonY: 250);
        MusicPlayer.TakeTurns(jukeboxMusic, deskMusic, song, discoMusic);
        return dancers;
    }
}
