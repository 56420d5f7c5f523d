/*
 * Supplies a drinks machine's settings and its taps' saved fields to the base class through
 * overrides. Start first gives each tap its owner, then runs the base's start. A toggle goes from
 * the tap to its owner's ToggleTap, and TellBegin and TellEnd pass news of the pouring to content
 * and C# listeners.
 */
namespace Framework.Extensions;

/// <summary>A drinks machine: each of its taps fills the cup that stands below it.</summary>
[Saved]
public sealed class LiquidPouringMachine : PouringMachine
{
    public JuiceTap[] juiceTaps = [];
    public float fillingSpeed; // units a second
    public float workDuration = 5; // seconds

    private protected override Tap[] Taps => juiceTaps;

    private protected override float FillsBy => fillingSpeed;

    private protected override float RunsFor => workDuration;

    protected override void Start()
    {
        // Must come before the base's start, so that a tap can reach its machine from then on;
        // TogglePouring does nothing while owner is null.
        foreach (JuiceTap tap in juiceTaps) tap.owner = this;
        base.Start();
    }

    /// <summary>One of its taps.</summary>
    [Saved]
    public class JuiceTap : Tap
    {
        public Clickable? clickable;
        public Socket? socket;
        public ParticleSystemEntity? particleSystem; // the stream; it has a sorting group
        public Color color;
        public bool isOn;
        public AudioClip? withoutCupPouringSound;
        public AudioClip? withCupPouringSound;
        public AudioController? soundAC;
        public FrameworkEvent BeginPouring = new();
        public FrameworkEvent EndPouring = new();
        public LiquidPouringMachine? owner;

        public event Action<JuiceTap>? OnBeginPouring;
        public event Action<JuiceTap>? OnEndPouring;

        internal override (Clickable?, Socket?, ParticleSystemEntity?) Parts => (clickable, socket, particleSystem);

        internal override (AudioClip?, AudioClip?) Sounds => (withoutCupPouringSound, withCupPouringSound);

        /// <summary>
        /// Returned by reference, as are IsOn and Voice, so assigning through it changes the saved
        /// field itself and not a copy.
        /// </summary>
        internal override ref Color Color => ref color;

        internal override ref bool IsOn => ref isOn;

        internal override ref AudioController? Voice => ref soundAC;

        public void TogglePouring() => owner.OrNone()?.ToggleTap(this);

        /// <summary>
        /// The lambda looks up its listeners only when it runs, and does nothing if there are none.
        /// </summary>
        internal override void TellBegin() => EventPair.Raise(BeginPouring, () => OnBeginPouring?.Invoke(this));

        internal override void TellEnd() => EventPair.Raise(EndPouring, () => OnEndPouring?.Invoke(this));
    }
}
