namespace Content;

/// <summary>What one kind of person, such as a boy or a woman, can utter: laughter, greetings, snores and the like, but no words.</summary>
public sealed class PersonVoice : IEnumerable<SoundAsset>
{
    private const double LOWEST_BRIGHT_VOICE = 200; // hertz; teenage boys and men speak lower

    private readonly List<SoundAsset> _all = [];

    /// <param name="kind">The folder of these sounds. It must never change, because saves know a sound by its path.</param>
    /// <param name="pace">How long everything takes, compared with a woman's voice. Children speak faster, so theirs is below 1.</param>
    internal PersonVoice(string kind, Throat throat, double pace)
    {
        // The seconds of each sound are those of a woman's voice. Pitches and levels were chosen by ear.
        string laugh = throat.Hertz < LOWEST_BRIGHT_VOICE ? "haa" : "hei";
        Giggle = Define("giggle", seconds: 1, tape => tape.Repeat(5, interval: 0.16 * pace, turn => // each syllable is lower and softer
            Say(tape, laugh, seconds: 0.14, pitchFactor: Contour.Through(1.1, 1.06, 0.95) * (1.55 - 0.09 * turn), level: 1 - 0.1 * turn)));

        Pleased = Define("pleased", seconds: 0.65, tape =>
        {
            Say(tape, "mm", seconds: 0.2, pitchFactor: [1, 0.95]);
            Say(tape.AtSecond(0.23 * pace), "hmmm", seconds: 0.36, pitchFactor: [1.1, 1.4, 1.45]);
        });

        Hum = Define("hum", seconds: 0.45, tape => Say(tape, "hmmm", seconds: 0.4, pitchFactor: [1.1, 1.12, 0.98]), Loudness.Soft);
        Wonder = Define("wonder", seconds: 0.85, tape => Say(tape, "uoaaou", seconds: 0.8, pitchFactor: [0.95, 1.3, 1.6, 1.4, 1]));

        Grumble = Define("grumble", seconds: 0.75, tape =>
            Say(tape, "hmrrrm", seconds: 0.7, pitchFactor: [0.95, 0.85, 0.88, 0.68], tremolo: new(Rate: 27, Depth: 0.55)));

        Cry = Define("cry", seconds: 1.6, tape =>
        {
            Say(tape, "uaaae", seconds: 0.75, pitchFactor: [1.2, 1.65, 1.55, 1.2], vibrato: new(Rate: 7, Depth: 0.035));
            tape.AtSecond(0.85 * pace).Repeat(3, interval: 0.24 * pace, turn =>
                Say(tape, "hau", seconds: 0.2, pitchFactor: Contour.Through(1.45, 1.15) * (1 - 0.06 * turn), level: 0.7));
        });

        Hello = Define("hello", seconds: 0.55, tape => Say(tape, "haaii", seconds: 0.5, pitchFactor: [1.2, 1.5, 1.3, 1.2]));
        Whee = Define("whee", seconds: 0.85, tape => Say(tape, "uiiii", seconds: 0.8, pitchFactor: [1.1, 1.7, 1.9, 1.8, 1.4]));
        Yum = Define("yum", seconds: 0.75, tape => Say(tape, "iammm", seconds: 0.7, pitchFactor: [1.1, 1.45, 1.3, 0.95]));

        UhOh = Define("uh-oh", seconds: 0.65, tape =>
        {
            Say(tape, "a", seconds: 0.15, pitchFactor: 1.4);
            Say(tape.AtSecond(0.24 * pace), "oou", seconds: 0.36, pitchFactor: [1.18, 1.1]);
        });

        Yawn = Define("yawn", seconds: 1.35, tape =>
            Say(tape, "haaaoum", seconds: 1.3, pitchFactor: [1.1, 1.45, 1.2, 0.9, 0.75], breath: 0.3, envelope: Envelope.Gentle),
            Loudness.Soft);

        Snore = Define("snore", seconds: 2.1, tape =>
        {
            Say(tape, "horr", seconds: 0.95, pitchFactor: [0.5, 0.6], breath: 0.5, envelope: Envelope.Swell,
                tremolo: new(Rate: 22 * throat.FormantScale, Depth: 0.9));
            Contour whistle = Contour.Through(1500, 900) * throat.FormantScale; // hertz
            tape.AtSecond(1.1 * pace).Noise(seconds: 0.9 * pace, hertz: whistle, level: 0.12, Envelope.Swell, sharpness: 14);
        }, Loudness.Soft);

        SoundAsset Define(string name, double seconds, Action<Tape> record, Loudness loudness = Loudness.Normal)
        {
            SoundAsset sound = Sounds.Once($"voice/{kind}/{name}", seconds * pace, record, loudness);
            _all.Add(sound);
            return sound;
        }

        // Like Tape.Say, but with this person's voice and pace.
        void Say(Tape tape, string sounds, double seconds, Contour pitchFactor, double level = 1, double? breath = null,
            Envelope? envelope = null, Oscillation vibrato = default, Oscillation tremolo = default) =>
            tape.Say(throat with { Breath = breath ?? throat.Breath }, sounds, seconds * pace, pitchFactor, level, envelope, vibrato,
                tremolo);
    }

    public SoundAsset Giggle { get; }
    public SoundAsset Pleased { get; }
    public SoundAsset Hum { get; }
    public SoundAsset Wonder { get; }
    public SoundAsset Grumble { get; }
    public SoundAsset Cry { get; }
    public SoundAsset Hello { get; }
    public SoundAsset Whee { get; }
    public SoundAsset Yum { get; }
    public SoundAsset UhOh { get; }
    public SoundAsset Yawn { get; }
    public SoundAsset Snore { get; }

    /// <summary>A sound for each <see cref="CharacterEmotionType"/>, in the order of these.</summary>
    public SoundAsset[] Emotions => [.. Enum.GetValues<CharacterEmotionType>().Select(SoundOf)];

    public IEnumerator<SoundAsset> GetEnumerator() => _all.GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    private SoundAsset SoundOf(CharacterEmotionType emotion) => emotion switch
    {
        CharacterEmotionType.Laugh => Giggle,
        CharacterEmotionType.Smile => Pleased,
        CharacterEmotionType.Normal => Hum,
        CharacterEmotionType.Wonder => Wonder,
        CharacterEmotionType.Angry => Grumble,
        CharacterEmotionType.Cry => Cry,
        _ => throw new ArgumentOutOfRangeException(nameof(emotion), emotion, "Give this emotion a sound."),
    };
}
