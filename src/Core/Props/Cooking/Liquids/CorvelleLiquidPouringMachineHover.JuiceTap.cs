namespace Framework.Extensions;

public partial class CorvelleLiquidPouringMachineHover
{
    /// <summary>One of its taps: a button, a stream of a colour, and the space below.</summary>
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
        public CorvelleLiquidPouringMachineHover? owner;
        public Draggable? draggable;            // that is held over the socket
        public Vector2 particleInitialPosition; // of the stream, in the world

        internal Routine? Working;

        private VesselStream? _stream; // none if it cannot go between a cup's pictures
        private bool _soundsAsOverCup;

        public event Action<JuiceTap>? OnBeginPouring, OnEndPouring;

        /// <summary>What is held below, or stands there.</summary>
        internal LiquidItem? Cup =>
            draggable.OrNone()?.GetComponent<LiquidItem>() ?? socket.OrNone()?.GetComponentBelow<LiquidItem>();

        public void TogglePouring() => owner.OrNone()?.ToggleTap(this);

        internal void TellBegin() => EventPair.Raise(BeginPouring, () => OnBeginPouring?.Invoke(this));

        internal void TellEnd() => EventPair.Raise(EndPouring, () => OnEndPouring?.Invoke(this));

        internal void Tint(Color tint) => particleSystem.OrNone()?.ChangeColor(tint);

        internal void FindStream()
        {
            if (particleSystem == null) return;
            particleInitialPosition = particleSystem.Transform.PositionXY;
            if (particleSystem.GetComponent<SortingGroup>() is null) Log.Error("Please put a SortingGroup on you psEntity", particleSystem);
            else _stream = new VesselStream(particleSystem);
        }

        internal void PutPsInside(LiquidItem cup)
        {
            _stream?.MoveInto(cup, onlyIfSeen: true);
            _stream?.StayAt(particleInitialPosition);
        }

        /// <summary>Just in front of what its socket is drawn with.</summary>
        internal void PutPsBack() => _stream?.MoveBack((socket.OrNone()?.zone.OrNone()?.sortingGroup.OrNone()?.SortingOrder ?? 0) + 1);

        internal void SoundAsOver(LiquidItem? cup)
        {
            if (_soundsAsOverCup == cup is not null) return;
            _soundsAsOverCup = cup is not null;
            AudioClip? clip = _soundsAsOverCup ? withCupPouringSound : withoutCupPouringSound;
            if (soundAC.OrNone()?.Source is not { } source || clip == null) return;
            source.Clip = clip;
            soundAC!.Play();
        }

        internal void Socket_onEnteringOverSocket(SocketBase over, SocketHandlerBase item, ZoneEventData zone, DraggableEventData drag) =>
            draggable = drag.draggable;

        internal void Socket_onExitingFromSocket(SocketBase over, SocketHandlerBase item, ZoneEventData zone, DraggableEventData drag)
        {
            if (draggable != drag.draggable) return;
            draggable = null;
            PutPsBack();
        }
    }
}
