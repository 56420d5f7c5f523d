using Content.Lights;
using Content.Music;
using static Content.Side;

namespace Content;

/// <summary>All that makes music by itself or for somebody: jukebox, stage, drums, and the disc jockey's desk with its floor.</summary>
internal static class ClubConcert
{
    /// <summary>Gives those who dance.</summary>
    public static Holder AddClubConcert(this Stage room)
    {
        JukeBox jukebox = room.AddJukebox(790, 606);
        room.Coin(842, 690);
        room.Coin(886, 708);

        (Surface boards, MusicPlayer song) = room.AddConcertStage(1220, 606);
        boards.Person(ClubPeople.Jules, -90).Holds(ToyInstruments.ElectricGuitar);
        boards.Person(ClubPeople.Melody, 110).Holds(ToyInstruments.Microphone, Right);

        room.AddDrumKit(1700, 612).Person(ClubPeople.Roxy);
        room.Take(DrumKits.NewDrumStick(), 1676, 712); // she waits for them
        room.Take(DrumKits.NewDrumStick(), 1712, 724);

        Holder dancers = room.AddDanceFloor(2320, 752);
        dancers.Dancer(ClubPeople.Winston, -284, -62);
        dancers.Dancer(ClubPeople.Yuki, -84, -26);
        dancers.Dancer(ClubPeople.Bubba, 60, -18);
        dancers.Dancer(ClubPeople.Anton, 225, -44);
        (DJStand stand, Holder behind) = room.AddDjStand(2320, 606, dancers);
        behind.Person(ClubPeople.Dolores);

        MusicPlayer.TakeTurns(
            new(jukebox.isOn, jukebox.StopMusic), new(stand.audioController!.Started, stand.TurnOff), song,
            room.AddDiscoLamp(1700, buttonX: 2630, buttonY: 250));
        return dancers;
    }
}
