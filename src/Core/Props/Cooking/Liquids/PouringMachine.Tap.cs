namespace Framework.Extensions;

public abstract partial class PouringMachine
{
    /// <summary>
    /// A button, a stream of one colour, and a place for a cup below. The abstract members give access to the fields of each kind of tap,
    /// which have different places in the save format. Any part may be missing.
    /// </summary>
    public abstract class Tap
    {
        internal Routine? Working;

        private VesselStream? _stream; // moves the stream into cups; null for a stream without a sorting group, which stays at the tap
        private bool _isSoundForCup; // SoundWithCup was chosen last, and not SoundWithoutCup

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
            bool canBeDrawnInCups = stream.GetComponent<SortingGroup>() is not null;
            if (canBeDrawnInCups) _stream = new VesselStream(stream);
            else Log.Error("Please put a SortingGroup on you psEntity", stream);
        }

        /// <summary>Makes the stream a part of the cup, but keeps it at the tap. Call this in every frame, as the cup may move.</summary>
        internal void RunInto(LiquidItem cup)
        {
            _stream?.MoveInto(cup, onlyIfSeen: true);
            _stream?.StayInPlace();
        }

        /// <summary>Makes the stream a part of the tap again, drawn just in front of the place for the cup.</summary>
        internal void BringStreamBack()
        {
            int orderOfCup = CupSocket.OrNone()?.zone.OrNone()?.sortingGroup.OrNone()?.SortingOrder ?? 0;
            _stream?.MoveBack(orderOfCup + 1);
        }

        /// <summary>Changes the sound when a cup has come below the tap, or has left.</summary>
        internal void UpdateSound(bool isOverCup)
        {
            if (_isSoundForCup == isOverCup) return;
            _isSoundForCup = isOverCup;
            AudioClip? clip = isOverCup ? SoundWithCup : SoundWithoutCup;
            if (clip == null || Sound.OrNone() is not { Source: { } source } sound) return;
            source.Clip = clip;
            sound.Play();
        }
    }
}
