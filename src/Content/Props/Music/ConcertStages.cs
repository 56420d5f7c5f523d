using Content.Lights;
using static Content.Pictures.Club;

namespace Content.Music;

/// <summary>A stage with a curtain, footlights that play a song, and a microphone for a singer.</summary>
public static class ConcertStages
{
    // Heights in pixels from the foot of the stage.
    private const float BOARDS_Y = -60; // where people stand
    private const float FRONT_BOARDS_Y = BOARDS_Y + 8; // where things stand before the curtain
    private const float FOOTLIGHTS_Y = -46;
    private const float CURTAIN_ROD_Y = -418;

    /// <summary>Adds the stage by the middle of its foot.</summary>
    /// <returns>The boards on which people stand, and the song that the footlights play.</returns>
    public static (Surface Boards, MusicPlayer Song) AddConcertStage(this Stage room, float x, float y)
    {
        Piece stage = room.AddFurniture("Stage", x, y, shadowRadius: 290).Layers(Pictures.Club.Stage);
        stage.TouchArea(0, -240, width: 500, height: 340).Tapped().Sounds(Sounds.Body.Applause).Puffs(Puff.Confetti, 0, -300);
        Piece front = room.AddFurniture("Footlights", x, y + 1); // in front of the stage
        front.AddShelf(left: -282, right: 282, FRONT_BOARDS_Y).MadeOf(Grounds.Wood);
        MusicPlayer song = front.AddFootlights(FOOTLIGHTS_Y, stage); // their beams are on the stage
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
        Switch curtain = stage.AddSwitch(); // on while the curtain is drawn
        curtain.Hides(open).Shows(drawn).PlaysDoorSounds(DoorSounds.Curtain.Reversed, open, drawn);
        Piece guest = stage.AddGroup("Behind the curtain", 0, -200).IgnoredByFingers();
        guest.Put(Icons.Lion, 0, 50).ScaledToHeight(100);
        curtain.TurnedOn.After(seconds: 1).ShowsBriefly(guest, seconds: 1.8f).Swings(guest).Sounds(Sounds.Toy.PartyHorn);
        Piece arch = stage.AddGroup("Arch", 0, CURTAIN_ROD_Y).Layers(StageArch).TouchArea(0, -40, width: 560, height: 80);

        // The open curtain can be pulled where its cloth hangs at either side. The arch works it, too, since it hides the rod.
        Piece leftCloth = open.AddTouchStrip(-230, 180, height: 340);
        Piece rightCloth = open.AddTouchStrip(230, 180, height: 340);
        curtain.PulledBy(drawn, leftCloth, rightCloth, arch);
    }
}
