using static Content.Pictures.Club;

namespace Content.Music;

/// <summary>Two turntables between two speakers, for whoever wants a dance floor to dance.</summary>
public static class DjStands
{
    private const int BANDS = 10;
    private const int LOUD = 5;
    private const int LOUDEST = 8;
    private const float LISTENS_EVERY = 0.1f; // seconds
    private const float A_TURN = 1.8f; // seconds
    private const float SPEAKER = 248;
    private const float TURNTABLE = 100;
    private const float WIDER = 1.66f;
    private const float FLATTER = 0.52f;
    private const float JUMP = 30;

    /// <summary>Adds it by its foot, and gives the place behind it.</summary>
    /// <param name="dancers">Those of the floor that it plays for.</param>
    public static (DJStand Stand, Holder Place) AddDjStand(this Stage room, float x, float y, Holder dancers)
    {
        Holder place = room.Stand("Disc jockey", x, y - 30).StandingPlace(0, -110);
        Piece desk = room.Stand("DJ stand", x, y, shadow: 190).Layers(Pictures.Club.DjStand);
        Piece left = desk.AddRecord(RecordPink, -TURNTABLE);
        Piece right = desk.AddRecord(RecordTeal, TURNTABLE);
        desk.Put(DjArm, 54 - TURNTABLE, -146);
        desk.Put(DjArm, 54 + TURNTABLE, -146);
        desk.Shelf(-156, 156, -138);
        desk.Put(DjLightsOff, 0, -2);
        Piece lights = desk.Thing("Lights", 0, -2).Glowing();
        Piece pattern = lights.Put(DjLights1);
        Switch playing = desk.Switch().Shows(lights).Flickers(pattern, secondsEach: 0.16f, DjLights1, DjLights2, DjLights3)
            .Spins(left, A_TURN).Spins(right, A_TURN).Streams(Puff.Notes, 0, -170, perSecond: 2);

        LoudnessAudioControlBase player = desk.Add<LoudnessAudioControlBase>();
        player.SetLoop(true);
        player.coolDown = LISTENS_EVERY;
        player.loudnessIntervals = [.. Enumerable.Range(0, BANDS).Select(_ => new LoudnessAudioControlBase.LoudnessInterval())];
        desk.When(player.Started).TurnsOn(playing);
        desk.When(player.Stopped).TurnsOff(playing);
        Piece[] cones = [.. room.AddSpeaker(x - SPEAKER, y), .. room.AddSpeaker(x + SPEAKER, y)];
        foreach (LoudnessAudioControlBase.LoudnessInterval loud in player.loudnessIntervals[LOUD..])
        {
            foreach (Piece cone in cones) desk.When(loud.LoudnessReachedInterval).Wobbles(cone);
        }
        Action jump = Motions.Hop(dancers, Board.Offset(0, -JUMP), seconds: 0.3f).Execute; // all at once
        foreach (LoudnessAudioControlBase.LoudnessInterval loudest in player.loudnessIntervals[LOUDEST..])
            desk.When(loudest.LoudnessReachedInterval).Does(jump);

        desk.Pressed().Wobbles().Sounds(Sounds.Club.Scratch).CountsAsTap();
        DJStand stand = desk.Add<DJStand>();
        stand.clickable = desk.Clickable;
        stand.audioClips = Sounds.Club.Songs.Clips();
        stand.audioController = player;
        stand.characterDanceMoves = dancers.GetOrAdd<CharacterDanceMoves>();
        return (stand, place);
    }

    private static Piece AddRecord(this Piece desk, Picture record, float x)
    {
        Piece turning = desk.Thing("Turntable", x, -132).Scaled(WIDER, FLATTER).Joint("Record");
        turning.Put(record, 0, 30);
        return turning;
    }

    private static Piece[] AddSpeaker(this Stage room, float x, float y)
    {
        Piece speaker = room.Stand("Speaker", x, y, shadow: 64).Layers(Speaker);
        Piece[] cones = [speaker.Put(SpeakerCone, 0, -80), speaker.Put(SpeakerCone, 0, -162).Scaled(0.6f)];
        speaker.Answers(Sounds.Club.BigDrum);
        speaker.Shelf(-50, 50, -212);
        return cones;
    }
}
