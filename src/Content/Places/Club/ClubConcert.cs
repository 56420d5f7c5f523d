using Content.Music;
using Framework.Custom;
using Framework.Extensions;
using static Content.Side;

namespace Content;

/// <summary>All that makes music by itself or for somebody: jukebox, stage, drums, and the disc jockey's desk with its floor.</summary>
internal static class ClubConcert
{
    public static void AddClubConcert(this Stage room)
    {
        JukeBox jukebox = room.AddJukebox(790, 606);
        room.Coin(706, 690);
        room.Coin(870, 704);

        Surface boards = room.AddConcertStage(1220, 606);
        boards.Person(ClubPeople.Jules, -110).Holds(ToyInstruments.NewElectricGuitar());
        boards.Person(ClubPeople.Melody, 110).Holds(ToyInstruments.NewMicrophone(), Right);

        room.AddDrumKit(1700, 612).Person(ClubPeople.Roxy).Holds(DrumKits.NewDrumStick()).Holds(DrumKits.NewDrumStick(), Right);

        (CharacterDanceMoves dance, Holder dancers) = room.AddDanceFloor(2320, 752);
        dancers.Person(ClubPeople.Winston, -205, -60);
        dancers.Person(ClubPeople.Yuki, -70, -28);
        dancers.Person(ClubPeople.Bubba, 75, -20);
        dancers.Person(ClubPeople.Anton, 215, -50);
        (DJStand stand, Holder behind) = room.AddDjStand(2320, 606, dance);
        behind.Person(ClubPeople.Dolores);

        // One music at a time.
        jukebox.isOn.Wire(stand.TurnOff);
        stand.audioController!.Started.Wire(jukebox.StopMusic);
    }
}
