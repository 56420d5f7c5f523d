namespace Framework.Extensions;

public abstract partial class PouringMachine
{
    /// <summary>A button, a stream of a colour, and the place for a cup below.</summary>
    public abstract class Tap
    {
        internal Routine? Working;

        private VesselStream? _stream; // none if it cannot go between a cup's pictures
        private bool _soundsAsOverCup;

        internal abstract (Clickable? Button, Socket? Place, ParticleSystemEntity? Stream) Parts { get; }

        internal abstract (AudioClip? Free, AudioClip? IntoCup) Sounds { get; }

        internal abstract ref Color Color { get; }

        internal abstract ref bool IsOn { get; }

        internal abstract ref AudioController? Voice { get; }

        /// <summary>What stands below and can be filled.</summary>
        internal virtual LiquidItem? Cup => Parts.Place.OrNone()?.GetComponentBelow<LiquidItem>();

        internal abstract void TellBegin();

        internal abstract void TellEnd();

        internal void Tint(Color tint) => Parts.Stream.OrNone()?.ChangeColor(tint);

        internal void FindStream()
        {
            if (Parts.Stream.OrNone() is not { } stream) return;
            Tint(Color);
            if (stream.GetComponent<SortingGroup>() is not null) _stream = new VesselStream(stream);
            else Log.Error("Please put a SortingGroup on you psEntity", stream);
        }

        internal void RunInto(LiquidItem cup)
        {
            _stream?.MoveInto(cup, onlyIfSeen: true);
            _stream?.StayInPlace();
        }

        /// <summary>Just in front of what its socket is drawn with.</summary>
        internal void BringStreamBack() =>
            _stream?.MoveBack((Parts.Place.OrNone()?.zone.OrNone()?.sortingGroup.OrNone()?.SortingOrder ?? 0) + 1);

        internal void SoundAsOver(LiquidItem? cup)
        {
            if (_soundsAsOverCup == cup is not null) return;
            _soundsAsOverCup = cup is not null;
            AudioClip? clip = _soundsAsOverCup ? Sounds.IntoCup : Sounds.Free;
            if (Voice.OrNone()?.Source is not { } source || clip == null) return;
            source.Clip = clip;
            Voice!.Play();
        }
    }
}
