namespace Content;

/// <summary>Everything that one kind of person can utter.</summary>
public sealed class PersonVoice : IEnumerable<SoundAsset>
{
    private readonly List<SoundAsset> _all = [];

    /// <param name="pace">How long a syllable takes, against a woman's.</param>
    internal PersonVoice(string kind, Throat throat, double pace)
    {
        Giggle = Utter("giggle", 1, t => t.Repeat(5, 0.16 * pace, turn =>
            Say(t, throat.Pitch < 200 ? "haa" : "hei", 0.14, Contour.Through(1.1, 1.06, 0.95) * (1.55 - 0.09 * turn),
                1 - 0.1 * turn)));
        Pleased = Utter("pleased", 0.65, t =>
            Say(t, "mm", 0.2, [1, 0.95]).At(0.23 * pace).Say(throat, "hmmm", 0.36 * pace, [1.1, 1.4, 1.45]));
        Hum = Utter("hum", 0.45, t => Say(t, "hmmm", 0.4, [1.1, 1.12, 0.98]), Loudness.Soft);
        Wonder = Utter("wonder", 0.85, t => Say(t, "uoaaou", 0.8, [0.95, 1.3, 1.6, 1.4, 1]));
        Grumble = Utter("grumble", 0.75, t => t
            .Say(throat, "hmrrrm", 0.7 * pace, [0.95, 0.85, 0.88, 0.68], tremolo: new(27, 0.55)));
        Cry = Utter("cry", 1.6, t => t
            .Say(throat, "uaaae", 0.75 * pace, [1.2, 1.65, 1.55, 1.2], vibrato: new(7, 0.035))
            .At(0.85 * pace)
            .Repeat(3, 0.24 * pace, turn => Say(t, "hau", 0.2, Contour.Through(1.45, 1.15) * (1 - 0.06 * turn), 0.7)));
        Hello = Utter("hello", 0.55, t => Say(t, "haaii", 0.5, [1.2, 1.5, 1.3, 1.2]));
        Whee = Utter("whee", 0.85, t => Say(t, "uiiii", 0.8, [1.1, 1.7, 1.9, 1.8, 1.4]));
        Yum = Utter("yum", 0.75, t => Say(t, "iammm", 0.7, [1.1, 1.45, 1.3, 0.95]));
        UhOh = Utter("uh-oh", 0.65, t => Say(t, "a", 0.15, 1.4).At(0.24 * pace).Say(throat, "oou", 0.36 * pace, [1.18, 1.1]));
        Yawn = Utter("yawn", 1.35, t => t
            .Say(throat with { Breath = 0.3 }, "haaaoum", 1.3 * pace, [1.1, 1.45, 1.2, 0.9, 0.75], envelope: Envelope.Gentle),
                Loudness.Soft);
        Snore = Utter("snore", 2.1, t => t
            .Say(throat with { Breath = 0.5 }, "horr", 0.95 * pace, [0.5, 0.6], envelope: Envelope.Swell,
                tremolo: new(22 * throat.FormantScale, 0.9))
            .At(1.1 * pace)
            .Noise(0.9 * pace, Contour.Through(1500, 900) * throat.FormantScale, 0.12, Envelope.Swell, sharpness: 14),
                Loudness.Soft);

        SoundAsset Utter(string name, double seconds, Action<Tape> record, Loudness loudness = Loudness.Normal)
        {
            _all.Add(Sounds.Once($"voice/{kind}/{name}", seconds * pace, record, loudness));
            return _all[^1];
        }

        Tape Say(Tape t, string sounds, double seconds, Contour melody, double level = 1) =>
            t.Say(throat, sounds, seconds * pace, melody, level);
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

    /// <summary>The voices of the six faces, in their order: laugh, smile, normal, wonder, angry, cry.</summary>
    public SoundAsset[] Emotions => [Giggle, Pleased, Hum, Wonder, Grumble, Cry];

    public IEnumerator<SoundAsset> GetEnumerator() => _all.GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
}
