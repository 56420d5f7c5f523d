using static Content.Pictures.GhostRoom;

namespace Content.Pirates;

/// <summary>A piano with a face. Woken, it plays by itself with its white gloves; its keys are there for everybody.</summary>
public static class HauntedPianos
{
    private const float STIRS_FOR = 1.6f; // seconds, when somebody else plays

    /// <returns>On while it plays.</returns>
    public static Switch AddHauntedPiano(this Stage room, float x, float y)
    {
        Piece piano = room.Stand("Piano", x, y, shadow: 165).Layers(Piano);
        Piece body = piano.TouchArea(0, -180, 300, 120);
        Piece keys = piano.Thing("Keys");
        Piece still = keys.Put(PianoKeys);
        Piece pressed = keys.Put(PianoKeys1);
        Moment played = keys.TouchArea(0, -106, 290, 76).Pressed().Wobbles().SoundsInTurn(Sounds.Play.PianoKeys).Puffs(Puff.Notes, 0, -150);
        Piece asleep = piano.Put(PianoEyesAsleep, 0, -196);
        Piece awake = piano.Put(PianoEyesAwake, 0, -196);
        played.Flashes(piano.Put(PianoEyesAwake, 0, -196), STIRS_FOR);

        Switch playing = piano.Switch().Loops(Sounds.Ghost.Waltz).Flickers(pressed, 0.34f, PianoKeys1, PianoKeys2, PianoKeys3, PianoKeys4)
            .Hides(still).Shows(pressed).Hides(asleep).Shows(awake).Streams(Puff.Notes, 150, -240, perSecond: 1.5f);
        playing.AddGlove(PianoGloveLeft, -66, 0.34f);
        playing.AddGlove(PianoGloveRight, 56, 0.26f);
        body.Pressed().Flips(playing).Wobbles().Sounds(Sounds.Ghost.Giggle);
        piano.Shelf(-152, 152, -264).MadeOf(Grounds.Wood);
        return playing;
    }

    private static void AddGlove(this Switch playing, Picture glove, float x, float seconds)
    {
        const float HOPS = 9; // pixels
        const float WANDERS = 22; // pixels

        Piece hand = playing.Owner.Thing("Glove", x, -136).IgnoredByFingers();
        hand.Put(glove);
        playing.Shows(hand).Alternates(
            there: Motions.Slide(hand, Board.Offset(WANDERS, -HOPS), seconds),
            back: Motions.Slide(hand, Board.Offset(-WANDERS, 0), seconds));
    }
}
