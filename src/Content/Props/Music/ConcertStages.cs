using Content.Lights;
using static Content.Pictures.Club;

namespace Content.Music;

/// <summary>A stage with a curtain, and a microphone that waits for a singer.</summary>
public static class ConcertStages
{
    private const float BOARDS = -60;
    private const float FRONT = -46;
    private const float ROD = -418;

    public static (Surface Boards, MusicPlayer Song) AddConcertStage(this Stage room, float x, float y)
    {
        Piece stage = room.Stand("Stage", x, y, shadow: 290).Layers(Pictures.Club.Stage);
        stage.TouchArea(0, -240, 500, 340).Tapped().Sounds(Sounds.Body.Clap).Puffs(Puff.Confetti, 0, -300);
        Piece front = room.Stand("Footlights", x, y + 1);
        front.Shelf(-282, 282, BOARDS + 8).MadeOf(Grounds.Wood); // before the curtain
        MusicPlayer song = front.AddFootlights(FRONT, stage);
        Surface boards = stage.Shelf(-250, 250, BOARDS).MadeOf(Grounds.Wood);

        Piece stand = stage.Thing("Microphone stand", 10, BOARDS + 4).Layers(MicrophoneStand).Answers(Sounds.Tap.Metal);
        stand.Spot(0, -160, SocketTagValues.SHELF).Toy(ToyInstruments.Microphone);

        Piece parted = stage.Put(StageCurtainOpen, 0, ROD);
        Piece drawn = stage.Put(StageCurtainClosed, 0, ROD);
        Switch curtain = stage.Switch().Opens(parted, drawn, DoorSounds.Curtain.Reversed);
        Piece guest = stage.Thing("Behind the curtain", 0, -200).IgnoredByFingers();
        guest.Put(Icons.Lion, 0, 50).High(100);
        curtain.TurnedOn.After(1).Flashes(guest, seconds: 1.8f).Swings(guest).Sounds(Sounds.Toy.PartyHorn);
        Piece arch = stage.Thing("Arch", 0, ROD).Layers(StageArch).TouchArea(0, -40, 560, 80);
        curtain.PulledBy(drawn, parted.Edge(-230, 180, 340), parted.Edge(230, 180, 340), arch);
        return (boards, song);
    }
}
