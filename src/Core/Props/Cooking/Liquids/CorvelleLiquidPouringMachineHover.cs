namespace Framework.Extensions;

/// <summary>A drinks machine whose taps fill a cup also while a finger holds it below them.</summary>
[Saved]
public class CorvelleLiquidPouringMachineHover : PouringMachine
{
    public JuiceTap[] juiceTaps = [];
    public float fillingSpeed; // units a second; a large cup holds one unit
    public float workDuration = 5; // seconds that a tap runs after a press

    // The base class reads the saved fields through these properties.
    private protected override Tap[] Taps => juiceTaps;

    private protected override float FillingSpeed => fillingSpeed;

    private protected override float WorkDuration => workDuration;

    protected override void Start()
    {
        foreach (JuiceTap tap in juiceTaps)
        {
            tap.owner = this;
            tap.draggable = null;
            WhenOffered(tap.socket, cup => tap.draggable = cup.GetComponent<Draggable>());
            WhenOfferEnds(tap.socket, cup => tap.ForgetHeldCup(cup.GetComponent<Draggable>()));
        }
        base.Start();
    }

    /// <summary>A tap of the machine.</summary>
    [Saved]
    public class JuiceTap : Tap
    {
        public Clickable? clickable;
        public Socket? socket;
        public ParticleSystemEntity? particleSystem; // the stream; its object needs a sorting group, so that it can be drawn inside a cup
        public Color color;
        public bool isOn;
        public AudioClip? withoutCupPouringSound;
        public AudioClip? withCupPouringSound;
        public AudioController? soundAC; // plays one of these two sounds
        public FrameworkEvent BeginPouring = new(); // content listens to this and the next event, and components to the C# events below
        public FrameworkEvent EndPouring = new();
        public CorvelleLiquidPouringMachineHover? owner; // set when the machine starts
        public Draggable? draggable; // the cup that a finger holds below the tap
        public Vector2 particleInitialPosition; // not used, but part of the save format

        public event Action<JuiceTap>? OnBeginPouring;
        public event Action<JuiceTap>? OnEndPouring;

        // The base class reads and changes the saved fields through these properties.
        internal override Clickable? Button => clickable;

        internal override Socket? CupSocket => socket;

        internal override ParticleSystemEntity? Stream => particleSystem;

        internal override AudioClip? SoundWithoutCup => withoutCupPouringSound;

        internal override AudioClip? SoundWithCup => withCupPouringSound;

        internal override Color Color { get => color; set => color = value; }

        internal override bool IsOn { get => isOn; set => isOn = value; }

        internal override AudioController? Sound { get => soundAC; set => soundAC = value; }

        /// <summary>The cup that a finger holds below the tap, or the one that stands there.</summary>
        internal override LiquidItem? Cup => draggable.OrNone()?.GetComponent<LiquidItem>() ?? base.Cup;

        public void TogglePouring() => owner.OrNone()?.ToggleTap(this);

        internal override void RaiseBeginPouring() => EventPair.Raise(BeginPouring, () => OnBeginPouring?.Invoke(this));

        internal override void RaiseEndPouring() => EventPair.Raise(EndPouring, () => OnEndPouring?.Invoke(this));

        internal void ForgetHeldCup(Draggable? cup)
        {
            if (draggable != cup) return; // another finger holds another cup there
            draggable = null;
            BringStreamBack();
        }
    }
}
