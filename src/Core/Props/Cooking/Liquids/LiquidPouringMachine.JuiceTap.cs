namespace Framework.Extensions;

public sealed partial class LiquidPouringMachine
{
    /// <summary>One of its taps: a button, a stream of a colour, and the place for a cup below.</summary>
    [Saved]
    public class JuiceTap
    {
        // Saved in this order, under these names.
        public Clickable? clickable;
        public Socket? socket;
        public ParticleSystemEntity? particleSystem; // the stream; it has a sorting group
        public Color color;
        public bool isOn;
        public AudioClip? withoutCupPouringSound, withCupPouringSound;
        public AudioController? soundAC;
        public FrameworkEvent BeginPouring = new(), EndPouring = new();
        public LiquidPouringMachine? owner;

        internal Routine? Working, Filling;

        public event Action<JuiceTap>? OnBeginPouring, OnEndPouring;

        internal VesselStream? Stream { get; set; }

        /// <summary>What stands below and can be filled.</summary>
        internal LiquidItem? Cup => socket.OrNone()?.GetComponentBelow<LiquidItem>();

        /// <summary>Just in front of what its socket is drawn with.</summary>
        internal int StreamOrder => (socket.OrNone()?.zone.OrNone()?.sortingGroup.OrNone()?.SortingOrder ?? 0) + 1;

        public void TogglePouring() => owner.OrNone()?.ToggleTap(this);

        internal void TellBegin() => EventPair.Raise(BeginPouring, () => OnBeginPouring?.Invoke(this));

        internal void TellEnd() => EventPair.Raise(EndPouring, () => OnEndPouring?.Invoke(this));

        internal void Tint(Color tint) => particleSystem.OrNone()?.ChangeColor(tint);

        /// <summary>The sound from now on, also if it is silent just now.</summary>
        internal void PlayClip(AudioClip? clip)
        {
            if (soundAC.OrNone()?.Source is not { } source || clip == null) return;
            source.Clip = clip;
            if (isOn) soundAC!.Play();
        }
    }
}
