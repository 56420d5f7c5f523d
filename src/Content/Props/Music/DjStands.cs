using static Content.Pictures.Club;

namespace Content.Music;

/// <summary>The desk of a disc jockey, with two turntables and two speakers. People on a dance floor dance to its songs.</summary>
public static class DjStands
{
    // Equal intervals from the quietest to the loudest moment of a song. Each has a dance move. As there are fewer moves, the louder half
    // begins with the first move again.
    private const int LOUDNESS_INTERVAL_COUNT = 10;
    private const int FIRST_LOUD_INTERVAL = 5; // from this one on, the speakers wobble
    private const int FIRST_LOUDEST_INTERVAL = 8; // from this one on, the dancers jump as well
    private const float SECONDS_BETWEEN_MEASUREMENTS = 0.1f;

    private const float SPEAKER_DISTANCE = 248; // pixels from the middle of the desk
    private const float TURNTABLE_DISTANCE = 100; // pixels from the middle of the desk
    private const float ARM_DISTANCE = 54; // pixels from the middle of a turntable to the arm at its right
    private const float SECONDS_PER_RECORD_TURN = 1.8f;
    private const float JUMP_HEIGHT = 30; // pixels

    // A record is drawn from above. On the desk, it is seen from the front, and so looks wider and flatter.
    private const float RECORD_WIDTH_SCALE = 1.66f;
    private const float RECORD_HEIGHT_SCALE = 0.52f;

    /// <summary>Adds the desk by the middle of its foot.</summary>
    /// <param name="dancers">What holds the dancers of the floor for which the desk plays.</param>
    /// <returns>The component that plays the songs, and the holder for somebody who stands behind the desk.</returns>
    public static (DJStand Stand, Holder BehindDesk) AddDjStand(this Stage room, float x, float y, Holder dancers)
    {
        Holder behindDesk = room.AddFurniture("Disc jockey", x, y - 30).AddStandingPlace(0, -110);
        Piece desk = room.AddFurniture("DJ stand", x, y, shadowRadius: 190).Layers(Pictures.Club.DjStand);
        Piece leftRecord = desk.AddRecord(RecordPink, -TURNTABLE_DISTANCE);
        Piece rightRecord = desk.AddRecord(RecordTeal, TURNTABLE_DISTANCE);
        desk.Put(DjArm, -TURNTABLE_DISTANCE + ARM_DISTANCE, -146);
        desk.Put(DjArm, TURNTABLE_DISTANCE + ARM_DISTANCE, -146);
        desk.AddShelf(left: -156, right: 156, y: -138);
        desk.Put(DjLightsOff, 0, -2);
        Piece lights = desk.AddGroup("Lights", 0, -2).Glowing();
        Piece pattern = lights.Put(DjLights1);
        Switch playing = desk.AddSwitch().Shows(lights).Animates(pattern, secondsEach: 0.16f, DjLights1, DjLights2, DjLights3)
            .Spins(leftRecord, SECONDS_PER_RECORD_TURN).Spins(rightRecord, SECONDS_PER_RECORD_TURN)
            .Streams(Puff.Notes, 0, -170, perSecond: 2);

        LoudnessAudioControlBase player = desk.AddPlayer();
        desk.When(player.Started).TurnsOn(playing);
        desk.When(player.Stopped).TurnsOff(playing);
        Piece[] cones = [.. room.AddSpeaker(x - SPEAKER_DISTANCE, y), .. room.AddSpeaker(x + SPEAKER_DISTANCE, y)];
        desk.AnswersLoudness(player, cones, dancers);

        desk.Pressed().Wobbles().Sounds(Sounds.Club.Scratch).CountsAsTap();
        DJStand stand = desk.Add<DJStand>();
        stand.clickable = desk.Clickable;
        stand.audioClips = Sounds.Club.DjSongs.Clips();
        stand.audioController = player;
        stand.characterDanceMoves = dancers.GetOrAdd<CharacterDanceMoves>();
        return (stand, behindDesk);
    }

    /// <summary>
    /// Makes the speakers wobble when the music is loud, and everybody on the dance floor jump when it is at its loudest.
    /// </summary>
    /// <remarks>The dance moves come from <see cref="DJStand"/>.</remarks>
    private static void AnswersLoudness(this Piece desk, LoudnessAudioControlBase player, Piece[] cones, Holder dancers)
    {
        foreach (LoudnessAudioControlBase.LoudnessInterval loud in player.loudnessIntervals[FIRST_LOUD_INTERVAL..])
        {
            foreach (Piece cone in cones) desk.When(loud.LoudnessReachedInterval).Wobbles(cone);
        }

        Action jump = Motions.Hop(dancers, Board.Offset(0, -JUMP_HEIGHT), seconds: 0.3f).Execute; // the dancers move with their holder
        foreach (LoudnessAudioControlBase.LoudnessInterval loudest in player.loudnessIntervals[FIRST_LOUDEST_INTERVAL..])
            desk.When(loudest.LoudnessReachedInterval).Does(jump);
    }

    /// <summary>Adds the component that plays the songs, and tells how loud they are.</summary>
    private static LoudnessAudioControlBase AddPlayer(this Piece desk)
    {
        LoudnessAudioControlBase player = desk.Add<LoudnessAudioControlBase>();
        player.SetLoop(true);
        player.coolDown = SECONDS_BETWEEN_MEASUREMENTS;
        player.loudnessIntervals = new LoudnessAudioControlBase.LoudnessInterval[LOUDNESS_INTERVAL_COUNT];
        for (int i = 0; i < LOUDNESS_INTERVAL_COUNT; i++) player.loudnessIntervals[i] = new();
        return player;
    }

    /// <summary>Adds a record to a turntable.</summary>
    /// <returns>The part that turns while there is music.</returns>
    private static Piece AddRecord(this Piece desk, Picture record, float x)
    {
        Piece turntable = desk.AddGroup("Turntable", x, -132).Scaled(RECORD_WIDTH_SCALE, RECORD_HEIGHT_SCALE);
        Piece turning = turntable.AddPivot("Record"); // inside the scaled part, so that the record keeps its shape while it turns
        turning.Put(record, 0, 30);
        return turning;
    }

    /// <summary>Adds a speaker by the middle of its foot.</summary>
    /// <returns>The two cones, which wobble when the music is loud.</returns>
    private static Piece[] AddSpeaker(this Stage room, float x, float y)
    {
        Piece speaker = room.AddFurniture("Speaker", x, y, shadowRadius: 64).Layers(Speaker);
        Piece largeCone = speaker.Put(SpeakerCone, 0, -80);
        Piece smallCone = speaker.Put(SpeakerCone, 0, -162).Scaled(0.6f);
        speaker.WobblesWhenPressed(Sounds.Club.BigDrum);
        speaker.AddShelf(left: -50, right: 50, y: -212);
        return [largeCone, smallCone];
    }
}
