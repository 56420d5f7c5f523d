namespace Content;

/// <summary>What one kind of person, such as a boy or a woman, can utter: laughter, greetings, snores and the like, but no words.</summary>
public sealed class PersonVoice : IEnumerable<SoundAsset>
{
    private readonly List<SoundAsset> _all = [];

    /// <param name="kind">The folder of these sounds. It must never change, because saves know a sound by its path.</param>
    /// <param name="pace">How long everything takes, compared with a woman's voice. Children speak faster, so theirs is below 1.</param>
    internal PersonVoice(string kind, Throat throat, double pace)
    {
        string laugh = throat.Pitch < 200 ? "haa" : "hei";
        Giggle = Utter("giggle", 1, tape => tape.Repeat(5, interval: 0.16 * pace, turn =>
            Say(tape, laugh, 0.14, melody: Contour.Through(1.1, 1.06, 0.95) * (1.55 - 0.09 * turn), level: 1 - 0.1 * turn)));

        Pleased = Utter("pleased", 0.65, tape =>
        {
            Say(tape, "mm", 0.2, melody: [1, 0.95]);
            Say(tape.At(0.23 * pace), "hmmm", 0.36, melody: [1.1, 1.4, 1.45]);
        });

        Hum = Utter("hum", 0.45, tape => Say(tape, "hmmm", 0.4, melody: [1.1, 1.12, 0.98]), Loudness.Soft);
        Wonder = Utter("wonder", 0.85, tape => Say(tape, "uoaaou", 0.8, melody: [0.95, 1.3, 1.6, 1.4, 1]));

        Grumble = Utter("grumble", 0.75, tape =>
            Say(tape, "hmrrrm", 0.7, melody: [0.95, 0.85, 0.88, 0.68], tremolo: new(Rate: 27, Depth: 0.55)));

        Cry = Utter("cry", 1.6, tape =>
        {
            Say(tape, "uaaae", 0.75, melody: [1.2, 1.65, 1.55, 1.2], vibrato: new(Rate: 7, Depth: 0.035));
            tape.At(0.85 * pace).Repeat(3, interval: 0.24 * pace, turn =>
                Say(tape, "hau", 0.2, melody: Contour.Through(1.45, 1.15) * (1 - 0.06 * turn), level: 0.7));
        });

        Hello = Utter("hello", 0.55, tape => Say(tape, "haaii", 0.5, melody: [1.2, 1.5, 1.3, 1.2]));
        Whee = Utter("whee", 0.85, tape => Say(tape, "uiiii", 0.8, melody: [1.1, 1.7, 1.9, 1.8, 1.4]));
        Yum = Utter("yum", 0.75, tape => Say(tape, "iammm", 0.7, melody: [1.1, 1.45, 1.3, 0.95]));

        UhOh = Utter("uh-oh", 0.65, tape =>
        {
            Say(tape, "a", 0.15, melody: 1.4);
            Say(tape.At(0.24 * pace), "oou", 0.36, melody: [1.18, 1.1]);
        });

        Yawn = Utter("yawn", 1.35, tape =>
            Say(tape, "haaaoum", 1.3, melody: [1.1, 1.45, 1.2, 0.9, 0.75], breath: 0.3, envelope: Envelope.Gentle), Loudness.Soft);

        Snore = Utter("snore", 2.1, tape =>
        {
            Say(tape, "horr", 0.95, melody: [0.5, 0.6], breath: 0.5, envelope: Envelope.Swell,
                tremolo: new(Rate: 22 * throat.FormantScale, Depth: 0.9));
            Contour whistle = Contour.Through(1500, 900) * throat.FormantScale; // hertz
            tape.At(1.1 * pace).Noise(0.9 * pace, whistle, level: 0.12, Envelope.Swell, sharpness: 14);
        }, Loudness.Soft);

        SoundAsset Utter(string name, double seconds, Action<Tape> record, Loudness loudness = Loudness.Normal)
        {
            SoundAsset sound = Sounds.Once($"voice/{kind}/{name}", seconds * pace, record, loudness);
            _all.Add(sound);
            return sound;
        }

        // See Tape.Say. The seconds are those of a woman's voice.
        void Say(Tape tape, string sounds, double seconds, Contour melody, double level = 1, double? breath = null,
            Envelope? envelope = null, Oscillation vibrato = default, Oscillation tremolo = default) =>
            tape.Say(throat with { Breath = breath ?? throat.Breath }, sounds, seconds * pace, melody, level, envelope, vibrato, tremolo);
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

    /// <summary>A sound for each <see cref="CharacterEmotionType"/>, in its order.</summary>
    public SoundAsset[] Emotions => [Giggle, Pleased, Hum, Wonder, Grumble, Cry];

    public IEnumerator<SoundAsset> GetEnumerator() => _all.GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
}
