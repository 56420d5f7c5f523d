namespace Framework.Extensions;

public abstract partial class PouringMachine
{
    /// <summary>
    /// A button, a stream of one colour, and a place for a cup below. Most of its members only give access to fields that each kind of tap
    /// has to save itself.
    /// </summary>
    public abstract class Tap
    {
        internal Routine? Working;

        private VesselStream? _stream; // null if the stream cannot be drawn between the pictures of a cup
        private bool _soundsAsOverCup;

        internal abstract Clickable? Button { get; }

        internal abstract Socket? CupSocket { get; }

        internal abstract ParticleSystemEntity? Stream { get; }

        internal abstract AudioClip? SoundWithoutCup { get; }

        internal abstract AudioClip? SoundWithCup { get; }

        internal abstract Color Color { get; set; }

        internal abstract bool IsOn { get; set; }

        internal abstract AudioController? Sound { get; set; }

        /// <summary>The vessel below that is filled, if there is one.</summary>
        internal virtual LiquidItem? Cup => CupSocket.OrNone()?.GetComponentBelow<LiquidItem>();

        internal abstract void RaiseBeginPouring();

        internal abstract void RaiseEndPouring();

        internal void Tint(Color tint) => Stream.OrNone()?.ChangeColor(tint);

        internal void PrepareStream()
        {
            if (Stream.OrNone() is not { } stream) return;
            Tint(Color);
            if (stream.GetComponent<SortingGroup>() is not null) _stream = new VesselStream(stream);
            else Log.Error("Please put a SortingGroup on you psEntity", stream);
        }

        /// <summary>Makes the stream a part of the cup, but keeps it at the tap. Call this in every frame, as the cup may move.</summary>
        internal void RunInto(LiquidItem cup)
        {
            _stream?.MoveInto(cup, onlyIfSeen: true);
            _stream?.StayInPlace();
        }

        /// <summary>Makes the stream a part of the tap again, drawn just in front of the place for the cup.</summary>
        internal void BringStreamBack() =>
            _stream?.MoveBack((CupSocket.OrNone()?.zone.OrNone()?.sortingGroup.OrNone()?.SortingOrder ?? 0) + 1);

        /// <summary>Changes the sound when a cup has come below the tap, or has left.</summary>
        internal void UpdateSound(bool isOverCup)
        {
            if (_soundsAsOverCup == isOverCup) return;
            _soundsAsOverCup = isOverCup;
            AudioClip? clip = isOverCup ? SoundWithCup : SoundWithoutCup;
            if (Sound.OrNone()?.Source is not { } source || clip == null) return;
            source.Clip = clip;
            Sound!.Play();
        }
    }
}
