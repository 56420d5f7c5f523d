using Content.Lights;
using static Content.Pictures.Club;

namespace Content.Music;

/// <summary>A stage with a curtain, footlights that play a song, and a microphone for a singer.</summary>
public static class ConcertStages
{
    private const float BOARDS_Y = -60; // pixels: where people stand on the stage
    private const float FOOTLIGHTS_Y = -46; // pixels
    private const float CURTAIN_ROD_Y = -418; // pixels

    /// <summary>Adds the stage by the middle of its foot.</summary>
    /// <returns>The boards on which people stand, and the song that the footlights play.</returns>
    public static (Surface Boards, MusicPlayer Song) AddConcertStage(this Stage room, float x, float y)
    {
        Piece stage = room.AddFurniture("Stage", x, y, shadowRadius: 290).Layers(Pictures.Club.Stage);
        stage.TouchArea(0, -240, width: 500, height: 340).Tapped().Sounds(Sounds.Body.Clap).Puffs(Puff.Confetti, 0, -300);
        Piece front = room.AddFurniture("Footlights", x, y + 1);
        front.AddShelf(left: -282, right: 282, BOARDS_Y + 8).MadeOf(Grounds.Wood); // for what stands in front of the curtain
        MusicPlayer song = front.AddFootlights(FOOTLIGHTS_Y, stage);
        Surface boards = stage.AddShelf(left: -250, right: 250, BOARDS_Y).MadeOf(Grounds.Wood);

        Piece stand = stage.AddGroup("Microphone stand", 10, BOARDS_Y + 4).Layers(MicrophoneStand).WobblesWhenPressed(Sounds.Tap.Metal);
        stand.AddSpot(0, -160, SocketTagValues.SHELF).AddToy(ToyInstruments.Microphone);

        stage.AddCurtain();
        return (boards, song);
    }

    /// <summary>Adds a curtain that a finger draws and opens. When it is drawn, a lion appears for a moment.</summary>
    private static void AddCurtain(this Piece stage)
    {
        Piece open = stage.Put(StageCurtainOpen, 0, CURTAIN_ROD_Y);
        Piece drawn = stage.Put(StageCurtainClosed, 0, CURTAIN_ROD_Y);
        Switch isDrawn = stage.AddSwitch().Opens(open, drawn, DoorSounds.Curtain.Reversed);
        Piece guest = stage.AddGroup("Behind the curtain", 0, -200).IgnoredByFingers();
        guest.Put(Icons.Lion, 0, 50).ScaledToHeight(100);
        isDrawn.TurnedOn.After(seconds: 1).ShowsBriefly(guest, seconds: 1.8f).Swings(guest).Sounds(Sounds.Toy.PartyHorn);
        Piece arch = stage.AddGroup("Arch", 0, CURTAIN_ROD_Y).Layers(StageArch).TouchArea(0, -40, width: 560, height: 80);
        isDrawn.PulledBy(drawn, open.AddTouchStrip(-230, 180, height: 340), open.AddTouchStrip(230, 180, height: 340), arch);
    }
}
