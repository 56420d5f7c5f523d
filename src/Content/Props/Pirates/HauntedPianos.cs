using static Content.Pictures.GhostRoom;

namespace Content.Pirates;

/// <summary>
/// A piano with a face. A touch on its body wakes it, and it plays by itself with its white gloves until the next touch. Its keys sound
/// under any finger.
/// </summary>
public static class HauntedPianos
{
    private const float PEEKING_SECONDS = 1.6f; // for which it opens its eyes when a finger plays
    private const float EYES_Y = -196; // pixels from the foot
    private const float KEY_FRAME_SECONDS = 0.34f;

    // How far the gloves go to either side while they play, and how much higher they are at the right. Pixels.
    private const float GLOVE_DISTANCE = 22;
    private const float GLOVE_HOP = 9;

    /// <returns>A switch that is on while the piano plays by itself.</returns>
    public static Switch AddHauntedPiano(this Stage room, float x, float y)
    {
        Piece piano = room.AddFurniture("Piano", x, y, shadowRadius: 165).Layers(Piano);
        piano.TouchArea(0, -180, width: 300, height: 120); // the body above the keys
        Piece keys = piano.AddGroup("Keys");
        Piece restingKeys = keys.Put(PianoKeys);
        Piece playingKeys = keys.Put(PianoKeys1);
        Moment keyPressed = keys.TouchArea(0, -106, width: 290, height: 76).Pressed()
            .Wobbles().PlaysNextSound(Sounds.ToyMusic.PianoKeys).Puffs(Puff.Notes, 0, -150);
        Piece closedEyes = piano.Put(PianoEyesAsleep, 0, EYES_Y);
        Piece openEyes = piano.Put(PianoEyesAwake, 0, EYES_Y);

        // When a finger plays, the piano peeks. This takes a third picture, because it vanishes again even if the eyes are open anyway.
        keyPressed.ShowsBriefly(piano.Put(PianoEyesAwake, 0, EYES_Y), PEEKING_SECONDS);

        Switch playing = piano.AddSwitch().Loops(Sounds.Ghost.Waltz)
            .Animates(playingKeys, KEY_FRAME_SECONDS, PianoKeys1, PianoKeys2, PianoKeys3, PianoKeys4)
            .Hides(restingKeys).Shows(playingKeys)
            .Hides(closedEyes).Shows(openEyes)
            .Streams(Puff.Notes, 150, -240, perSecond: 1.5f);
        playing.AddGlove(PianoGloveLeft, -66, secondsEachWay: 0.34f);
        playing.AddGlove(PianoGloveRight, 56, secondsEachWay: 0.26f);
        piano.Pressed().Flips(playing).Wobbles().Sounds(Sounds.Ghost.Giggle);
        piano.AddShelf(left: -152, right: 152, y: -264).MadeOf(Grounds.Wood);
        return playing;
    }

    /// <summary>Adds a glove that moves to and fro over the keys while the piano plays.</summary>
    private static void AddGlove(this Switch playing, Picture glove, float x, float secondsEachWay)
    {
        Piece hand = playing.Owner.AddGroup("Glove", x, -136).IgnoredByFingers();
        hand.Put(glove);

        // Both movements count from where the hand is now, and not from where the other movement ends.
        playing.Shows(hand).Alternates(
            there: Motions.Slide(hand, Board.Offset(GLOVE_DISTANCE, -GLOVE_HOP), secondsEachWay),
            back: Motions.Slide(hand, Board.Offset(-GLOVE_DISTANCE, 0), secondsEachWay));
    }
}
